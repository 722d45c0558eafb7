/** Cuts an outline with bends into convex parts, which is all that the physics can handle. */
import type { Outline, Vec } from '../geometry.ts'

const MAX_CORNERS = 8
/** Parts with a smaller area, in square units, are left out. */
const CRUMB = 1

const turn = (a: Vec, b: Vec, c: Vec) => (b.x - a.x) * (c.y - a.y) - (b.y - a.y) * (c.x - a.x)
const area = (part: Vec[]) =>
  part.reduce((sum, p, i) => sum + p.x * part[(i + 1) % part.length]!.y - part[(i + 1) % part.length]!.x * p.y, 0) / 2
const isConvex = (part: Vec[]) =>
  part.every((p, i) => turn(p, part[(i + 1) % part.length]!, part[(i + 2) % part.length]!) >= -1e-9)

/** The parts run counter-clockwise, whichever way the outline ran. */
export function convexParts(outline: Outline): Vec[][] {
  const points = outline.map(([x, y]) => ({ x, y }))
  if (area(points) < 0) points.reverse()
  const parts: Vec[][] = []
  for (const triangle of triangles(points)) {
    const i = parts.findIndex(part => joined(part, triangle))
    if (i < 0) parts.push(triangle)
    else parts[i] = joined(parts[i]!, triangle)!
  }
  return parts.filter(part => area(part) >= CRUMB)
}

/** Cuts an outline into triangles, corner by corner: no triangle may hold another point of the outline. */
function triangles(points: Vec[]): Vec[][] {
  const left = [...points]
  const found: Vec[][] = []
  while (left.length > 3) {
    const count = left.length
    const corner = (i: number): [Vec, Vec, Vec] => [left[(i + count - 1) % count]!, left[i]!, left[(i + 1) % count]!]
    let ear = left.findIndex((_, i) => isEar(corner(i), left))
    // An outline that crosses itself has no clean corner left: cut anywhere.
    if (ear < 0) ear = 0
    found.push(corner(ear))
    left.splice(ear, 1)
  }
  return [...found, left]
}

function isEar([a, b, c]: [Vec, Vec, Vec], points: Vec[]) {
  if (turn(a, b, c) < 0) return false
  const isCorner = (p: Vec) => [a, b, c].some(corner => corner.x === p.x && corner.y === p.y)
  return !points.some(p => !isCorner(p) && turn(a, b, p) >= 0 && turn(b, c, p) >= 0 && turn(c, a, p) >= 0)
}

/** Joins a part and a triangle that share an edge, if the whole stays convex. */
function joined(part: Vec[], triangle: Vec[]) {
  for (const [i, from] of part.entries()) {
    const to = part[(i + 1) % part.length]!
    const j = triangle.findIndex((p, j) => p === to && triangle[(j + 1) % 3] === from)
    if (j < 0) continue
    const whole = [...part]
    whole.splice(i + 1, 0, triangle[(j + 2) % 3]!)
    return whole.length <= MAX_CORNERS && isConvex(whole) ? whole : undefined
  }
  return undefined
}
