/** One drag for all levels: what differs between them is settled by its rules. */
import { type Box, distance, moveTo, type Node, type Touch, tween, type Vec } from '../../../engine/index.ts'
import { isForgiven } from '../judge/aim.ts'
import type { Level } from '../level.ts'
import { isBackdrop } from '../scene/looks.ts'
import { type Drop, dropOf, type Hold, oneFinger, TAP_SLOP } from './finger.ts'
import { raiseOverBubble, raiseOverThing, thingBelow } from './layering.ts'
import { bring, JOINING, joinedBy, type Pair, thingsOn } from './pairs.ts'
import { slide } from './slide.ts'

export interface DragRules {
  /** Px that the finger must move before the thing follows. */
  slop?: number
  axis?: 'x' | 'y'
  /**
   * Where the thing's middle may be, in the level's space; it slides along the edge. `null`: anywhere. Without bounds it is the card,
   * and a quick pull may end a little before the card's edge.
   */
  bounds?: Box | null
  /** False: the thing takes taps, but never moves. */
  moves?: boolean | (() => boolean)
  /** Whether the thing can be taken now; never during an animation or once solved. If false at the release, it goes home. */
  gate?: () => boolean
  /** The thing lies above its siblings while held. */
  top?: boolean
  /** The thing, or the node given here, is lifted while held: it grows a little. By itself all do but those that slide along an axis. */
  grow?: boolean | Node
  /** The `drop` handler deals with near misses itself, as those of the presets do. */
  judgesNearMisses?: boolean
  /** The node that moves in place of the touched one, such as its container. */
  carrier?: Node
  grab?: (touch: Touch) => void
  move?: (touch: Touch) => void
  /** Runs when the finger that drags is lifted, or its touch is cancelled. */
  drop?: (drop: Drop) => void
}

/** How much larger a held thing is drawn. */
const LIFTED = 1.1

export function drag(level: Level, node: Node, rules: DragRules) {
  if (level.draggables.has(node)) throw new Error(`"${node.name}" can be dragged already: twice it would go twice as far`)
  level.draggables.set(node, new Draggable(level, node, rules))
}

/** A thing that can be dragged. */
export class Draggable implements Hold {
  private readonly hold: Hold
  /** What follows the finger: the thing itself, or its carrier. */
  private readonly carrier: Node
  private travelled = 0
  /** The thing was taken on its way home, or just before: it goes there once it is let go without having been moved. */
  isCaught = false
  private order = 0
  /** What it lay on when it was taken; that may move along, as the ring of a lens does. */
  private restedOn: Node | undefined
  private from: Vec
  /** The things for which it is the goal, and which lay on it when it was taken. */
  private broughtAlong: readonly Pair[] = []

  constructor(
    private level: Level,
    private node: Node,
    private rules: DragRules,
  ) {
    this.carrier = rules.carrier ?? node
    this.from = this.carrier.pos
    this.hold = oneFinger(node, {
      yields: true,
      start: touch => this.take(touch),
      move: touch => this.follow(touch),
      released: () => this.putDown(),
      up: touch => this.end(touch),
    })
  }

  get isHeld() {
    return this.hold.isHeld
  }
  get rests() {
    return this.hold.rests
  }
  /** Whether the thing can be moved; others only take taps. */
  get moves() {
    const { moves = true } = this.rules
    return typeof moves === 'function' ? moves() : moves
  }
  /** Whether a finger could take the thing and move it now. */
  get canMove() {
    return this.isOpen && this.moves
  }
  private get isOpen() {
    return !this.level.ignoresTouches && (this.rules.gate?.() ?? true)
  }
  private get hasBegun() {
    return this.travelled > (this.rules.slop ?? 1)
  }
  release() {
    this.hold.release()
  }
  /** For the end of a wrong answer: takes the thing out of the player's hand, and home if it was on its way there. */
  putBack() {
    if (!this.isHeld) return
    this.release()
    if (this.isCaught) this.level.goHome(this.carrier, 0)
  }
  move(touch: Touch) {
    this.rules.move?.(touch)
  }
  drop(drop: Drop) {
    this.rules.drop?.(drop)
  }

  /** Returns false to refuse the finger. */
  private take(touch: Touch) {
    const { level, node, carrier, rules } = this
    if (!this.isOpen || !this.isSeen(touch)) return false
    this.isCaught = this.moves && level.halt(carrier)
    this.travelled = 0
    this.order = carrier.order
    this.from = carrier.pos
    this.broughtAlong = thingsOn(level, node)
    this.restedOn = thingBelow(level, node, carrier)
    if (rules.top) carrier.order = 999
    this.lift(this.moves ? LIFTED : 1)
    rules.grab?.(touch)
  }

  /** A drag starts only where the thing is seen under the finger, unless it was moved before: then it may lie behind a bubble. */
  private isSeen(touch: Touch) {
    const { level, node, carrier } = this
    if (isBackdrop(node)) return level.startedOnGround(touch)
    return level.isMeantFor(touch, node) || distance(carrier, level.home(carrier)) > TAP_SLOP
  }

  private follow(touch: Touch) {
    const { level, carrier, rules } = this
    if (level.ignoresTouches) return
    this.travelled += Math.hypot(touch.dx, touch.dy)
    if (!this.hasBegun) return
    if (this.moves) slide(level.root, carrier, touch, rules)
    rules.move?.(touch)
  }

  private putDown() {
    const { level, node, carrier, rules } = this
    this.lift(1)
    if (rules.top && !carrier.removed) carrier.order = this.order
    raiseOverBubble(level, node, carrier)
  }

  private end(touch: Touch) {
    if (this.isOpen) return this.judge(touch)
    if (!this.level.isEnd && (this.isCaught || this.hasBegun) && this.moves) this.level.goHome(this.carrier)
  }

  private judge(touch: Touch) {
    const { level, node, carrier, rules } = this
    const drop = dropOf(touch, this.travelled)
    if (this.isCaught && drop.tapped) level.goHome(carrier, 0)
    const pair = !drop.nudged && this.moves && joinedBy(level, node, this.broughtAlong)
    if (pair) return this.fetch(pair, drop)
    // Hardly moved since it was taken again after a wrong drop, it is no new answer.
    const isSameAnswer = this.isCaught && drop.nudged && !drop.tapped
    if (this.moves && !rules.judgesNearMisses) level.forgive(isSameAnswer || isForgiven(level, node, drop))
    rules.drop?.(drop)
    if (!drop.nudged && this.isOpen) raiseOverThing(level, node, carrier, this.restedOn)
  }

  /** A goal moves back to where it stood and takes its thing along, as what follows relies on that place. */
  private fetch(pair: Pair, drop: Drop) {
    const { level, carrier, from } = this
    carrier.run(moveTo(from.x, from.y, JOINING))
    bring(level, pair, carrier.parent!.toWorld(from), drop)
  }

  /** Grows in the drawing only: rules measure things at their real size. */
  private lift(size: number) {
    const { grow = !this.rules.axis } = this.rules
    const node = grow === true ? this.node : grow
    if (node) node.run(tween({ from: node.visualScale, to: size }, 0.1, value => (node.visualScale = value)))
  }
}
