/**
 * Reads WebP pictures for browsers that do not know them, iPhones of 2020 and older. Only the lossless kind, in which the build
 * writes all of ours: RFC 9649. Loaded only where it is needed.
 */

/** Reads numbers of a given number of bits, the lowest bit first. */
class Bits {
  private held = 0
  private count = 0

  constructor(
    private bytes: Uint8Array,
    private at: number,
  ) {}

  /** The next bits, at least 24, without consuming them. */
  peek() {
    for (; this.count <= 24; this.count += 8) this.held |= this.bytes[this.at++]! << this.count
    return this.held
  }

  skip(count: number) {
    this.held >>>= count
    this.count -= count
  }

  /** Throws once more bits were read than there are: the file is incomplete, or one wrong byte asks for far too much. */
  refuseMore() {
    if (this.at - (this.count >> 3) > this.bytes.length) throw new Error('The picture is not whole')
  }

  take(count: number) {
    const value = this.peek() & ((1 << count) - 1)
    this.skip(count)
    return value
  }
}

const LONGEST = 15
/** Codes of up to so many bits are looked up in a table, longer ones are searched. */
const SHORT = 8

/** A prefix code: frequent symbols take fewer bits. */
class Code {
  private counts = new Uint16Array(LONGEST + 1)
  /** Sorted by the length of their codes, then by number. */
  private symbols: number[] = []
  /** Lookup by the next bits. An entry holds the symbol, shifted by 4, and the length of its code in the lowest 4 bits. */
  private short = new Int32Array(1 << SHORT).fill(-1)

  constructor(lengths: ArrayLike<number>) {
    for (let length = 1, code = 0; length <= LONGEST; length++, code <<= 1) {
      for (let symbol = 0; symbol < lengths.length; symbol++) {
        if (lengths[symbol] !== length) continue
        this.counts[length]!++
        this.symbols.push(symbol)
        if (length <= SHORT) this.fill(reversed(code++, length), length, symbol)
      }
    }
    // A code with a single symbol takes no bits.
    if (this.symbols.length < 2) this.short.fill((this.symbols[0] ?? 0) << 4)
  }

  private fill(code: number, length: number, symbol: number) {
    for (let at = code; at < this.short.length; at += 1 << length) this.short[at] = (symbol << 4) | length
  }

  read(bits: Bits): number {
    const next = bits.peek()
    const known = this.short[next & (this.short.length - 1)]!
    if (known >= 0) {
      bits.skip(known & 15)
      return known >> 4
    }
    let code = 0
    let first = 0
    let before = 0
    for (let length = 1; length <= LONGEST; length++) {
      code = (code << 1) | ((next >> (length - 1)) & 1)
      const count = this.counts[length]!
      if (code - first < count) {
        bits.skip(length)
        return this.symbols[before + code - first]!
      }
      before += count
      first = (first + count) << 1
    }
    throw new Error('The picture is damaged')
  }
}

function reversed(code: number, length: number) {
  let turned = 0
  for (let i = 0; i < length; i++) turned |= ((code >> i) & 1) << (length - 1 - i)
  return turned
}

/** A Huffman code is stored as its code lengths, compressed by a second one, whose own lengths are stored in this order. */
const ORDER = [17, 18, 0, 1, 2, 3, 4, 5, 16, 6, 7, 8, 9, 10, 11, 12, 13, 14, 15]

function readCode(bits: Bits, size: number): Code {
  bits.refuseMore()
  const lengths = new Uint8Array(size)
  if (bits.take(1)) {
    const isPair = bits.take(1)
    lengths[bits.take(bits.take(1) ? 8 : 1)] = 1
    if (isPair) lengths[bits.take(8)] = 1
    return new Code(lengths)
  }
  const forLengths = new Uint8Array(ORDER.length)
  const known = 4 + bits.take(4)
  for (const place of ORDER.slice(0, known)) forLengths[place] = bits.take(3)
  const code = new Code(forLengths)
  let left = bits.take(1) ? 2 + bits.take(2 + 2 * bits.take(3)) : size
  let last = 8
  for (let at = 0; at < size && left > 0; left--) {
    const length = code.read(bits)
    if (length < 16) {
      lengths[at++] = length
      if (length) last = length
    } else if (length === 16) {
      const times = 3 + bits.take(2)
      lengths.fill(last, at, at + times)
      at += times
    } else at += length === 17 ? 3 + bits.take(3) : 11 + bits.take(7)
  }
  return new Code(lengths)
}

/** Reads a length or distance: the symbol gives its magnitude, further bits the exact value. */
function readNumber(symbol: number, bits: Bits) {
  if (symbol < 4) return symbol + 1
  const more = (symbol - 2) >> 1
  return ((2 + (symbol & 1)) << more) + bits.take(more) + 1
}

const LITERALS = 256
const LENGTHS = 24
const DISTANCES = 40

/** The pixels to the left and above that have short distance codes, the closest first. */
const near: [left: number, up: number][] = []
for (let up = 0; up < 8; up++) for (let left = up ? -7 : 1; left <= 8; left++) near.push([left, up])
near.sort(([a, b], [c, d]) => a * a + b * b - c * c - d * d || Math.abs(a) - Math.abs(c) || c - a)

const part = (length: number, tileBits: number) => (length + (1 << tileBits) - 1) >> tileBits

/** Colours are numbers: 0xAARRGGBB. `isWhole`: the picture itself, not data that helps to decode it. */
function readPixels(bits: Bits, width: number, height: number, isWhole = false): Int32Array {
  const cacheBits = bits.take(1) ? bits.take(4) : 0
  const cache = new Int32Array(1 << cacheBits)
  let areaBits = 31
  let areas = new Int32Array(1)
  if (isWhole && bits.take(1)) {
    areaBits = bits.take(3) + 2
    areas = readPixels(bits, part(width, areaBits), part(height, areaBits)).map(tile => (tile >> 8) & 0xffff)
  }
  const sizes = [LITERALS + LENGTHS + (cacheBits && cache.length), LITERALS, LITERALS, LITERALS, DISTANCES]
  const codes = Array.from({ length: areas.reduce((most, set) => Math.max(most, set), 0) + 1 }, () =>
    sizes.map(size => readCode(bits, size)),
  )
  const areasAcross = part(width, areaBits)
  const pixels = new Int32Array(width * height)
  const keep = (pixel: number) => {
    cache[Math.imul(0x1e35a7bd, pixel) >>> (32 - cacheBits)] = pixel
  }
  for (let at = 0, x = 0, y = 0; at < pixels.length; ) {
    const code = codes[areas[(y >> areaBits) * areasAcross + (x >> areaBits)]!]!
    const symbol = code[0]!.read(bits)
    let count = 1
    if (symbol < LITERALS) {
      const red = code[1]!.read(bits)
      const blue = code[2]!.read(bits)
      pixels[at] = (code[3]!.read(bits) << 24) | (red << 16) | (symbol << 8) | blue
    } else if (symbol < LITERALS + LENGTHS) {
      count = Math.min(readNumber(symbol - LITERALS, bits), pixels.length - at)
      const number = readNumber(code[4]!.read(bits), bits)
      const [left, up] = near[number - 1] ?? [number - near.length, 0]
      const distance = Math.max(1, left + up * width)
      for (let i = at; i < at + count; i++) pixels[i] = pixels[i - distance]!
    } else pixels[at] = cache[symbol - LITERALS - LENGTHS]!
    if (cacheBits) for (let i = at; i < at + count; i++) keep(pixels[i]!)
    at += count
    x += count
    if (x < width) continue
    bits.refuseMore()
    for (; x >= width; x -= width) y++
  }
  return pixels
}

/** Adds each byte on its own: none carries over into the next. */
const sum = (a: number, b: number) =>
  (((((a >>> 8) & 0xff00ff) + ((b >>> 8) & 0xff00ff)) & 0xff00ff) << 8) | (((a & 0xff00ff) + (b & 0xff00ff)) & 0xff00ff)
const mean = (a: number, b: number) => ((((a ^ b) & 0xfefefefe) >>> 1) + (a & b)) | 0
const byte = (colour: number, shift: number) => (colour >>> shift) & 255
const clamp = (value: number) => Math.max(0, Math.min(255, value))
const eachByte = (change: (shift: number) => number) => (change(24) << 24) | (change(16) << 16) | (change(8) << 8) | change(0)

/** Whichever of `left` and `up` is nearer to `left + up - corner`. */
function nearer(left: number, up: number, corner: number) {
  let lead = 0
  for (const shift of [0, 8, 16, 24])
    lead += Math.abs(byte(up, shift) - byte(corner, shift)) - Math.abs(byte(left, shift) - byte(corner, shift))
  return lead < 0 ? left : up
}

const BLACK = 0xff000000
/** The format's predictors: a pixel's probable colour, by its neighbours to the left and above. */
const guesses: ((left: number, up: number, corner: number, right: number) => number)[] = [
  () => BLACK,
  left => left,
  (_, up) => up,
  (_left, _up, _corner, right) => right,
  (_left, _up, corner) => corner,
  (left, up, _, right) => mean(mean(left, right), up),
  (left, _, corner) => mean(left, corner),
  (left, up) => mean(left, up),
  (_, up, corner) => mean(corner, up),
  (_left, up, _corner, right) => mean(up, right),
  (left, up, corner, right) => mean(mean(left, corner), mean(up, right)),
  nearer,
  (left, up, corner) => eachByte(shift => clamp(byte(left, shift) + byte(up, shift) - byte(corner, shift))),
  (left, up, corner) => {
    const middle = mean(left, up)
    return eachByte(shift => clamp(byte(middle, shift) + Math.trunc((byte(middle, shift) - byte(corner, shift)) / 2)))
  },
]

type Change = (pixels: Int32Array) => Int32Array

/** Undoes the predictor transform: each pixel is stored as its difference from the predicted colour. */
function readPredictorTransform(bits: Bits, width: number, height: number): Change {
  const size = bits.take(3) + 2
  const across = part(width, size)
  const kinds = readPixels(bits, across, part(height, size))
  return pixels => {
    for (let at = 0, y = 0; y < height; y++) {
      for (let x = 0; x < width; x++, at++) {
        const kind = y === 0 ? (x === 0 ? 0 : 1) : x === 0 ? 2 : byte(kinds[(y >> size) * across + (x >> size)]!, 8) & 15
        const above = at - width
        const guess = (guesses[kind] ?? guesses[0]!)(pixels[at - 1]!, pixels[above]!, pixels[above - 1]!, pixels[above + 1]!)
        pixels[at] = sum(pixels[at]!, guess)
      }
    }
    return pixels
  }
}

const signed = (value: number) => (value << 24) >> 24
const share = (factor: number, colour: number) => (signed(factor) * signed(colour)) >> 5

/** Undoes the color transform: red and blue are stored without the part that can be predicted from green. */
function readColorTransform(bits: Bits, width: number, height: number): Change {
  const size = bits.take(3) + 2
  const across = part(width, size)
  const bonds = readPixels(bits, across, part(height, size))
  return pixels => {
    for (let at = 0; at < pixels.length; at++) {
      const pixel = pixels[at]!
      const bond = bonds[(Math.floor(at / width) >> size) * across + ((at % width) >> size)]!
      const green = byte(pixel, 8)
      const red = (byte(pixel, 16) + share(byte(bond, 0), green)) & 255
      const blue = (byte(pixel, 0) + share(byte(bond, 8), green) + share(byte(bond, 16), red)) & 255
      pixels[at] = (pixel & 0xff00ff00) | (red << 16) | blue
    }
    return pixels
  }
}

const addGreen: Change = pixels => {
  for (let i = 0; i < pixels.length; i++) pixels[i] = sum(pixels[i]!, byte(pixels[i]!, 8) * 0x10001)
  return pixels
}

/** Undoes color indexing: pixels are stored as indices into a palette, and several in one where the palette is small. */
function readColours(bits: Bits, width: number, height: number): [change: Change, width: number] {
  const count = bits.take(8) + 1
  const colours = new Int32Array(256)
  colours.set(readPixels(bits, count, 1))
  for (let i = 1; i < count; i++) colours[i] = sum(colours[i]!, colours[i - 1]!)
  const shared = count > 16 ? 0 : count > 4 ? 1 : count > 2 ? 2 : 3
  const across = part(width, shared)
  const size = 8 >> shared
  const most = (1 << size) - 1
  const change: Change = packed => {
    const pixels = shared ? new Int32Array(width * height) : packed
    for (let at = 0, y = 0; y < height; y++) {
      for (let x = 0; x < width; x++, at++) {
        const place = x & ((1 << shared) - 1)
        pixels[at] = colours[(packed[y * across + (x >> shared)]! >> (8 + place * size)) & most]!
      }
    }
    return pixels
  }
  return [change, across]
}

/** Red, green, blue and opacity of each pixel, row by row. */
export function readWebp(file: Uint8Array) {
  const kind = String.fromCharCode(...file.subarray(8, 16))
  if (kind !== 'WEBPVP8L') throw new Error(`No lossless WebP picture: ${kind}`)
  const bits = new Bits(file, 21)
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
  const packed = readPixels(bits, packedWidth, height, true)
  const pixels = changes.reduce((pixels, change) => change(pixels), packed)
  for (let at = 0; at < pixels.length; at++) {
    const pixel = pixels[at]!
    pixels[at] = (pixel & 0xff00ff00) | byte(pixel, 16) | (byte(pixel, 0) << 16)
  }
  return { width, height, bytes: new Uint8ClampedArray(pixels.buffer as ArrayBuffer) }
}
