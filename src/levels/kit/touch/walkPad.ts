/** Two buttons that make a person walk for as long as one of them is held; a mere tap is a step. */
import type { Node, Touch } from '../../../engine/index.ts'
import type { Level } from '../level.ts'
import { type Hold, oneFinger } from './finger.ts'

/** Seconds that the step of a mere tap takes. */
const STEP = 0.2

const PRESSED = 1.06

export class WalkPad {
  /** -1 to the left, 1 to the right, 0 while nothing is held. */
  direction = 0
  private holds: readonly Hold[]
  private began = 0
  private cancel = () => {}

  /** `may`: whether the buttons may be used now; false while the player holds another control. */
  constructor(
    private l: Level,
    private buttons: readonly [left: Node, right: Node],
    private may = () => true,
  ) {
    this.holds = buttons.map(button =>
      oneFinger(button, { start: () => this.press(button), move: touch => this.slide(touch), up: () => this.lift() }),
    )
  }

  stop() {
    this.cancel()
    this.direction = 0
  }

  private get now() {
    return this.l.root.stage?.now ?? 0
  }

  /** Returns false to refuse the finger. */
  private press(button: Node) {
    if (this.l.ignoresTouches || this.holds.some(({ isHeld }) => isHeld) || !this.may()) return false
    this.l.clickMusic()
    this.cancel()
    this.began = this.now
    this.walk(button)
  }

  /** A finger that slides on to the other button presses that one. */
  private slide(touch: Touch) {
    const under = this.buttons.find(node => node.isUnder(touch))
    if (under && this.direction !== 0) this.walk(under)
  }

  private walk(button: Node) {
    this.direction = button === this.buttons[0] ? -1 : 1
    for (const node of this.buttons) node.visualScale = node === button ? PRESSED : 1
  }

  private lift() {
    for (const node of this.buttons) node.visualScale = 1
    const left = this.began + STEP - this.now
    if (left > 0) this.cancel = this.l.after(left, () => this.stop())
    else this.stop()
  }
}
