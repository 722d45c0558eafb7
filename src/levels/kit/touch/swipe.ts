/** Strokes in a direction. */
import type { Node, Touch } from '../../../engine/index.ts'
import type { Level } from '../level.ts'
import { TAP_SLOP } from './finger.ts'

export type Direction = 'left' | 'right' | 'up' | 'down'

/** Which way the finger went since it came down; a tie counts as up or down. */
export function directionOf(touch: Touch): Direction {
  const dx = touch.x - touch.startX
  const dy = touch.y - touch.startY
  if (Math.abs(dx) > Math.abs(dy)) return dx > 0 ? 'right' : 'left'
  return dy > 0 ? 'up' : 'down'
}

/** A slanting stroke counts in both its directions if the shorter one is at least this share of the longer one. */
const ASLANT = 0.7

/** The directions in which a stroke has gone farther than `min`: two for a slanting one. */
function directionsOf({ x, y, startX, startY }: Touch, min: number) {
  const [dx, dy] = [x - startX, y - startY]
  const least = Math.max(min, Math.max(Math.abs(dx), Math.abs(dy)) * ASLANT)
  const directions: Direction[] = []
  if (Math.abs(dx) > least) directions.push(dx > 0 ? 'right' : 'left')
  if (Math.abs(dy) > least) directions.push(dy > 0 ? 'up' : 'down')
  return directions
}

/** Strokes of more than `min` px, and beyond the tap slop. `swiped` runs once for each new direction of a touch. */
export function swipe(l: Level, node: Node, min: number, swiped: (direction: Direction, touch: Touch) => void) {
  const reported = new Map<number, Direction[]>()
  node.on('start', touch => reported.delete(touch.id))
  node.on('move', touch => {
    if (l.ignoresTouches || touch.maxDistance <= TAP_SLOP || !l.isMeantFor(touch, node)) return
    const directions = directionsOf(touch, min)
    if (directions.length === 0) return
    const before = reported.get(touch.id) ?? []
    reported.set(touch.id, directions)
    for (const direction of directions) if (!before.includes(direction) && !l.ignoresTouches) swiped(direction, touch)
  })
}
