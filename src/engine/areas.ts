/** Areas on nodes, as they lie in the world: where they are, and whether two of them meet. */
import { type Box, boxAround, boxesMeet, type Outline, outlineHolds, type Vec } from './geometry.ts'
import type { Node } from './node.ts'

/** In the node's own space, counted from its anchor; a drawn shape fits as well. */
export type Area =
  | { box: readonly [x: number, y: number, width: number, height: number] }
  | { circle: readonly [x: number, y: number, radius: number] }
  | { outline: Outline }

export interface Placed {
  /** The corners, or a circle's middle. */
  points: Vec[]
  /** 0 for all but circles. */
  radius: number
  around: Box
}

export const ownArea = (node: Node): Area => {
  const { x, y, width, height } = node.ownBox
  return { box: [x, y, width, height] }
}

export function corners(area: Exclude<Area, { circle: unknown }>): Vec[] {
  if ('outline' in area) return area.outline.map(([x, y]) => ({ x, y }))
  const [x, y, width, height] = area.box
  return [
    { x, y },
    { x: x + width, y },
    { x: x + width, y: y + height },
    { x, y: y + height },
  ]
}

/** Circles stay circles, as large as the wider side of what scaling makes of them. */
export function placeArea(area: Area, node: Node, offset: Vec = { x: 0, y: 0 }): Placed {
  const toWorld = ({ x, y }: Vec) => node.toWorld({ x: x + offset.x, y: y + offset.y })
  if (!('circle' in area)) {
    const points = corners(area).map(toWorld)
    return { points, radius: 0, around: boxAround(points) }
  }
  const [x, y, size] = area.circle
  const middle = toWorld({ x, y })
  const reach = (p: Vec) => Math.hypot(toWorld(p).x - middle.x, toWorld(p).y - middle.y)
  const radius = Math.max(reach({ x: x + size, y }), reach({ x, y: y + size }))
  return {
    points: [middle],
    radius,
    around: { x: middle.x - radius, y: middle.y - radius, width: 2 * radius, height: 2 * radius },
  }
}

/** Areas that only touch count as meeting. */
export function areasMeet(a: Placed, b: Placed) {
  if (!boxesMeet(a.around, b.around)) return false
  if (a.radius > 0 && b.radius > 0) return gap(a.points[0]!, b.points[0]!, b.points[0]!) <= a.radius + b.radius
  if (a.radius > 0) return circleMeets(a, b)
  if (b.radius > 0) return circleMeets(b, a)
  const crosses = edges(a).some(([p, q]) => edges(b).some(([r, s]) => linesMeet(p, q, r, s)))
  return crosses || holds(a, b.points[0]!) || holds(b, a.points[0]!)
}

const edges = ({ points }: Placed) => points.map((point, i) => [point, points[(i + 1) % points.length]!] as const)
const holds = ({ points }: Placed, p: Vec) =>
  outlineHolds(
    points.map(({ x, y }) => [x, y] as const),
    p,
  )

function circleMeets({ points: [middle], radius }: Placed, other: Placed) {
  return holds(other, middle!) || edges(other).some(([from, to]) => gap(middle!, from, to) <= radius)
}

/** From a point to the nearest place between two others. */
function gap(p: Vec, from: Vec, to: Vec) {
  const [x, y] = [to.x - from.x, to.y - from.y]
  const length = x * x + y * y
  const t = length === 0 ? 0 : Math.max(0, Math.min(1, ((p.x - from.x) * x + (p.y - from.y) * y) / length))
  return Math.hypot(p.x - from.x - t * x, p.y - from.y - t * y)
}

function linesMeet(a: Vec, b: Vec, c: Vec, d: Vec) {
  const side = (p: Vec, q: Vec, r: Vec) => Math.sign((q.x - p.x) * (r.y - p.y) - (q.y - p.y) * (r.x - p.x))
  const [abc, abd, cda, cdb] = [side(a, b, c), side(a, b, d), side(c, d, a), side(c, d, b)]
  if (abc === 0 && abd === 0) return boxesMeet(boxAround([a, b]), boxAround([c, d]))
  return abc * abd <= 0 && cda * cdb <= 0
}
