import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { fetchFile } from './fetchFile.ts'

/** The `cache` option of each request, and all responses; the last one is still arriving. */
const cacheModes: unknown[] = []
const answers: ReadableStreamDefaultController<Uint8Array>[] = []
let answer: ReadableStreamDefaultController<Uint8Array>
let type: string

beforeEach(() => {
  vi.useFakeTimers()
  cacheModes.length = answers.length = 0
  type = 'image/webp'
  vi.stubGlobal('window', globalThis)
  vi.stubGlobal('document', { querySelector: () => null })
  vi.stubGlobal('fetch', async (_: string, { signal, cache }: RequestInit) => {
    cacheModes.push(cache)
    return new Response(
      new ReadableStream({
        start(controller) {
          answer = controller
          answers.push(controller)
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

/** The size of a file that has come, or the reason why it has not. */
const sizeOf = (file: Promise<Blob>) =>
  file.then(
    ({ size }) => size,
    error => `${error}`,
  )
const pass = (seconds: number) => vi.advanceTimersByTimeAsync(seconds * 1000)

it('waits for a slow file while data arrives, gives up a stalled one, and then bypasses the cache', async () => {
  const bring = async (...pauses: number[]) => {
    const file = sizeOf(fetchFile('art/key.webp'))
    for (const pause of pauses) {
      await pass(pause)
      answer.enqueue(new Uint8Array(10))
    }
    return { file }
  }
  const hanging = await bring(5, 5)
  await pass(9)
  expect(await hanging.file).toMatch('does not come any more')
  const slow = await bring(5, 5, 5, 5, 5, 5)
  answer.close()
  expect(await slow.file).toBe(60)
  expect(cacheModes).toEqual(['default', 'reload', 'reload'])
})

it('asks once more for a file whose connection hangs, and takes what comes first', async () => {
  const files = ['hangs', 'late'].map(name => sizeOf(fetchFile(`art/${name}.webp`)))
  await pass(5.5)
  const late = answer
  late.enqueue(new Uint8Array(10))
  late.close()
  await pass(1)
  expect(cacheModes).toEqual(['default', 'default', 'reload'])
  answer.enqueue(new Uint8Array(20))
  await pass(0)
  expect(() => answers[0]!.enqueue(new Uint8Array(30))).toThrow()
  answer.close()
  expect(await Promise.all(files)).toEqual([20, 10])
})

it('asks once more, and not for ever, for files whose connections hang while an earlier one trickles in', async () => {
  const files = ['music', ...'abcde'].map(name => sizeOf(fetchFile(`art/${name}.webp`)))
  await pass(0)
  const [music] = answers
  for (let i = 0; i < 9; i++) {
    music!.enqueue(new Uint8Array(10))
    await pass(2)
  }
  expect(cacheModes).toEqual([...Array(6).fill('default'), ...Array(5).fill('reload')])
  for (const file of [music!, ...answers.slice(6)]) file.close()
  expect(await Promise.all(files)).toEqual([90, 0, 0, 0, 0, 0])
})

it('leaves connections for new requests where many files hang', async () => {
  const files = [...'abcdef'].map(name => sizeOf(fetchFile(`art/${name}.webp`)))
  await pass(7)
  const isOpen = answers.map(({ desiredSize }) => desiredSize !== null)
  expect(isOpen).toEqual([true, true, true, true, false, false, ...Array(6).fill(true)])
  for (const repeated of answers.slice(6)) repeated.close()
  expect(await Promise.all(files)).toEqual(Array(6).fill(0))
})

it('gives a file time to come after the phone has slept', async () => {
  const file = sizeOf(fetchFile('art/key.webp'))
  await pass(1)
  vi.setSystemTime(Date.now() + 60_000)
  await pass(10)
  expect(cacheModes).toEqual(['default'])
  answer.enqueue(new Uint8Array(10))
  answer.close()
  expect(await file).toBe(10)
})

it('gives up what hangs while later files come, but not what waits for earlier ones', async () => {
  const files = ['first', 'hangs', 'last'].map(name => sizeOf(fetchFile(`art/${name}.webp`)))
  await pass(0)
  const [first, , last] = answers
  const bring = async (file = last!) => {
    await pass(5)
    file.enqueue(new Uint8Array(10))
  }
  for (const _ of 'abc') await bring(first)
  first!.close()
  for (const _ of 'ab') await bring()
  last!.close()
  await pass(9)
  expect(await Promise.all(files)).toEqual([30, expect.stringContaining('hangs'), 20])
})

it('refuses a login page, but no picture that is labelled as a page, and then trusts the cache again', async () => {
  type = 'text/html'
  const sizes: unknown[] = []
  for (const text of ['\n<p>Please log in', 'RIFF', 'RIFF']) {
    const file = fetchFile('art/cap.webp')
    await vi.advanceTimersByTimeAsync(0)
    answer.enqueue(new TextEncoder().encode(text))
    answer.close()
    sizes.push(await sizeOf(file))
  }
  expect(sizes).toEqual([expect.stringContaining('came as a page'), 4, 4])
  expect(cacheModes).toEqual(['default', 'reload', 'default'])
})
