/** Some players take a tool, let go of it and go on with the bare finger: then the tool comes along. */
import type { Node } from '../../../engine/index.ts'
import type { Level } from '../level.ts'
import { isTap, TAP_SLOP } from './finger.ts'

/** Once the tool was touched, a stroke that comes over `on` carries it, as if it had been dragged there. */
export function pickUp(l: Level, tool: Node, on: Node) {
  let isTaken = false
  let finger: number | null = null
  tool.on('up', () => {
    isTaken ||= !l.ignoresTouches
  })
  l.root.on(
    'move',
    touch => {
      const held = l.draggables.get(tool)
      if (
        !isTaken ||
        touch.far <= TAP_SLOP ||
        !held?.canMove ||
        [...l.draggables.values()].some(one => one.isHeld && one.canMove)
      )
        return
      if (finger === null && on.contains(touch) && l.isMeantFor(touch, tool, on)) finger = touch.id
      if (finger !== touch.id) return
      const { x, y } = tool.parent!.fromWorld(touch)
      tool.at(x, y)
      held.move?.(touch)
    },
    'capture',
  )
  l.root.on(
    'up',
    touch => {
      if (finger !== touch.id) return
      finger = null
      const { x, y, startX, startY, far: way } = touch
      const drop = { travelled: way, tapped: isTap(touch), nudged: false, from: { x: startX, y: startY }, to: { x, y }, touch }
      if (l.draggables.get(tool)?.canMove) l.draggables.get(tool)?.drop?.(drop)
    },
    'capture',
  )
}
