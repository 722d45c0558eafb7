/** Arithmetic on colours that are numbers: 0xAARRGGBB. */

/** Adds each byte on its own: none carries over into the next. */
export const sum = (a: number, b: number) =>
  (((((a >>> 8) & 0xff00ff) + ((b >>> 8) & 0xff00ff)) & 0xff00ff) << 8) | (((a & 0xff00ff) + (b & 0xff00ff)) & 0xff00ff)
export const byte = (colour: number, shift: number) => (colour >>> shift) & 255
