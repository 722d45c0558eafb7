import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { fetchOnce } from './loadOnce.ts'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

it('gives a request of his own to who has joined one that was dying, and else asks once for all', async () => {
  const files = new Map<string, Promise<string>>()
  let requests = 0
  const load = async () => {
    if (++requests > 1) return 'here'
    await new Promise(done => setTimeout(done, 7000))
    throw new Error('silent')
  }
  const ask = () => fetchOnce(files, 'a', load).catch(() => 'failed')
  const together = [ask(), ask()]
  await vi.advanceTimersByTimeAsync(5000)
  const later = [ask(), ask()]
  await vi.advanceTimersByTimeAsync(5000)
  expect(await Promise.all([...together, ...later])).toEqual(['failed', 'failed', 'here', 'here'])
  expect(requests).toBe(2)
})
