/** Levels of options: the button with the right code solves, every other one gets a wrong mark where the finger was. */
import type { Node, Touch, Vec } from '../../../engine/index.ts'
import type { AnswerEvent } from '../level.ts'
import { Counter } from './counter.ts'

export class OptionFlag extends Counter {
  rightCode = 0
  override rightPause = 2
  /** The closing scene; it ends in `playRightAction`. */
  onRight: (touch: AnswerEvent) => void = ({ target }) => this.playRightAction(target, { x: 0, y: 0 })

  onBtn(event: AnswerEvent, code: string | number = 0) {
    if (this.deaf) return
    if (Number(code) === this.rightCode) {
      this.isEnd = true
      this.onRight(event)
    } else if ('phase' in event) this.playWrongAction(this.root, this.root.fromWorld(event as Touch))
    else this.wrongOn(event.target)
  }

  /** Shows a ring around the answer; the right mark follows a second later, when the player has seen why. */
  showRedCircle(ring: Node, pos: Vec = ring.pos) {
    this.isEnd = true
    this.clickMusic()
    this.appear(ring, 0.1)
    this.after(1.1, () => this.playRightAction(this.root, pos))
  }

  protected override counted(isRight: boolean, answerBox: Node) {
    if (!isRight) return this.wrongOn(answerBox)
    this.isEnd = true
    this.onRight({ target: answerBox })
  }
}
