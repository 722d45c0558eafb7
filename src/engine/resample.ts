/**
 * Resamples touches. Slow phones report a finger only once a frame, which takes several steps of the clock: its path is spread
 * over these steps, one move in each, however many were reported. But after a single long frame few steps stand for a long time:
 * there a step gets several moves, so that no corner of the path is lost.
 */
import type { Vec } from './geometry.ts'
import type { Phase } from './touch.ts'

export interface PointerSample extends Vec {
  phase: Phase
  id: number
  /** When the event happened, in steps of the clock. Only differences between two times matter. */
  time: number
}

/**
 * The events of each step. The first event always falls into the first step, since the player taps on what is seen, before it
 * moves on. `lastOf`: the last event of a finger in earlier frames.
 */
export function resample(
  samples: readonly PointerSample[],
  steps: number,
  lastOf: (id: number) => PointerSample | undefined,
): PointerSample[][] {
  const path = withGapsFilled(inOrder(samples, steps), steps, lastOf).sort((a, b) => a.time - b.time)
  const begin = path[0]!.time
  const passed = Math.round(path.at(-1)!.time - begin)
  // A frame of two steps is not a long one: it may only have come a little late.
  const moments = passed > 2 ? Math.max(steps, passed) : steps
  const momentOf = ({ time }: PointerSample) => Math.min(Math.round(time - begin), moments - 1)
  const shares = Array.from({ length: steps }, (): PointerSample[] => [])
  for (const sample of path) {
    const share = shares[Math.floor((momentOf(sample) * steps) / moments)]!
    const before = share.findLast(({ id }) => id === sample.id)
    const isSameMove = sample.phase === 'move' && before?.phase === 'move' && momentOf(before) === momentOf(sample)
    if (isSameMove) Object.assign(before, sample)
    else share.push(sample)
  }
  return shares
}

/**
 * The clock of events may be coarse or go back, but a later event never happened before an earlier one. Where it stands still
 * over several steps, each move counts as one step.
 */
function inOrder(samples: readonly PointerSample[], steps: number): PointerSample[] {
  const isStill = steps > 1 && samples.every(({ time }) => time === samples[0]!.time)
  const lastTimes = new Map<number, number>()
  let latest = -Infinity
  return samples.map(sample => {
    const isMove = sample.phase === 'move'
    const before = isMove ? (lastTimes.get(sample.id) ?? -Infinity) : latest
    const time = Math.max(sample.time, isStill && isMove ? before + 1 : before)
    lastTimes.set(sample.id, time)
    latest = Math.max(latest, time)
    return { ...sample, time }
  })
}

/**
 * Some phones report only where a finger is now: the path to there is taken as straight, and begun no earlier than the last
 * frame.
 */
function withGapsFilled(samples: readonly PointerSample[], steps: number, lastOf: (id: number) => PointerSample | undefined) {
  const lastFrame = Math.max(...samples.map(({ time }) => time)) - steps
  const last = new Map<number, PointerSample>()
  return samples.flatMap(sample => {
    const from = last.get(sample.id) ?? lastOf(sample.id)
    last.set(sample.id, sample)
    if (!from || sample.phase === 'start') return [sample]
    const parts = Math.max(1, Math.round(sample.time - Math.max(from.time, lastFrame)))
    return Array.from({ length: parts }, (_, i): PointerSample => {
      const left = parts - 1 - i
      if (left === 0) return sample
      const [x, y] = [sample.x + ((from.x - sample.x) * left) / parts, sample.y + ((from.y - sample.y) * left) / parts]
      return { ...sample, phase: 'move', x, y, time: sample.time - left }
    })
  })
}
