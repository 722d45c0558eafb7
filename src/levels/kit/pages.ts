/** Scenes wider than the card. */
import type { Node } from '../../engine/index.ts'
import { moveBy } from '../../engine/index.ts'
import type { Level } from './level.ts'

export interface Pages {
  /** From one page to the next. */
  width?: number
  /** A shorter stroke turns nothing. */
  min?: number
  /** Turns while the finger is still down. */
  early?: boolean
  turned?: (page: 0 | 1) => void
}

/** A stroke to the left brings the second page, one to the right the first again. It may begin anywhere on the card. */
export function turnPages(l: Level, pages: readonly Node[], { width = 750, min = 50, early = false, turned }: Pages = {}) {
  let page = 0
  const turn = (way: number) => {
    const next = way < 0 ? 1 : 0
    if (next === page || l.closed || l.isPlaying) return
    page = next
    l.isPlaying = true
    for (const one of pages) one.run(moveBy(next ? -width : width, 0, 0.3))
    l.after(0.3, () => {
      l.isPlaying = false
    })
    turned?.(next)
  }
  // Bare ground takes strokes too.
  l.root.blocks = true
  l.root.area = [702, 900]
  l.root.on(
    'move',
    ({ x, startX }) => {
      if (early && Math.abs(x - startX) > min) turn(x - startX)
    },
    'capture',
  )
  l.root.on(
    'up',
    touch => {
      const way = touch.x - touch.startX
      if (Math.abs(way) <= min) return
      // Whoever happened to be under the finger is no answer.
      if (touch.target.button) touch.stop()
      turn(way)
    },
    'capture',
  )
}

/** A scene that follows the finger sideways, as far as `way` px beyond the card's right edge. */
export function scrollScene(l: Level, scene: Node, way: number, scrolled?: () => void) {
  scene.blocks = true
  scene.area = [702 + 2 * way, 900]
  scene.on('move', ({ dx }) => {
    if (l.closed || l.isPlaying) return
    scene.x = Math.min(0, Math.max(-way, scene.x + dx))
    scrolled?.()
  })
}
