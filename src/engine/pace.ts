/**
 * Weak phones tell of fingers only once a picture, for which the clock takes several steps: each step hears its share of their way. In a
 * step's time a finger gives one move, however many were told. But after a hiccup few steps stand for a long time: there a step hears several,
 * and no corner of the way is lost.
 */
import type { Vec } from './geometry.ts'
import type { Phase } from './touch.ts'

export interface Told extends Vec {
  phase: Phase
  id: number
  /** When it happened, in steps; only what lies between two times means anything. */
  at: number
}

/**
 * A share for each step. The first one begins with what was told first: one taps on what one sees, before it moves on. `lastOf`: what was
 * heard of a finger in earlier pictures.
 */
export function spread(told: readonly Told[], steps: number, lastOf: (id: number) => Told | undefined): Told[][] {
  const way = wholeWay(inOrder(told, steps), steps, lastOf).sort((a, b) => a.at - b.at)
  const begin = way[0]!.at
  const passed = Math.round(way.at(-1)!.at - begin)
  // A picture may come a little late without any hiccup.
  const moments = passed > 2 ? Math.max(steps, passed) : steps
  const momentOf = ({ at }: Told) => Math.min(Math.round(at - begin), moments - 1)
  const shares = Array.from({ length: steps }, (): Told[] => [])
  for (const one of way) {
    const share = shares[Math.floor((momentOf(one) * steps) / moments)]!
    const before = share.findLast(({ id }) => id === one.id)
    const isSameMove = one.phase === 'move' && before?.phase === 'move' && momentOf(before) === momentOf(one)
    if (isSameMove) Object.assign(before, one)
    else share.push(one)
  }
  return shares
}

/**
 * Clocks may be coarse or go back, but what is told later did not happen earlier. Where one stands still while several steps pass, each move
 * counts as one.
 */
function inOrder(told: readonly Told[], steps: number): Told[] {
  const isStill = steps > 1 && told.every(({ at }) => at === told[0]!.at)
  const lastOf = new Map<number, number>()
  let latest = -Infinity
  return told.map(one => {
    const isMove = one.phase === 'move'
    const before = isMove ? (lastOf.get(one.id) ?? -Infinity) : latest
    const at = Math.max(one.at, isStill && isMove ? before + 1 : before)
    lastOf.set(one.id, at)
    latest = Math.max(latest, at)
    return { ...one, at }
  })
}

/** Some phones tell only where a finger is now: it went straight there, at the earliest since the last picture. */
function wholeWay(told: readonly Told[], steps: number, lastOf: (id: number) => Told | undefined) {
  const lastPicture = Math.max(...told.map(({ at }) => at)) - steps
  const last = new Map<number, Told>()
  return told.flatMap(one => {
    const from = last.get(one.id) ?? lastOf(one.id)
    last.set(one.id, one)
    if (!from || one.phase === 'start') return [one]
    const parts = Math.max(1, Math.round(one.at - Math.max(from.at, lastPicture)))
    return Array.from({ length: parts }, (_, i): Told => {
      const left = parts - 1 - i
      if (left === 0) return one
      const [x, y] = [one.x + ((from.x - one.x) * left) / parts, one.y + ((from.y - one.y) * left) / parts]
      return { ...one, phase: 'move', x, y, at: one.at - left }
    })
  })
}
