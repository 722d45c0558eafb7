import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { fetchFile } from './fetchFile.ts'

/** The `cache` option of each request, and the response that is still arriving. */
const cacheModes: unknown[] = []
let answer: ReadableStreamDefaultController<Uint8Array>
let type: string

beforeEach(() => {
  vi.useFakeTimers()
  cacheModes.length = 0
  type = 'image/webp'
  vi.stubGlobal('window', globalThis)
  vi.stubGlobal('document', { querySelector: () => null })
  vi.stubGlobal('fetch', async (_: string, { signal, cache }: RequestInit) => {
    cacheModes.push(cache)
    return new Response(
      new ReadableStream({
        start(controller) {
          answer = controller
          signal!.addEventListener('abort', () => controller.error(signal!.reason))
        },
      }),
      { headers: { 'Content-Type': type } },
    )
  })
})
afterEach(() => {
  vi.useRealTimers()
  vi.unstubAllGlobals()
})

it('waits for a slow file while data arrives, gives up a stalled one, and then bypasses the cache', async () => {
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
  expect(await slow.file).toBe(30)
  expect(cacheModes).toEqual(['default', 'reload'])
})

it('refuses a login page, but no picture that is labelled as a page, and then trusts the cache again', async () => {
  type = 'text/html'
  const sizes: unknown[] = []
  for (const text of ['\n<p>Please log in', 'RIFF', 'RIFF']) {
    const file = fetchFile('art/cap.webp')
    await vi.advanceTimersByTimeAsync(0)
    answer.enqueue(new TextEncoder().encode(text))
    answer.close()
    sizes.push(
      await file.then(
        ({ size }) => size,
        () => 'a page',
      ),
    )
  }
  expect(sizes).toEqual(['a page', 4, 4])
  expect(cacheModes).toEqual(['default', 'reload', 'default'])
})
