/** A pen whose strokes become solid lines that things fall on and roll along. */
import { GameData } from '../../../data/index.ts'
import { msg } from '../../../data/msg.ts'
import type { Node, Outline, Touch, Vec } from '../../../engine/index.ts'
import { distance, Node as SceneNode } from '../../../engine/index.ts'
import type { Body, PhysicsWorld } from '../../../engine/physics/index.ts'
import { gameEvents } from '../../../framework/events.ts'
import { wiggle } from '../judge/clues.ts'
import type { Level } from '../level.ts'
import { isCancelledByPhone, oneFinger } from '../touch/finger.ts'

export interface PenRules {
  world: PhysicsWorld
  /** Nothing is drawn on these; the line ends at their edge. */
  banned?: readonly Node[]
  /** The finished line falls like everything else, instead of hanging where it was drawn. */
  falls?: boolean
  /** A line that ends right under one of these balls is extended so that it catches the ball. */
  catches?: readonly Node[]
  /** Platforms that carry a ball: a line that is drawn over one ends at its edge, so as not to lift the ball off. */
  shelves?: readonly Node[]
  tag?: number
  colour?: string
  drawn: (line: Body) => void
}

const WIDTH = 13
const GAP = 20
const MIN_LENGTH = 40
/** A finger at most so many px inside a banned area still draws along the area's edge. */
const LEAN = 35
const CORNER = 14
/** If the finger is lifted farther than this from where the line broke off, the line is discarded. */
const LOST = 60
/** A slip of the finger does not end the line: a touch that follows at once near its end continues it. */
const SLIPPED = { seconds: 0.4, way: 70 }
/** Seconds until a hanging line turns solid, then how long it can still be continued (physics pauses during that). */
const DRAWN_ON = { after: 0.2, for: 0.9 }
/** A line that ends under a ball gets a lip: so far out past the ball, and so far up. */
const LIP = { x: 30, y: 25 }
/** A line's end at most so many px beside a ball still belongs to that ball. */
const BESIDE = 14
/** A line no higher than this over a shelf would run through the ball that lies there. */
const ON_SHELF = 100
/** A line that was drawn from a ball begins so far below the ball's middle, as a share of the ball's size. */
const BENEATH = 0.7

export class Pen {
  canDraw = true
  /** A line of more points is refused. */
  maxLength = 120
  /** The points of the line that is being drawn, in the level's space. */
  protected points: Vec[] = []
  /** The finger went over this banned area and has not come back to where the line ends. */
  private barrier?: Node
  private finger: Vec = { x: 0, y: 0 }
  /** The finger was just lifted. */
  private lifted = false
  /** The line that has just become solid, and whether the finger draws on from its end. */
  private fresh?: Node
  private drawsOn = false

  constructor(
    private l: Level,
    paper: Node,
    private pen: Node,
    private rules: PenRules,
  ) {
    oneFinger(paper, {
      yields: true,
      start: touch => {
        const at = l.root.fromWorld(touch)
        const drawsOn = this.fresh && !l.ignoresTouches && distance(at, this.points.at(-1)!) <= SLIPPED.way
        // The finger that continued the line was only a resting thumb, and the new finger replaces it.
        if (!drawsOn && !this.lifted) this.drop()
        if (!(this.canDraw || drawsOn) || l.isEnd) return false
        if (GameData.GetInstance().getLoveCount() <= 0) {
          gameEvents.emit(msg.showNotEnoughLoveView)
          return false
        }
        if (drawsOn) {
          this.drawsOn = true
          this.lifted = true
          rules.world.enabled = false
        }
        if (this.lifted && distance(at, this.points.at(-1)!) > SLIPPED.way) {
          this.finish()
          return false
        }
        if (!this.lifted) this.points = []
        this.lifted = false
        this.barrier = undefined
        this.go(touch)
      },
      move: touch => this.go(touch),
      up: touch => (isCancelledByPhone(touch) ? this.drop() : this.end()),
    })
  }

  protected go(touch: Touch) {
    const finger = this.l.root.fromWorld(touch)
    this.finger = finger
    const last = this.points.at(-1)
    const point = this.allowed(finger)
    const barrier = point ? last && this.between(last, point) : this.bannedAt(finger)
    if (!point || barrier) {
      this.barrier = barrier
      return
    }
    if (last && this.barrier && distance(last, point) > GAP) return
    this.barrier = undefined
    if (!last || distance(last, point) >= GAP) this.points.push(point)
    this.pen.show(this.look([...this.points, point]))
  }

  /** The point itself, or the nearest edge if it lies in a banned area; null if it lies too deep inside. */
  private allowed(p: Vec): Vec | null {
    const { root } = this.l
    const node = this.bannedAt(p)
    if (!node) return p
    const inside = node.fromWorld(root.toWorld(p))
    const { x, y, width, height } = node.ownBox
    const edges = [
      { ...inside, x: x - 1 },
      { ...inside, x: x + width + 1 },
      { ...inside, y: y - 1 },
      { ...inside, y: y + height + 1 },
    ].sort((a, b) => distance(a, inside) - distance(b, inside))
    return distance(edges[0]!, inside) > LEAN ? null : root.fromWorld(node.toWorld(edges[0]!))
  }

  /** The banned area that a line between two points would cross; cutting off a corner is allowed. */
  private between(a: Vec, b: Vec) {
    const middle = { x: (a.x + b.x) / 2, y: (a.y + b.y) / 2 }
    const edge = this.allowed(middle)
    return edge && distance(edge, middle) < CORNER ? undefined : this.bannedAt(middle)
  }

  private bannedAt = (p: Vec) => this.rules.banned?.find(node => node.contains(this.l.root.toWorld(p)))

  /** Cuts off the end of a stroke that would lie over a shelf. */
  private toShelf(points: readonly Vec[]): readonly Vec[] {
    const end = points.at(-1)!
    const isOver = ({ x, y }: Vec, shelf: Node) =>
      Math.abs(x - shelf.x) < shelf.width / 2 && y > shelf.y && y < shelf.y + ON_SHELF
    const shelf = this.rules.shelves?.find(one => isOver(end, one) || distance(end, one) < one.width / 2 + GAP)
    const from = shelf ? points.findIndex(p => isOver(p, shelf)) : 0
    if (!shelf || from < 1) return points
    const [a, b] = [points[from - 1]!, points[from]!]
    const edge = shelf.x + (Math.sign(a.x - shelf.x) * shelf.width) / 2
    const share = Math.min(1, Math.max(0, (edge - a.x) / (b.x - a.x || 1)))
    return [...points.slice(0, from), { x: a.x + (b.x - a.x) * share, y: a.y + (b.y - a.y) * share }]
  }

  /** Adds to each end of a stroke what it lacks to catch the ball above. */
  private caught(points: readonly Vec[]) {
    const [first, last] = [points[0]!, points.at(-1)!]
    const lip = (end: Vec, other: Vec) => {
      const out = Math.sign(end.x - other.x)
      const ball = this.rules.catches?.find(one => this.fallsOn(one, end))
      const p = ball && this.allowed({ x: ball.x + out * (ball.width / 2 + LIP.x), y: end.y + LIP.y })
      return p ? [p] : []
    }
    return [...lip(first, last), ...points, ...lip(last, first)]
  }

  /** A line drawn from ball to ball is meant to carry them: it is lowered until its ends lie beneath the balls. */
  private beneath(points: readonly Vec[]) {
    const depth = (way: readonly Vec[]) => {
      const end = way[0]!
      const isOn = (ball: Node, p: Vec) => distance(ball, p) < ball.width / 2 + BESIDE
      const ball = this.rules.catches?.find(one => isOn(one, end))
      const next = ball && way.find(p => !isOn(ball, p))
      return next && next.y <= ball.y ? Math.max(0, end.y - ball.y + ball.width * BENEATH) : 0
    }
    const [first, last] = [depth(points), depth([...points].reverse())]
    const sunk = points.map(({ x, y }, i) => ({ x, y: y - first - ((last - first) * i) / (points.length - 1) }))
    return sunk.some(this.bannedAt) ? points : sunk
  }

  private fallsOn(ball: Node, { x, y }: Vec) {
    if (Math.abs(x - ball.x) >= ball.width / 2 + BESIDE || y > ball.y - ball.width * 0.4) return false
    const between = this.rules.world.ray(ball.toWorld(), this.l.root.toWorld({ x: ball.x, y }))
    return between.every(({ body }) => body.node === ball)
  }

  /** Discards the stroke: it was too short, or the phone cancelled the touch. */
  private drop() {
    this.pen.show(null)
    this.goOn()
  }

  private end() {
    const { points, barrier } = this
    const isAstray = barrier && points.length > 0 && distance(points.at(-1)!, this.finger) > LOST
    const length = points.reduce((sum, point, i) => sum + (i > 0 ? distance(points[i - 1]!, point) : 0), 0)
    if (isAstray || length <= MIN_LENGTH) {
      this.drop()
      if (isAstray) wiggle(barrier)
      return
    }
    this.lifted = true
    this.l.after(this.rules.falls ? SLIPPED.seconds : DRAWN_ON.after, () => this.lifted && this.finish())
  }

  private finish() {
    this.lifted = false
    this.pen.show(null)
    const { points, drawsOn, fresh } = this
    this.goOn()
    if (!(this.canDraw || drawsOn) || this.l.isEnd) return
    if (points.length > this.maxLength) return this.refuse()
    const { world, falls = false, tag = 2, drawn } = this.rules
    const short = [...this.toShelf([...this.toShelf(points)].reverse())].reverse()
    const whole = this.caught(this.beneath(short))
    const line = this.l.root.add(new SceneNode('line', this.look(whole)))
    const type = falls ? 'dynamic' : 'static'
    const body = world.body(line, { type, tag, area: { line: outlineOf(whole), width: WIDTH - 3 } })
    if (drawsOn) fresh?.remove()
    else drawn(body)
    if (falls) return
    this.fresh = line
    this.l.after(DRAWN_ON.for, () => {
      if (this.fresh === line && !this.drawsOn) this.fresh = undefined
    })
  }

  protected refuse() {
    console.error(`[DrawLineBody] --> 绘制线段失败, 绘制线段长度(${this.points.length}) 超过阈值(${this.maxLength})`)
  }

  /** Resumes the physics, which was paused while a line was continued. */
  private goOn() {
    if (!this.drawsOn) return
    this.drawsOn = false
    this.fresh = undefined
    this.rules.world.enabled = true
  }

  private look(path: readonly Vec[]) {
    const { colour = '#4a3426' } = this.rules
    return { kind: 'shapes' as const, shapes: [{ line: outlineOf(path), stroke: colour, width: WIDTH }] }
  }
}

const outlineOf = (path: readonly Vec[]): Outline => path.map(({ x, y }) => [x, y] as const)
