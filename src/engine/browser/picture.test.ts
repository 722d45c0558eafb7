import { afterEach, expect, it, vi } from 'vitest'
import { decode } from './picture.ts'

afterEach(() => void vi.unstubAllGlobals())

class Shown {
  width = 1
  onload = () => {}
  set src(_: string) {
    queueMicrotask(() => this.onload())
  }
}

it('shows pictures where browsers hear no wishes for them, as Firefox of 2020; damaged ones stay damaged', async () => {
  vi.stubGlobal('Image', Shown)
  vi.stubGlobal('createImageBitmap', async (_: Blob, ...wishes: unknown[]) => {
    if (wishes.length > 0) throw new TypeError('2 is not a valid argument count')
  })
  expect(await decode(new Blob())).toEqual({ image: expect.any(Shown), isPremultiplied: false })
  const damaged = new DOMException('The source image could not be decoded', 'InvalidStateError')
  vi.stubGlobal('createImageBitmap', () => Promise.reject(damaged))
  await expect(decode(new Blob())).rejects.toBe(damaged)
})
