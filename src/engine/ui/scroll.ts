/** A window onto something larger than itself: dragged and flung along one axis, with elastic ends. */
import type { Component } from '../components.ts'
import { sineInOut } from '../ease.ts'
import { Events } from '../events.ts'
import type { Node } from '../node.ts'
import { STEP } from '../stage.ts'
import type { Touch } from '../touch.ts'

/** Events without arguments. */
export type ScrollEvents = Record<'scrolling' | 'scroll-ended' | 'bounce-bottom', []>

export interface ScrollOptions {
  direction?: 'vertical' | 'horizontal'
}

/** Units after which a touch that began on a button scrolls, and no longer clicks. */
const SLOP = 12
/** Fraction of the speed that is left after a second of gliding. */
const GLIDE = 0.12
const REST_SPEED = 15
/** How strongly the content is pulled back from beyond its ends. */
const SPRING = 14
/** Units. Rows hide only when they are this far out of sight: they may show things beyond their own box. */
const SPARE = 80

/**
 * Attached to the node through which the content, its first child, is seen. The offset is 0 at the top or left end.
 * `bounce-bottom` is emitted when the content springs back from its far end.
 */
export class ScrollView extends Events<ScrollEvents> implements Component {
  readonly vertical: boolean
  private isEnabled = true
  private finger: number | null = null
  private movedBy: 'nothing' | 'finger' | 'momentum' | 'animation' = 'nothing'
  /** Where the finger and the content were when the finger took hold. */
  private grabbed = { along: 0, across: 0, offset: 0 }
  private speed = 0
  private hasBounced = false
  private animation: { from: number; to: number; time: number; seconds: number } | null = null
  /** How far the finger has scrolled in this step, and in how many moves. */
  private dragged = 0
  private moves = 0
  private lastRange = -1
  private restingOffset = 0
  private unseen = new Set<Node>()

  constructor(
    readonly node: Node,
    private options: ScrollOptions = {},
  ) {
    super()
    this.vertical = options.direction !== 'horizontal'
    node.mask ??= {}
    node.blocks = true
    node.on('start', touch => this.grab(touch), 'capture')
    node.on('move', touch => this.drag(touch), 'capture')
    node.on('up', touch => this.release(touch), 'capture')
  }

  get content() {
    return this.node.children[0]!
  }

  /** Switched off, the content stands still; touches reach its rows as before. */
  get enabled() {
    return this.isEnabled
  }
  set enabled(on: boolean) {
    this.isEnabled = on
    if (!on) this.halt()
  }

  /** How far the content is scrolled. Setting it moves at once, without events. */
  get offset() {
    const { node, content } = this
    if (this.vertical)
      return content.y + (1 - content.anchorY) * content.height * content.scaleY - (1 - node.anchorY) * node.height
    return content.anchorX * content.width * content.scaleX - content.x - node.anchorX * node.width
  }
  set offset(offset: number) {
    this.halt()
    this.place(offset)
  }

  /** The offset of the far end. */
  get range() {
    return Math.max(0, this.contentLength - this.windowLength)
  }

  scrollTo(offset: number, seconds: number) {
    this.halt()
    const to = Math.min(this.range, Math.max(0, offset))
    if (Math.abs(to - this.offset) <= 0.5) {
      this.place(to)
      return
    }
    this.movedBy = 'animation'
    this.animation = { from: this.offset, to, time: 0, seconds }
  }

  onResize() {
    this.update(0)
  }

  update(seconds: number) {
    if (this.movedBy === 'finger') this.measureSpeed()
    else if (this.movedBy === 'animation') this.animate(seconds)
    else if (this.movedBy === 'momentum') this.glide(seconds)
    else this.keepOffset()
    this.hideFarRows()
  }

  onDisable() {
    this.halt()
  }

  copy(node: Node) {
    return new (this.constructor as typeof ScrollView)(node, this.options)
  }

  /** Called when the finger is lifted: the content glides on. Pages snap instead. */
  protected released(_speed: number) {
    this.movedBy = 'momentum'
  }

  protected get windowLength() {
    return this.vertical ? this.node.height : this.node.width
  }

  private get contentLength() {
    const { content } = this
    return Math.abs(this.vertical ? content.height * content.scaleY : content.width * content.scaleX)
  }

  private place(offset: number) {
    const by = offset - this.offset
    if (this.vertical) this.content.y += by
    else this.content.x -= by
    this.restingOffset = offset
  }

  private halt() {
    this.finger = null
    this.movedBy = 'nothing'
    this.hasBounced = false
    this.animation = null
    this.speed = 0
    this.dragged = 0
    this.moves = 0
  }

  /** The finger's position along the scroll axis and across it, in the node's units; `along` grows with the offset. */
  private positionOf(touch: Touch) {
    const p = this.node.fromWorld(touch)
    return this.vertical ? { along: p.y, across: p.x } : { along: -p.x, across: p.y }
  }

  private grab(touch: Touch) {
    const isTaken = this.finger !== null && this.finger !== touch.id && this.node.stage?.isDown(this.finger)
    if (!this.isEnabled || isTaken) return
    // A touch that stops a moving list means the list, not the row that happens to be there.
    if (this.movedBy === 'momentum' || this.movedBy === 'animation') {
      this.hold(touch)
      return
    }
    this.movedBy = 'nothing'
    this.finger = touch.id
    this.grabbed = { ...this.positionOf(touch), offset: this.offset }
  }

  private hold(touch: Touch) {
    this.halt()
    this.finger = touch.id
    this.movedBy = 'finger'
    this.grabbed = { ...this.positionOf(touch), offset: this.offset }
    touch.claim(this.node)
  }

  private drag(touch: Touch) {
    if (touch.id !== this.finger) return
    if (this.movedBy === 'finger') this.pull(touch)
    else this.decide(touch)
  }

  /** Whether the finger means the list shows once it has moved a little: it does if it moves along the scroll axis. */
  private decide(touch: Touch) {
    const now = this.positionOf(touch)
    const along = Math.abs(now.along - this.grabbed.along)
    const across = Math.abs(now.across - this.grabbed.across)
    if (Math.hypot(along, across) < SLOP) return
    if (along >= across) this.hold(touch)
    else this.finger = null
  }

  private pull(touch: Touch) {
    const wanted = this.grabbed.offset + this.positionOf(touch).along - this.grabbed.along
    const end = wanted < 0 ? 0 : Math.min(wanted, this.range)
    const before = this.offset
    this.place(end + this.resisted(wanted - end))
    this.dragged += this.offset - before
    this.moves++
    this.emit('scrolling')
  }

  /** Beyond its ends the content follows less and less. */
  private resisted(beyond: number) {
    const length = this.windowLength
    return Math.sign(beyond) * length * (1 - 1 / ((Math.abs(beyond) * 0.55) / length + 1))
  }

  /** Measures the speed once a step, so that a finger that rests before it is lifted flings nothing. */
  private measureSpeed() {
    // Each move stands for one step's time, though after a long frame one step gets several moves.
    const speed = this.dragged / Math.max(1, this.moves) / STEP
    this.speed += (speed - this.speed) * 0.5
    this.dragged = 0
    this.moves = 0
  }

  private release(touch: Touch) {
    if (touch.id !== this.finger) return
    this.finger = null
    if (this.movedBy !== 'finger') return
    this.movedBy = 'nothing'
    // The last move filled only part of a step, so its speed is too low: it counts only for a flick that had no other move.
    if (this.speed === 0) this.measureSpeed()
    this.released(this.speed)
  }

  private animate(seconds: number) {
    const animation = this.animation!
    animation.time += seconds
    const progress = animation.seconds > 0 ? Math.min(1, animation.time / animation.seconds) : 1
    this.place(animation.from + (animation.to - animation.from) * sineInOut(progress))
    this.emit('scrolling')
    if (progress === 1 && this.animation === animation) this.settle()
  }

  private glide(seconds: number) {
    const offset = this.offset
    const end = offset < 0 ? 0 : Math.min(offset, this.range)
    const beyond = offset - end
    if (beyond === 0) this.speed *= GLIDE ** seconds
    else this.speed -= (SPRING ** 2 * beyond + 2 * SPRING * this.speed) * seconds
    const next = offset + this.speed * seconds
    const isBack = beyond !== 0 && ((next - end) * beyond <= 0 || Math.abs(next - end) < 0.5)
    this.place(isBack ? end : next)
    this.emit('scrolling')
    if (beyond > 0 && this.speed < 0 && !this.hasBounced) {
      this.hasBounced = true
      this.emit('bounce-bottom')
    }
    // Whoever heard these events may have moved the content elsewhere.
    const isGliding = this.movedBy === 'momentum'
    if (isGliding && (isBack || (beyond === 0 && Math.abs(this.speed) < REST_SPEED))) this.settle()
  }

  private settle() {
    this.halt()
    this.emit('scroll-ended')
  }

  /** Keeps the offset of a resting content when this or its window grows or shrinks. */
  private keepOffset() {
    const length = this.contentLength - this.windowLength
    if (length !== this.lastRange) this.place(Math.min(this.range, Math.max(0, this.restingOffset)))
    this.lastRange = length
    this.restingOffset = this.offset
  }

  private hideFarRows() {
    const { content, vertical } = this
    const start = this.offset
    const end = start + this.windowLength
    const scale = Math.abs(vertical ? content.scaleY : content.scaleX)
    for (const row of content.children) {
      const size = vertical ? row.height * row.scaleY : row.width * row.scaleX
      const middle = this.middleOf(row)
      const reach = Math.abs(size) / 2 + SPARE
      const isFar = size !== 0 && ((middle + reach) * scale < start || (middle - reach) * scale > end)
      if (isFar && row.visible) {
        row.visible = false
        this.unseen.add(row)
      } else if (!isFar && this.unseen.delete(row)) row.visible = true
    }
  }

  /** How far a row's middle is from the beginning of the content. */
  private middleOf(row: Node) {
    const { content } = this
    if (!this.vertical) return row.x + (0.5 - row.anchorX) * row.width * row.scaleX + content.anchorX * content.width
    return (1 - content.anchorY) * content.height - row.y - (0.5 - row.anchorY) * row.height * row.scaleY
  }
}

export const scroll = (node: Node, options?: ScrollOptions) => node.attach(new ScrollView(node, options))
