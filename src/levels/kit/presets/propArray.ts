/** Finish-flag levels with the right code 0, buttons that call `touchBtn`, and a hand that shows the gesture. */
import { fadeIn, forever, moveTo, type Node, putAt, type Touch, type Vec } from '../../../engine/index.ts'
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
    // It makes way while the player's own finger is down.
    this.root.on('start', () => void (hand.visible = false), 'capture')
    for (const end of ['end', 'cancel'] as const) this.root.on(end, () => void (hand.visible = true), 'capture')
  }
  endHand() {
    this.hand?.remove()
  }
}
