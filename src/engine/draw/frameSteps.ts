/** How many steps the stage's clock takes in a frame, whatever the frame rate. */
import { STEP } from '../stage.ts'

/**
 * Steps in one frame, at most. After a single long frame the game does not make up for the lost time; on a phone that is always slow
 * it does, to keep its speed.
 */
const [AFTER_HICCUP, WHERE_SLOW] = [4, 10]

export class FrameSteps {
  private owed = 0
  private maxSteps = AFTER_HICCUP

  /** A frame that comes a little early still gets its step: so at 60 Hz every frame shows a new one. */
  take(seconds: number) {
    this.owed = Math.min(this.owed + seconds, this.maxSteps * STEP)
    const steps = Math.round(this.owed / STEP)
    this.owed -= steps * STEP
    return steps
  }

  /** `busy`: how many of the frame's `seconds` its steps took. If these are slow, more of them would only make it worse. */
  adapt(seconds: number, busy: number) {
    const wanted = busy > seconds / 2 ? AFTER_HICCUP : Math.round((2 * seconds) / STEP)
    this.maxSteps = Math.min(WHERE_SLOW, Math.max(AFTER_HICCUP, wanted))
  }
}
