/** Straight cuts through an outline. */
import { distance, type Outline, type Vec } from '../../../engine/index.ts'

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
const MIN_PIECE = 0.01
/** A shorter swipe is a tap and no cut. */
const MIN_SWIPE = 20
/** A hasty cut begins and ends just inside the picture: it counts if it covers this share of the way across. */
const MIN_COVERAGE = 0.65

type Point = Outline[number]

/** Positive where the point lies left of the line from `a` to `b`, negative right of it. */
const sideOf = ([ax, ay]: Point, [bx, by]: Point, [x, y]: Point) => (bx - ax) * (y - ay) - (by - ay) * (x - ax)

/**
 * Cuts an outline along the line through two points; both parts keep its direction, clockwise or not.
 * Empty if the swipe between these points neither crosses the outline nor most of its inside, or cuts off next to nothing.
 */
export function cutOutline(outline: Outline, from: Vec, to: Vec): readonly Outline[] {
  const [a, b] = [[from.x, from.y] as const, [to.x, to.y] as const]
  if (distance(from, to) < MIN_SWIPE || !crosses(a, b, outline)) return []
  const side = (point: Point) => sideOf(a, b, point)
  const parts = [half(outline, side), half(outline, point => -side(point))]
  const minArea = Math.abs(areaOf(outline)) * MIN_PIECE
  return parts.every(part => part.length > 2 && Math.abs(areaOf(part)) > minArea) ? parts : []
}

/** Whether the swipe from `a` to `b` crosses the outline, or at least most of its inside. */
function crosses(a: Point, b: Point, outline: Outline) {
  // Where the line through both meets the outline's sides: 0 at a, 1 at b.
  const crossings = outline.flatMap((start, i) => {
    const end = outline[(i + 1) % outline.length]!
    if (sideOf(a, b, start) * sideOf(a, b, end) > 0) return []
    const [before, after] = [sideOf(start, end, a), sideOf(start, end, b)]
    return before === after ? [] : [before / (before - after)]
  })
  const [first, last] = [Math.min(...crossings), Math.max(...crossings)]
  return crossings.some(at => at >= 0 && at <= 1) || (first < 0 && last > 1 && 1 / (last - first) > MIN_COVERAGE)
}

/** The part of the outline where `side` is positive. */
function half(outline: Outline, side: (point: Point) => number): Outline {
  return outline.flatMap((start, i) => {
    const end = outline[(i + 1) % outline.length]!
    const [before, after] = [side(start), side(end)]
    const fraction = before / (before - after)
    const crossing = [start[0] + (end[0] - start[0]) * fraction, start[1] + (end[1] - start[1]) * fraction] as const
    return [...(before >= 0 ? [start] : []), ...(before * after < 0 ? [crossing] : [])]
  })
}
