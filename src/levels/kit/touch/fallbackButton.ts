/** Fallback for a gesture that the player's device lacks: a button, shown on free ground as long as it is of use. */
import { type Node, sharedArea, type Vec } from '../../../engine/index.ts'
import { common } from '../../../framework/common.ts'
import { type DeviceGesture, resultControl } from '../../../framework/resultControl.ts'
import type { Level } from '../level.ts'
import { isBackdrop } from '../scene/looks.ts'

/** Seconds until the button shows in levels whose answer is the gesture itself: the button would give it away. */
export const SHOW_AFTER = 12

const SIZE = 104
const heights = [0, 90, -90, 170, -180, -270, -360]
const positions: readonly Vec[] = [...heights.map(y => ({ x: 300, y })), ...heights.map(y => ({ x: -300, y }))]

export interface Fallback {
  gesture?: DeviceGesture
  /** Seconds until the button shows. */
  pause?: number
  /** For a device that has what the gesture needs, but may report nothing: the button shows only while that is so. */
  isSilent?: () => boolean
}

/** `solve` returns false if it had no effect: then the button can be pressed again. */
export function fallbackButton(l: Level, solve: () => unknown, { gesture, pause = 0, isSilent }: Fallback) {
  let used = false
  const use = () => {
    if (l.isEnd) return
    used = true
    if (solve() === false) used = false
  }
  const control =
    isSilent && gesture
      ? l.root.add(resultControl(gesture, use))
      : common.createResult({ parentNode: l.root, pos: positions[0]!, fn: use, gesture })
  if (!control) return
  control.active = false
  let shows = false
  l.after(pause, () => {
    control.pos = freePosition(l.root)
    shows = true
  })
  l.each(() => {
    control.active = shows && !used && !l.isEnd && (isSilent?.() ?? true)
  })
  // A wrong answer may put the level back, so that the gesture is needed again.
  l.onWrong(() => {
    used = false
  })
}

/** The position where the button covers least. */
function freePosition(root: Node): Vec {
  const taken = drawn(root).map(node => node.box)
  const covered = (position: Vec) => {
    const { x, y } = root.toWorld(position)
    const own = { x: x - SIZE / 2, y: y - SIZE / 2, width: SIZE, height: SIZE }
    return taken.reduce((sum, box) => sum + sharedArea(own, box), 0)
  }
  return [...positions].sort((a, b) => covered(a) - covered(b))[0]!
}

/** All visible nodes but backdrops and the question. */
function drawn(node: Node): Node[] {
  if (!node.active || node.opacity < 30) return []
  return [...(node.look && !isBackdrop(node) && node.name !== 'title' ? [node] : []), ...node.children.flatMap(drawn)]
}
