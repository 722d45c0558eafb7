/** Touch events that no node has heard yet: they are spread over the steps of a frame. */
import { type PointerSample, resample } from './resample.ts'

export class TouchQueue {
  /** What has come since the last frame. */
  private fresh: PointerSample[] = []
  /** The events of each step that is left in this frame. */
  private steps: PointerSample[][] = []

  add(sample: PointerSample) {
    this.fresh.push(sample)
  }

  get waiting() {
    return [...this.steps.flat(), ...this.fresh]
  }

  dropStarts() {
    const isKept = ({ phase }: PointerSample) => phase !== 'start'
    this.fresh = this.fresh.filter(isKept)
    this.steps = this.steps.map(events => events.filter(isKept))
  }

  /** The events of the next step. `steps`: how many are left in this frame, this one included. `lastOf`: see `resample`. */
  take(steps: number, lastOf: (id: number) => PointerSample | undefined) {
    if (this.fresh.length > 0) {
      const late = this.steps.flat()
      this.steps = resample(this.fresh, steps, lastOf)
      this.steps[0]!.unshift(...late)
      this.fresh = []
    }
    return this.steps.shift() ?? []
  }
}
