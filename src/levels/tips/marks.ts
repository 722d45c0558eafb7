/** Marks on picture hints: a ring around the thing to find, an arrow, the stroke that helps, a dotted path. */
import { drawing, pic } from '../../art/scene.ts'
import type { Outline, Shape, Spec } from '../../engine/index.ts'

export type Mark =
  | { ring: readonly [x: number, y: number, radius: number] }
  | { arrow: Outline }
  /** A line with a green start and a pencil at its end. */
  | { stroke: Outline }
  | { dotted: Outline }

type Point = Outline[number]
export type Projection = (point: Point) => Point

export const RED = '#f4454f'
export const BLUE = '#2f8fe6'
export const ORANGE = '#f08a1c'
export const GREEN = '#27a567'
const WHITE = '#ffffff'
/** The pencil has the same size on every hint, whatever its zoom. */
const PENCIL = 66
const pencil = pic('pencil', 0, 0, PENCIL)

const shapes = (list: readonly Shape[]): Spec => drawing(list, 0, 0, [0, 0])

/** Points along a line, `step` apart. */
export function along(path: Outline, step: number): Point[] {
  const found: Point[] = []
  let rest = 0
  path.slice(1).forEach(([x, y], i) => {
    const [fromX, fromY] = path[i]!
    const long = Math.hypot(x - fromX, y - fromY)
    for (; rest < long; rest += step) found.push([fromX + ((x - fromX) * rest) / long, fromY + ((y - fromY) * rest) / long])
    rest -= long
  })
  return found
}

function head([fromX, fromY]: Point, [x, y]: Point, size: number): Outline {
  const turn = Math.atan2(y - fromY, x - fromX)
  const corner = (side: number): Point => [x - size * Math.cos(turn + side * 0.6), y - size * Math.sin(turn + side * 0.6)]
  return [corner(1), [x, y], corner(-1)]
}

export function arrow(path: Outline, stroke: string = RED): Spec {
  const tip = head(path.at(-2)!, path.at(-1)!, 34)
  const lines = (colour: string, width: number): Shape[] => [path, tip].map(line => ({ line, stroke: colour, width }))
  return shapes([...lines(WHITE, 24), ...lines(stroke, 13)])
}

export const ring = ([x, y]: Point, radius: number): Spec =>
  shapes([
    { circle: [x, y, radius], stroke: WHITE, width: 19 },
    { circle: [x, y, radius], stroke: RED, width: 10 },
  ])

export function stroke(path: Outline): Spec[] {
  const [[startX, startY], [x, y]] = [path[0]!, path.at(-1)!]
  return [
    shapes([
      { line: path, stroke: WHITE, width: 27 },
      { line: path, stroke: ORANGE, width: 16 },
      { circle: [startX, startY, 14], fill: GREEN, stroke: WHITE, width: 6 },
    ]),
    { ...pencil, x: x + PENCIL * 0.42, y: y + PENCIL * 0.42 },
  ]
}

export const dotted = (path: Outline): Spec =>
  shapes(along(path, 15).map(([x, y]): Shape => ({ circle: [x, y, 3.4], fill: '#6b5a50' })))

export function drawMark(mark: Mark, project: Projection, zoom: number): Spec[] {
  if ('ring' in mark) {
    const [x, y, radius] = mark.ring
    return [ring(project([x, y]), radius * zoom)]
  }
  if ('arrow' in mark) return [arrow(mark.arrow.map(project))]
  if ('stroke' in mark) return stroke(mark.stroke.map(project))
  return [dotted(mark.dotted.map(project))]
}
