/**
 * Press feedback: whatever picture a finger touches gives a little, in the drawing only. Where nothing stirs, a game looks
 * broken.
 */
import type { Node, Vec } from '../../../engine/index.ts'
import { layersAt, MAX_WIDTH, MIN_OPACITY } from '../judge/sight.ts'
import type { Level } from '../level.ts'
import { isBackdrop } from '../scene/looks.ts'

const SECONDS = 0.12

export function pressFeedback(l: Level) {
  // Touches on nodes without listeners get feedback, too.
  l.root.blocks = true
  l.root.area = [702, 900]
  l.root.on(
    'start',
    touch => {
      const thing = l.isEnd ? null : thingAt(l.root, touch)
      // Something else takes the touch, such as a pad for drawing that lies over the picture.
      if (!thing?.isIn(touch.target)) return
      // A thing that is dragged grows instead.
      l.after(0.02, () => {
        if (thing.visualScale !== 1) return
        thing.isPressed = true
        l.after(SECONDS, () => (thing.isPressed = false))
      })
    },
    'capture',
  )
}

/** The topmost picture at a point, masked ones left out; null for buttons, which have their own feedback. */
function thingAt(root: Node, point: Vec): Node | null {
  const isMasked = (node: Node): boolean => node !== root && (!!node.mask || isMasked(node.parent!))
  const isPicture = (node: Node) => !!node.look && node.look.kind !== 'text' && !isBackdrop(node)
  for (const { node, opacity } of layersAt(root, point)) {
    if (opacity < MIN_OPACITY || !isPicture(node) || !node.draws(point) || isMasked(node)) continue
    // Wide pictures are scenery or carry other things, and drawings without a size belong to the scene: none of them reacts.
    return node.button || !node.width || node.width > MAX_WIDTH ? null : node
  }
  return null
}
