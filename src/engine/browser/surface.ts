/** The game's canvas in a browser's page. */
import type { PointerListener, Surface } from '../environment.ts'
import type { Vec } from '../geometry.ts'
import { PointerInput } from './pointerInput.ts'

export class PageSurface implements Surface {
  readonly canvas = document.createElement('canvas')
  /** As high as what the phone's camera and clock cover: only styles know that length. */
  private strip = document.createElement('i')
  /** CSS width of the stage, which stands in the middle of the canvas. */
  private stageWidth = 0

  constructor(private parent = document.body) {
    Object.assign(this.strip.style, { position: 'fixed', visibility: 'hidden', height: 'env(safe-area-inset-top)' })
  }

  get density() {
    return devicePixelRatio
  }

  availableArea() {
    const { clientWidth: width, clientHeight: height } = this.parent
    // A phone's keyboard covers half of the page: the canvas keeps its size until the player has typed.
    if (width === 0 || height === 0 || document.activeElement instanceof HTMLInputElement) return undefined
    return { width, height, covered: this.strip.clientHeight }
  }

  place(width: number) {
    this.stageWidth = width
    const { clientWidth, clientHeight } = this.parent
    Object.assign(this.canvas.style, { display: 'block', width: `${clientWidth}px`, height: `${clientHeight}px` })
    return clientWidth
  }

  stageBox() {
    const { left, bottom, width } = this.canvas.getBoundingClientRect()
    return { left: left + (width - this.stageWidth) / 2, bottom, width: this.stageWidth }
  }

  listen(resized: () => void, touched: PointerListener, hasHandCursor: (point: Vec) => boolean) {
    const { canvas, parent, strip } = this
    parent.append(canvas, strip)
    const observer = new ResizeObserver(resized)
    for (const element of [parent, strip]) observer.observe(element)
    addEventListener('focusout', () => requestAnimationFrame(resized))
    new PointerInput(canvas, touched).listen()
    canvas.addEventListener('pointermove', ({ pointerType, buttons, clientX: x, clientY: y }) => {
      if (pointerType === 'mouse' && buttons === 0) canvas.style.cursor = hasHandCursor({ x, y }) ? 'pointer' : ''
    })
  }
}
