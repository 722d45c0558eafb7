/** What fingers and the mouse do on the canvas, told to the stage in its own units. */
import type { Stage } from '../stage.ts'
import type { Phase } from '../touch.ts'

export function listenToFingers(canvas: HTMLCanvasElement, stage: Stage) {
  const tell = (phase: Phase) => (event: PointerEvent) => {
    const box = canvas.getBoundingClientRect()
    const unit = stage.width / box.width
    if (phase === 'start') canvas.setPointerCapture(event.pointerId)
    stage.touch(phase, event.pointerId, (event.clientX - box.left) * unit, (box.bottom - event.clientY) * unit)
  }
  canvas.addEventListener('pointerdown', tell('start'))
  canvas.addEventListener('pointermove', tell('move'))
  canvas.addEventListener('pointerup', tell('end'))
  canvas.addEventListener('pointercancel', tell('cancel'))
  for (const name of ['contextmenu', 'touchstart', 'selectstart', 'dragstart', 'gesturestart', 'wheel'])
    canvas.addEventListener(name, event => event.preventDefault(), { passive: false })
}
