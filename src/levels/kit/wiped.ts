/** What a finger wipes counts along its whole way, wherever it began and however fast it goes. */
import { area } from '../../art/scene.ts'
import { build, distance, type Node, type Vec } from '../../engine/index.ts'
import { ROOM } from '../levelCard.ts'
import type { Level } from './level.ts'

/** So short are the pieces of the way, in px. */
const PIECE = 20

/** `wipe` hears of each piece of the way that lies on the node, in world points. What carries a thing wipes nothing. */
export function wiped(l: Level, node: Node, wipe: (from: Vec, to: Vec) => void) {
  // Hears what begins on bare ground.
  const { x, y, width, height } = ROOM
  build({ '#ground': area(x + width / 2, y + height / 2, width, height, { blocks: true, z: -1 }) }, l.root)
  const carries = () => [...l.holds.values()].some(({ isHeld }) => isHeld)
  l.root.on(
    'move',
    touch => {
      if (l.deaf || carries()) return
      const start = { x: touch.x - touch.dx, y: touch.y - touch.dy }
      const pieces = Math.ceil(distance(start, touch) / PIECE)
      const point = (i: number) => ({ x: start.x + (touch.dx * i) / pieces, y: start.y + (touch.dy * i) / pieces })
      for (let i = 1; i <= pieces && !l.deaf; i++) if (node.contains(point(i))) wipe(point(i - 1), point(i))
    },
    'capture',
  )
}
