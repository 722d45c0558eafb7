/** Replies of people who are tapped or given something, whether that was right or wrong. */
import type { Node, Vec } from '../../../engine/index.ts'
import type { Level } from '../level.ts'
import { isReplying, Reply, sayAside } from '../scene/reply.ts'
import { remarksIn } from '../scene/speech.ts'
import { NUDGE } from '../touch/finger.ts'
import { isPutOn } from './liesOn.ts'

/** Seconds for which a comment on a wrong answer is shown. */
export const COMMENT = 1.8
/** Seconds for which a joke is shown. */
const READ = 3
/** Seconds for a reply: long enough to read it, at four characters a second. */
const glance = (words: string) => Math.max(1.2, words.length / 4)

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
  const reply = new Reply(l, who, words)
  for (const node of [who, ...also]) l.tap(node, () => reply.show(glance(words)))
}

/** Lets a person comment on every wrong answer to which nobody else has replied yet. */
export function minds(l: Level, who: Node, words: string) {
  const comment = new Reply(l, who, words)
  l.onWrong(() => {
    if (who.activeInTree && !isReplying(l, comment)) comment.show(COMMENT)
  })
}

/** Lets bubbles that have words for a wrong answer say these for a moment, unless somebody has just replied. */
export function remarks(l: Level) {
  for (const [says, remark] of remarksIn(l.root)) {
    l.onWrong(() => says.activeInTree && !isReplying(l) && sayAside(l, says, remark, COMMENT))
  }
}

interface Quip {
  /** Who or what must get the thing so that the joke is made, if not the speaker. */
  onto?: Node
  /** Where the joke's bubble shows, if not over the speaker's head. */
  point?: Vec
}

/** For a good guess that does not help: the person who gets the thing makes a joke of it. What that costs is judged elsewhere. */
export function quips(l: Level, thing: Node, who: Node, words: string, { onto = who, point }: Quip = {}) {
  const joke = new Reply(l, who, words)
  thing.on('up', touch => {
    const isGiven = touch.maxDistance > NUDGE && onto.activeInTree && isPutOn(thing, onto, touch)
    if (isGiven && !l.ignoresTouches) joke.show(READ, point)
  })
}

/** The person makes the joke at any touch of the thing, also at a tap. */
export function quipsAtTouch(l: Level, thing: Node, who: Node, words: string, { point }: Pick<Quip, 'point'> = {}) {
  const joke = new Reply(l, who, words)
  thing.on('up', () => l.ignoresTouches || joke.show(READ, point))
}
