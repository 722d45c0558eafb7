/** A number that is set by the buttons of `counterPanel`, and confirmed. It is kept in the label's text alone. */
import type { Node } from '../../../engine/index.ts'
import { Level } from '../level.ts'

export class Counter extends Level {
  private countLabel?: Node
  private countAnswer = 0

  counter(label: Node, answer: number) {
    this.countLabel = label
    this.countAnswer = answer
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
  private count(change: (number: number) => number) {
    const { countLabel } = this
    if (this.ignoresTouches || !countLabel) return
    this.clickMusic()
    countLabel.text = String(Math.max(0, change(Number(countLabel.text))))
  }
  onOkBtn() {
    const { countLabel } = this
    if (this.ignoresTouches || !countLabel) return
    const answerBox = countLabel.parent ?? this.root
    if (Number(countLabel.text) === this.countAnswer) this.solve(answerBox)
    else this.wrongOn(answerBox)
  }
}
