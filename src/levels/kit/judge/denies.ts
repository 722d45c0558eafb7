/** Replies of people who are tapped or given something, whether that was right or wrong. */
import { build, type Node, type Vec } from '../../../engine/index.ts'
import { LEVEL_CARD } from '../../levelCard.ts'
import type { Level } from '../level.ts'
import { QUESTION } from '../scene/question.ts'
import { bubble, isBubble } from '../scene/speech.ts'
import { wordsOf } from '../scene/tiles.ts'
import { NUDGE } from '../touch/finger.ts'
import { isPutOn } from './liesOn.ts'

/** Distance from the middle of a face to the edge of a bubble beside it. */
const BESIDE = 75
/** Seconds for which a short reply and a joke are shown. */
const [GLANCE, READ] = [1, 3]

/**
 * For questions like "Who …?": a tap on the right person never costs a heart, even where the level calls it wrong; he denies it.
 * `also`: what he holds before him, and what else may be taken for him.
 */
export function denies(l: Level, who: Node, words: string, ...also: Node[]) {
  l.tapFree(who, ...also)
  replies(l, who, words, ...also)
}

/** Lets a person say something when he is tapped. Whether the tap costs a heart is judged elsewhere. */
export function replies(l: Level, who: Node, words: string, ...also: Node[]) {
  const speak = voice(l, who, words, GLANCE)
  for (const node of [who, ...also]) l.tap(node, speak)
}

interface Quip {
  /** Who or what must get the thing so that the joke is made, if not the speaker; `null`: any touch of the thing will do. */
  onto?: Node | null
  /** Where the joke's bubble shows, if not over the speaker's head. */
  point?: Vec
}

/** For a good guess that does not help: the person who gets the thing makes a joke of it. What that costs is judged elsewhere. */
export function quips(l: Level, thing: Node, who: Node, words: string, { onto = who, point: at }: Quip = {}) {
  const speak = voice(l, who, words, READ, at)
  thing.on('up', touch => {
    const isMeant = !onto || (touch.far > NUDGE && onto.activeInTree && isPutOn(thing, onto, touch))
    if (isMeant && !l.ignoresTouches) speak()
  })
}

/** The reply now shown, and the bubbles that it hides until it closes, each with its words. */
const spoken = new WeakMap<Level, { says: Node; hushed: ReadonlyMap<Node, string> }>()

function hush(l: Level) {
  const last = spoken.get(l)
  if (!last) return
  spoken.delete(l)
  last.says.stop()
  last.says.active = false
  for (const one of last.hushed.keys()) one.opacity = 255
}

/** Shows a reply over a person's head for so many seconds, and hides other bubbles at this place meanwhile. */
function voice(l: Level, who: Node, words: string, seconds: number, place?: Vec) {
  const { says } = build({ says: bubble(words, 0, 0, { size: 30, by: who.name, hidden: true, z: 10 }) }, l.root)
  const { width, height } = says
  const room = LEVEL_CARD.width / 2 - width / 2 - 8
  const overHead = () => {
    const box = who.ownBox
    const head = l.root.fromWorld(who.toWorld({ x: box.x + box.width / 2, y: box.y + box.height }))
    const isLow = head.y + 25 + height < QUESTION
    const x = isLow ? head.x : head.x + (head.x > 0 ? -1 : 1) * (width / 2 + BESIDE)
    return { x: Math.max(-room, Math.min(room, x)), y: isLow ? head.y + 25 + height / 2 : QUESTION - height / 2 }
  }
  const saidHere = () => l.root.children.filter(one => one !== says && one.active && isBubble(one) && one.meets(says))
  says.attach({
    update() {
      const { hushed } = spoken.get(l) ?? {}
      // The reply closes at once when another bubble at its place gets new words, or when the level is solved.
      if (l.isEnd || saidHere().some(one => hushed?.get(one) !== wordsOf(one).text)) hush(l)
    },
    onDisable: () => spoken.get(l)?.says === says && hush(l),
  })
  return () => {
    hush(l)
    says.scale = 1
    says.pos = place ?? overHead()
    const hushed = new Map(saidHere().map(one => [one, wordsOf(one).text]))
    for (const one of hushed.keys()) one.opacity = 0
    spoken.set(l, { says, hushed })
    l.say(says, seconds)
  }
}
