/** A player's finger, for tests and tools. It refuses what a player could not touch: hidden, covered and removed things. */
import { boxMiddle, distance, type Node, STEP, type Stage, type Vec } from '../../../engine/index.ts'
import { coverAt } from '../judge/sight.ts'
import { device } from '../touch/moveDevice.ts'

/** A node (its middle), or a point in the level's space. */
export type Spot = Node | readonly [x: number, y: number]

/** Thrown when something else would get the touch. */
export class Covered extends Error {
  constructor(
    node: Node,
    readonly by: Node | null,
  ) {
    super(`"${node.name}" cannot be touched${by ? `: "${by.name}" covers it` : ''}`)
  }
}

export class Finger {
  /** How far the finger goes in one step of the clock. */
  protected pace = 24

  constructor(
    protected stage: Stage,
    protected root: Node,
    protected id = 1,
  ) {}

  /** Touches and lifts. */
  tap(node: Node, times = 1) {
    for (let i = 0; i < times; i++) {
      const point = this.point(node)
      this.down(point)
      this.wait(0.05)
      this.lift(point)
      this.wait(0.05)
    }
  }

  /** Presses for so many seconds. */
  hold(node: Node, seconds: number) {
    const point = this.point(node)
    this.down(point)
    this.wait(seconds)
    this.lift(point)
  }

  /** Takes a node and brings its middle to a spot, over other spots if given. */
  drag(node: Node, ...spots: Spot[]) {
    const from = this.grip(node)
    const middle = centre(node)
    const grip = { x: from.x - middle.x, y: from.y - middle.y }
    this.stroke(
      node,
      spots.map(spot => this.aim(spot)).map(p => ({ x: p.x + grip.x, y: p.y + grip.y })),
      from,
    )
  }

  /** Strokes by so many px, beginning on the node. */
  swipe(node: Node, dx: number, dy: number) {
    const from = this.grip(node)
    const offset = this.bend({ x: dx, y: dy })
    this.stroke(node, [{ x: from.x + offset.x, y: from.y + offset.y }], from)
  }

  /** Draws a line on a node through points of the level's space. */
  draw(node: Node, points: readonly (readonly [number, number])[], last = 0) {
    const [first, ...rest] = points.map(point => this.trace(point))
    if (!first || this.owner(first) !== node) throw new Error(`A line cannot begin there on "${node.name}"`)
    this.stroke(node, rest, first, last)
  }

  /** Rubs a node: the finger goes to and fro on it. */
  rub(node: Node, times = 10, distance = 60) {
    const from = this.grip(node)
    const { x, y } = this.bend({ x: distance, y: 0 })
    const points = Array.from({ length: times }, (_, i) => (i % 2 === 0 ? { x: from.x + x, y: from.y + y } : from))
    this.stroke(node, points, from)
  }

  /** Moves two fingers on one node from one distance to another. */
  pinch(node: Node, from: number, to: number) {
    const middle = this.grip(node)
    const { x, y } = this.bend({ x: 0.5, y: 0 })
    const fingerAt = (side: number, apart: number) => ({ x: middle.x + side * apart * x, y: middle.y + side * apart * y })
    const other = this.other()
    this.down(fingerAt(-1, from))
    other.down(fingerAt(1, from))
    for (let i = 1; i <= 12; i++) {
      const apart = from + ((to - from) * i) / 12
      this.go(fingerAt(-1, apart))
      other.go(fingerAt(1, apart))
      this.stage.step()
    }
    this.up(fingerAt(-1, to))
    other.up(fingerAt(1, to))
  }

  /** Shakes or turns the whole device, whichever the level waits for. */
  moveDevice(seconds = 0.5) {
    for (let i = 0; i < seconds / STEP; i++) {
      device.feel(true)
      this.stage.step()
    }
  }

  /** Further fingers, for gestures that need them at the same time. */
  other(id = this.id + 1): Finger {
    return new Finger(this.stage, this.root, id)
  }
  press(node: Node) {
    const point = this.point(node)
    this.down(point)
    this.stage.step()
    return () => this.lift(point)
  }

  wait(seconds: number) {
    this.stage.skip(Math.max(seconds, STEP))
  }

  /** A place on the node where it is seen and a touch would reach it, the middle first. */
  reach(node: Node): Vec {
    if (!node.activeInTree) throw new Error(`"${node.name}" is hidden or gone: nobody can touch it`)
    const { x, y, width, height } = node.ownBox
    const [w, h] = node.touchSize
    const middle = { x: x + width / 2, y: y + height / 2 }
    let coveredBy: Node | null = null
    let unseen: Vec | undefined
    for (const [sx, sy] of spots) {
      const point = node.toWorld({ x: middle.x + sx * w, y: middle.y + sy * h })
      if (!this.onScreen(point)) continue
      if (!this.owns(node, point)) coveredBy ??= this.owner(point)
      else if (!coverAt(this.root, node, point)) return point
      else unseen ??= point
    }
    if (unseen) return unseen
    throw new Covered(node, coveredBy)
  }

  // What `Hand` overrides, as players are less exact.

  /** Where the finger takes hold of a node to move it. */
  protected grip(node: Node): Vec {
    return this.reach(node)
  }
  /** Where the finger touches a node to press it. */
  protected point(node: Node): Vec {
    return this.reach(node)
  }
  protected aim(spot: Spot): Vec {
    return 'x' in spot ? centre(spot) : this.root.toWorld({ x: spot[0], y: spot[1] })
  }
  protected trace(point: readonly [number, number]): Vec {
    return this.root.toWorld({ x: point[0], y: point[1] })
  }
  protected bend(offset: Vec): Vec {
    return offset
  }
  protected lift(point: Vec) {
    this.up(point)
  }

  protected owns(node: Node, point: Vec) {
    const owner = this.owner(point)
    return !!owner && (owner.isIn(node) || ((!node.listens || node.passesTouches) && node.isIn(owner)))
  }
  protected onScreen = (p: Vec) => p.x >= 0 && p.x <= this.stage.width && p.y >= 0 && p.y <= this.stage.height
  private owner = (point: Vec) => this.stage.hit(point)

  /** Strokes through points; a function is asked for its point when the finger sets out for it. */
  protected stroke(node: Node, points: readonly (Vec | (() => Vec))[], from: Vec, last = 0) {
    this.down(from)
    this.stage.step()
    let previous = from
    for (const next of points) {
      const point = typeof next === 'function' ? next() : next
      const steps = Math.max(2, Math.ceil(distance(previous, point) / this.pace))
      for (let i = 1; i <= steps; i++) {
        this.go({ x: previous.x + ((point.x - previous.x) * i) / steps, y: previous.y + ((point.y - previous.y) * i) / steps })
        this.stage.step()
      }
      previous = point
    }
    if (last > 0 && node.activeInTree) this.wait(last)
    this.up(previous)
  }

  private down = (p: Vec) => this.stage.touch('start', this.id, p.x, p.y)
  protected go(p: Vec) {
    this.stage.touch('move', this.id, p.x, p.y)
  }
  protected up(p: Vec) {
    this.stage.touch('end', this.id, p.x, p.y)
    this.stage.step()
  }
}

const steps = [0, -0.2, 0.2, -0.35, 0.35, -0.45, 0.45]
const spots = steps.flatMap(y => steps.map(x => [x, y] as const)).sort((a, b) => Math.hypot(...a) - Math.hypot(...b))

export function centre(node: Node): Vec {
  return node.toWorld(boxMiddle(node.ownBox))
}
