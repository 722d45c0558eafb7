/** Reads numbers of a given number of bits, the lowest bit first. */
export class BitReader {
  private held = 0
  private count = 0

  constructor(
    private bytes: Uint8Array,
    private index: number,
  ) {}

  /** The next bits, at least 24, without consuming them. */
  peek() {
    for (; this.count <= 24; this.count += 8) this.held |= this.bytes[this.index++]! << this.count
    return this.held
  }

  skip(count: number) {
    this.held >>>= count
    this.count -= count
  }

  /** Throws once more bits were read than there are: the file is incomplete, or one wrong byte asks for far too much. */
  refuseMore() {
    if (this.index - (this.count >> 3) > this.bytes.length) throw new Error('The picture is not whole')
  }

  take(count: number) {
    const value = this.peek() & ((1 << count) - 1)
    this.skip(count)
    return value
  }
}
