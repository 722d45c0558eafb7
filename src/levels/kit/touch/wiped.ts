/** Wiping counts along the finger's whole way, even where that begins beside the thing, and however fast the finger goes. */
import { distance, distanceFromBox, type Node, type Touch, type Vec } from '../../../engine/index.ts'
import type { Level } from '../level.ts'

/** The longest piece into which a finger's way is divided, in px. */
const PIECE = 20
/** A stroke that begins farther beside a thing is not meant for it, but crosses the whole picture. */
const MAX_DISTANCE = 80

/** How much a move counts when the finger rubs with a thing: quick strokes rub as much as slow ones. */
export const rubbing = ({ dx, dy }: Touch) => Math.max(1, Math.hypot(dx, dy) / 12)

/** Opacity at which a picture looks gone. */
const GONE = 25

/** Fades a picture by so much, and returns whether it is gone: it is as soon as it looks gone. */
export function wearOff(node: Node, much: number) {
  const left = node.opacity - much
  node.opacity = left > GONE ? left : 0
  return node.opacity === 0
}

/**
 * Runs `wipe` for each piece of a finger's way that lies on one of the nodes, in world points. A finger that carries a thing, or
 * that came down on something else, wipes nothing.
 */
export function wiped(l: Level, nodes: Node | readonly Node[], wipe: (from: Vec, to: Vec, touch: Touch) => void) {
  const all = [nodes].flat()
  const over = (point: Vec) => all.some(node => node.contains(point))
  const isBeside = ({ startX: x, startY: y }: Touch) => all.some(({ box }) => distanceFromBox(box, { x, y }) <= MAX_DISTANCE)
  const carries = () => [...l.draggables.values()].some(({ isHeld }) => isHeld)
  l.root.on(
    'move',
    touch => {
      if (l.ignoresTouches || carries() || !isBeside(touch) || !l.isMeantFor(touch, ...all)) return
      const start = { x: touch.x - touch.dx, y: touch.y - touch.dy }
      const pieces = Math.ceil(distance(start, touch) / PIECE)
      const point = (i: number) => ({ x: start.x + (touch.dx * i) / pieces, y: start.y + (touch.dy * i) / pieces })
      for (let i = 1; i <= pieces && !l.ignoresTouches; i++) if (over(point(i))) wipe(point(i - 1), point(i), touch)
    },
    'capture',
  )
}

/** Rubbing: `rubbed` gets the whole way in px that fingers have gone over the node, wherever they came down. */
export function rub(l: Level, node: Node, rubbed: (distance: number) => void) {
  let travelled = 0
  // Keeps the touches from what lies beneath.
  node.blocks = true
  wiped(l, node, (from, to) => {
    travelled += distance(from, to)
    rubbed(travelled)
  })
}

interface RubFade {
  /** What fades now. */
  picture: () => Node
  /** How much its opacity changes with each piece of the finger's way. */
  step: number
  done: () => void
}

/** Rubbing over a node fades a picture in or out. */
export function rubFade(l: Level, node: Node, { picture, step, done }: RubFade) {
  const end = step > 0 ? 255 : 0
  wiped(l, node, () => {
    const fading = picture()
    fading.opacity = Math.max(0, Math.min(255, fading.opacity + step))
    if (fading.opacity === end) done()
  })
}
