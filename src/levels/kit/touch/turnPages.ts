/** Scenes wider than the card. */
import { moveBy, type Node } from '../../../engine/index.ts'
import type { Level } from '../level.ts'
import { isTap, TAP_SLOP } from './finger.ts'

export interface Pages {
  /** Distance from one page to the next. */
  width?: number
  /** A shorter stroke turns nothing. */
  min?: number
  /** Turns while the finger is still down. */
  early?: boolean
  turned?: (page: 0 | 1) => void
}

/**
 * A stroke to the left brings the second page, one to the right the first again. It may begin anywhere on the card. Returns a
 * function that turns the page: to the second one for a negative number, else to the first.
 */
export function turnPages(l: Level, pages: readonly Node[], { width = 750, min = 50, early = false, turned }: Pages = {}) {
  let page = 0
  const turn = (direction: number) => {
    const next = direction < 0 ? 1 : 0
    if (next === page || l.ignoresTouches) return
    page = next
    l.isPlaying = true
    for (const node of pages) node.run(moveBy(next ? -width : width, 0, 0.3))
    l.after(0.3, () => {
      l.isPlaying = false
    })
    turned?.(next)
  }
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
      const offset = touch.x - touch.startX
      if (Math.abs(offset) > min) turn(offset)
    },
    'capture',
  )
  return turn
}

/**
 * A scene that follows the finger sideways, as far as `width` px beyond the card's right edge, or beyond the left one if it is
 * negative. A stroke may begin on anything in it that cannot be dragged.
 */
export function scrollScene(l: Level, scene: Node, width: number) {
  scene.blocks = true
  // Strokes also count on the floor that tall phones show below the scene.
  scene.area = [702 + 2 * Math.abs(width), 1900]
  scene.on(
    'move',
    ({ dx, maxDistance, target }) => {
      if (l.ignoresTouches || maxDistance <= TAP_SLOP || l.isHeld(target)) return
      scene.x = Math.min(Math.max(0, -width), Math.max(Math.min(0, -width), scene.x + dx))
    },
    'capture',
  )
}

/** In a scrolling scene a thing that only takes taps also reacts to a pull, unless the stroke moves the scene. */
export function pulledIn(l: Level, scene: Node, node: Node, action: () => void) {
  let from = 0
  node.on('start', () => (from = scene.x))
  node.on('up', touch => {
    const isAcross = Math.abs(touch.x - touch.startX) > Math.abs(touch.y - touch.startY)
    if (!l.ignoresTouches && !isTap(touch) && (!isAcross || scene.x === from)) action()
  })
}
