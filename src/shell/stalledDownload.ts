/** A watchdog for stalled downloads. */
import { downloads, type Node } from '../engine/index.ts'

/** Seconds without new data after which the connection counts as dead. */
const LIMIT = 7

/** Calls once when no data at all has arrived for `LIMIT` seconds. Returns a function that ends the watch. */
export function whenDownloadStalls(node: Node, call: () => void) {
  let { arrived } = downloads
  const stop = node.every(LIMIT, () => {
    if (downloads.arrived > arrived) arrived = downloads.arrived
    else {
      stop()
      call()
    }
  })
  return stop
}
