/** Corrects a drawn line so that it carries the balls that it was meant for, however hastily it was drawn. */
import { distance, type Node, type Vec } from '../../../engine/index.ts'
import type { PhysicsWorld } from '../../../engine/physics/index.ts'
import type { BannedAreas } from './bannedAreas.ts'

export interface Carriers {
  world: PhysicsWorld
  /** A line that ends right under one of these balls is extended so that it catches the ball. */
  catches?: readonly Node[]
  /** Platforms that carry a ball: a line that is drawn over one ends at its edge, so as not to lift the ball off. */
  shelves?: readonly Node[]
}

/** How near the line must end to a shelf to mean it. */
const AT_SHELF = 20
/** A line no higher than this over a shelf would run through the ball that lies there. */
const ON_SHELF = 100
/** A line's end at most so many px beside a ball still belongs to that ball. */
const BALL_MARGIN = 14
/** A line that was drawn from a ball begins so far below the ball's middle, as a share of the ball's size. */
const BENEATH = 0.7
/** A line that ends under a ball gets a lip: so far out past the ball, and so far up. */
const LIP = { x: 30, y: 25 }

const reversed = (path: readonly Vec[]) => [...path].reverse()

export class Catching {
  private balls: readonly Node[]
  private shelves: readonly Node[]
  private world: PhysicsWorld

  constructor(
    private root: Node,
    private banned: BannedAreas,
    { world, catches = [], shelves = [] }: Carriers,
  ) {
    this.balls = catches
    this.shelves = shelves
    this.world = world
  }

  correct(path: readonly Vec[]) {
    const cutAtEnd = this.endAtShelf(path)
    const cutAtBoth = reversed(this.endAtShelf(reversed(cutAtEnd)))
    return this.addLips(this.lower(cutAtBoth))
  }

  /** Cuts off the end of a line that would lie over a shelf. */
  private endAtShelf(path: readonly Vec[]): readonly Vec[] {
    const end = path.at(-1)!
    const shelf = this.shelves.find(node => liesOver(end, node) || distance(end, node) < node.width / 2 + AT_SHELF)
    const first = shelf ? path.findIndex(point => liesOver(point, shelf)) : 0
    if (!shelf || first < 1) return path
    const [before, over] = [path[first - 1]!, path[first]!]
    const edge = shelf.x + (Math.sign(before.x - shelf.x) * shelf.width) / 2
    const fraction = Math.min(1, Math.max(0, (edge - before.x) / (over.x - before.x || 1)))
    const last = { x: before.x + (over.x - before.x) * fraction, y: before.y + (over.y - before.y) * fraction }
    return [...path.slice(0, first), last]
  }

  /** A line drawn from ball to ball is meant to carry them: it is lowered until its ends lie beneath the balls. */
  private lower(path: readonly Vec[]) {
    const [first, last] = [this.depth(path), this.depth(reversed(path))]
    const lowered = path.map(({ x, y }, i) => ({ x, y: y - first - ((last - first) * i) / (path.length - 1) }))
    return lowered.some(point => this.banned.at(point)) ? path : lowered
  }

  /** How far the line's beginning must be lowered. */
  private depth(path: readonly Vec[]) {
    const start = path[0]!
    const isOn = (ball: Node, point: Vec) => distance(ball, point) < ball.width / 2 + BALL_MARGIN
    const ball = this.balls.find(node => isOn(node, start))
    const next = ball && path.find(point => !isOn(ball, point))
    return next && next.y <= ball.y ? Math.max(0, start.y - ball.y + ball.width * BENEATH) : 0
  }

  /** Adds to each end of a line what it lacks to catch the ball above. */
  private addLips(path: readonly Vec[]) {
    const [first, last] = [path[0]!, path.at(-1)!]
    return [...this.lip(first, last), ...path, ...this.lip(last, first)]
  }

  private lip(end: Vec, otherEnd: Vec) {
    const side = Math.sign(end.x - otherEnd.x)
    const ball = this.balls.find(node => this.fallsOn(node, end))
    const tip = ball && this.banned.nearestFree({ x: ball.x + side * (ball.width / 2 + LIP.x), y: end.y + LIP.y })
    return tip ? [tip] : []
  }

  /** Whether the ball hangs over this point, with nothing between them. */
  private fallsOn(ball: Node, { x, y }: Vec) {
    if (Math.abs(x - ball.x) >= ball.width / 2 + BALL_MARGIN || y > ball.y - ball.width * 0.4) return false
    const between = this.world.ray(ball.toWorld(), this.root.toWorld({ x: ball.x, y }))
    return between.every(({ body }) => body.node === ball)
  }
}

const liesOver = ({ x, y }: Vec, shelf: Node) => Math.abs(x - shelf.x) < shelf.width / 2 && y > shelf.y && y < shelf.y + ON_SHELF
