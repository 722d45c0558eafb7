/** What the eye judges when a thing is let go: whether it lies on another one, or clear of it. */
import type { Box, Node, Vec } from '../../../engine/index.ts'

/** How much of the smaller thing must lie on the other, as a share. */
const ENOUGH = 0.2

/** How much two drawn things overlap, 0 to 1: the shared part of the smaller width times that of the smaller height. */
export function overlap(a: Node, b: Node) {
  const [one, other] = [a.box, b.box]
  return shared(one, other, 'x', 'width') * shared(one, other, 'y', 'height')
}

function shared(a: Box, b: Box, from: 'x' | 'y', size: 'width' | 'height') {
  const least = Math.min(a[size], b[size])
  const common = Math.min(a[from] + a[size], b[from] + b[size]) - Math.max(a[from], b[from])
  // A mere point lies on the other or does not.
  return least > 0 ? Math.max(0, common / least) : Number(common >= 0)
}

export const liesOn = (thing: Node, other: Node) => overlap(thing, other) > ENOUGH

/** Whether a thing was put on another one. The finger alone is enough: long things are held by one end, and people reach out. */
export const isPutOn = (thing: Node, other: Node, finger: Vec) =>
  liesOn(thing, other) || (!!other.look && thing.meets(other) && other.contains(finger)) || other.reaches(finger)

/** Which of several things it lies on, the most covered one first. */
export const thingsUnder = (thing: Node, others: readonly Node[]) =>
  others
    .filter(other => other !== thing && other.active && liesOn(thing, other))
    .sort((a, b) => overlap(thing, b) - overlap(thing, a))
