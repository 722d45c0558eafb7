/** The tick and the cross that judge an answer. */
import { picture } from '../../../art/scene.ts'
import { Node, type Vec } from '../../../engine/index.ts'

const SIZE = 130
const looks = { right: picture('right-mark', SIZE), wrong: picture('wrong-mark', SIZE) }
/** Where marks can stand: on the card, clear of the question and the edges. */
const room = { left: -265, right: 265, low: -365, high: 175 }

/** Adds a mark, still small and unseen, as near to a world point as there is room. It lies on top of everything, at its full size. */
export function addMark(root: Node, kind: keyof typeof looks, point: Vec) {
  const { x, y } = root.fromWorld(point)
  const mark = new Node(`${kind}-mark`, looks[kind])
  mark.width = mark.height = SIZE
  mark.at(Math.min(room.right, Math.max(room.left, x)), Math.min(room.high, Math.max(room.low, y)))
  mark.set({ z: 9999, scale: 0.3, opacity: 0 })
  return root.add(mark)
}
