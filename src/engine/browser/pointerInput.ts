/** Pointer events: what fingers and the mouse do on the canvas. */
import type { PointerListener } from '../environment.ts'
import { distance, type Vec } from '../geometry.ts'
import type { Phase } from '../touch.ts'

/** What browsers do with fingers by themselves: scroll, zoom, select, open menus. */
const HABITS = ['touchstart', 'touchmove', 'contextmenu', 'selectstart', 'dragstart', 'gesturestart', 'wheel']
/** Some browsers report wrong coalesced events: they are ignored if the last one is so many pixels from the event itself. */
const ASTRAY = 50

export function listenToFingers(canvas: HTMLCanvasElement, touched: PointerListener) {
  /** The mouse has one pointer id for all its presses; here each press is a finger of its own. */
  const fingers = new Map<number, { id: number; at: Vec; isMouse: boolean }>()
  let count = 0
  /** Mouse presses released with Shift held: they stay down as further fingers until Shift is released. */
  let resting: { finger: number; at: Vec }[] = []

  const tell = (phase: Phase) => (event: PointerEvent) => {
    const finger = fingers.get(event.pointerId)
    if (!finger) return
    // A `pointercancel` has no position.
    const at = phase === 'cancel' ? finger.at : pointOf(event)
    if (phase === 'end' || phase === 'cancel') fingers.delete(event.pointerId)
    if (phase === 'end' && event.pointerType === 'mouse' && event.shiftKey) resting.push({ finger: finger.id, at })
    else touched(phase, finger.id, at, event.timeStamp)
  }
  const [start, cancel] = [tell('start'), tell('cancel')]
  const lift = ({ timeStamp }: Event) => {
    for (const { finger, at } of resting) touched('end', finger, at, timeStamp)
    resting = []
  }

  canvas.addEventListener('pointerdown', event => {
    if (event.button !== 0) return
    // Ends the mouse's last press, if it was released where the page does not hear it.
    cancel(event)
    fingers.set(event.pointerId, { id: ++count, at: pointOf(event), isMouse: event.pointerType === 'mouse' })
    canvas.setPointerCapture(event.pointerId)
    start(event)
  })
  canvas.addEventListener('pointermove', event => {
    const press = fingers.get(event.pointerId)
    if (!press) return
    press.at = pointOf(event)
    for (const sample of samplesOf(event)) touched('move', press.id, pointOf(sample), sample.timeStamp)
  })
  canvas.addEventListener('pointerup', tell('end'))
  canvas.addEventListener('pointercancel', cancel)
  // Some phones never report that a finger was lifted: it ends when another one comes down alone.
  canvas.addEventListener('touchstart', ({ touches, timeStamp }) => {
    if (touches.length > 1) return
    for (const [pointer, { id: finger, at: point, isMouse }] of [...fingers].slice(0, -1)) {
      if (isMouse) continue
      fingers.delete(pointer)
      touched('cancel', finger, point, timeStamp)
    }
  })
  // With Shift a press of the mouse stays down after its release, for levels that ask for two fingers.
  addEventListener('keyup', event => event.key === 'Shift' && lift(event))
  addEventListener('blur', lift)

  Object.assign(canvas.style, { touchAction: 'none', userSelect: 'none', webkitUserSelect: 'none' })
  for (const habit of HABITS) canvas.addEventListener(habit, event => event.preventDefault(), { passive: false })
}

const pointOf = ({ clientX, clientY }: PointerEvent): Vec => ({ x: clientX, y: clientY })

/** Browsers send one event a frame; most of them also know the positions in between. */
function samplesOf(event: PointerEvent) {
  const samples = event.getCoalescedEvents?.() ?? []
  const last = samples.at(-1)
  return last && distance(pointOf(last), pointOf(event)) < ASTRAY ? samples : [event]
}

/** As pages do it, the arrow becomes a hand over what can be pressed. */
export function followMouse(canvas: HTMLCanvasElement, invites: (at: Vec) => boolean) {
  canvas.addEventListener('pointermove', ({ pointerType, buttons, clientX: x, clientY: y }) => {
    if (pointerType === 'mouse' && buttons === 0) canvas.style.cursor = invites({ x, y }) ? 'pointer' : ''
  })
}
