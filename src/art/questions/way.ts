/** Paths of a hand over paper, written as points: "x,y x,y,width x,y! … z". "!" makes a corner, "z" leads back to the start. */
import { seededRandom } from '../../engine/index.ts'
import { type Point, tidy } from '../svg.ts'

export interface Spot {
  x: number
  y: number
  /** The line's width at this point, if given. */
  width?: number
}
interface Knot extends Spot {
  corner: boolean
}

const STEP = 5

function knots(words: readonly string[]): Knot[] {
  return words.map(word => {
    const [x = Number.NaN, y = Number.NaN, width] = word.replace('!', '').split(',').map(Number)
    if (Number.isNaN(x + y)) throw new Error(`"${word}" is no point of a way`)
    return { x, y, width, corner: word.endsWith('!') }
  })
}

/** The direction from one point to another, as a unit vector. */
function heading(from: Spot, to: Spot): Point {
  const long = Math.hypot(to.x - from.x, to.y - from.y) || 1
  return [(to.x - from.x) / long, (to.y - from.y) / long]
}

/** An arc's direction at one end, worked out from its direction at the other end and from its chord. */
function mirrored([x, y]: Point, chord: Point): Point {
  const along = 2 * (x * chord[0] + y * chord[1])
  return [along * chord[0] - x, along * chord[1] - y]
}

/** Length of a curve's tangents, relative to its chord, at which an evenly bent path becomes an arc of a circle. */
const swing = ([x, y]: Point, chord: Point) => 2 / (1 + Math.max(0, x * chord[0] + y * chord[1]))

/** The path in small steps, smooth except at its corners. */
export function follow(path: string): Spot[] {
  const words = path.trim().split(/\s+/)
  const closed = words.at(-1) === 'z'
  const all = knots(closed ? words.slice(0, -1) : words)
  const at = (i: number) => (closed ? all[(i + all.length) % all.length] : all[i])
  const spots: Spot[] = []
  for (let i = 0; i < all.length - (closed ? 0 : 1); i++) {
    const [before, a, b, after] = [at(i - 1), at(i)!, at(i + 1)!, at(i + 2)]
    const chord = heading(a, b)
    const bendA = before && !a.corner && heading(before, b)
    const bendB = after && !b.corner && heading(a, after)
    const out = bendA || (bendB ? mirrored(bendB, chord) : chord)
    const into = bendB || (bendA ? mirrored(bendA, chord) : chord)
    const long = Math.hypot(b.x - a.x, b.y - a.y)
    const [far, near] = [long * swing(out, chord), long * swing(into, chord)]
    const steps = Math.max(1, Math.round(long / STEP))
    for (let step = i === 0 ? 0 : 1; step <= steps; step++) {
      const t = step / steps
      const [start, end] = [(1 + 2 * t) * (1 - t) ** 2, t * t * (3 - 2 * t)]
      const [leave, arrive] = [t * (1 - t) ** 2 * far, t * t * (t - 1) * near]
      spots.push({
        x: start * a.x + end * b.x + leave * out[0] + arrive * into[0],
        y: start * a.y + end * b.y + leave * out[1] + arrive * into[1],
        width: a.width && b.width && a.width + (b.width - a.width) * t,
      })
    }
  }
  return spots
}

/** A seeded random generator: the same text always gives the same numbers from 0 to 1, so that pictures stay as they are. */
export function chance(words: string): () => number {
  let seed = 0
  for (const letter of words) seed = (Math.imul(seed, 31) + letter.charCodeAt(0)) | 0
  return seededRandom(seed)
}

/** A slow wave between -1 and 1 along a line: no hand is quite steady. */
export function tremble(random: () => number): (distance: number) => number {
  const [a, b] = [random() * 7, random() * 7]
  return distance => 0.6 * Math.sin(distance / 17 + a) + 0.4 * Math.sin(distance / 7.3 + b)
}

export const pathOf = (spots: readonly Spot[]): string => `M${spots.map(({ x, y }) => `${tidy(x)} ${tidy(y)}`).join('L')}`
