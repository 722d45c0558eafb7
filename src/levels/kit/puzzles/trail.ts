/**
 * Reads a finger's way as lines drawn between dots. Near a dot it may mean one line or another, or merely pass by:
 * every reading goes on until the finger has left its lines.
 */
import { distance, type Vec } from '../../../engine/index.ts'

/** Two dots by their numbers. */
export type Line = readonly [from: number, to: number]

interface Reading {
  /** The dots joined so far. */
  path: readonly number[]
  /** The lines that are still to be drawn. */
  rest: readonly Line[]
}

/** How near the finger must come to a dot: at least and at most, and as a share of the distance to the next dot. */
const [MIN_RADIUS, MAX_RADIUS, RADIUS_FRACTION] = [36, 58, 0.6]
/** A finger farther than this from a line does not draw it. */
const MAX_DEVIATION = 62
const STEP = 12
/** Before a drawing begins, the finger may cross so many lines on its way to the start. */
const PASSED = 1
/** A reading of the stroke with one more line drawn may lie so many px farther from the finger and still be as likely. */
const EARLIER = 12

export class Trail {
  private dots: Vec[]
  private reach: number[]
  /** All ways to read the finger's stroke as drawn lines, the likeliest first. */
  private readings: Reading[]

  /** `before`: a stroke that ended here, and may go on. */
  constructor(
    dots: readonly Vec[],
    private lines: readonly Line[],
    private point: Vec,
    before?: Trail,
  ) {
    this.dots = [...dots]
    this.reach = dots.map(dot => {
      const next = Math.min(...dots.filter(other => other !== dot).map(other => distance(other, dot)))
      return Math.min(MAX_RADIUS, Math.max(MIN_RADIUS, next * RADIUS_FRACTION))
    })
    const first = this.dotAt(point)
    this.readings =
      first !== undefined ? [{ path: [first], rest: lines }] : [{ path: [], rest: lines }, ...this.startsWithinLine()]
    const isBegun = ({ path }: Reading) => path.length > 1 && path.every(dot => dot < dots.length)
    this.readings.push(...(before?.readings.filter(isBegun) ?? []))
  }

  get points(): readonly Vec[] {
    return this.readings[0]!.path.map(dot => this.dots[dot]!)
  }
  /** How many lines are drawn. */
  get drawn() {
    return this.drawnBy(this.readings[0]!)
  }
  get isWhole() {
    return this.readings.some(({ rest }) => rest.length === 0)
  }

  /** The finger has come to a dot from which no other line is left. */
  get isStuck() {
    const here = this.dotAt(this.point) ?? -1
    return this.readings.every(({ path, rest }) => {
      const left = rest.filter(line => line.includes(here))
      return path.at(-1) === here ? left.length === 0 : left.length === 1 && left[0]!.includes(path.at(-1)!)
    })
  }

  go(to: Vec) {
    const { point } = this
    const steps = Math.max(1, Math.ceil(distance(point, to) / STEP))
    for (let i = 1; i <= steps && !this.isWhole; i++) {
      this.point = { x: point.x + ((to.x - point.x) * i) / steps, y: point.y + ((to.y - point.y) * i) / steps }
      this.read()
    }
  }

  private read() {
    const found = new Map<string, Reading>()
    const continued = this.readings.flatMap(reading => this.next(reading))
    for (const reading of continued) {
      const name = `${reading.path.at(-1)}: ${reading.rest.join(' ')}`
      if (!found.has(name)) found.set(name, reading)
    }
    const all = [...found.values()].map(reading => ({ reading, strayed: this.strayed(reading) }))
    const near = all.filter(({ strayed }) => strayed <= MAX_DEVIATION)
    const misfit = ({ reading, strayed }: (typeof all)[number]) => strayed - EARLIER * this.drawnBy(reading)
    const readings = (near.length > 0 ? near : all).sort((a, b) => misfit(a) - misfit(b)).map(({ reading }) => reading)
    const hasBegun = readings.some(reading => this.drawnBy(reading) > PASSED)
    this.readings = hasBegun ? readings.filter(({ path }) => path.length > 0) : readings
  }

  /** The ways to read the finger's new position: still on its way, or arrived at a dot. */
  private next(reading: Reading): Reading[] {
    const { path, rest } = reading
    const here = path.at(-1)
    if (here === undefined) {
      const first = this.dotAt(this.point)
      // On its way to the figure a finger may merely pass a dot.
      return first === undefined ? [reading] : [reading, { path: [first], rest }]
    }
    const reached = rest.filter(line => line.includes(here) && this.reaches(other(line, here)))
    return [reading, ...reached.map(line => ({ path: [...path, other(line, here)], rest: rest.filter(left => left !== line) }))]
  }

  /** A closed figure can begin in the middle of a line: one half is drawn first, the other half last. */
  private startsWithinLine(): Reading[] {
    const line = [...this.lines].sort((a, b) => this.distanceTo(a) - this.distanceTo(b))[0]!
    if (this.distanceTo(line) > MAX_RADIUS) return []
    const here = this.dots.push(this.point) - 1
    this.reach.push(MAX_RADIUS)
    return [{ path: [here], rest: [...this.lines.filter(other => other !== line), [here, line[0]], [here, line[1]]] }]
  }

  private dotAt(p: Vec) {
    const far = (dot: number) => distance(this.dots[dot]!, p)
    const near = [...this.dots.keys()].filter(dot => far(dot) <= this.reach[dot]!)
    return near.sort((a, b) => far(a) - far(b))[0]
  }

  private drawnBy = ({ rest }: Reading) => this.lines.length - rest.length
  private reaches = (dot: number) => distance(this.dots[dot]!, this.point) <= this.reach[dot]!

  /** How far the finger is from the nearest line that it could be drawing now. */
  private strayed({ path, rest }: Reading) {
    const here = path.at(-1)
    if (here === undefined) return MAX_DEVIATION
    if (rest.length === 0) return 0
    return Math.min(...rest.filter(line => line.includes(here)).map(line => this.distanceTo(line)), 1e4)
  }

  private distanceTo([from, to]: Line) {
    const [a, b, p] = [this.dots[from]!, this.dots[to]!, this.point]
    const [x, y] = [b.x - a.x, b.y - a.y]
    const fraction = Math.min(1, Math.max(0, ((p.x - a.x) * x + (p.y - a.y) * y) / (x * x + y * y)))
    return distance(p, { x: a.x + x * fraction, y: a.y + y * fraction })
  }
}

const other = ([from, to]: Line, dot: number) => (from === dot ? to : from)
