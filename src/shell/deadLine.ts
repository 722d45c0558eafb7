/** Whoever waits for something to come is told when nothing comes any more. */
import { line, type Node } from '../engine/index.ts'

/** Seconds without anything new. */
const LIMIT = 7

/** A slow line is waited for as long as it brings anything. The returned function ends the watch. */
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
