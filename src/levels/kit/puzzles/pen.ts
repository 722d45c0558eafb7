/** A pen whose strokes become solid lines that things fall on and roll along. */
import { GameData } from '../../../data/index.ts'
import { msg } from '../../../data/msg.ts'
import { distance, Node, type Touch, type Vec } from '../../../engine/index.ts'
import type { Body } from '../../../engine/physics/index.ts'
import { gameEvents } from '../../../framework/events.ts'
import { wiggle } from '../judge/clues.ts'
import type { Level } from '../level.ts'
import { outlineOf } from '../scene/points.ts'
import { isCancelledByPhone, oneFinger } from '../touch/finger.ts'
import { BannedAreas } from './bannedAreas.ts'
import { type Carriers, Catching } from './catching.ts'

export interface PenRules extends Carriers {
  /** Nothing is drawn on these; the line ends at their edge. */
  banned?: readonly Node[]
  /** The finished line falls like everything else, instead of hanging where it was drawn. */
  falls?: boolean
  tag?: number
  colour?: string
  drawn: (line: Body) => void
}

const WIDTH = 13
const GAP = 20
const MIN_LENGTH = 40
/** If the finger is lifted farther than this from where the line broke off, the line is discarded. */
const LOST = 60
/** A slip of the finger does not end the line: a touch that follows at once near its end continues it. */
const SLIPPED = { seconds: 0.4, distance: 70 }
/** Seconds until a hanging line turns solid, then how long it can still be continued (physics pauses during that). */
const DRAWN_ON = { after: 0.2, for: 0.9 }

export class Pen {
  canDraw = true
  /** A line of more points is refused. */
  maxLength = 120
  /** The points of the line that is being drawn, in the level's space. */
  protected points: Vec[] = []
  private banned: BannedAreas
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
    this.banned = new BannedAreas(l.root, rules.banned ?? [])
    oneFinger(paper, {
      yields: true,
      start: touch => this.press(touch),
      move: touch => this.go(touch),
      up: touch => (isCancelledByPhone(touch) ? this.clear() : this.end()),
    })
  }

  // Drawing

  /** Returns false if the finger cannot draw now. */
  private press(touch: Touch) {
    const { l } = this
    const point = l.root.fromWorld(touch)
    const drawsOn = !!this.fresh && !l.ignoresTouches && this.isNearEnd(point)
    // The finger that continued the line was only a resting thumb, and the new finger replaces it.
    if (!drawsOn && !this.lifted) this.clear()
    if (!(this.canDraw || drawsOn) || l.isEnd) return false
    if (GameData.GetInstance().getLoveCount() <= 0) {
      gameEvents.emit(msg.showNotEnoughLoveView)
      return false
    }
    if (drawsOn) this.drawOn()
    else if (this.lifted && !this.isNearEnd(point)) {
      this.finish()
      return false
    }
    if (!this.lifted) this.points = []
    this.lifted = false
    this.barrier = undefined
    this.go(touch)
    return true
  }

  private isNearEnd(point: Vec) {
    return distance(point, this.points.at(-1)!) <= SLIPPED.distance
  }

  /** The line is already solid: the physics rests while it gets longer. */
  private drawOn() {
    this.drawsOn = true
    this.lifted = true
    this.rules.world.enabled = false
  }

  protected go(touch: Touch) {
    const finger = this.l.root.fromWorld(touch)
    this.finger = finger
    const last = this.points.at(-1)
    const point = this.banned.nearestFree(finger)
    const barrier = point ? last && this.banned.between(last, point) : this.banned.at(finger)
    if (!point || barrier) {
      this.barrier = barrier
      return
    }
    if (last && this.barrier && distance(last, point) > GAP) return
    this.barrier = undefined
    if (!last || distance(last, point) >= GAP) this.points.push(point)
    this.pen.show(this.look([...this.points, point]))
  }

  /** Takes the stroke away, and lets the physics go on if it rested. */
  private clear() {
    this.pen.show(null)
    if (!this.drawsOn) return
    this.drawsOn = false
    this.fresh = undefined
    this.rules.world.enabled = true
  }

  private end() {
    const { points, barrier } = this
    const isAstray = barrier && points.length > 0 && distance(points.at(-1)!, this.finger) > LOST
    const length = points.reduce((sum, point, i) => sum + (i > 0 ? distance(points[i - 1]!, point) : 0), 0)
    if (isAstray || length <= MIN_LENGTH) {
      this.clear()
      if (isAstray) wiggle(barrier)
      return
    }
    this.lifted = true
    this.l.after(this.rules.falls ? SLIPPED.seconds : DRAWN_ON.after, () => this.lifted && this.finish())
  }

  // The solid line

  private finish() {
    const { points, drawsOn, fresh } = this
    this.lifted = false
    this.clear()
    if (!(this.canDraw || drawsOn) || this.l.isEnd) return
    if (points.length > this.maxLength) return this.refuse()
    const line = this.makeSolid(points)
    if (drawsOn) fresh?.remove()
    else this.rules.drawn(line)
    if (!this.rules.falls) this.keepFresh(line.node)
  }

  private makeSolid(points: readonly Vec[]) {
    const { l, rules } = this
    const path = new Catching(l.root, this.banned, rules).correct(points)
    const line = l.root.add(new Node('line', this.look(path)))
    const { falls = false, tag = 2 } = rules
    return rules.world.body(line, {
      type: falls ? 'dynamic' : 'static',
      tag,
      area: { line: outlineOf(path), width: WIDTH - 3 },
    })
  }

  /** For a while the line can still be continued. */
  private keepFresh(line: Node) {
    this.fresh = line
    this.l.after(DRAWN_ON.for, () => {
      if (this.fresh === line && !this.drawsOn) this.fresh = undefined
    })
  }

  protected refuse() {
    console.error(`[DrawLineBody] --> 绘制线段失败, 绘制线段长度(${this.points.length}) 超过阈值(${this.maxLength})`)
  }

  private look(path: readonly Vec[]) {
    const { colour = '#4a3426' } = this.rules
    return { kind: 'shapes' as const, shapes: [{ line: outlineOf(path), stroke: colour, width: WIDTH }] }
  }
}
