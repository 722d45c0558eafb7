/** Gestures of two fingers. Those of a hand never come down or lift at quite the same time. */
import { distance, type Node, scaleTo, type Touch, type Vec } from '../../../engine/index.ts'
import { recedes, wantsTwo } from '../judge/clues.ts'
import type { Level } from '../level.ts'
import { busyFingers } from './edge.ts'
import { SHOW_AFTER } from './fallbackButton.ts'
import { TAP_SLOP } from './finger.ts'

export interface Pinch {
  /** Fallback without a touch screen: what the on-screen button does; `gesture` names it. */
  instead: () => void
  gesture?: 'spread' | 'pinch'
  /** The feedback to a single finger; without it the node wiggles. */
  answer?: () => void
}

/** Two fingers on a node: `pinched` gets their distance, as a share of that at the start and in px. */
export function pinch(
  l: Level,
  node: Node,
  pinched: (fraction: number, apart: number) => void,
  { instead, gesture = 'spread', answer }: Pinch,
) {
  let began = 0
  let last: Touch[] = []
  // Of three fingers only the last two count: the first one holds the phone.
  const apart = (all: readonly Touch[]) => {
    const [a, b] = all.length > 2 ? last : all
    return a && b ? distance(a, b) : 0
  }
  node.on('start', touch => {
    last = touch.all.slice(-2)
    began = apart(touch.all)
  })
  node.on('move', touch => {
    const now = apart(touch.all)
    if (l.ignoresTouches || touch.all.length < 2) return
    began ||= now
    if (began > 0) pinched(now / began, now)
  })
  wantsTwo(l, node, answer)
  l.createResult(instead, gesture, gesture === 'pinch' ? SHOW_AFTER : 0)
}

/** Seconds for which a lifted finger still counts: the fingers of a hasty hand come down one after the other. */
const HASTY = 0.25

interface Together {
  done: () => void
  /** Runs for a node whose finger was lifted without the others. */
  alone?: (node: Node) => void
}

/** Runs `done` when all nodes have a finger on them at once. */
export function together(l: Level, nodes: readonly Node[], { done, alone }: Together) {
  const held = new Map<Node, number>()
  let touches = 0
  for (const node of nodes) {
    node.on('start', () => {
      held.set(node, ++touches)
      if (!l.isEnd && held.size === nodes.length) done()
    })
    node.on('up', () => {
      const touch = held.get(node)
      l.after(HASTY, () => {
        if (l.isEnd || held.get(node) !== touch) return
        held.delete(node)
        alone?.(node)
      })
    })
  }
}

/** Fingers that lie more steeply above each other than this are not side by side. */
const STEEP = 0.3
const sideBySide = (a: Vec, b: Vec) => Math.abs(a.x - b.x) > STEEP * Math.abs(a.y - b.y)

/** Runs `moved` at each move of two fingers, at least one on the node. `aside`: only while they are not above each other. */
export function withTwoFingers(l: Level, node: Node, moved: () => void, { aside = false } = {}) {
  node.on('move', touch => {
    const fingers = busyFingers(touch)
    const counts = fingers.length > 1 && (!aside || fingers.some(a => fingers.some(b => sideBySide(a, b))))
    if (counts && !l.isEnd) moved()
  })
}

/** What two fingers pull apart can also be pulled by one, first to one side (-1 or 1), then to the other. */
export function inTurn(l: Level, node: Node, pulled: (side: number, isLast: boolean) => void) {
  const sides = new Set<number>()
  node.on('up', touch => {
    const { startX, x, maxDistance } = touch
    const side = Math.sign(x - startX)
    // A stroke that begins at the gap in the middle goes outwards either way.
    const isOut = (startX - node.toWorld().x) * side > -TAP_SLOP
    if (l.ignoresTouches || busyFingers(touch).length > 1 || maxDistance <= 2 * TAP_SLOP || !isOut || sides.has(side)) return
    sides.add(side)
    pulled(side, sides.size === 2)
  })
}

/** Two fingers on `pad` zoom out a scene twice as large as the card, and in again. */
export function zoom(l: Level, pad: Node, scene: Node) {
  let size = 1
  const to = (next: number) => {
    if (next === size) return
    size = next
    scene.run(scaleTo(size, 0.2))
  }
  const pinched = (fraction: number) => {
    if (fraction < 0.85) to(0.5)
    else if (fraction > 1.2) to(1)
  }
  pinch(l, pad, pinched, { instead: () => to(0.5), gesture: 'pinch', answer: () => size === 1 && recedes(scene) })
}
