/** Levels with a precondition: a button with the right code solves them once `isFinsh` is true; all others are wrong. */
import type { Action, Node, Touch } from '../../../engine/index.ts'
import { distanceFromHome } from '../judge/liesOn.ts'
import { Counter } from './counter.ts'
import { addItems, type Items } from './items.ts'

export class FinishFlag extends Counter {
  /** The precondition of the answer is met. (The name is spelled so everywhere.) */
  isFinsh = false
  rightCode = 2
  /** False: the right code solves the level without `isFinsh`. */
  needsFlag = true
  /** Puts the level back after a wrong answer, in levels that need it. */
  init?: () => void

  onBtn({ target }: Touch, code: string) {
    if (Number(code) === this.rightCode && (this.isFinsh || !this.needsFlag)) this.solve(target)
    else this.wrongOn(target)
  }

  override wrongOn(node = this.root, then = this.init) {
    super.wrongOn(node, then)
  }

  /** Things to drag and tap, judged when they are let go. */
  items(items: Items) {
    addItems(this, items)
  }

  /** Here the button clicks, even once the level is solved. */
  override onOkBtn() {
    this.clickMusic()
    super.onOkBtn()
  }

  /** Puts the right mark under the box around the number, where there is room for it. */
  override counter(label: Node, answer: number) {
    super.counter(label, answer)
    this.onRight = answerBox => this.playRightAction(answerBox, { x: 0, y: -100 })
  }

  /** Goes on once everybody sees what was to be counted: a cover that nobody has moved slides away first. */
  uncover(cover: Node, slide: Action, then: () => void) {
    const isMoved = distanceFromHome(this, cover) > 1
    if (!isMoved) cover.run(slide)
    this.after(isMoved ? 0 : 0.3, then)
  }
}
