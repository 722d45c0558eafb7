/** What one opens, switches, peels off or pulls out: whatever touch begins on it counts, a tap or a stroke in any direction. */
import type { Node, Touch } from '../../engine/index.ts'
import type { Level } from './level.ts'

export function touched(l: Level, node: Node, action: (touch: Touch) => void) {
  node.on('up', touch => {
    if (!l.deaf) action(touch)
  })
}
