/** How many steps the stage's clock takes in a frame, whatever the frame rate. */
import { STEP } from '../stage.ts'

/** Most steps in one frame. After a single long frame the game does not make up for the lost time. */
const MAX_STEPS = 4
/** On a phone that is always slow it does, to keep its speed. */
const MAX_STEPS_WHERE_SLOW = 10

export class FrameSteps {
  private owed = 0
  private maxSteps = MAX_STEPS

  /** A frame that comes a little early still gets its step: so at 60 Hz every frame shows a new one. */
  take(seconds: number) {
    this.owed = Math.min(this.owed + seconds, this.maxSteps * STEP)
    const steps = Math.round(this.owed / STEP)
    this.owed -= steps * STEP
    return steps
  }

  /** `busy`: how many of the frame's `seconds` its steps took. If these are slow, more of them would only make it worse. */
  adapt(seconds: number, busy: number) {
    const wanted = busy > seconds / 2 ? MAX_STEPS : Math.round((2 * seconds) / STEP)
    this.maxSteps = Math.min(MAX_STEPS_WHERE_SLOW, Math.max(MAX_STEPS, wanted))
  }
}
