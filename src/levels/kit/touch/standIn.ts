/** The button that stands for a gesture: shown where the player's device lacks it, on free ground, as long as it is of use. */
import type { Box, Node, Vec } from '../../../engine/index.ts'
import { common } from '../../../framework/common.ts'
import type { DeviceGesture } from '../../../framework/resultControl.ts'
import type { Ground } from '../ground.ts'

/** Where a gesture is the whole trick, its name comes so many seconds later. */
export const LATE = 12

const SIZE = 104
const heights = [0, 90, -90, 170, -180, -270, -360]
const places: readonly Vec[] = [...heights.map(y => ({ x: 300, y })), ...heights.map(y => ({ x: -300, y }))]

export function standIn(l: Ground, solve: () => void, gesture?: DeviceGesture, pause = 0) {
  let used = false
  const use = () => {
    if (l.closed) return
    used = true
    solve()
  }
  const control = common.createResult({ parentNode: l.root, pos: places[0]!, fn: use, gesture })
  if (!control) return
  control.active = false
  let shows = false
  l.after(pause, () => {
    control.pos = freePlace(l.root)
    shows = true
  })
  l.each(() => {
    control.active = shows && !used && !l.closed
  })
  // It may have put all back to where the gesture is needed.
  l.onWrong(() => {
    used = false
  })
}

/** Where it covers least. */
function freePlace(root: Node): Vec {
  const taken = drawn(root).map(node => node.box)
  const covered = (place: Vec) => {
    const { x, y } = root.toWorld(place)
    const own = { x: x - SIZE / 2, y: y - SIZE / 2, width: SIZE, height: SIZE }
    return taken.reduce((sum, box) => sum + shared(own, box), 0)
  }
  return [...places].sort((a, b) => covered(a) - covered(b))[0]!
}

/** All but the backdrop. */
function drawn(node: Node): Node[] {
  if (!node.active || node.opacity < 30) return []
  const { look } = node
  const isGround = look?.kind === 'picture' && look.art.startsWith('place/')
  return [...(look && !isGround && node.name !== 'title' ? [node] : []), ...node.children.flatMap(drawn)]
}

function shared(a: Box, b: Box) {
  const side = (from: 'x' | 'y', long: 'width' | 'height') =>
    Math.max(0, Math.min(a[from] + a[long], b[from] + b[long]) - Math.max(a[from], b[from]))
  return side('x', 'width') * side('y', 'height')
}
