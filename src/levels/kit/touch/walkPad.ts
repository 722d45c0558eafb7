/** Two buttons that make a person walk for as long as one of them is held; a mere tap is a step. */
import type { Node } from '../../../engine/index.ts'
import type { Level } from '../level.ts'
import { oneFinger } from './finger.ts'

/** Seconds that the step of a mere tap takes. */
const STEP = 0.2

export class WalkPad {
  /** -1 to the left, 1 to the right, 0 while nothing is held. */
  direction = 0
  private cancel = () => {}

  /** `may`: whether the buttons may be used now; false while the player holds another control. */
  constructor(l: Level, buttons: readonly [left: Node, right: Node], may = () => true) {
    let began = 0
    const holds = buttons.map((button, i) =>
      oneFinger(button, {
        start: () => {
          if (l.ignoresTouches || holds.some(({ isHeld }) => isHeld) || !may()) return false
          l.clickMusic()
          this.cancel()
          began = l.root.stage?.now ?? 0
          this.direction = i === 0 ? -1 : 1
          button.visualScale = 1.06
        },
        // A finger that slides on to the other button presses that one.
        move: touch => {
          const under = buttons.findIndex(node => node.isUnder(touch))
          if (under < 0 || this.direction === 0) return
          this.direction = under === 0 ? -1 : 1
          buttons.forEach((one, k) => {
            one.visualScale = k === under ? 1.06 : 1
          })
        },
        up: () => {
          for (const node of buttons) node.visualScale = 1
          const left = began + STEP - (l.root.stage?.now ?? 0)
          if (left > 0) this.cancel = l.after(left, () => this.stop())
          else this.stop()
        },
      }),
    )
  }

  stop() {
    this.cancel()
    this.direction = 0
  }
}
