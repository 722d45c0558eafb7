/** A watchdog for stalled downloads. */
import { line, type Node } from '../engine/index.ts'

/** Seconds without new data after which the connection counts as dead. */
const LIMIT = 7

/** Calls once when no data at all has arrived for `LIMIT` seconds. Returns a function that ends the watch. */
export function whenLineIsDead(node: Node, call: () => void) {
  let { arrived } = line
  const stop = node.every(LIMIT, () => {
    if (line.arrived > arrived) arrived = line.arrived
    else {
      stop()
      call()
    }
  })
  return stop
}
