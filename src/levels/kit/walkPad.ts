/** Two buttons that walk somebody for as long as one of them is held. */
import type { Node } from '../../engine/index.ts'
import { oneFinger } from './gestures.ts'
import type { Level } from './level.ts'

export class WalkPad {
  /** -1 to the left, 1 to the right, 0 while nothing is held. */
  way = 0

  /** `may` asks whether another control is free to be held. */
  constructor(l: Level, buttons: readonly [left: Node, right: Node], may = () => true) {
    const holds = buttons.map((button, i) =>
      oneFinger(button, {
        start: () => {
          if (l.deaf || holds.some(({ isHeld }) => isHeld) || !may()) return false
          l.clickMusic()
          this.way = i === 0 ? -1 : 1
          button.swell = 1.06
        },
        up: () => {
          button.swell = 1
          this.stop()
        },
      }),
    )
  }

  stop() {
    this.way = 0
  }
}
