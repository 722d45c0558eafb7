/** What one opens, switches, peels off or pulls out: whatever touch begins on it counts, a tap or a stroke in any direction. */
import type { Node, Touch } from '../../engine/index.ts'
import { isTap, slipOn } from './gestures.ts'
import type { Level } from './level.ts'

/** Without an action a stroke does what the node's button does at a tap. */
export function touched(l: Level, node: Node, action?: (touch: Touch) => void) {
  node.on('up', touch => {
    if (l.deaf || (!isTap(touch, slipOn(node)) && !l.means(touch, node))) return
    if (action) action(touch)
    else if (touch.far > slipOn(node) && node.clicks) node.click(touch)
  })
}
