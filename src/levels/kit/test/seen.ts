/** Things in a scene that a finger could take hold of. */
import type { Node, Vec } from '../../../engine/index.ts'
import { isThing, MIN_OPACITY, thingsAt } from '../judge/sight.ts'
import { pictureName } from '../scene/looks.ts'

/** Marks, and the hand that shows a gesture. */
const isSign = (node: Node) => ['right-mark', 'wrong-mark', 'guide-hand'].includes(pictureName(node).replace(/^.*\//, ''))

/** The things at a world point, the topmost first; none on bare ground. */
export const opaqueThingsAt = (root: Node, point: Vec) =>
  thingsAt(root, point).flatMap(({ node, isFaint }) => (isFaint || isSign(node) ? [] : node))

/** All things in a node, also those that others cover. */
export function thingsIn(node: Node): Node[] {
  if (!node.active || !node.visible || node.opacity < MIN_OPACITY) return []
  return [...(isThing(node) && !isSign(node) ? [node] : []), ...node.children.flatMap(thingsIn)]
}
