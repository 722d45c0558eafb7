/** Two buttons that walk somebody for as long as one of them is held. */
import type { Node } from '../../engine/index.ts'
import type { Level } from './level.ts'

export class WalkPad {
  /** -1 to the left, 1 to the right, 0 while nothing is held. */
  way = 0
  private finger = -1

  /** `may` asks whether another control is free to be held. */
  constructor(l: Level, buttons: readonly [left: Node, right: Node], may = () => true) {
    buttons.forEach((button, i) => {
      button.on('start', touch => {
        if (l.closed || l.isPlaying || (this.way !== 0 && l.root.stage?.isDown(this.finger)) || !may()) return
        l.clickMusic()
        this.finger = touch.id
        this.way = i === 0 ? -1 : 1
        button.swell = 1.06
      })
      button.on('up', touch => {
        button.swell = 1
        if (touch.id === this.finger) this.stop()
      })
    })
  }

  stop() {
    this.way = 0
    this.finger = -1
  }
}
