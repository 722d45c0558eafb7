import { afterEach, expect, it, vi } from 'vitest'
import { decode } from './picture.ts'

afterEach(() => void vi.unstubAllGlobals())

class FakeImage {
  width = 1
  onload = () => {}
  set src(_: string) {
    queueMicrotask(() => this.onload())
  }
}

it('decodes pictures where createImageBitmap takes no options, as in Firefox of 2020, but no damaged ones', async () => {
  vi.stubGlobal('Image', FakeImage)
  vi.stubGlobal('createImageBitmap', async (_: Blob, ...options: unknown[]) => {
    if (options.length > 0) throw new TypeError('2 is not a valid argument count')
  })
  expect(await decode(new Blob())).toEqual({ image: expect.any(FakeImage), isPremultiplied: false })
  const damaged = new DOMException('The source image could not be decoded', 'InvalidStateError')
  vi.stubGlobal('createImageBitmap', () => Promise.reject(damaged))
  await expect(decode(new Blob())).rejects.toBe(damaged)
})
