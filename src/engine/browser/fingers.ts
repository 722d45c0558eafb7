/** What fingers and the mouse do on the canvas. */
import type { Vec } from '../geometry.ts'
import type { Phase } from '../touch.ts'

/** What browsers do with fingers by themselves: scroll, zoom, select, open menus. */
const HABITS = ['touchstart', 'touchmove', 'contextmenu', 'selectstart', 'dragstart', 'gesturestart', 'wheel']

export function listenToFingers(canvas: HTMLCanvasElement, touched: (phase: Phase, finger: number, at: Vec) => void) {
  /** The mouse has one number for all its presses; here each press is a finger of its own. */
  const fingers = new Map<number, number>()
  let count = 0
  /** Fingers that the mouse left on the screen. */
  let resting: { finger: number; at: Vec }[] = []

  const tell = (phase: Phase) => (event: PointerEvent) => {
    const finger = fingers.get(event.pointerId)
    if (finger === undefined) return
    const at = { x: event.clientX, y: event.clientY }
    if (phase === 'end' || phase === 'cancel') fingers.delete(event.pointerId)
    if (phase === 'end' && event.pointerType === 'mouse' && event.shiftKey) resting.push({ finger, at })
    else touched(phase, finger, at)
  }
  const start = tell('start')
  const lift = () => {
    for (const { finger, at } of resting) touched('end', finger, at)
    resting = []
  }

  canvas.addEventListener('pointerdown', event => {
    if (event.button !== 0) return
    fingers.set(event.pointerId, ++count)
    canvas.setPointerCapture(event.pointerId)
    start(event)
  })
  canvas.addEventListener('pointermove', tell('move'))
  canvas.addEventListener('pointerup', tell('end'))
  canvas.addEventListener('pointercancel', tell('cancel'))
  // With Shift the mouse leaves its finger where it is, for levels that ask for two.
  addEventListener('keyup', event => event.key === 'Shift' && lift())
  addEventListener('blur', lift)

  Object.assign(canvas.style, { touchAction: 'none', userSelect: 'none', webkitUserSelect: 'none' })
  for (const habit of HABITS) canvas.addEventListener(habit, event => event.preventDefault(), { passive: false })
}

/** As pages do it, the arrow becomes a hand over what can be pressed. */
export function followMouse(canvas: HTMLCanvasElement, invites: (at: Vec) => boolean) {
  canvas.addEventListener('pointermove', ({ pointerType, buttons, clientX: x, clientY: y }) => {
    if (pointerType === 'mouse' && buttons === 0) canvas.style.cursor = invites({ x, y }) ? 'pointer' : ''
  })
}
