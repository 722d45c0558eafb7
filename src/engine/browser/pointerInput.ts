/** Pointer events: what fingers and the mouse do on the canvas. */
import type { PointerListener } from '../environment.ts'
import { distance, type Vec } from '../geometry.ts'

/** What browsers do with fingers by themselves: scroll, zoom, select, open menus. */
const HABITS = ['touchstart', 'touchmove', 'contextmenu', 'selectstart', 'dragstart', 'gesturestart', 'wheel']
/** Pixels. Some browsers report wrong coalesced events: they are ignored if the last one is this far from the event itself. */
const ASTRAY = 50

interface Press {
  finger: number
  point: Vec
  isMouse: boolean
}

export class PointerInput {
  /** By the browser's pointer id, which is the same for all presses of the mouse; here each press is a finger of its own. */
  private presses = new Map<number, Press>()
  private count = 0
  /** Presses of the mouse that were released with Shift held: they stay down until Shift is released, as further fingers. */
  private held: Press[] = []

  constructor(
    private canvas: HTMLCanvasElement,
    private touched: PointerListener,
  ) {}

  listen() {
    const { canvas } = this
    canvas.addEventListener('pointerdown', this.start)
    canvas.addEventListener('pointermove', this.move)
    canvas.addEventListener('pointerup', this.end)
    canvas.addEventListener('pointercancel', this.cancel)
    canvas.addEventListener('touchstart', this.cancelForgotten)
    addEventListener('keyup', event => event.key === 'Shift' && this.releaseHeld(event))
    addEventListener('blur', this.releaseHeld)
    Object.assign(canvas.style, { touchAction: 'none', userSelect: 'none', webkitUserSelect: 'none' })
    for (const habit of HABITS) canvas.addEventListener(habit, event => event.preventDefault(), { passive: false })
  }

  private start = (event: PointerEvent) => {
    if (event.button !== 0) return
    // Ends the mouse's last press, if it was released where the page does not hear it.
    this.cancel(event)
    const press = { finger: ++this.count, point: pointOf(event), isMouse: event.pointerType === 'mouse' }
    this.presses.set(event.pointerId, press)
    this.canvas.setPointerCapture(event.pointerId)
    this.touched('start', press.finger, press.point, event.timeStamp)
  }

  private move = (event: PointerEvent) => {
    const press = this.presses.get(event.pointerId)
    if (!press) return
    press.point = pointOf(event)
    for (const sample of samplesOf(event)) this.touched('move', press.finger, pointOf(sample), sample.timeStamp)
  }

  private end = (event: PointerEvent) => {
    const press = this.take(event)
    if (!press) return
    press.point = pointOf(event)
    if (press.isMouse && event.shiftKey) this.held.push(press)
    else this.touched('end', press.finger, press.point, event.timeStamp)
  }

  /** A `pointercancel` has no position: the last known one stands for it. */
  private cancel = (event: PointerEvent) => {
    const press = this.take(event)
    if (press) this.touched('cancel', press.finger, press.point, event.timeStamp)
  }

  private take({ pointerId }: PointerEvent) {
    const press = this.presses.get(pointerId)
    this.presses.delete(pointerId)
    return press
  }

  /** Some phones never report that a finger was lifted: it ends when another one comes down alone. */
  private cancelForgotten = ({ touches, timeStamp }: TouchEvent) => {
    if (touches.length > 1) return
    for (const [pointer, { finger, point, isMouse }] of [...this.presses].slice(0, -1)) {
      if (isMouse) continue
      this.presses.delete(pointer)
      this.touched('cancel', finger, point, timeStamp)
    }
  }

  private releaseHeld = ({ timeStamp }: Event) => {
    for (const { finger, point } of this.held.splice(0)) this.touched('end', finger, point, timeStamp)
  }
}

const pointOf = ({ clientX, clientY }: PointerEvent): Vec => ({ x: clientX, y: clientY })

/** Browsers send one event a frame; most of them also know the positions in between. */
function samplesOf(event: PointerEvent) {
  const samples = event.getCoalescedEvents?.() ?? []
  const last = samples.at(-1)
  return last && distance(pointOf(last), pointOf(event)) < ASTRAY ? samples : [event]
}
