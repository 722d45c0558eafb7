/** The game's canvas in a browser's page. */
import type { Surface } from '../page.ts'
import { listenToFingers } from './fingers.ts'

export function openSurface(parent = document.body): Surface {
  const canvas = document.createElement('canvas')
  return {
    canvas,
    get density() {
      return devicePixelRatio
    },

    room() {
      const { clientWidth: width, clientHeight: height } = parent
      // Keyboards leave only half of the page: the game waits until they are gone.
      if (width === 0 || height === 0 || document.activeElement instanceof HTMLInputElement) return undefined
      return { width, height }
    },

    place(width) {
      const height = `${parent.clientHeight}px`
      Object.assign(canvas.style, { display: 'block', margin: '0 auto', width: `${width}px`, height })
      return width
    },

    picture: () => canvas.getBoundingClientRect(),

    listen(resized, touched) {
      parent.append(canvas)
      new ResizeObserver(resized).observe(parent)
      addEventListener('focusout', () => requestAnimationFrame(resized))
      listenToFingers(canvas, touched)
    },

    apologise(text) {
      // The page's own picture stands over all, and has a place for words.
      const welcome = document.getElementById('welcome')
      const words = welcome?.querySelector('p') ?? parent.appendChild(document.createElement('p'))
      words.textContent = text
      if (welcome) welcome.className = 'failed'
    },
  }
}
