/** The rules of drawing a figure in one stroke: which touch goes on with it, which one begins anew, and what that costs. */
import { GameData } from '../../../data/index.ts'
import {
  type Action,
  distance,
  fadeOut,
  jumpTo,
  type Node,
  type Outline,
  par,
  type Shape,
  scaleTo,
  shapeContains,
  type Touch,
  type Vec,
} from '../../../engine/index.ts'
import type { Clip } from '../../../sound/index.ts'
import type { Level } from '../level.ts'
import { isPerson } from '../scene/looks.ts'
import { outlineOf } from '../scene/points.ts'
import { isBubble } from '../scene/speech.ts'
import { type Hold, isCancelledByPhone, isTap, oneFinger } from '../touch/finger.ts'
import { type Line, Trail } from './trail.ts'

export interface SketchNodes {
  pic1: Node
  pic2: Node
  figure: Node
  stroke: Node
  icon_qianbi: Node
  paper: Node
  star: Node
  tip?: Node
}

interface Rules {
  dots: readonly Vec[]
  /** The lines between the dots; each must be drawn once. */
  lines: readonly Line[]
  /** Points that the pen must not come near. */
  wrong: Outline
  ink: string
  /** Where the pencil lies and the right mark appears. */
  markAt: Vec
  /** What is heard when the drawn thing comes to life, and how parts of the closing picture move, by their names. */
  sound: Clip
  moves: Readonly<Record<string, Action>>
}

/** The finger was lifted before the figure was whole. */
interface Lift {
  /** Breaking off this stroke costs nothing: a heart was just lost, or the phone cancelled the touch. */
  isFree: boolean
}

interface Restart {
  trail: Trail
  /** The stroke before, which was broken off if this one counts. */
  broken: Lift
}

/** How near the pen may come to a wrong point. */
const ERROR_RADIUS = 42
/** A slip of the finger does not end the stroke: a touch that follows at once near its end continues it. */
const SLIPPED = { seconds: 0.9, distance: 70 }
/** Distance from the pencil's tip to its middle, in x and in y. */
const PENCIL = 38

const hearts = () => GameData.GetInstance().getLoveCount()

export class Sketch {
  private pen?: Hold
  private trail?: Trail
  /** Where the finger was last. */
  private last: Vec = { x: 0, y: 0 }
  /** The finger was just lifted: the stroke waits to be continued. */
  private lifted?: Lift
  /** A touch may continue the last stroke or begin a new one: until that is clear, both are tracked, the new one here. */
  private restart?: Restart
  /** This touch has begun the stroke, and does not merely continue it. */
  private isNew = false
  /** The last stroke cost a heart just as this one began: this one costs none, even if it fails. */
  private isPaid = false

  constructor(
    private l: Level,
    private n: SketchNodes,
    private rules: Rules,
  ) {}

  start() {
    this.pen = oneFinger(this.n.paper, {
      yields: true,
      start: touch => this.press(touch),
      move: touch => this.l.isEnd || this.follow(touch),
      up: touch => this.lift(touch),
    })
    this.l.onRight = () => this.celebrate()
  }

  // The finger

  /** Returns false if nothing can be drawn. */
  private press(touch: Touch) {
    if (this.l.isEnd) return false
    const point = this.l.root.fromWorld(touch)
    const isNear = distance(point, this.last) <= SLIPPED.distance
    this.restart = undefined
    if (this.lifted && isNear && !this.trail?.isStuck) this.goOn(point, this.lifted)
    else if (!this.begin(point, isNear)) return false
    this.follow(touch)
    return true
  }

  private goOn(point: Vec, broken: Lift) {
    this.restart = { trail: new Trail(this.rules.dots, this.rules.lines, point), broken }
    this.lifted = undefined
    this.isNew = false
  }

  private begin(point: Vec, isNear: boolean) {
    this.isPaid = !!this.lifted && this.breakOff(this.lifted)
    // The broken stroke has cost the last heart: nothing can be drawn any more.
    if (this.isPaid && hearts() <= 0) return false
    const before = isNear ? this.trail : undefined
    this.trail = new Trail(this.rules.dots, this.rules.lines, point, before)
    this.last = point
    this.isNew = true
    if (this.trail.points.length > 0) this.l.clickMusic()
    return true
  }

  private follow(touch: Touch) {
    const { l, trail, last, restart } = this
    if (!trail) return
    const tip = l.root.fromWorld(touch)
    this.last = tip
    this.n.icon_qianbi.at(tip.x + PENCIL, tip.y + PENCIL)
    if (trail.points.length > 0 && this.isWrong(last, tip)) return this.isPaid ? this.drop() : this.fail()
    const before = trail.points.length
    trail.go(tip)
    if (trail.points.length > before) l.clickMusic()
    restart?.trail.go(tip)
    if (trail.isWhole) this.finish(trail)
    else if (restart?.trail.isWhole) this.finishRestart(restart)
    else this.show([...trail.points, tip])
  }

  private lift(touch: Touch) {
    const { l, trail } = this
    if (l.isEnd || !trail) return
    // A finger that has drawn nothing yet, or only tapped, may look for a better start.
    if (trail.drawn === 0 || (this.isNew && isTap(touch))) return this.isPaid ? this.drop() : this.show([])
    const lift = { isFree: this.isPaid || isCancelledByPhone(touch) }
    this.lifted = lift
    l.after(SLIPPED.seconds, () => {
      if (this.lifted === lift && !l.isEnd) this.breakOff(lift)
    })
  }

  // What becomes of the stroke

  /** A quick pen jumps from point to point: all that lies between counts as well. */
  private isWrong(from: Vec, to: Vec) {
    const path: Shape = { line: outlineOf([from, to]), width: 2 * ERROR_RADIUS }
    return this.rules.wrong.some(([x, y]) => shapeContains(path, { x, y }))
  }

  /** Ends a stroke that was not continued; returns whether that costs a heart. */
  private breakOff({ isFree }: Lift) {
    this.lifted = undefined
    if (isFree) this.drop()
    else this.fail()
    return !isFree
  }

  private fail() {
    this.l.playWrongAction(this.l.root, this.trail?.points.at(-1))
    this.drop()
  }

  private drop() {
    const { x, y } = this.rules.markAt
    this.pen?.release()
    this.show([])
    this.n.icon_qianbi.at(x, y)
    this.trail = undefined
  }

  private finish(trail: Trail) {
    this.show(trail.points)
    this.l.solve()
  }

  /** The new stroke drew the figure, so the one before was broken off and costs a heart, but never the last one. */
  private finishRestart({ trail, broken }: Restart) {
    if (hearts() > 1) this.breakOff(broken)
    this.finish(trail)
  }

  // What is seen of it

  private show(path: readonly Vec[]) {
    const { stroke, tip } = this.n
    if (tip) tip.opacity = path.length > 1 ? 0 : 255
    const line: Shape = { line: outlineOf(path), stroke: this.rules.ink, width: 16 }
    stroke.show({ kind: 'shapes', shapes: path.length > 1 ? [line] : [] })
  }

  private celebrate() {
    const { l, n } = this
    const { sound, moves, markAt } = this.rules
    n.icon_qianbi.active = false
    n.tip?.remove()
    n.pic2.active = true
    const [before, after] = [n.pic1.children, n.pic2.children]
    for (const node of [n.figure, n.stroke, ...before]) {
      if (changesAtOnce(node, after)) node.active = false
      else node.run(fadeOut(0.5))
    }
    for (const node of after) {
      const old = before.find(({ name }) => name === node.name)
      if (old) comeOver(node, old)
      else if (!changesAtOnce(node, before)) l.appear(node, 0.5)
    }
    l.at({
      0.8() {
        n.star.active = true
        l.sound(sound)
        for (const node of n.pic2.children) {
          node.run(moves[node.name] ?? (isPerson(node) ? l.hop(2, { height: 30, silent: true }) : l.pulse(1.15)))
        }
      },
      1.3: () => l.playRightAction(l.root, markAt),
    })
  }
}

/** Faded into each other, two looks of one figure are a ghost, and old words would hang over the new one. */
const changesAtOnce = (node: Node, others: readonly Node[]) =>
  isPerson(node) || isBubble(node) || others.some(({ name, x, y }) => name === node.name || (x === node.x && y === node.y))

/** Who is seen before and after jumps from the old place to the new one. */
function comeOver(node: Node, old: Node) {
  const { x, y } = node
  if (x === old.x && y === old.y) return
  node.pos = old.pos
  node.scale = old.height / node.height
  node.run(par(jumpTo(x, y, 0.5, { height: 60 }), scaleTo(1, 0.5)))
}
