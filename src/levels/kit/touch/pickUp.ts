/** Some players take a tool, let go of it and go on with the bare finger: then the tool comes along. */
import type { Node, Touch } from '../../../engine/index.ts'
import type { Level } from '../level.ts'
import { dropOf, TAP_SLOP } from './finger.ts'

/** Once the tool was touched, a stroke that comes over `on` carries it, as if it had been dragged there. */
export function pickUp(l: Level, tool: Node, on: Node) {
  let wasTouched = false
  let finger: number | null = null
  const isAnythingHeld = () => [...l.draggables.values()].some(drag => drag.isHeld && drag.canMove)
  const isFree = () => wasTouched && !!l.draggables.get(tool)?.canMove && !isAnythingHeld()
  const carry = (touch: Touch) => {
    if (touch.maxDistance <= TAP_SLOP || !isFree()) return
    if (finger === null && on.contains(touch) && l.isMeantFor(touch, tool, on)) finger = touch.id
    if (finger !== touch.id) return
    tool.pos = tool.parent!.fromWorld(touch)
    l.draggables.get(tool)!.move(touch)
  }
  const drop = (touch: Touch) => {
    if (finger !== touch.id) return
    finger = null
    const held = l.draggables.get(tool)
    if (held?.canMove) held.drop({ ...dropOf(touch), nudged: false })
  }
  tool.on('up', () => {
    wasTouched ||= !l.ignoresTouches
  })
  l.root.on('move', carry, 'capture')
  l.root.on('up', drop, 'capture')
}
