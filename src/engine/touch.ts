/** Touches: which nodes hear of them, in which order, and what they are told. */

import type { Vec } from './geometry.ts'
import { Aim, hits, screenOf, tappableFrom } from './hitTest.ts'
import type { Node } from './node.ts'
import { type PointerSample, spread } from './resample.ts'

export type Phase = 'start' | 'move' | 'end' | 'cancel'
/** `up` hears both ends of a touch: lifted over the node (`end`) and elsewhere (`cancel`). */
export type TouchEventName = Phase | 'up'
/**
 * `capture`: hears first, before the node that owns the touch, even when that one stops the event.
 * `through`: hears the touch and leaves it to what lies beneath.
 */
export type ListenerMode = 'capture' | 'through'

export interface Touch extends Vec {
  phase: Phase
  id: number
  startX: number
  startY: number
  /** The farthest that the finger has been from where it came down. */
  far: number
  /** Movement since this finger's last event. */
  dx: number
  dy: number
  /** The node that owns the touch, and the one whose listener is running. */
  target: Node
  node: Node
  /** All fingers of this moment, this one included. */
  all: Touch[]
  /** No other node hears this event. */
  stop(): void
  /** The button under the finger is let go: it does not click any more. */
  unpress(): void
  /** Takes the touch away from its owner, who is told `cancel`; all further events go to `by`. */
  claim(by: Node): void
}

export type Listener = { event: TouchEventName; call: (touch: Touch) => void; how?: ListenerMode }

interface Finger {
  touch: Touch
  owners: Node[]
  since: number
  last: PointerSample
  /** When the finger was last heard of, in seconds of the real time, which goes on while the stage's clock stands still. */
  heard: number
  /** What was pressed and clicks when the finger is lifted over it. */
  pressed?: Node
}

const realTime = () => performance.now() / 1000

export class Touches {
  private fingers = new Map<number, Finger>()
  private told: PointerSample[] = []
  /** The events for the remaining steps of this frame. */
  private shares: PointerSample[][] = []
  private aim = new Aim()

  constructor(
    private top: () => Node,
    private guard: (node: Node, action: () => void) => void,
  ) {}

  /** Keeps what a finger does until the next steps. */
  tell(one: PointerSample) {
    this.told.push(one)
    const finger = this.fingers.get(one.id)
    if (finger) finger.heard = realTime()
  }

  /** Drops touches that have begun but were not delivered yet, as after a freeze: they would take effect too late. */
  dropStarts() {
    const isOther = ({ phase }: PointerSample) => phase !== 'start'
    this.told = this.told.filter(isOther)
    this.shares = this.shares.map(share => share.filter(isOther))
  }

  /** Ends the touches of all fingers, or of those that are silent: some browsers never report that one was lifted meanwhile. */
  cancel(silence = 0) {
    if (silence === 0) this.dropStarts()
    const latest = realTime() - silence
    for (const { last, heard } of this.fingers.values()) if (heard <= latest) this.tell({ ...last, phase: 'cancel' })
  }

  isDown = (id: number) => this.fingers.has(id)

  /** What fingers have done and no node has heard yet. */
  get unheard() {
    return [...this.shares.flat(), ...this.told]
  }

  /** Whether a finger is down. One that was lifted does not count, even if no node has heard so yet. */
  get isAnyDown() {
    const lifted = new Set(this.unheard.filter(({ phase }) => phase === 'end' || phase === 'cancel').map(({ id }) => id))
    return [...this.fingers.keys()].some(id => !lifted.has(id))
  }

  /** Moves all touches up by `by`, together with what they have touched. */
  shift(by: number) {
    for (const sample of this.unheard) sample.y += by
    for (const { touch, last } of this.fingers.values()) {
      last.y += by
      touch.y += by
      touch.startY += by
    }
  }

  /** Hit test: the node that would get a touch at this point. */
  hit = (point: Vec): Node | null => hits(this.top(), point)[0] ?? null

  ignoreLateTaps = (view: Node) => this.aim.ignoreLateTaps(view, this.now)

  private get now() {
    return this.top().stage!.now
  }

  /** Delivers the events of this step. New ones are spread over the steps left in this frame, this one included. */
  deliver(steps: number) {
    if (this.told.length > 0) {
      const left = this.shares.flat()
      this.shares = spread(this.told, steps, id => this.fingers.get(id)?.last)
      this.shares[0]!.unshift(...left)
      this.told = []
    }
    for (const one of this.shares.shift() ?? []) {
      if (one.phase === 'start') this.start(one)
      else this.goOn(one)
    }
  }

  private start(told: PointerSample) {
    const { id, x, y } = told
    if (this.fingers.has(id) || this.top().stage!.isFrozen) return
    const owners = hits(this.top(), { x, y })
    if (!this.aim.isMeant(owners[0], { x, y }, this.now)) return
    const touch: Touch = {
      phase: 'start',
      id,
      x,
      y,
      startX: x,
      startY: y,
      far: 0,
      dx: 0,
      dy: 0,
      all: [],
      target: owners[0] ?? this.top(),
      node: this.top(),
      stop() {},
      unpress() {},
      claim() {},
    }
    const finger: Finger = { touch, owners, since: this.now, last: told, heard: realTime() }
    touch.unpress = () => {
      if (finger.pressed) finger.pressed.isPressed = false
      finger.pressed = undefined
    }
    touch.claim = by => this.claim(finger, by)
    this.fingers.set(id, finger)
    this.send(finger)
  }

  private goOn(told: PointerSample) {
    const { phase, id, x, y } = told
    const finger = this.fingers.get(id)
    if (!finger) return
    finger.last = told
    const { touch } = finger
    Object.assign(touch, { phase, dx: x - touch.x, dy: y - touch.y, x, y })
    if (phase === 'move' && touch.dx === 0 && touch.dy === 0) return
    touch.far = Math.max(touch.far, Math.hypot(x - touch.startX, y - touch.startY))
    if (phase !== 'move') {
      this.fingers.delete(id)
      if (finger.pressed) finger.pressed.isPressed = false
    }
    this.send(finger)
  }

  private claim(finger: Finger, by: Node) {
    if (finger.owners[0] === by) return
    const { phase } = finger.touch
    const owners = finger.owners
    finger.owners = owners.filter(owner => owner !== by)
    finger.touch.phase = 'cancel'
    this.send(finger, by)
    finger.touch.phase = phase
    finger.touch.target = by
    finger.owners = [by]
  }

  /** Each owner and its ancestors hear the event; a hidden or removed owner hears nothing any more. */
  private send(finger: Finger, except?: Node) {
    const { touch, owners } = finger
    const lifted = touch.phase === 'end'
    for (const owner of [...owners]) {
      if (!finger.owners.includes(owner) || !owner.activeInTree) continue
      touch.target = owner
      touch.phase = lifted && !owner.isUnder(touch) && !owner.isBeside(touch) ? 'cancel' : touch.phase
      this.sendTo(finger, owner, except)
      if (lifted) touch.phase = 'end'
    }
    if (owners[0]) touch.target = owners[0]
  }

  private sendTo(finger: Finger, owner: Node, except?: Node) {
    const { touch } = finger
    const line: Node[] = []
    for (let node: Node | null = owner; node; node = node.parent) line.push(node)
    let stopped = false
    touch.stop = () => {
      stopped = true
    }
    for (const node of [...line].reverse()) {
      if (stopped || finger.touch.target !== owner) return
      if (node !== except) this.hear(node, finger, 'capture')
    }
    for (const node of line) {
      if (stopped || finger.touch.target !== owner) return
      if (node === except) continue
      this.hear(node, finger, undefined)
      if (!node.button || !node.activeInTree) continue
      this.press(node, finger)
      return
    }
  }

  private hear(node: Node, { touch }: Finger, how: ListenerMode | undefined) {
    const { phase } = touch
    touch.all = [...this.fingers.values()].map(finger => finger.touch)
    if (!touch.all.includes(touch)) touch.all.push(touch)
    for (const listener of [...node.touchListeners]) {
      const fits = listener.event === phase || (listener.event === 'up' && (phase === 'end' || phase === 'cancel'))
      if (!fits || (how === 'capture') !== (listener.how === 'capture')) continue
      if (!node.touchListeners.includes(listener)) continue
      touch.node = node
      this.guard(node, () => listener.call(touch))
    }
  }

  /** Whether another finger has opened a view over the button, which then must not click. */
  private isCovered({ touch, owners }: Finger) {
    const script = screenOf(this.hit({ x: touch.startX, y: touch.startY }))
    for (let node = owners[0] ?? null; node; node = node.parent) if (node.script === script) return false
    return !!script
  }

  /** A button takes the touch for itself: what lies above it in the tree does not hear it. */
  private press(node: Node, finger: Finger) {
    const { touch } = finger
    const slip = node.button?.tapSlop
    // A finger that was down before the button accepted taps does not click it, nor does one that has moved too far.
    if (finger.since < tappableFrom(node) || touch.far > (slip ?? Infinity)) touch.unpress()
    if (touch.phase === 'start') {
      finger.pressed = node
      node.isPressed = node.clicks
    } else if (touch.phase === 'move') {
      node.isPressed = finger.pressed === node && node.clicks && (node.isUnder(touch) || node.isBeside(touch))
    } else {
      node.isPressed = false
      const isTap = touch.phase === 'end' || (slip !== undefined && !node.isUnder(touch))
      if (finger.pressed !== node || !isTap || !node.clicks || this.isCovered(finger)) return
      touch.node = node
      this.guard(node, () => node.click(touch))
    }
  }
}
