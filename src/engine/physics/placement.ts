/** Where a node stands inside the tree of a physics world, whose root may itself move, shake or grow. */
import type { Vec } from '../geometry.ts'
import type { Node } from '../node.ts'

/** Units of the stage in one metre of the physics engine. */
export const UNIT = 50

export interface Placement {
  /** The node's own position and angle, in its parent's space. */
  x: number
  y: number
  angle: number
  /** The node's position and angle in the space of the world's root. */
  rootX: number
  rootY: number
  rootAngle: number
  scaleX: number
  scaleY: number
}

export function placementOf(node: Node, root: Node): Placement {
  const { x, y, angle } = node
  let point: Vec = { x: 0, y: 0 }
  let [scaleX, scaleY] = [1, 1]
  for (let next: Node | null = node; next && next !== root; next = next.parent) {
    point = next.toParent(point)
    scaleX *= next.scaleX
    scaleY *= next.scaleY
  }
  const { turn, side } = turnOf(node.parent, root)
  return { x, y, angle, rootX: point.x, rootY: point.y, rootAngle: turn + side * angle, scaleX, scaleY }
}

/** How far the node's parent is turned, and whether it is mirrored, so that turns run the other way. */
function turnOf(parent: Node | null, root: Node) {
  let turn = 0
  let side = 1
  for (let next = parent; next && next !== root; next = next.parent) {
    const mirrors = Math.sign(next.scaleX * next.scaleY) || 1
    turn = next.angle + mirrors * turn
    side *= mirrors
  }
  return { turn, side }
}

/** Converts a point from the root's space to that of the node's parent. */
export function toParentOf(node: Node, root: Node, point: Vec) {
  const line: Node[] = []
  for (let next = node.parent; next && next !== root; next = next.parent) line.unshift(next)
  const parent = line.reduce((p, next) => next.fromParent(p) ?? p, point)
  return { parent, ...turnOf(node.parent, root) }
}
