/** Reads colours as the format stores them: one by one, as copies of earlier ones, or from a cache of the latest. */
import type { BitReader } from './bitReader.ts'
import { type PrefixCode, readCode } from './prefixCode.ts'

const LITERALS = 256
const LENGTHS = 24
const DISTANCES = 40

/** The pixels to the left and above that have short distance codes, the closest first. */
const near: [left: number, up: number][] = []
for (let up = 0; up < 8; up++) for (let left = up ? -7 : 1; left <= 8; left++) near.push([left, up])
near.sort(([a, b], [c, d]) => a * a + b * b - c * c - d * d || Math.abs(a) - Math.abs(c) || c - a)

/** How many tiles of 2 ** `tileBits` pixels cover a length. */
export const tileCount = (length: number, tileBits: number) => (length + (1 << tileBits) - 1) >> tileBits

/** The picture itself, or data that helps to decode it. Colours are numbers: 0xAARRGGBB. */
export const readPixels = (bits: BitReader, size: PixelSize, kind: 'picture' | 'data' = 'data') =>
  new PixelReader(bits, size, kind).read()

interface PixelSize {
  width: number
  height: number
}

class PixelReader {
  private width: number
  private pixels: Int32Array
  private cacheBits: number
  private cache: Int32Array
  /** Each tile of the picture names its set of codes. Without tiles, one set serves all. */
  private tileBits = 31
  private tiles = new Int32Array(1)
  private codes: PrefixCode[][]

  constructor(
    private bits: BitReader,
    { width, height }: PixelSize,
    kind: 'picture' | 'data',
  ) {
    this.width = width
    this.cacheBits = bits.take(1) ? bits.take(4) : 0
    this.cache = new Int32Array(1 << this.cacheBits)
    if (kind === 'picture' && bits.take(1)) {
      this.tileBits = bits.take(3) + 2
      const tiles = readPixels(bits, { width: tileCount(width, this.tileBits), height: tileCount(height, this.tileBits) })
      this.tiles = tiles.map(tile => (tile >> 8) & 0xffff)
    }
    const sizes = [LITERALS + LENGTHS + (this.cacheBits && this.cache.length), LITERALS, LITERALS, LITERALS, DISTANCES]
    const sets = this.tiles.reduce((most, set) => Math.max(most, set), 0) + 1
    this.codes = Array.from({ length: sets }, () => sizes.map(size => readCode(bits, size)))
    this.pixels = new Int32Array(width * height)
  }

  read() {
    const { pixels, width, tiles, tileBits, codes } = this
    const tilesAcross = tileCount(width, tileBits)
    for (let index = 0, x = 0, y = 0; index < pixels.length; ) {
      const count = this.readNext(index, codes[tiles[(y >> tileBits) * tilesAcross + (x >> tileBits)]!]!)
      if (this.cacheBits) this.remember(index, count)
      index += count
      x += count
      if (x < width) continue
      this.bits.refuseMore()
      for (; x >= width; x -= width) y++
    }
    return pixels
  }

  /** Returns how many pixels it has read. */
  private readNext(index: number, [green, red, blue, alpha, distance]: PrefixCode[]) {
    const { bits, pixels, cache } = this
    const symbol = green!.read(bits)
    if (symbol >= LITERALS + LENGTHS) {
      pixels[index] = cache[symbol - LITERALS - LENGTHS]!
      return 1
    }
    if (symbol >= LITERALS) return this.copyEarlier(index, readNumber(symbol - LITERALS, bits), distance!)
    const redAndBlue = (red!.read(bits) << 16) | blue!.read(bits)
    pixels[index] = (alpha!.read(bits) << 24) | redAndBlue | (symbol << 8)
    return 1
  }

  private copyEarlier(index: number, length: number, code: PrefixCode) {
    const { bits, pixels, width } = this
    const count = Math.min(length, pixels.length - index)
    const number = readNumber(code.read(bits), bits)
    const [left, up] = near[number - 1] ?? [number - near.length, 0]
    const distance = Math.max(1, left + up * width)
    for (let i = index; i < index + count; i++) pixels[i] = pixels[i - distance]!
    return count
  }

  private remember(index: number, count: number) {
    const { pixels, cache, cacheBits } = this
    for (let i = index; i < index + count; i++) cache[Math.imul(0x1e35a7bd, pixels[i]!) >>> (32 - cacheBits)] = pixels[i]!
  }
}

/** Reads a length or distance: the symbol gives its magnitude, further bits the exact value. */
function readNumber(symbol: number, bits: BitReader) {
  if (symbol < 4) return symbol + 1
  const more = (symbol - 2) >> 1
  return ((2 + (symbol & 1)) << more) + bits.take(more) + 1
}
