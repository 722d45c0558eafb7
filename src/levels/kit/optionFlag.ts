/** Levels of options: the button with the right code solves, every other one is wrong where the finger was. */
import type { Node, Touch, Vec } from '../../engine/index.ts'
import { type Judged, Level } from './level.ts'

export class OptionFlag extends Level {
  rightCode = 0
  override rightPause = 2
  /** The closing scene; it ends in `playRightAction`. */
  onRight: (touch: Judged) => void = ({ target }) => this.playRightAction(target, { x: 0, y: 0 })

  onBtn(event: Judged, code: string | number = 0) {
    if (this.deaf) return
    if (Number(code) === this.rightCode) {
      this.isEnd = true
      this.onRight(event)
    } else if ('phase' in event) this.playWrongAction(this.root, this.root.fromWorld(event as Touch))
    else this.wrongOn(event.target)
  }

  /** Rings the answer; the mark follows once the player has seen why. */
  showRedCircle(ring: Node, pos: Vec = ring.pos) {
    this.isEnd = true
    this.playBtnSound()
    this.appear(ring, 0.1)
    this.after(1.1, () => this.playRightAction(this.root, pos))
  }

  /** A number set by the buttons of `countPanel`, and confirmed. Its text is all there is to it. */
  counter(label: Node, answer: number) {
    this.countLabel = label
    this.countAnswer = answer
  }
  /** The counter rests while the mark of a wrong number shows. */
  locksWhileWrong = false
  private isLocked = false
  private countLabel?: Node
  private countAnswer = 0
  private get countOpen() {
    return !this.deaf && !this.isLocked
  }
  private count(change: (number: number) => number) {
    if (!this.countOpen || !this.countLabel) return
    this.playBtnSound()
    this.countLabel.text = String(Math.max(0, change(Number(this.countLabel.text))))
  }
  onMinusBtn() {
    this.count(number => number - 1)
  }
  onAddBtn() {
    this.count(number => number + 1)
  }
  onClearBtn() {
    this.count(() => 0)
  }
  onOkBtn() {
    const { countLabel } = this
    if (!this.countOpen || !countLabel) return
    const target = countLabel.parent ?? this.root
    if (Number(countLabel.text) === this.countAnswer) {
      this.isEnd = true
      this.onRight({ target })
      return
    }
    this.isLocked = this.locksWhileWrong
    this.wrongOn(target, () => {
      this.isLocked = false
    })
  }
}
