/** Levels of options: the button with the right code solves, every other one is wrong where the finger was. */
import type { Touch } from '../../engine/index.ts'
import { type Judged, Level } from './level.ts'

export class OptionFlag extends Level {
  rightCode = 0
  override rightPause = 2
  /** The closing scene; it ends in `playRightAction`. */
  onRight: (touch: Judged) => void = ({ target }) => this.playRightAction(target, { x: 0, y: 0 })

  onBtn(event: Judged, code: string | number = 0) {
    if (this.closed || this.isPlaying) return
    if (Number(code) === this.rightCode) {
      this.isEnd = true
      this.onRight(event)
    } else if ('phase' in event) this.playWrongAction(this.root, this.root.fromWorld(event as Touch))
    else this.wrongOn(event.target)
  }
}
