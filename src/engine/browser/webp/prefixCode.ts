/** Prefix codes (Huffman): frequent symbols take fewer bits. */
import type { BitReader } from './bitReader.ts'

const MAX_LENGTH = 15
/** Codes up to this length are looked up in a table, longer ones are searched. */
const TABLE_BITS = 8

export class PrefixCode {
  private counts = new Uint16Array(MAX_LENGTH + 1)
  /** Sorted by the length of their codes, then by number. */
  private symbols: number[] = []
  /** Lookup by the next bits. An entry holds the symbol, shifted by 4, and the length of its code in the lowest 4 bits. */
  private short = new Int32Array(1 << TABLE_BITS).fill(-1)

  constructor(lengths: ArrayLike<number>) {
    for (let length = 1, code = 0; length <= MAX_LENGTH; length++, code <<= 1) {
      for (let symbol = 0; symbol < lengths.length; symbol++) {
        if (lengths[symbol] !== length) continue
        this.counts[length]!++
        this.symbols.push(symbol)
        if (length <= TABLE_BITS) this.fill(reversed(code++, length), length, symbol)
      }
    }
    // A code with a single symbol takes no bits.
    if (this.symbols.length < 2) this.short.fill((this.symbols[0] ?? 0) << 4)
  }

  private fill(code: number, length: number, symbol: number) {
    for (let index = code; index < this.short.length; index += 1 << length) this.short[index] = (symbol << 4) | length
  }

  read(bits: BitReader): number {
    const next = bits.peek()
    const known = this.short[next & (this.short.length - 1)]!
    if (known >= 0) {
      bits.skip(known & 15)
      return known >> 4
    }
    let code = 0
    let first = 0
    let before = 0
    for (let length = 1; length <= MAX_LENGTH; length++) {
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

export function readCode(bits: BitReader, size: number): PrefixCode {
  bits.refuseMore()
  const lengths = new Uint8Array(size)
  if (bits.take(1)) {
    const isPair = bits.take(1)
    lengths[bits.take(bits.take(1) ? 8 : 1)] = 1
    if (isPair) lengths[bits.take(8)] = 1
    return new PrefixCode(lengths)
  }
  const forLengths = new Uint8Array(ORDER.length)
  const known = 4 + bits.take(4)
  for (const length of ORDER.slice(0, known)) forLengths[length] = bits.take(3)
  readLengths(bits, new PrefixCode(forLengths), lengths)
  return new PrefixCode(lengths)
}

function readLengths(bits: BitReader, code: PrefixCode, lengths: Uint8Array) {
  const size = lengths.length
  let left = bits.take(1) ? 2 + bits.take(2 + 2 * bits.take(3)) : size
  let last = 8
  for (let index = 0; index < size && left > 0; left--) {
    const length = code.read(bits)
    if (length < 16) {
      lengths[index++] = length
      if (length) last = length
    } else if (length === 16) {
      const times = 3 + bits.take(2)
      lengths.fill(last, index, index + times)
      index += times
    } else index += length === 17 ? 3 + bits.take(3) : 11 + bits.take(7)
  }
}
