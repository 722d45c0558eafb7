/** Things that leave the picture: the finger that pulls them cannot go further than the screen. */
import type { Node, Touch, Vec } from '../../../engine/index.ts'
import { LEVEL_CARD } from '../../levelCard.ts'
import { thingUnder } from '../judge/sight.ts'
import type { Level } from '../level.ts'
import { type Drop, TAP_SLOP } from './finger.ts'

const EDGE_WIDTH = 35

/** -1 when a touch is at the screen's left edge, 1 at the right, else 0. */
export function edgeAt({ x }: Vec) {
  if (x < EDGE_WIDTH) return -1
  return x > 750 - EDGE_WIDTH ? 1 : 0
}

/** The fingers that do something: a thumb that rests at the screen's edge only holds the phone. */
export const busyFingers = ({ all }: Touch) =>
  all.filter(({ startX: x, startY: y, maxDistance }) => maxDistance > TAP_SLOP || !edgeAt({ x, y }))

/** Whether a thing has been pulled to the card's upper or lower edge: its middle is beyond it, or closer than `EDGE_WIDTH`. */
export const overTopOrBottom = ({ y }: Vec) => y > LEVEL_CARD.y + LEVEL_CARD.height - EDGE_WIDTH || y < LEVEL_CARD.y + EDGE_WIDTH

/**
 * Whether a thing that was let go has left the picture: at the screen's edge, over the card's upper or lower one, or partly
 * beyond its side, as a quick flick ends early. A thing that sets, like the sun, is also gone `below` a height. On a person or
 * another thing it is not away, but was handed over.
 */
export function isAway(l: Level, thing: Node, { to, nudged }: Drop, { below = -Infinity } = {}) {
  if (nudged) return false
  if (edgeAt(to) || overTopOrBottom(thing)) return true
  const hangsOut = Math.abs(thing.x) + thing.width / 2 >= LEVEL_CARD.width / 2
  return (hangsOut || thing.y < below) && !thingUnder(l.root, to, thing)
}
