import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { downloads, type Schedule } from './downloads.ts'
import { Library } from './resources.ts'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

const SECOND = 1000
const moment = () => vi.advanceTimersByTimeAsync(0)
let begun: string[]
/** Each download takes a second. */
const fetchOne = (name: string) => {
  begun.push(name)
  return new Promise<string>(resolve => setTimeout(() => resolve(name), SECOND))
}
const ask = (schedule: Schedule, ...names: string[]) => names.map(name => schedule(() => fetchOne(name)))

it('loads by priority: first now, then soon, then later', async () => {
  begun = []
  ask(downloads.later, 'podium 1', 'podium 2', 'podium 3', 'podium 4')
  await moment()
  ask(downloads.soon, 'next level')
  const [code] = ask(downloads.now, 'level')
  await vi.advanceTimersByTimeAsync(SECOND)
  await code
  // The level's code has loaded, and asks for its pictures a moment later.
  await vi.advanceTimersByTimeAsync(20)
  ask(downloads.now, 'scene', 'boy')
  await vi.advanceTimersByTimeAsync(10 * SECOND)
  expect(begun).toEqual(['podium 1', 'podium 2', 'podium 3', 'level', 'scene', 'boy', 'next level', 'podium 4'])
})

it('loads a file at once that is needed before its turn to be prefetched', async () => {
  begun = []
  const things = new Library<string>({ load: fetchOne, unload() {} }, 0, { tries: 1 })
  const { ready, release } = things.prefetch(['a', 'b', 'c', 'd', 'e'], downloads.later)
  await moment()
  const wanted = things.use('e')
  await vi.advanceTimersByTimeAsync(SECOND)
  expect(wanted.asset).toBe('e')
  expect(begun).toEqual(['a', 'b', 'c', 'e'])
  release()
  await vi.advanceTimersByTimeAsync(5 * SECOND)
  await ready
  expect(begun).toEqual(['a', 'b', 'c', 'e'])
  expect(wanted.users).toBe(1)
})
