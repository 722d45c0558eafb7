/** A long press, a finger that goes to and fro, and knocks. */
import { distance, type Node, type Touch, type Vec } from '../../../engine/index.ts'
import type { Level } from '../level.ts'
import { TAP_SLOP } from './finger.ts'

/** Runs `held` when a finger has stayed on the node for so many seconds. */
export function hold(l: Level, node: Node, seconds: number, held: () => void) {
  let cancel = () => {}
  node.on('start', () => {
    cancel()
    if (!l.ignoresTouches) cancel = l.after(seconds, () => !l.ignoresTouches && held())
  })
  node.on('up', () => cancel())
}

/** Runs `turned` whenever a finger that goes to and fro on the node turns back. */
export function turns(node: Node, turned: (touch: Touch) => void) {
  let corner: Vec = { x: 0, y: 0 }
  let farthest = corner
  node.on('start', ({ x, y }) => {
    corner = farthest = { x, y }
  })
  node.on('move', touch => {
    const now = { x: touch.x, y: touch.y }
    if (distance(now, corner) >= distance(farthest, corner)) farthest = now
    else if (distance(now, farthest) > TAP_SLOP) {
      corner = farthest
      farthest = now
      turned(touch)
    }
  })
}

/** Runs `gone` each time a finger that is not lifted has gone another `px` on the node. */
export function goesOn(node: Node, px: number, gone: (touch: Touch) => void) {
  let travelled = 0
  node.on('start', () => {
    travelled = 0
  })
  node.on('move', touch => {
    travelled += Math.hypot(touch.dx, touch.dy)
    if (travelled < px) return
    travelled = 0
    gone(touch)
  })
}

/** Runs `knocked` at each knock on the node: a tap, or a turn of a finger that shakes it. */
export function onKnock(l: Level, node: Node, knocked: () => void) {
  const knock = (touch: Touch) => {
    if (!l.ignoresTouches && l.isMeantFor(touch, node)) knocked()
  }
  node.on('start', knock)
  turns(node, knock)
}

export interface Knocks {
  times: number
  /** After so many seconds without a knock the count begins anew. */
  idle?: number
  /** Runs at each knock. */
  each?: (count: number) => void
  /** Runs at the last knock. */
  done: () => void
}

/** Counts the knocks on a node. Returns a function that adds one, for blows of another kind. */
export function knocks(l: Level, node: Node, { times, idle = Infinity, each, done }: Knocks) {
  let count = 0
  let cancel = () => {}
  const add = () => {
    if (l.ignoresTouches) return
    cancel()
    count++
    each?.(count)
    if (count >= times) {
      count = 0
      done()
    } else if (idle < Infinity) {
      cancel = l.after(idle, () => {
        count = 0
      })
    }
  }
  onKnock(l, node, add)
  return add
}
