/** Undoes what the encoder did to the colours to make them smaller. */
import type { BitReader } from './bitReader.ts'
import { byte, sum } from './colours.ts'
import { predictors } from './predictors.ts'
import { readPixels, tileCount } from './readPixels.ts'

export type Change = (pixels: Int32Array) => Int32Array

/** Undoes the predictor transform: each pixel is stored as its difference from the predicted colour. */
export function readPredictorTransform(bits: BitReader, width: number, height: number): Change {
  const size = bits.take(3) + 2
  const across = tileCount(width, size)
  const kinds = readPixels(bits, { width: across, height: tileCount(height, size) })
  return pixels => {
    for (let index = 0, y = 0; y < height; y++) {
      for (let x = 0; x < width; x++, index++) {
        const isEdge = x === 0 || y === 0
        const kind = isEdge ? edgeKind(x, y) : byte(kinds[(y >> size) * across + (x >> size)]!, 8) & 15
        const predict = predictors[kind] ?? predictors[0]!
        const above = index - width
        const guess = predict(pixels[index - 1]!, pixels[above]!, pixels[above - 1]!, pixels[above + 1]!)
        pixels[index] = sum(pixels[index]!, guess)
      }
    }
    return pixels
  }
}

/** The upper and the left edge lack neighbours, so each has a predictor of its own. */
function edgeKind(x: number, y: number) {
  if (y > 0) return 2
  return x > 0 ? 1 : 0
}

const signed = (value: number) => (value << 24) >> 24
const share = (factor: number, colour: number) => (signed(factor) * signed(colour)) >> 5

/** Undoes the color transform: red and blue are stored without the part that can be predicted from green. */
export function readColorTransform(bits: BitReader, width: number, height: number): Change {
  const size = bits.take(3) + 2
  const across = tileCount(width, size)
  const bonds = readPixels(bits, { width: across, height: tileCount(height, size) })
  return pixels => {
    for (let index = 0; index < pixels.length; index++) {
      const pixel = pixels[index]!
      const bond = bonds[(Math.floor(index / width) >> size) * across + ((index % width) >> size)]!
      const green = byte(pixel, 8)
      const red = (byte(pixel, 16) + share(byte(bond, 0), green)) & 255
      const blue = (byte(pixel, 0) + share(byte(bond, 8), green) + share(byte(bond, 16), red)) & 255
      pixels[index] = (pixel & 0xff00ff00) | (red << 16) | blue
    }
    return pixels
  }
}

export const addGreen: Change = pixels => {
  for (let index = 0; index < pixels.length; index++) pixels[index] = sum(pixels[index]!, byte(pixels[index]!, 8) * 0x10001)
  return pixels
}

/** 2 ** `packingOf` pixels share one stored pixel: the fewer colours there are, the more. */
function packingOf(colourCount: number) {
  if (colourCount > 16) return 0
  if (colourCount > 4) return 1
  return colourCount > 2 ? 2 : 3
}

/** Undoes color indexing: pixels are stored as indices into a palette, and several in one where the palette is small. */
export function readColours(bits: BitReader, width: number, height: number): [change: Change, width: number] {
  const count = bits.take(8) + 1
  const colours = new Int32Array(256)
  colours.set(readPixels(bits, { width: count, height: 1 }))
  for (let i = 1; i < count; i++) colours[i] = sum(colours[i]!, colours[i - 1]!)
  const packing = packingOf(count)
  const across = tileCount(width, packing)
  const size = 8 >> packing
  const highest = (1 << size) - 1
  const change: Change = packed => {
    const pixels = packing ? new Int32Array(width * height) : packed
    for (let index = 0, y = 0; y < height; y++) {
      for (let x = 0; x < width; x++, index++) {
        const slot = x & ((1 << packing) - 1)
        pixels[index] = colours[(packed[y * across + (x >> packing)]! >> (8 + slot * size)) & highest]!
      }
    }
    return pixels
  }
  return [change, across]
}
