/** The stage: the tree's top, the clock in fixed steps, and the fingers. */
import { faults } from './faults.ts'
import type { Box, Vec } from './geometry.ts'
import type { Snapshot } from './look.ts'
import { Node, type Timer } from './node.ts'
import { once } from './once.ts'
import type { Phase } from './touch.ts'
import { Touches } from './touches.ts'

export const STEP = 1 / 60
export const WIDTH = 750

export class Stage {
  readonly top = new Node('Canvas')
  readonly width = WIDTH
  /** Seconds since the start; exact also inside timers and actions. */
  now = 0
  /** Run once a step after all updates: overlap checks, physics. */
  readonly systems: { step(seconds: number): void }[] = []
  /** Steps of the clock in one frame: one, or several on phones with a low frame rate. */
  stepsPerFrame = 1
  /** Called as soon as a finger comes down, even while the clock stands still. */
  readonly onPointerDown = new Set<() => void>()
  /** Called to retake all snapshots when they are lost, as when the phone has reclaimed the graphics memory. */
  readonly onSnapshotsLost = new Set<() => void>()

  // Set by whatever draws the stage

  /** Takes a snapshot of the screen's middle. */
  snapshot: (width: number, height: number) => Snapshot = () => ({ kind: 'snapshot', image: null })
  /** Takes a snapshot of a node that stands on no stage: an area of this size around its point 0, 0. */
  snapshotOf: (node: Node, width: number, height: number) => Snapshot = () => ({ kind: 'snapshot', image: null })
  /** Converts a box of the stage to one on the device's screen, whose y runs down. */
  onScreen: (box: Box) => Box = ({ x, y, width, height }) => ({ x, y: this.height - y - height, width, height })

  private ownHeight: number
  private ownBannerHeight = 0
  private stepsLeft = 0
  private freezes = 0
  private stepCount = 0
  private stepEnd = 0
  /** Timers that no node owns. */
  private timers: Timer[] = []
  /** The nodes for which time goes on, and the count of changes for which this list was made. */
  private living: Node[] = []
  private livingAt = -1
  private touches = new Touches(this)

  constructor(height = 1334) {
    this.ownHeight = height
    this.top.setStage(this)
    this.resize(height)
  }

  get height() {
    return this.ownHeight
  }

  /** Height of what the host shows over the stage's lower edge, such as a banner. */
  get bannerHeight() {
    return this.ownBannerHeight
  }
  set bannerHeight(height: number) {
    if (height === this.bannerHeight) return
    this.ownBannerHeight = height
    this.notifyResized(this.top)
  }

  /** The top node's own point 0, 0 is the middle of the screen. */
  resize(height: number) {
    // Only the middle keeps its place: world points count from the lower edge.
    this.touches.shift((height - this.height) / 2)
    this.ownHeight = height
    this.top.width = this.width
    this.top.height = height
    this.top.at(this.width / 2, height / 2)
    this.notifyResized(this.top)
  }

  /** Unlike a step, this also reaches nodes for which time stands still. */
  private notifyResized(node: Node) {
    if (!node.active) return
    if (node.hasComponents) this.guard(node, () => node.stageResized())
    for (const child of [...node.children]) this.notifyResized(child)
  }

  /** `seconds`: time of the event. Only differences matter: by them touches are spread over the steps of a frame. */
  touch(phase: Phase, finger: number, x: number, y: number, seconds = 0) {
    if (phase === 'start') for (const watcher of [...this.onPointerDown]) this.guard(this.top, watcher)
    this.touches.add({ phase, id: finger, x, y, time: seconds / STEP })
  }

  /** Tap-through guard, called before a view closes by itself: taps aimed at its buttons hit nothing that lay beneath. */
  ignoreLateTaps(view: Node) {
    this.touches.ignoreLateTaps(view)
  }

  /** Ends all touches, as when the player leaves the game, or only those of fingers that have been silent for some seconds. */
  cancelTouches(silence = 0) {
    this.touches.cancel(silence)
  }

  isDown(finger: number) {
    return this.touches.isDown(finger)
  }

  get isTouched() {
    return this.touches.isAnyDown
  }

  /** Whether fingers have done something that the nodes will only hear in the next step. */
  get hasPendingTouches() {
    return this.touches.hasPending
  }

  /** Hit test: the node that would get a touch at this world point. */
  hit(point: Vec) {
    return this.touches.hit(point)
  }

  /** Calls `call` once after `seconds`, whatever becomes of any node. The returned function cancels it. */
  after(seconds: number, call: () => void) {
    const timer: Timer = { due: seconds > 0 ? this.now + seconds : this.nextStep, since: this.now, times: 1, call }
    this.timers.push(timer)
    return () => {
      this.timers = this.timers.filter(other => other !== timer)
    }
  }

  /** The clock stands still until every caller of this has called the function that it got back. */
  freeze() {
    this.freezes++
    return once(() => {
      this.freezes--
      // Taps made while the picture stood still must not take effect now.
      this.touches.dropStarts()
    })
  }

  get isFrozen() {
    return this.freezes > 0
  }

  /** Touches, timers, actions, updates, then the systems. `left`: steps left in this frame, over which touches are spread. */
  step(left = 1) {
    if (this.isFrozen) return
    if (left >= this.stepsLeft) this.stepsPerFrame = left
    this.stepsLeft = left
    this.touches.deliver(left)
    this.stepEnd = ++this.stepCount * STEP
    const living = this.gatherLiving()
    this.runTimers(living)
    for (const node of living) if (node.running.length > 0) this.runActions(node)
    this.now = this.stepEnd
    for (const node of living) if (node.hasComponents && node.activeInTree) this.guard(node, () => node.update(STEP))
    for (const system of [...this.systems]) this.guard(this.top, () => system.step(STEP))
  }

  /** Just after the end of this step: a timer due then runs in the next one. */
  get nextStep() {
    return this.stepEnd + 1e-6
  }

  /** Sets the clock to the exact moment of an action's callback, by how much of the step is left. */
  setMoment(left: number) {
    this.now = this.stepEnd - left
  }

  /** Runs the clock for `seconds`, or until `until` returns true. */
  skip(seconds: number, until: () => boolean = () => false) {
    for (let left = Math.round(seconds / STEP); left > 0 && !until(); left--) this.step()
  }

  guard(node: Node, action: () => void) {
    try {
      action()
    } catch (error) {
      this.blame(node, error)
    }
  }

  private blame(node: Node, error: unknown) {
    let owner: Node = node
    while (!owner.script && owner.parent) owner = owner.parent
    faults.report(error, owner === node ? node.name : `${owner.name}: ${node.name}`)
  }

  /** All nodes for which time goes on, in the order of the tree. */
  private gatherLiving() {
    if (this.livingAt !== Node.changes) {
      this.livingAt = Node.changes
      this.living = []
      this.gather(this.top)
    }
    return this.living
  }

  private gather(node: Node) {
    if (!node.active || node.frozen) return
    this.living.push(node)
    for (const child of node.children) this.gather(child)
  }

  /** Runs all timers that are due, the earliest first, whichever nodes own them. */
  private runTimers(living: Node[]) {
    for (let due = this.nextTimer(living); due; due = this.nextTimer(living)) {
      const { timer, owner } = due
      this.now = timer.due
      if (--timer.times > 0) timer.due = Math.max(timer.due + timer.every!, this.nextStep)
      else {
        owner.timers = owner.timers.filter(other => other !== timer)
        this.timers = this.timers.filter(other => other !== timer)
      }
      this.guard(owner, timer.call)
    }
  }

  private nextTimer(living: Node[]) {
    let next: Timer | undefined
    let owner = this.top
    const consider = (timer: Timer, node: Node) => {
      if (timer.due > this.stepEnd + 1e-9 || (next && timer.due >= next.due)) return
      next = timer
      owner = node
    }
    for (const timer of this.timers) consider(timer, this.top)
    for (const node of living)
      if (node.timers.length > 0 && node.activeInTree) for (const timer of node.timers) consider(timer, node)
    return next && { timer: next, owner }
  }

  /** Runs for every moving node in every step: so it creates no functions. */
  private runActions(node: Node) {
    const list = node.running
    for (const running of list) {
      // The list is replaced whenever an action is added or stopped: so this action may have been stopped meanwhile.
      if (node.running !== list && !node.running.includes(running)) continue
      if (this.livingAt !== Node.changes && !node.activeInTree) continue
      // By rounding, the timer that began it can lie a hair after this step's end.
      const left = Math.max(0, this.stepEnd - running.time)
      running.time = this.stepEnd
      let ended = true
      try {
        running.step ??= running.action(node)
        ended = running.step(left) >= 0
      } catch (error) {
        this.blame(node, error)
      }
      if (ended) running.stop()
    }
  }
}
