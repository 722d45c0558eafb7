import sharp from 'sharp'
import { expect, it } from 'vitest'
import { readWebp } from './readWebp.ts'

let seed = 1
const noise = () => (seed = (seed * 16807) % 2147483647) / 2147483647

/** Each picture makes the encoder use other features of the format. */
const pictures: Record<string, [width: number, height: number, byte: (x: number, y: number, channel: number) => number]> = {
  'a single pixel': [1, 1, (_x, _y, channel) => [200, 100, 50, 255][channel]!],
  'two colours, several pixels in a byte': [37, 5, (x, y, channel) => ((x + y) % 3 && channel < 3 ? 0 : 255)],
  'a few colours': [61, 20, (x, y, channel) => (channel === 3 ? 255 : ((x >> 2) % 5) * 40 + (y >> 3) * 20)],
  'many colours': [90, 40, (x, y, channel) => (channel === 3 ? 255 : ((x * y) % 200) + channel)],
  'soft edges': [300, 200, (x, y, channel) => [x % 256, (x + y) >> 1, 255 - y, Math.min(255, Math.abs(x - y))][channel]!],
  'a photo': [120, 90, (x, y, channel) => (channel === 3 ? 255 : x + y * (channel + 1) * 0.3 + noise() * 40)],
  'mere noise': [70, 50, () => noise() * 256],
}

it.each(Object.entries(pictures))('reads %s as it was written', async (_, [width, height, byte]) => {
  const bytes = Uint8ClampedArray.from({ length: width * height * 4 }, (_, i) => {
    const pixel = i >> 2
    return Math.floor(byte(pixel % width, Math.floor(pixel / width), i & 3))
  })
  const raw = { width, height, channels: 4 } as const
  const file = await sharp(bytes, { raw }).webp({ lossless: true, exact: true, effort: 6 }).toBuffer()
  const read = readWebp(file)
  expect(read.width).toBe(width)
  expect(read.height).toBe(height)
  expect(Buffer.from(read.bytes).equals(Buffer.from(bytes))).toBe(true)
})

it('refuses other files, and incomplete ones', async () => {
  const whole = await sharp({
    create: { width: 99, height: 99, channels: 3, background: '#abc', noise: { type: 'gaussian', mean: 128, sigma: 30 } },
  })
    .webp({ lossless: true })
    .toBuffer()
  expect(() => readWebp(whole.subarray(0, whole.length / 2))).toThrow()
  expect(() => readWebp(Buffer.from('<!doctype html><p>Please log in'))).toThrow()
})

it('refuses a file of a few bytes that asks for 65536 sets of codes, before it has made them all', () => {
  const one = '10111111111'
  // One pixel that refers to code set number 65535: a reader that first makes all the sets before it takes many seconds.
  const bits = `${'0'.repeat(32)}0 11101 1000 0${one}${one}100010001000`.replaceAll(' ', '').padEnd(88, '0')
  const bytes = bits.match(/.{8}/g)!.map(byte => Number.parseInt([...byte].reverse().join(''), 2))
  const start = performance.now()
  expect(() => readWebp(Buffer.from([...Buffer.from('RIFF    WEBPVP8L     '), ...bytes]))).toThrow('not whole')
  expect(performance.now() - start, 'a few milliseconds, not many seconds').toBeLessThan(3000)
})
