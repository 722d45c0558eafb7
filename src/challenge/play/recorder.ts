/** Records the screen while levels are played, on those hosts whose players can share the clip. */
import type { Node } from '../../engine/index.ts'
import { fw } from '../../framework/index.ts'

const START_DELAY = 0.5

export function recorder(node: Node) {
  const records = fw.can('publishClips')
  let cancel = () => {}
  return {
    start() {
      if (records) cancel = node.after(START_DELAY, () => fw.cls.screenTap?.start())
    },
    stop() {
      cancel()
      if (records) fw.cls.screenTap?.stop()
    },
  }
}
