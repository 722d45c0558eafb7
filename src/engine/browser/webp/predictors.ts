/** The format's predictors: a pixel's probable colour, by its neighbours to the left and above. */
import { byte } from './colours.ts'

const mean = (a: number, b: number) => ((((a ^ b) & 0xfefefefe) >>> 1) + (a & b)) | 0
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
export const predictors: ((left: number, up: number, corner: number, right: number) => number)[] = [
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
