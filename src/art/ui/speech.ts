/** A speech bubble whose words change: its size follows them, its tail stays at the speaker, and it never leaves the screen. */
import {
  backOut,
  build,
  type Node,
  type NodeOptions,
  type Spec,
  scaleTo,
  spec,
  textLines,
  textWidth,
  wait,
} from '../../engine/index.ts'
import { bubble } from '../scene.ts'

const HALF = 375
const MARGIN = 10
/** Distance from the words to the tip of the tail. */
const TAIL = 30
/** Texts of up to this many characters are written larger. */
const SHORT_LENGTH = 4
const LARGE = 36

/** A speech bubble; `speech(n.bubble)` makes it work. Its point 0, 0 is the tip of the tail. */
export const speechBubble = (x: number, y: number, options: NodeOptions = {}): Spec =>
  spec(null, x, y, [0, 0], { ...options, hidden: true })

export interface SpeechOptions {
  size?: number
  /** The widest line, in units. */
  wrap?: number
  /** The speaker stands beside the bubble, not beneath it. */
  beside?: 'left' | 'right'
}

/** Breaks the words into as few lines as possible, all about equally long. */
function balanced(words: string, size: number, wrap: number) {
  const lines = (width: number) => textLines({ kind: 'text', text: words, size, colour: '', wrap: width })
  const fewest = lines(wrap).length
  let width = textWidth(words, size) / fewest
  while (lines(width).length > fewest) width += size / 4
  return lines(Math.min(width, wrap)).join('\n')
}

export function speech(node: Node, { size: usual = 34, wrap = 184, beside }: SpeechOptions = {}) {
  const show = (words: string, widest: number) => {
    const size = words.length <= SHORT_LENGTH ? Math.max(usual, LARGE) : usual
    const lines = balanced(words, size, widest)
    const made = bubble(lines, 0, 0, { size, ...(beside && { tail: beside }) })
    const { width = 0, height = 0 } = made
    node.removeChildren()
    const place = (look: Spec['look'], x: number, y = 0) => {
      build({ '#bubble': { ...made, look, x, y } }, node)
      // The node's touch area is that of the bubble.
      node.set({ width, height, anchorX: 0.5 - x / width, anchorY: 0.5 - y / height })
    }
    if (beside) place(made.look, (width / 2 + TAIL) * (beside === 'left' ? 1 : -1))
    else {
      const room = HALF - width / 2 - MARGIN
      const mouthX = node.stage ? node.toWorld().x - HALF : node.x
      const shift = Math.max(-room, Math.min(room, mouthX)) - mouthX
      place(bubble(lines, 0, 0, { size, tail: -shift / TAIL }).look, shift, height / 2 + TAIL)
    }
    node.active = true
    node.stop()
    node.scale = 0
  }
  const hide = () => {
    node.stop()
    node.active = false
  }
  return {
    /** Opens the bubble, which stays open. `widest` allows longer lines, for a speaker who talks alone. */
    say(words: string, widest = wrap) {
      show(words, widest)
      node.run(scaleTo(1, 0.3, backOut))
    },
    /** Opens the bubble, and closes it again after `seconds`. */
    hold(words: string, seconds: number) {
      show(words, wrap)
      node.run(scaleTo(1, 0.3, backOut), wait(seconds), scaleTo(0, 0.3))
    },
    hide,
  }
}
export type Speech = ReturnType<typeof speech>
