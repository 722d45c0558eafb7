/** What the eye judges when a thing is let go: whether it lies on another one, or clear of it. */
import { type Box, distance, type Node, type Vec } from '../../../engine/index.ts'
import type { Level } from '../level.ts'

/** The share of the smaller thing that must lie on the other one, so that it counts as put there. */
const MIN_OVERLAP = 0.2

/** How much two drawn things overlap, 0 to 1: the shared part of the smaller width times that of the smaller height. */
export function overlap(a: Node, b: Node) {
  const [boxA, boxB] = [a.box, b.box]
  return shared(boxA, boxB, 'x', 'width') * shared(boxA, boxB, 'y', 'height')
}

function shared(a: Box, b: Box, from: 'x' | 'y', size: 'width' | 'height') {
  const smaller = Math.min(a[size], b[size])
  const common = Math.min(a[from] + a[size], b[from] + b[size]) - Math.max(a[from], b[from])
  // A thing without width or height overlaps fully or not at all.
  return smaller > 0 ? Math.max(0, common / smaller) : Number(common >= 0)
}

export const liesOn = (thing: Node, other: Node) => overlap(thing, other) > MIN_OVERLAP

/** Whether a thing was put on another one. The finger on the target is enough: long things are held by one end. */
export const isPutOn = (thing: Node, other: Node, finger: Vec) =>
  liesOn(thing, other) || (!!other.look && thing.meets(other) && other.contains(finger)) || other.reaches(finger)

/** On which of several others a thing lies, the most covered one first. */
export const thingsUnder = (thing: Node, others: readonly Node[]) =>
  others
    .filter(other => other !== thing && other.active && liesOn(thing, other))
    .sort((a, b) => overlap(thing, b) - overlap(thing, a))

/** How far a node stands from its home. */
export const distanceFromHome = (l: Level, node: Node) => distance(node, l.home(node))
