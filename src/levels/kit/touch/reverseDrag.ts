/** Reverse drag: a target that cannot be moved may be pulled towards the thing that belongs to it. */
import { boxContains, boxMiddle, grown, type Node, type Touch, type Vec } from '../../../engine/index.ts'
import { LEVEL_CARD } from '../../levelCard.ts'
import type { Level } from '../level.ts'
import { NUDGE, TAP_SLOP } from './finger.ts'
import { bring } from './pairs.ts'

/** A target as wide as the card is ground and cannot be pulled to anything. */
const isGround = ({ box }: Node) => box.width >= LEVEL_CARD.width

/** After a target was pulled towards its thing, the thing moves to the target as if it had been dropped there. */
export function reverseDrag(l: Level, touch: Touch) {
  const { target, far, startX, startY, x, y } = touch
  if (l.ignoresTouches || far <= NUDGE) return
  const isMoved = [...l.draggables].some(([node, { canMove }]) => canMove && target.isIn(node))
  // A point is on a node if it lies in its box, even in an empty corner, or on a part of it such as a flame or a handle.
  const isOn = (node: Node, point: Vec): boolean =>
    node.activeInTree &&
    (node.contains(point) || node.draws(point) || node.children.some(part => !!part.look && isOn(part, point)))
  const pulled = l.pairs.filter(
    ({ thing, goal, when }) =>
      thing.activeInTree &&
      !isGround(goal) &&
      isOn(goal, { x: startX, y: startY }) &&
      l.isMeantFor(touch, goal) &&
      l.draggables.get(thing)?.canMove &&
      (when?.() ?? true),
  )
  // A pull that ends just beside the thing counts, too.
  const pair =
    pulled.find(({ thing }) => isOn(thing, { x, y })) ??
    pulled.find(({ thing }) => boxContains(grown(thing.box, TAP_SLOP), touch))
  if (isMoved || !pair) return
  const drop = { travelled: far, tapped: false, nudged: false, from: { x: startX, y: startY }, to: { x, y }, touch }
  bring(l, pair, boxMiddle(pair.goal.box), drop)
}
