/** Reverse drag: a target that cannot be moved may be pulled towards the thing that belongs to it. */
import { boxContains, boxMiddle, grown, type Node, type Touch, type Vec } from '../../../engine/index.ts'
import { LEVEL_CARD } from '../../levelCard.ts'
import type { Level } from '../level.ts'
import { dropOf, NUDGE, TAP_SLOP } from './finger.ts'
import { bring, isDue, type Pair } from './pairs.ts'

/** A target as wide as the card is ground and cannot be pulled to anything. */
const isGround = ({ box }: Node) => box.width >= LEVEL_CARD.width

/** A point is on a node if it lies in its box, even in an empty corner, or on a part of it such as a flame or a handle. */
const isOn = (node: Node, point: Vec): boolean =>
  node.activeInTree && (node.contains(point) || node.draws(point) || node.children.some(part => !!part.look && isOn(part, point)))

/** After a target was pulled towards its thing, the thing moves to the target as if it had been dropped there. */
export function reverseDrag(l: Level, touch: Touch) {
  if (l.ignoresTouches || touch.maxDistance <= NUDGE || isDragged(l, touch.target)) return
  const pulled = l.pairs.filter(pair => isPulled(l, pair, touch))
  // A pull that ends just beside the thing counts, too.
  const pair =
    pulled.find(({ thing }) => isOn(thing, touch)) ?? pulled.find(({ thing }) => boxContains(grown(thing.box, TAP_SLOP), touch))
  if (pair) bring(l, pair, boxMiddle(pair.goal.box), dropOf(touch))
}

const isDragged = ({ draggables }: Level, target: Node) =>
  [...draggables].some(([node, { canMove }]) => canMove && target.isIn(node))

/** Whether a stroke began on the pair's goal, and its thing can come there now. */
function isPulled(l: Level, pair: Pair, touch: Touch) {
  const { thing, goal } = pair
  if (!thing.activeInTree || isGround(goal) || !isOn(goal, { x: touch.startX, y: touch.startY })) return false
  return l.isMeantFor(touch, goal) && !!l.draggables.get(thing)?.canMove && isDue(pair)
}
