/** One try costs at most one heart, even with several fingers, several layers under one finger, or hasty taps. */
import { isDoubleTap, type Node, type Touch } from '../../../engine/index.ts'
import { isCancelledByPhone, isTap, NUDGE, slipOn } from '../touch/finger.ts'
import type { Pair } from '../touch/pairs.ts'
import type { Grasp } from './grasp.ts'

/** Seconds after a touch in which a wrong answer is still blamed on it, as some are judged late. */
const BLAME_SECONDS = 1

export class Tries {
  private down = new Set<number>()
  /** Fingers that were down when a heart was lost: what they do until they are lifted belongs to the same try. */
  private charged = new Set<number>()
  /** The finger whose event is being handled. */
  private activeFinger: number | null = null
  /** When the last wrong mark vanishes. */
  private markedUntil = -Infinity
  /** A heart was lost, and no finger has come down since. */
  private isChargedSinceTouch = false
  /** The last touch: the node that was tapped or nudged, what covered it at a tap, and whether an animation ran. */
  private last = { time: -Infinity, nudged: null as Node | null, cover: null as Node | null, isPlaying: false }
  /** The last drop was a near miss with the right thing. */
  isNearMiss = false
  /** The phone cancelled the last touch, for a call or a system gesture: the player did not let go. */
  private isCancelledByPhone = false
  private free = new Set<Node>()
  /** Where nothing belongs, though things may be brought there. */
  private suspects = new Set<Node>()
  private lifted = { x: 0, y: 0, time: -Infinity, target: null as Node | null }
  /** The thing that was touched last, if nothing but places where it belongs was touched since. */
  private chosen: Node | null = null
  /** The last touch was a tap on a place where the chosen thing belongs, and no other one has begun elsewhere. */
  private isPlace = false
  /** The last tap was the second of a double tap, and the first one removed its target: what appeared there was not meant. */
  private isEcho = false

  constructor(
    private root: Node,
    private grasp: Grasp,
    private pairs: readonly Pair[],
    private isPlaying: () => boolean,
  ) {
    root.on('start', touch => this.start(touch), 'capture')
    root.on('up', touch => this.lift(touch), 'capture')
    for (const hear of ['start', 'move', 'up'] as const) root.on(hear, touch => this.hear(touch), 'capture')
    root.attach({ update: () => (this.activeFinger = null) })
  }

  private get now() {
    return this.root.stage?.now ?? 0
  }

  private start(touch: Touch) {
    const { id } = touch
    const { target } = this.lifted
    this.isEcho = isDoubleTap(this.lifted, touch, this.now) && !!target && !target.activeInTree
    this.down.add(id)
    this.isNearMiss = this.isChargedSinceTouch = this.isCancelledByPhone = false
    this.charged.delete(id)
    this.isPlace &&= this.takesChosen(touch.target)
  }

  private lift(touch: Touch) {
    const { id, x, y, target } = touch
    this.down.delete(id)
    this.isCancelledByPhone = isCancelledByPhone(touch)
    this.lifted = { x, y, time: this.now, target }
    const isPlace = this.takesChosen(target)
    this.isPlace = isPlace && isTap(touch)
    if (!isPlace) this.chosen = this.pairs.find(({ thing }) => target.isIn(thing))?.thing ?? null
  }

  private takesChosen(place: Node) {
    return this.pairs.some(({ thing, goal }) => thing === this.chosen && !this.suspects.has(goal) && place.isIn(goal))
  }

  private hear(touch: Touch) {
    const { id, maxDistance, target } = touch
    this.activeFinger = id
    const cover = maxDistance <= slipOn(target) ? this.grasp.coverOf(touch) : null
    this.last = { time: this.now, nudged: maxDistance <= NUDGE ? target : null, cover, isPlaying: this.isPlaying() }
  }

  /** A tap on these is never wrong, nor is a nudge. */
  tapFree(...nodes: Node[]) {
    for (const node of nodes) this.free.add(node)
  }

  /** A tap on these is a guess and can be wrong, although they are drop targets, on which taps are free by default. */
  tapCounts(...nodes: Node[]) {
    for (const node of nodes) this.free.delete(node)
  }

  /** The same for those to whom nothing belongs, such as wrong suspects. */
  tapAlwaysCounts(...nodes: Node[]) {
    this.tapCounts(...nodes)
    for (const node of nodes) this.suspects.add(node)
  }

  /** Whether a wrong answer comes from a touch during an animation and is ignored. One that the animation causes later counts. */
  get isUnheard() {
    return this.last.isPlaying && this.now === this.last.time
  }
  /**
   * The thing that a tap was about, where that is no answer: what covered the tapped node, or what was touched before the place where
   * it belongs, which means "bring it there".
   */
  get meant() {
    if (this.now - this.last.time >= BLAME_SECONDS) return null
    return this.last.cover ?? (this.isPlace ? this.chosen : null)
  }
  /** Whether a wrong answer now costs nothing: a near miss, a stray second tap, a cancelled touch, or a free tap. */
  get isFree() {
    if (this.now - this.last.time >= BLAME_SECONDS) return false
    return this.isNearMiss || this.isEcho || this.isCancelledByPhone || this.isTapFree(this.last.nudged)
  }

  isTapFree(touched: Node | null) {
    for (let node = touched; node; node = node.parent) if (this.free.has(node)) return true
    return false
  }

  /** Charges the player for a wrong answer given now, and returns whether it did. `seconds`: how long the wrong mark shows. */
  charge(seconds: number) {
    if (this.isCharged) return false
    this.isChargedSinceTouch = true
    this.markedUntil = this.now + seconds
    this.charged = new Set(this.down)
    if (this.activeFinger !== null) this.charged.add(this.activeFinger)
    return true
  }

  /** Whether a wrong answer given now belongs to a try that has cost a heart already. */
  private get isCharged() {
    if (this.now < this.markedUntil - 1e-6) return true
    if (this.activeFinger !== null && this.charged.has(this.activeFinger)) return true
    // In a game that runs by itself an idle player loses no more than one heart.
    return this.isChargedSinceTouch && this.now - this.last.time >= BLAME_SECONDS
  }
}
