/** The game's canvas in a browser's page. */
import type { Surface } from '../environment.ts'
import { followMouse, listenToFingers } from './pointerInput.ts'

export function openSurface(parent = document.body): Surface {
  const canvas = document.createElement('canvas')
  /** As high as what the phone's camera and clock cover: only styles know that length. */
  const strip = document.createElement('i')
  Object.assign(strip.style, { position: 'fixed', visibility: 'hidden', height: 'env(safe-area-inset-top)' })
  /** CSS width of the stage, which stands in the middle of the canvas. */
  let placed = 0
  return {
    canvas,
    get density() {
      return devicePixelRatio
    },

    room() {
      const { clientWidth: width, clientHeight: height } = parent
      // A phone's keyboard covers half of the page: the canvas keeps its size until the player has typed.
      if (width === 0 || height === 0 || document.activeElement instanceof HTMLInputElement) return undefined
      return { width, height, covered: strip.clientHeight }
    },

    place(width) {
      placed = width
      const { clientWidth, clientHeight } = parent
      Object.assign(canvas.style, { display: 'block', width: `${clientWidth}px`, height: `${clientHeight}px` })
      return clientWidth
    },

    stageBox() {
      const { left, bottom, width } = canvas.getBoundingClientRect()
      return { left: left + (width - placed) / 2, bottom, width: placed }
    },

    listen(resized, touched, invites) {
      parent.append(canvas, strip)
      const observer = new ResizeObserver(resized)
      for (const element of [parent, strip]) observer.observe(element)
      addEventListener('focusout', () => requestAnimationFrame(resized))
      listenToFingers(canvas, touched)
      if (invites) followMouse(canvas, invites)
    },

    showError(text) {
      // The loading screen in index.html lies over the canvas, and has a paragraph for messages.
      const welcome = document.getElementById('welcome')
      const paragraph = welcome?.querySelector('p') ?? parent.appendChild(document.createElement('p'))
      paragraph.textContent = text
      if (welcome) welcome.className = 'failed'
    },
  }
}
