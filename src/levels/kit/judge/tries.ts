/** One try costs one heart, whatever it sets off: several fingers, layers under one finger, hasty taps. */
import { isDoubleTap, type Node, type Touch } from '../../../engine/index.ts'
import { isLost, NUDGE, slipOn } from '../touch/finger.ts'
import type { Grasp } from './grasp.ts'

/** Some answers are judged so many seconds after the touch. */
const LATEST = 1

export class Tries {
  private down = new Set<number>()
  /** They were down when a heart was taken; what else they do until they are lifted belongs to the same try. */
  private paid = new Set<number>()
  /** The finger that is being heard. */
  private heard: number | null = null
  private marked = -Infinity
  /** No finger came down since a heart was taken. */
  private hasPaid = false
  /** The last touch: who was tapped or nudged, what lay over him at a tap, and whether an animation ran. */
  private last = { at: -Infinity, nudged: null as Node | null, cover: null as Node | null, isPlaying: false }
  /** The last touch let go of the right thing, but clumsily. */
  isClumsy = false
  /** The phone has taken the last finger away, for a call or a gesture of its own: nobody let go. */
  private isLost = false
  private spared = new Set<Node>()
  private lifted = { x: 0, y: 0, at: -Infinity, target: null as Node | null }
  /** The second tap of a double tap whose thing went with the first one: what appeared there was not meant. */
  private isEcho = false

  constructor(
    private root: Node,
    private grasp: Grasp,
    private isPlaying: () => boolean,
  ) {
    root.on('start', touch => this.start(touch), 'capture')
    root.on('up', touch => this.lift(touch), 'capture')
    for (const hear of ['start', 'move', 'up'] as const) root.on(hear, touch => this.hear(touch), 'capture')
    root.attach({ update: () => void (this.heard = null) })
  }

  private get now() {
    return this.root.stage?.now ?? 0
  }

  private start(touch: Touch) {
    const { id } = touch
    const { target } = this.lifted
    this.isEcho = isDoubleTap(this.lifted, touch, this.now) && !!target && !target.lives
    this.down.add(id)
    this.isClumsy = this.hasPaid = this.isLost = false
    this.paid.delete(id)
  }

  private lift(touch: Touch) {
    const { id, x, y, target } = touch
    this.down.delete(id)
    this.isLost = isLost(touch)
    this.lifted = { x, y, at: this.now, target }
  }

  private hear(touch: Touch) {
    const { id, far, target } = touch
    this.heard = id
    const cover = far <= slipOn(target) ? this.grasp.coverOf(touch) : null
    this.last = { at: this.now, nudged: far <= NUDGE ? target : null, cover, isPlaying: this.isPlaying() }
  }

  /** A tap on these is never wrong, nor is a nudge. */
  spare(...nodes: Node[]) {
    for (const node of nodes) this.spared.add(node)
  }

  /** A tap on these is a guess after all, though something belongs onto them. */
  charge(...nodes: Node[]) {
    for (const node of nodes) this.spared.delete(node)
  }

  /** What is being judged is a touch that came while an animation runs. Whatever the animation itself leads to is judged later. */
  get isUnheard() {
    return this.last.isPlaying && this.now === this.last.at
  }
  /** What lay over the tapped thing at the finger, if this is judged: a tap on it is no answer. */
  get cover() {
    return this.now - this.last.at < LATEST ? this.last.cover : null
  }
  /** Whether this was no more than a touch of somebody who is spared. */
  get isFree() {
    if (this.now - this.last.at >= LATEST) return false
    return this.isClumsy || this.isEcho || this.isLost || this.spares(this.last.nudged)
  }

  spares(touched: Node | null) {
    for (let node = touched; node; node = node.parent) if (this.spared.has(node)) return true
    return false
  }

  /** Whether a wrong answer given now costs a heart; its mark shows for so long. */
  costs(seconds: number) {
    const isSameTry = this.now < this.marked - 1e-6 || (this.heard !== null && this.paid.has(this.heard))
    // A game that runs by itself is lost once by whoever only thinks.
    const isIdle = this.hasPaid && this.now - this.last.at >= LATEST
    if (isSameTry || isIdle) return false
    this.hasPaid = true
    this.marked = this.now + seconds
    this.paid = new Set(this.down)
    if (this.heard !== null) this.paid.add(this.heard)
    return true
  }
}
