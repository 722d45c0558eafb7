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

/** Waits for what is loading, and fails when no data arrives any more. */
export async function unlessStalled<T>(node: Node, loading: Promise<T>) {
  let stop = () => {}
  const stalled = new Promise<never>((_, fail) => {
    stop = whenDownloadStalls(node, () => fail(new Error(`Nothing has arrived for ${LIMIT} s`)))
  })
  return Promise.race([loading, stalled]).finally(stop)
}
