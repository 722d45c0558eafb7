/** Several taps, shaking, and a long press. */
import { distance, type Node, type Touch, type Vec } from '../../../engine/index.ts'
import type { Level } from '../level.ts'
import { isTap, TAP_SLOP } from './finger.ts'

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
  let [corner, farthest]: [Vec, Vec] = [
    { x: 0, y: 0 },
    { x: 0, y: 0 },
  ]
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

/**
 * Runs `done` after so many taps, none later than `idle` seconds after the one before. With `hear: 'start'` shaking counts as
 * well: each turn of the finger is a tap. Returns a function that adds one, for blows of another kind.
 */
export function taps(
  l: Level,
  node: Node,
  times: number,
  done: () => void,
  { idle = Infinity, hear = 'end' as 'start' | 'end', each = (_count: number) => {} } = {},
) {
  let count = 0
  let cancel = () => {}
  const hit = () => {
    if (l.ignoresTouches) return
    cancel()
    each(++count)
    if (count >= times) {
      count = 0
      done()
    } else if (idle < Infinity) {
      cancel = l.after(idle, () => {
        count = 0
      })
    }
  }
  if (hear === 'end') node.on('up', touch => isTap(touch) && hit())
  else {
    const press = (touch: Touch) => l.isMeantFor(touch, node) && hit()
    node.on('start', press)
    turns(node, press)
  }
  return hit
}
