import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { fetchFile } from './ahead.ts'

/** What the browser was told about its store, and the answer on its way. */
const stores: unknown[] = []
let answer: ReadableStreamDefaultController<Uint8Array>

beforeEach(() => {
  vi.useFakeTimers()
  vi.stubGlobal('window', globalThis)
  vi.stubGlobal('fetch', async (_: string, { signal, cache }: RequestInit) => {
    stores.push(cache)
    return new Response(
      new ReadableStream({
        start(controller) {
          answer = controller
          signal!.addEventListener('abort', () => controller.error(signal!.reason))
        },
      }),
    )
  })
})
afterEach(() => {
  vi.useRealTimers()
  vi.unstubAllGlobals()
})

it('waits for a slow file as long as it grows, gives up one that hangs, and asks for that past the store', async () => {
  const bring = async (pauses: number[]) => {
    const file = fetchFile('art/key.webp').then(
      blob => blob.size,
      error => `${error}`,
    )
    for (const pause of pauses) {
      await vi.advanceTimersByTimeAsync(pause * 1000)
      answer.enqueue(new Uint8Array(10))
    }
    return { file }
  }
  const hanging = await bring([15, 15])
  await vi.advanceTimersByTimeAsync(21_000)
  expect(await hanging.file).toMatch('does not come any more')
  const slow = await bring([15, 15, 15])
  answer.close()
  expect([await slow.file, stores]).toEqual([30, ['default', 'reload']])
})
