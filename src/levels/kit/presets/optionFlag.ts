/** Levels of options: the button with the right code solves, every other one gets a wrong mark. */
import type { Node, Touch, Vec } from '../../../engine/index.ts'
import { Counter } from './counter.ts'

export class OptionFlag extends Counter {
  rightCode = 0
  override rightPause = 2

  onBtn(touch: Touch, code: string | number = 0) {
    if (this.ignoresTouches) return
    if (Number(code) === this.rightCode) this.solve(touch.target)
    else this.wrongAt(touch, touch.target)
  }

  /** Shows a ring around the answer; the right mark follows a second later, when the player has seen why. */
  showRedCircle(ring: Node, pos: Vec = ring.pos) {
    this.isEnd = true
    this.clickMusic()
    this.appear(ring, 0.1)
    this.after(1.1, () => this.playRightAction(this.root, pos))
  }
}
