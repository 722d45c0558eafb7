/** A reply over a person's head: bubbles that lie there already, and his others, are hidden until it closes. */
import { build, type Node, type Vec } from '../../../engine/index.ts'
import { LEVEL_CARD } from '../../levelCard.ts'
import type { Level } from '../level.ts'
import { nameOf } from './people.ts'
import { QUESTION } from './question.ts'
import { bubble, isBubble, isSaidBy } from './speech.ts'
import { wordsOf } from './tiles.ts'

/** Distances of a bubble beside a face: from the middle of the face, and from the question, whose second line reaches lower. */
const [FACE_DISTANCE, QUESTION_DISTANCE] = [75, 16]

/** They have a bun, a crown or a hat on their heads. */
const crowned = ['lin', 'granny', 'goddess', 'king', 'princess', 'scholar', 'winterman']

/** The reply now shown in each level. */
const shown = new WeakMap<Level, Reply>()

/** Levels in which a bubble of the scene has just told why an answer is wrong. */
const explained = new WeakSet<Level>()

/** Whether a reply is shown now. `own`: one that does not count. */
export const isReplying = (l: Level, own?: Reply) => explained.has(l) || (shown.has(l) && shown.get(l) !== own)

/** Keeps comments away while the scene's own bubble explains something. */
export function hushComments(l: Level, seconds: number) {
  explained.add(l)
  l.after(seconds, () => explained.delete(l))
}

/** What bubbles say for a moment, and their own words. */
const asides = new WeakMap<Node, { aside: string; own: string }>()

/** Lets a bubble say other words for a moment, and then its own again, unless the level has given it new ones meanwhile. */
export function sayAside(l: Level, says: Node, aside: string, seconds: number) {
  endAside(says)
  const words = wordsOf(says)
  const now = { aside, own: words.text }
  asides.set(says, now)
  words.text = aside
  l.after(seconds, () => {
    if (asides.get(says) === now) endAside(says)
  })
}

function endAside(says: Node) {
  const words = wordsOf(says)
  const last = asides.get(says)
  if (last?.aside === words.text) words.text = last.own
  asides.delete(says)
}

export class Reply {
  private says: Node
  /** The bubbles that the reply hides, each with its words. */
  private hushed: ReadonlyMap<Node, string> = new Map()

  constructor(
    private l: Level,
    private who: Node,
    words: string,
  ) {
    this.says = build({ says: bubble(words, 0, 0, { size: 30, by: who.name, hidden: true, z: 10 }) }, l.root).says
    this.says.attach({ update: () => this.giveWay(), onDisable: () => this.close() })
  }

  show(seconds: number, position?: Vec) {
    shown.get(this.l)?.close()
    this.says.scale = 1
    this.says.pos = position ?? this.overHead()
    const others = this.othersHere()
    // Else these would get their own words back meanwhile, and the reply would give way to them.
    others.forEach(endAside)
    this.hushed = new Map(others.map(node => [node, wordsOf(node).text]))
    for (const node of this.hushed.keys()) {
      // What lies beside the reply still takes the touches that begin on it.
      if (node.meets(this.says)) node.opacity = 0
      else node.visualScale = 0
    }
    shown.set(this.l, this)
    this.l.say(this.says, seconds)
  }

  private close() {
    if (shown.get(this.l) !== this) return
    shown.delete(this.l)
    this.says.stop()
    this.says.active = false
    for (const node of this.hushed.keys()) node.set({ opacity: 255, visualScale: 1 })
  }

  /** The reply closes at once when another bubble at its place gets new words, or when the level is solved. */
  private giveWay() {
    if (this.l.isEnd || this.othersHere().some(node => this.hushed.get(node) !== wordsOf(node).text)) this.close()
  }

  private othersHere() {
    const { l, says, who } = this
    return l.root.children.filter(
      node => node !== says && node.active && isBubble(node) && (node.meets(says) || isSaidBy(node, who)),
    )
  }

  /** Above the head, or beside it where the question leaves no room. */
  private overHead(): Vec {
    const { l, who, says } = this
    const { width, height } = says
    const box = who.ownBox
    const head = l.root.fromWorld(who.toWorld({ x: box.x + box.width / 2, y: box.y + box.height }))
    const isLow = head.y + 25 + height < QUESTION
    const bun = crowned.includes(nameOf(who) ?? '') ? 0.12 * who.height : 0
    const highest = QUESTION - QUESTION_DISTANCE - height / 2
    const x = isLow ? head.x : head.x + (head.x > 0 ? -1 : 1) * (width / 2 + FACE_DISTANCE)
    const room = LEVEL_CARD.width / 2 - width / 2 - 8
    const y = isLow ? Math.min(head.y + 25 + bun + height / 2, highest) : highest
    return { x: this.besideButton(Math.max(-room, Math.min(room, x)), y), y }
  }

  /** Keeps clear of the button that stands for a gesture, which would lie over the words. */
  private besideButton(x: number, y: number) {
    const { l, says } = this
    const button = l.root.children.find(node => node.name === 'resultControl' && node.active)
    if (!button || Math.abs(button.y - y) > (button.height + says.height) / 2) return x
    const distance = (button.width + says.width) / 2 + 6
    return button.x > 0 ? Math.min(x, button.x - distance) : Math.max(x, button.x + distance)
  }
}
