/** Weak phones tell of fingers only once a picture, and the clock takes several steps for it: each step hears its share of their way. */
import type { Vec } from './geometry.ts'
import type { Phase } from './touch.ts'

export interface Told extends Vec {
  phase: Phase
  id: number
  /** When it happened, in steps of a clock that only runs forward. */
  at: number
}

/**
 * A share for each step, at the pace at which it was done; of several moves in a step the last one counts. Where nobody told of the way, it
 * was straight. `since`: when they were told of before.
 */
export function spread(told: readonly Told[], steps: number, since: number, placeOf: (id: number) => Vec | undefined) {
  const shares = Array.from({ length: steps }, (): Told[] => [])
  const first = told[0]!
  const end = Math.max(...told.map(({ at }) => at))
  // One taps on what one sees: before it moves on.
  const isThere = first.phase === 'start' || isSame(first, placeOf(first.id))
  const begin = isThere ? first.at : Math.max(since, Math.min(first.at, end - steps))
  // A finger on its way never pauses between two pictures, but a flick must not lose its speed.
  const isLifted = told.some(({ phase }) => phase === 'end')
  const pace = Math.max((end - begin) / steps, isLifted ? 1 : 0.01)
  const heard = new Map<number, Vec & { step: number }>()
  for (const one of told) {
    const { phase, id, x, y, at } = one
    const from = heard.get(id) ?? { ...(placeOf(id) ?? one), step: -1 }
    const step = Math.max(from.step, 0, Math.min(steps, Math.ceil((at - begin) / pace - 1e-6)) - 1)
    for (let i = from.step + 1; i < step && phase !== 'start'; i++) {
      const way = (i - from.step) / (step - from.step)
      shares[i]!.push({ ...one, phase: 'move', x: from.x + (x - from.x) * way, y: from.y + (y - from.y) * way })
    }
    const before = shares[step]!.findLast(other => other.id === id)
    if (phase === 'move' && before?.phase === 'move') Object.assign(before, one)
    else shares[step]!.push({ ...one })
    heard.set(id, { x, y, step })
  }
  return { shares, end }
}

const isSame = (a: Vec, b: Vec | undefined) => a.x === b?.x && a.y === b.y
