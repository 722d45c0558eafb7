/** Paths of a hand over paper, written as points: "x,y x,y,width x,y! … z". "!" makes a corner, "z" leads back to the start. */
import { seededRandom } from '../../engine/index.ts'
import { type Point, tidy } from '../svg.ts'

export interface PathPoint {
  x: number
  y: number
  /** The line's width at this point, if given. */
  width?: number
}
interface Knot extends PathPoint {
  corner: boolean
}

const STEP = 5

function knots(words: readonly string[]): Knot[] {
  return words.map(word => {
    const [x = Number.NaN, y = Number.NaN, width] = word.replace('!', '').split(',').map(Number)
    if (Number.isNaN(x + y)) throw new Error(`"${word}" is no point of a path`)
    return { x, y, width, corner: word.endsWith('!') }
  })
}

/** The direction from one point to another, as a unit vector. */
function heading(from: PathPoint, to: PathPoint): Point {
  const length = Math.hypot(to.x - from.x, to.y - from.y) || 1
  return [(to.x - from.x) / length, (to.y - from.y) / length]
}

/** An arc's direction at one end, worked out from its direction at the other end and from its chord. */
function mirrored([x, y]: Point, chord: Point): Point {
  const along = 2 * (x * chord[0] + y * chord[1])
  return [along * chord[0] - x, along * chord[1] - y]
}

/** Length of a curve's tangents, relative to its chord, at which an evenly bent path becomes an arc of a circle. */
const tangentLength = ([x, y]: Point, chord: Point) => 2 / (1 + Math.max(0, x * chord[0] + y * chord[1]))

/** A piece of the path from `a` to `b`, and the points beside these. */
interface Piece {
  before?: Knot
  a: Knot
  b: Knot
  after?: Knot
}

/** The directions in which the curve leaves `a` and reaches `b`. At corners and at the path's ends the other end decides. */
function directionsOf({ before, a, b, after }: Piece) {
  const chord = heading(a, b)
  const atA = before && !a.corner ? heading(before, b) : undefined
  const atB = after && !b.corner ? heading(a, after) : undefined
  const leaving = atA ?? (atB ? mirrored(atB, chord) : chord)
  const arriving = atB ?? (atA ? mirrored(atA, chord) : chord)
  return { chord, leaving, arriving }
}

/** The piece in small steps, both ends included: a cubic Hermite curve. */
function curve(piece: Piece): PathPoint[] {
  const { a, b } = piece
  const { chord, leaving, arriving } = directionsOf(piece)
  const length = Math.hypot(b.x - a.x, b.y - a.y)
  const leavingLength = length * tangentLength(leaving, chord)
  const arrivingLength = length * tangentLength(arriving, chord)
  const steps = Math.max(1, Math.round(length / STEP))
  return Array.from({ length: steps + 1 }, (_, step) => {
    const t = step / steps
    const start = (1 + 2 * t) * (1 - t) ** 2
    const end = t * t * (3 - 2 * t)
    const leave = t * (1 - t) ** 2 * leavingLength
    const arrive = t * t * (t - 1) * arrivingLength
    return {
      x: start * a.x + end * b.x + leave * leaving[0] + arrive * arriving[0],
      y: start * a.y + end * b.y + leave * leaving[1] + arrive * arriving[1],
      width: a.width && b.width && a.width + (b.width - a.width) * t,
    }
  })
}

/** The path in small steps, smooth except at its corners. */
export function pointsAlong(path: string): PathPoint[] {
  const words = path.trim().split(/\s+/)
  const closed = words.at(-1) === 'z'
  const all = knots(closed ? words.slice(0, -1) : words)
  const knot = (i: number) => (closed ? all[(i + all.length) % all.length] : all[i])
  const pieces = all
    .slice(closed ? 0 : 1)
    .map((_, i) => curve({ before: knot(i - 1), a: knot(i)!, b: knot(i + 1)!, after: knot(i + 2) }))
  // Each piece begins where the one before it ends.
  return pieces.flatMap((points, i) => (i === 0 ? points : points.slice(1)))
}

/** A seeded random generator: the same text always gives the same numbers from 0 to 1, so that pictures stay as they are. */
export function randomFor(text: string): () => number {
  let seed = 0
  for (const letter of text) seed = (Math.imul(seed, 31) + letter.charCodeAt(0)) | 0
  return seededRandom(seed)
}

/** A slow wave between -1 and 1 along a line: no hand is quite steady. */
export function tremble(random: () => number): (distance: number) => number {
  const [a, b] = [random() * 7, random() * 7]
  return distance => 0.6 * Math.sin(distance / 17 + a) + 0.4 * Math.sin(distance / 7.3 + b)
}

export const svgPath = (points: readonly PathPoint[]): string => `M${points.map(({ x, y }) => `${tidy(x)} ${tidy(y)}`).join('L')}`
