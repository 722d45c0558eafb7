/** The hidden gesture that opens the debug panel: a code of nine taps and right swipes. Builds without a code have no gesture. */
import { MyConstans } from '../data/index.ts'
import type { Node, Vec } from '../engine/index.ts'
import { setting } from '../framework/buildSettings.ts'
import { gameEvents } from '../framework/index.ts'

const TAP = '.'
const SWIPE = '>'
const CODE_LENGTH = 9
/** How far a swipe must go to the right, at least, and may go up or down, at most. */
const MIN_SWIPE = 250
const MAX_DRIFT = 100

/** A code begins with a swipe and is checked at a tap. Of taps in a row only the first counts; the third clears the input. */
export class GestureLock {
  private input = ''
  private taps = 0

  constructor(
    private code: string,
    private open: () => void,
  ) {}

  /** The finger was lifted over the node. */
  tap() {
    this.taps++
    if (this.taps === 3) {
      this.taps = 0
      this.input = ''
    }
    if (this.taps !== 1 || this.input === '') return
    this.input += TAP
    if (this.input.length < CODE_LENGTH) return
    const isCode = this.input.slice(0, CODE_LENGTH) === this.code
    this.input = ''
    if (isCode) this.open()
  }

  /** The finger was lifted outside the node: a swipe, if it went far enough. */
  leave(from: Vec, to: Vec) {
    this.taps = 0
    if (to.x - from.x >= MIN_SWIPE && Math.abs(to.y - from.y) <= MAX_DRIFT && this.input.length < CODE_LENGTH) this.input += SWIPE
  }
}

/** Listens without taking the touches from what lies beneath. */
export function myDebugTouchNode(node: Node, code = setting('DEBUG_CODE')) {
  if (code.length !== CODE_LENGTH) return
  const lock = new GestureLock(code, () => gameEvents.emit(MyConstans.msg.showDebugView))
  node.on('end', () => lock.tap(), 'through')
  node.on('cancel', ({ startX, startY, x, y }) => lock.leave({ x: startX, y: startY }, { x, y }), 'through')
}
