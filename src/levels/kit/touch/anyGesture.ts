/** For things that one opens, switches, peels off or pulls out: any touch that begins on them counts, tap or stroke. */
import { DOUBLE_TAP, type Node, type Touch } from '../../../engine/index.ts'
import type { Level } from '../level.ts'
import { isTap, slipOn } from './finger.ts'

/** The handlers by which buttons give an answer. */
const JUDGES: readonly unknown[] = ['onBtn', 'touchBtn']
export const isAnswerButton = ({ button }: Node) => JUDGES.includes(button?.call)

const isStroke = (touch: Touch, node: Node) => !isTap(touch, slipOn(node))

/** Without an action a stroke does what the node's button does at a tap; a button that gives an answer goes to `onAnswerGesture`. */
export function onAnyGesture(l: Level, node: Node, action?: (touch: Touch) => void) {
  if (!action && isAnswerButton(node)) return onAnswerGesture(l, node)
  node.on('up', touch => {
    if (l.ignoresTouches || (isStroke(touch, node) && !l.isMeantFor(touch, node))) return
    if (action) action(touch)
    else if (touch.maxDistance > slipOn(node) && node.canClick) node.click(touch)
  })
}

/** Debounce for what one tap opens and the next one shuts: the second tap of a double tap is ignored. */
export function debounced<Args extends unknown[]>(l: Level, turn: (...args: Args) => void) {
  let isNew = false
  return (...args: Args) => {
    if (isNew) return
    isNew = true
    l.after(DOUBLE_TAP.seconds, () => {
      isNew = false
    })
    turn(...args)
  }
}

/** For the right one of several things to choose from: strokes on it count as taps do, and so do strokes on the wrong ones. */
export function onAnswerGesture(l: Level, node: Node, action?: (touch: Touch) => void) {
  if (!l.takesStrokes) l.root.on('up', touch => press(l, touch), 'capture')
  l.takesStrokes = true
  if (action || !isAnswerButton(node)) onAnyGesture(l, node, action)
}

function press(l: Level, touch: Touch) {
  let node: Node | null = touch.target
  while (node && !node.button) node = node.parent
  if (node && isAnswerButton(node) && node.canClick && isStroke(touch, node) && l.isChosen(touch, node)) node.click(touch)
}
