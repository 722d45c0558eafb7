/** Finish-flag levels with the right code 0, buttons that call `touchBtn`, and a hand that shows the gesture. */
import {
  fadeIn,
  fadeOut,
  fadeTo,
  forever,
  moveBy,
  moveTo,
  type Node,
  putAt,
  scaleTo,
  sineInOut,
  type Touch,
  type Vec,
  wait,
} from '../../../engine/index.ts'
import { FinishFlag } from './finishFlag.ts'

export class PropArray extends FinishFlag {
  override rightCode = 0
  /** The hand that shows the gesture, and what it seems to hold. */
  private shown: Node[] = []

  touchBtn(touch: Touch, code: string) {
    if (this.isEnd) return
    this.clickMusic()
    this.onBtn(touch, code)
  }

  /**
   * Lets a hand show the gesture again and again, from 2 s after the start until `endHand`: it comes, presses, draws the ghost of
   * the thing along, lets go and leaves.
   */
  hintHand(hand: Node, from: Vec, to: Vec, ghost?: Node) {
    this.shown = ghost ? [hand, ghost] : [hand]
    for (const node of this.shown) node.opacity = 0
    hand.after(2, () => {
      hand.run(
        forever(
          putAt(from.x, from.y),
          fadeIn(0.2),
          scaleTo(0.85, 0.15),
          moveTo(to.x, to.y, 0.8, sineInOut),
          scaleTo(1, 0.15),
          fadeOut(0.25),
          wait(0.4),
        ),
      )
      // In step with the hand.
      ghost?.run(
        forever(
          putAt(ghost.x, ghost.y),
          wait(0.2),
          fadeTo(140, 0.15),
          moveBy(to.x - from.x, to.y - from.y, 0.8, sineInOut),
          wait(0.15),
          fadeOut(0.25),
          wait(0.4),
        ),
      )
    })
    // They make way while the player's own finger is down.
    const show = (isShown: boolean) => () => {
      for (const node of this.shown) node.visible = isShown
    }
    this.root.on('start', show(false), 'capture')
    for (const end of ['end', 'cancel'] as const) this.root.on(end, show(true), 'capture')
  }
  endHand() {
    for (const node of this.shown.splice(0)) node.remove()
  }
}
