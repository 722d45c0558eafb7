/** Delivers touches: which nodes hear of them, and in which order. */
import type { Vec } from './geometry.ts'
import { hits, screenOf } from './hitTest.ts'
import type { Node } from './node.ts'
import type { PointerSample } from './resample.ts'
import type { Stage } from './stage.ts'
import { TapGuard, tappableFrom } from './tapGuard.ts'
import type { ListenerMode, Touch } from './touch.ts'
import { TouchQueue } from './touchQueue.ts'

/** A finger that is down, or the mouse. */
interface Pointer {
  touch: Touch
  /** The nodes that get its events: the one that owns the touch, then those that let it through. */
  owners: Node[]
  /** Stage time at which it came down. */
  since: number
  last: PointerSample
  /** When it last did something, in seconds of real time, which goes on while the stage's clock stands still. */
  lastActive: number
  /** The button that clicks when the finger is lifted over it. */
  pressed?: Node
}

const realTime = () => performance.now() / 1000

export class Touches {
  private pointers = new Map<number, Pointer>()
  private queue = new TouchQueue()
  private tapGuard = new TapGuard()

  constructor(private stage: Stage) {}

  /** Keeps what a finger does until the next steps. */
  add(sample: PointerSample) {
    this.queue.add(sample)
    const pointer = this.pointers.get(sample.id)
    if (pointer) pointer.lastActive = realTime()
  }

  /** Drops touches that have begun but were not delivered yet, as after a freeze: they would take effect too late. */
  dropStarts() {
    this.queue.dropStarts()
  }

  /** Ends the touches of all fingers, or of those that are silent: some browsers never report that one was lifted meanwhile. */
  cancel(silence = 0) {
    if (silence === 0) this.dropStarts()
    const latest = realTime() - silence
    for (const { last, lastActive } of this.pointers.values()) if (lastActive <= latest) this.add({ ...last, phase: 'cancel' })
  }

  isDown(id: number) {
    return this.pointers.has(id)
  }

  /** Whether fingers have done something that no node has heard yet. */
  get hasPending() {
    return this.queue.waiting.length > 0
  }

  /** Whether a finger is down. One that was lifted does not count, even if no node has heard so yet. */
  get isAnyDown() {
    const ends = this.queue.waiting.filter(({ phase }) => phase === 'end' || phase === 'cancel')
    return [...this.pointers.keys()].some(id => !ends.some(end => end.id === id))
  }

  /** Moves all touches up by `by`, together with what they have touched. */
  shift(by: number) {
    for (const sample of this.queue.waiting) sample.y += by
    for (const { touch, last } of this.pointers.values()) {
      last.y += by
      touch.y += by
      touch.startY += by
    }
  }

  /** Hit test: the node that would get a touch at this point. */
  hit(point: Vec): Node | null {
    return hits(this.stage.top, point)[0] ?? null
  }

  ignoreLateTaps(view: Node) {
    this.tapGuard.ignoreLateTaps(view, this.stage.now)
  }

  /** Delivers the events of this step. `steps`: how many are left in this frame, this one included. */
  deliver(steps: number) {
    for (const sample of this.queue.take(steps, id => this.pointers.get(id)?.last)) {
      if (sample.phase === 'start') this.start(sample)
      else this.follow(sample)
    }
  }

  private start(sample: PointerSample) {
    const { id, x, y } = sample
    const { top, now, isFrozen } = this.stage
    if (this.pointers.has(id) || isFrozen) return
    const owners = hits(top, { x, y })
    if (!this.tapGuard.accepts(owners[0], { x, y }, now)) return
    const touch = newTouch(sample, owners[0] ?? top)
    const pointer: Pointer = { touch, owners, since: now, last: sample, lastActive: realTime() }
    touch.unpress = () => {
      if (pointer.pressed) pointer.pressed.isPressed = false
      pointer.pressed = undefined
    }
    touch.claim = by => this.claim(pointer, by)
    this.pointers.set(id, pointer)
    this.send(pointer)
  }

  private follow(sample: PointerSample) {
    const { phase, id, x, y } = sample
    const pointer = this.pointers.get(id)
    if (!pointer) return
    pointer.last = sample
    const { touch } = pointer
    Object.assign(touch, { phase, dx: x - touch.x, dy: y - touch.y, x, y })
    if (phase === 'move' && touch.dx === 0 && touch.dy === 0) return
    touch.maxDistance = Math.max(touch.maxDistance, Math.hypot(x - touch.startX, y - touch.startY))
    if (phase !== 'move') {
      this.pointers.delete(id)
      if (pointer.pressed) pointer.pressed.isPressed = false
    }
    this.send(pointer)
  }

  private claim(pointer: Pointer, by: Node) {
    const { touch, owners } = pointer
    if (owners[0] === by) return
    const { phase } = touch
    pointer.owners = owners.filter(owner => owner !== by)
    touch.phase = 'cancel'
    this.send(pointer, by)
    touch.phase = phase
    touch.target = by
    pointer.owners = [by]
  }

  /** Each owner and its ancestors hear the event; a hidden or removed owner hears nothing any more. */
  private send(pointer: Pointer, except?: Node) {
    const { touch, owners } = pointer
    const isLifted = touch.phase === 'end'
    for (const owner of [...owners]) {
      if (!pointer.owners.includes(owner) || !owner.activeInTree) continue
      touch.target = owner
      if (isLifted && !isOver(owner, touch)) touch.phase = 'cancel'
      this.sendTo(owner, pointer, except)
      if (isLifted) touch.phase = 'end'
    }
    if (owners[0]) touch.target = owners[0]
  }

  /** First those that capture hear it, from the top of the tree down; then the owner and its ancestors, up to the first button. */
  private sendTo(owner: Node, pointer: Pointer, except?: Node) {
    const { touch } = pointer
    const path: Node[] = []
    for (let node: Node | null = owner; node; node = node.parent) path.push(node)
    let isStopped = false
    touch.stop = () => {
      isStopped = true
    }
    const goesOn = () => !isStopped && touch.target === owner
    const nodes = path.filter(node => node !== except)
    for (const node of [...nodes].reverse()) if (goesOn()) this.notify(node, touch, 'capture')
    for (const node of nodes) {
      if (!goesOn()) return
      this.notify(node, touch)
      if (node.button && node.activeInTree) return this.press(node, pointer)
    }
  }

  private notify(node: Node, touch: Touch, mode?: ListenerMode) {
    const { phase } = touch
    touch.all = [...this.pointers.values()].map(pointer => pointer.touch)
    if (!touch.all.includes(touch)) touch.all.push(touch)
    for (const listener of [...node.touchListeners]) {
      const isMeant = listener.event === phase || (listener.event === 'up' && (phase === 'end' || phase === 'cancel'))
      if (!isMeant || (mode === 'capture') !== (listener.mode === 'capture')) continue
      // A listener before it may have removed it.
      if (!node.touchListeners.includes(listener)) continue
      touch.node = node
      this.stage.guard(node, () => listener.call(touch))
    }
  }

  /** A button takes the touch for itself: what lies above it in the tree does not hear it. */
  private press(node: Node, pointer: Pointer) {
    const { touch } = pointer
    // A finger that was down before the button accepted taps does not click it, nor does one that has moved too far.
    if (pointer.since < tappableFrom(node) || touch.maxDistance > (node.button?.tapSlop ?? Infinity)) touch.unpress()
    if (touch.phase === 'start') {
      pointer.pressed = node
      node.isPressed = node.canClick
    } else if (touch.phase === 'move') {
      node.isPressed = pointer.pressed === node && node.canClick && isOver(node, touch)
    } else {
      node.isPressed = false
      if (!this.isClick(node, pointer)) return
      touch.node = node
      this.stage.guard(node, () => node.click(touch))
    }
  }

  private isClick(node: Node, pointer: Pointer) {
    const { touch } = pointer
    if (pointer.pressed !== node || !node.canClick) return false
    const hasSlipped = node.button?.tapSlop !== undefined && !node.isUnder(touch)
    return (touch.phase === 'end' || hasSlipped) && !this.isCovered(pointer)
  }

  /** Whether another finger has opened a view over the button, which then must not click. */
  private isCovered({ touch, owners }: Pointer) {
    const screen = screenOf(this.hit({ x: touch.startX, y: touch.startY }))
    for (let node = owners[0] ?? null; node; node = node.parent) if (node.script === screen) return false
    return !!screen
  }
}

const isOver = (node: Node, point: Vec) => node.isUnder(point) || node.isBeside(point)

function newTouch({ id, x, y }: PointerSample, target: Node): Touch {
  const place = { x, y, startX: x, startY: y, maxDistance: 0, dx: 0, dy: 0 }
  return { phase: 'start', id, ...place, all: [], target, node: target, stop() {}, unpress() {}, claim() {} }
}
