/** Straight cuts through an outline. */
import type { Outline, Vec } from '../../../engine/index.ts'

/** The signed area: positive when the outline runs counterclockwise. */
export const areaOf = (outline: Outline) =>
  outline.reduce((sum, [x, y], i) => {
    const [nextX, nextY] = outline[(i + 1) % outline.length]!
    return sum + (x * nextY - nextX * y) / 2
  }, 0)

export const middleOf = (outline: Outline): Vec => ({
  x: outline.reduce((sum, [x]) => sum + x, 0) / outline.length,
  y: outline.reduce((sum, [, y]) => sum + y, 0) / outline.length,
})

/** The smallest piece, as a share of the picture: a swipe that merely grazes it is no cut. */
const SLIVER = 0.01
/** A shorter swipe is a tap and no cut. */
const SHORT = 20
/** A hasty cut begins and ends just inside the picture: it counts if it covers this share of the way across. */
const MOST = 0.65

/**
 * Cuts an outline along the line through a and b; both parts keep its direction, clockwise or not.
 * Empty if the swipe from a to b neither crosses the outline nor most of its inside, or cuts off next to nothing.
 */
export function cutOutline(outline: Outline, a: Vec, b: Vec): readonly Outline[] {
  const side = ([x, y]: readonly [number, number]) => (b.x - a.x) * (y - a.y) - (b.y - a.y) * (x - a.x)
  if (Math.hypot(b.x - a.x, b.y - a.y) < SHORT) return []
  // Where the line meets the outline's sides: 0 at a, 1 at b.
  const crossings = outline.flatMap((p, i) => {
    const q = outline[(i + 1) % outline.length]!
    if (side(p) * side(q) > 0) return []
    const across = ({ x, y }: Vec) => (q[0] - p[0]) * (y - p[1]) - (q[1] - p[1]) * (x - p[0])
    return across(a) === across(b) ? [] : [across(a) / (across(a) - across(b))]
  })
  const [first, last] = [Math.min(...crossings), Math.max(...crossings)]
  const isInside = first < 0 && last > 1
  if (!crossings.some(at => at >= 0 && at <= 1) && !(isInside && 1 / (last - first) > MOST)) return []
  const parts = [1, -1].map(way => half(outline, p => side(p) * way))
  const least = Math.abs(areaOf(outline)) * SLIVER
  return parts.every(part => part.length > 2 && Math.abs(areaOf(part)) > least) ? parts : []
}

/** The part of the outline where `side` is positive. */
function half(outline: Outline, side: (point: readonly [number, number]) => number): Outline {
  return outline.flatMap((start, i) => {
    const end = outline[(i + 1) % outline.length]!
    const [before, after] = [side(start), side(end)]
    const fraction = before / (before - after)
    const crossing = [start[0] + (end[0] - start[0]) * fraction, start[1] + (end[1] - start[1]) * fraction] as const
    return [...(before >= 0 ? [start] : []), ...(before * after < 0 ? [crossing] : [])]
  })
}
