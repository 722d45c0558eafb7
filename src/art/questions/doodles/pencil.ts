/** A classmate's twelve felt pens: areas filled in one zigzag, outlines that tremble and run past their start. */
import { area, each, line as exact, type Point, tidy } from '../../svg.ts'
import { blend, lighter } from '../../ui/shade.ts'
import { type PathPoint, pointsAlong, randomFor, svgPath, tremble } from '../penPath.ts'

export const pens = {
  ink: '#38334f',
  red: '#e8453f',
  orange: '#ff8f33',
  yellow: '#ffcc33',
  lime: '#8fd14f',
  green: '#35ad6a',
  sky: '#62c3f2',
  blue: '#3474d8',
  purple: '#9369cc',
  pink: '#ff94b4',
  brown: '#a5672f',
  skin: '#ffcba3',
  grey: '#b7bccc',
  white: '#fffefa',
} as const
export type Pen = keyof typeof pens

/** The parts of a picture, the farthest first. */
export type Doodle = () => string[]

const OUTLINE = 8.5
const HATCH = { width: 12, every: 12.6, past: 3, slope: -0.62 }

/** Closed paths of the most common shapes. */
export const round = (x: number, y: number, radiusX: number, radiusY = radiusX): string =>
  `${x},${y - radiusY} ${x + radiusX},${y} ${x},${y + radiusY} ${x - radiusX},${y} z`
export const box = (x: number, y: number, width: number, height: number): string =>
  `${x},${y}! ${x + width},${y}! ${x + width},${y + height}! ${x},${y + height}! z`

/** A line as the hand draws it. */
export function line(path: string, pen: Pen = 'ink', width = OUTLINE): string {
  const random = randomFor(path)
  const [across, down] = [tremble(random), tremble(random)]
  const points = pointsAlong(path)
  const past = path.trim().endsWith('z') ? points.slice(1, 3) : []
  const drawn = [...points, ...past].map(({ x, y }, i) => ({ x: x + 1.4 * across(i * 5), y: y + 1.4 * down(i * 5) }))
  return exact(svgPath(drawn), pens[pen], width)
}

/** Where a horizontal line enters and leaves a closed path. */
function crossings(outline: readonly PathPoint[], y: number): number[] {
  return outline
    .flatMap((a, i) => {
      const b = outline[(i + 1) % outline.length]!
      return a.y <= y === b.y <= y ? [] : [a.x + ((y - a.y) / (b.y - a.y)) * (b.x - a.x)]
    })
    .sort((a, b) => a - b)
}

/** Strokes that are drawn without lifting the pen, and where the last of them lies. */
interface Zigzag {
  points: Point[]
  row: number
  left: number
  right: number
}

/** Fills an area with rows of strokes, each joined to the one above it where the pen need not be lifted. */
function hatch(outline: readonly PathPoint[], random: () => number): Point[][] {
  const zigzags: Zigzag[] = []
  const heights = outline.map(({ y }) => y)
  const top = Math.min(...heights) + HATCH.every / 2
  const bottom = Math.max(...heights)
  const past = () => (2 * random() - 1) * HATCH.past
  for (let row = 0, y = top; y < bottom; row++, y += HATCH.every) {
    const ends = crossings(outline, y)
    for (let i = 0; i + 1 < ends.length; i += 2) {
      const left = ends[i]! + HATCH.width / 3
      const right = ends[i + 1]! - HATCH.width / 3
      if (right < left) continue
      const above = zigzags.find(zigzag => zigzag.row === row - 1 && zigzag.left < right && zigzag.right > left)
      const zigzag = above ?? { points: [], row, left, right }
      if (!above) zigzags.push(zigzag)
      const stroke: Point[] = [
        [left + past(), y],
        [right + past(), y + past()],
      ]
      zigzag.points.push(...(row % 2 ? stroke.reverse() : stroke))
      Object.assign(zigzag, { row, left, right })
    }
  }
  return zigzags.map(({ points }) => points)
}

/** An area without outline. */
export function fill(pen: Pen, path: string): string {
  const outline = pointsAlong(path)
  const ground = area(`${svgPath(outline)}Z`, pen === 'white' ? pens.white : lighter(pens[pen], 0.55))
  if (pen === 'white') return ground
  const sin = Math.sin(HATCH.slope)
  const cos = Math.cos(HATCH.slope)
  const turned = outline.map(({ x, y }) => ({ x: x * cos - y * sin, y: x * sin + y * cos }))
  const strokes = hatch(turned, randomFor(path)).map(points =>
    points.map(([x, y]) => `${tidy(x * cos + y * sin)} ${tidy(y * cos - x * sin)}`).join('L'),
  )
  return ground + each(strokes, stroke => exact(`M${stroke}`, pens[pen], HATCH.width))
}

export const shape = (pen: Pen, path: string, outline: Pen = 'ink', width = OUTLINE): string =>
  fill(pen, path) + line(path, outline, width)

export const dot = (x: number, y: number, radius = 7, pen: Pen = 'ink'): string =>
  `<circle cx="${x}" cy="${y}" r="${radius}" fill="${pens[pen]}"/>`

export const blush = (x: number, y: number, pen: Pen = 'pink'): string => line(`${x - 6},${y} ${x + 6},${y + 1}`, pen, 16)

const walls = { green: '#a8dcc4', orange: '#fbd3a2', sky: '#b5d6f5', pink: '#f9c3cd', purple: '#cfc0ee' } as const
const tapes = { yellow: '#ffdf7a', sky: '#a5dcf5', pink: '#ffb3c7', green: '#a9dfc0', purple: '#c9b2ec' } as const

const tape = (colour: string) =>
  area('M-16 34L34 -16L74 10L10 74Z', colour, 0.92) + exact('M2 52L52 2M20 60L60 20', blend(colour, '#ffffff', 0.55), 6)

/** A sheet on a pastel wall, held by two strips; every picture has its own pair of colours. */
export function paper(id: number): string {
  const pick = <T extends object>(table: T, by: number) => Object.values(table)[by % Object.keys(table).length] as string
  const colour = pick(tapes, id * 2 + 1)
  return (
    `<rect width="580" height="356" fill="${pick(walls, id)}"/>` +
    area('M18 19L568 14L572 346L12 350Z', '#000000', 0.1) +
    area('M14 12L566 8L568 340L10 345Z', pens.white) +
    tape(colour) +
    `<g transform="matrix(-1 0 0 1 580 0)">${tape(colour)}</g>`
  )
}
