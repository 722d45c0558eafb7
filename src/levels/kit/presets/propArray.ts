/** Finish-flag levels with the right code 0, buttons that call `touchBtn`, and a hand that shows the gesture. */
import type { Node, Touch, Vec } from '../../../engine/index.ts'
import { fadeIn, forever, moveTo, putAt } from '../../../engine/index.ts'
import { FinishFlag } from './finishFlag.ts'

export class PropArray extends FinishFlag {
  override rightCode = 0
  private hand?: Node

  touchBtn(touch: Touch, code: string) {
    if (this.isEnd) return
    this.clickMusic()
    this.onBtn(touch, code)
  }

  /** Lets a hand show the gesture again and again, from 2 s after the start until `endHand`. */
  hintHand(hand: Node, from: Vec, to: Vec) {
    this.hand = hand
    hand.opacity = 0
    hand.after(2, () => hand.run(forever(fadeIn(0.2), moveTo(to.x, to.y, 0.5), putAt(from.x, from.y))))
  }
  endHand() {
    this.hand?.remove()
  }
}
