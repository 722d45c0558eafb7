/**
 * Reads WebP pictures for browsers that do not know them, iPhones of 2020 and older. Only the lossless kind, in which the build
 * writes all of ours: RFC 9649. Loaded only where it is needed.
 */
import { BitReader } from './bitReader.ts'
import { byte } from './colours.ts'
import { readPixels } from './readPixels.ts'
import { addGreen, type Change, readColorTransform, readColours, readPredictorTransform } from './transforms.ts'

/** Red, green, blue and opacity of each pixel, row by row. */
export function readWebp(file: Uint8Array) {
  const kind = String.fromCharCode(...file.subarray(8, 16))
  if (kind !== 'WEBPVP8L') throw new Error(`No lossless WebP picture: ${kind}`)
  const bits = new BitReader(file, 21)
  const width = bits.take(14) + 1
  const height = bits.take(14) + 1
  bits.take(4)
  const changes: Change[] = []
  let packedWidth = width
  while (bits.take(1)) {
    const change = bits.take(2)
    if (change === 0) changes.unshift(readPredictorTransform(bits, packedWidth, height))
    else if (change === 1) changes.unshift(readColorTransform(bits, packedWidth, height))
    else if (change === 2) changes.unshift(addGreen)
    else {
      const [colours, across] = readColours(bits, width, height)
      changes.unshift(colours)
      packedWidth = across
    }
  }
  const packed = readPixels(bits, { width: packedWidth, height }, 'picture')
  const pixels = changes.reduce((pixels, change) => change(pixels), packed)
  for (let index = 0; index < pixels.length; index++) {
    const pixel = pixels[index]!
    pixels[index] = (pixel & 0xff00ff00) | byte(pixel, 16) | (byte(pixel, 0) << 16)
  }
  return { width, height, bytes: new Uint8ClampedArray(pixels.buffer as ArrayBuffer) }
}
