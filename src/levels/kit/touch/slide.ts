/** Where a dragged thing goes: along with the finger, as far as its axis and bounds let it. */
import { type Box, distanceFromBox, type Node, nearestIn, type Touch, type Vec } from '../../../engine/index.ts'
import { LEVEL_CARD } from '../../levelCard.ts'
import type { DragRules } from './drag.ts'

export function slide(root: Node, thing: Node, { dx, dy }: Touch, { axis, bounds }: Pick<DragRules, 'axis' | 'bounds'>) {
  const { parent } = thing
  if (!parent) return
  const from = thing.toWorld()
  const to = { x: from.x + (axis === 'y' ? 0 : dx), y: from.y + (axis === 'x' ? 0 : dy) }
  const position = bounds === null ? to : positionWithin(bounds, root, from, to)
  if (position) thing.pos = parent.fromWorld(position)
}

/** The allowed position that is nearest to where the finger leads; undefined if the thing cannot move. */
function positionWithin(bounds: Box | undefined, root: Node, from: Vec, to: Vec): Vec | undefined {
  const beyond = (position: Vec) => distanceFromBox(bounds ?? LEVEL_CARD, root.fromWorld(position))
  // A thing that already lies outside its bounds, on purpose or by an animation, can only be pulled back in.
  const maxDistance = beyond(from) + 1e-6
  const isAllowed = (position: Vec) => beyond(position) <= maxDistance
  if (isAllowed(to)) return to
  // A quick pull leads beyond the bounds in one step: the thing then stops at their edge. At the card's own edge it stays where it
  // was: pulled a little too far, it still lies on a target near the edge.
  if (bounds && maxDistance < 1e-3) return root.toWorld(nearestIn(bounds, root.fromWorld(to)))
  return [
    { x: to.x, y: from.y },
    { x: from.x, y: to.y },
  ].find(isAllowed)
}
