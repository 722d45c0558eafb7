/** Characters of the game's font that can be divided into their parts without touching ink. */
import { type Outline, v } from '../../../engine/index.ts'
import { cutOutline } from './cutOutline.ts'

/**
 * A straight cut through a character. Each divides what the last one left:
 * '|' runs from `from` at the top to `to` at the bottom, '-' from `from` at the left to `to` at the right, both as shares of
 * the character's square, counted from its upper left corner.
 */
export type Cut = readonly [direction: '|' | '-', from: number, to: number]

/** The pieces into which the cuts divide a square of this size, around its middle. */
export function signPieces(cuts: readonly Cut[], size: number): Outline[] {
  const half = size / 2
  let rest: Outline = [
    [-half, -half],
    [half, -half],
    [half, half],
    [-half, half],
  ]
  const pieces = cuts.map(([direction, from, to]) => {
    const [a, b] = [from, to].map(fraction => (fraction - 0.5) * size) as [number, number]
    const tilt = b - a
    const line =
      direction === '|' ? [v(b + tilt / 2, -size), v(a - tilt / 2, size)] : [v(-size, -a + tilt / 2), v(size, -b - tilt / 2)]
    const [piece, left] = cutOutline(rest, line[0]!, line[1]!)
    rest = left!
    return piece!
  })
  return [...pieces, rest]
}

export const characterCuts = {
  村: [['|', 0.5, 0.5]],
  时: [['|', 0.49, 0.47]],
  记: [['|', 0.37, 0.37]],
  语: [['|', 0.33, 0.41]],
  词: [['|', 0.34, 0.4]],
  吃: [['|', 0.41, 0.41]],
  叫: [['|', 0.47, 0.47]],
  们: [['|', 0.35, 0.35]],
  把: [['|', 0.41, 0.41]],
  江: [['|', 0.37, 0.31]],
  昨: [['|', 0.42, 0.42]],
  晴: [['|', 0.4, 0.38]],
  话: [['|', 0.35, 0.37]],
  请: [['|', 0.33, 0.39]],
  针: [['|', 0.41, 0.41]],
  钱: [['|', 0.36, 0.44]],
  吧: [['|', 0.4, 0.4]],
  呢: [['|', 0.43, 0.37]],
  种: [['|', 0.46, 0.48]],
  思: [['-', 0.58, 0.58]],
  忘: [['-', 0.58, 0.52]],
  音: [['-', 0.52, 0.48]],
  苗: [['-', 0.36, 0.36]],
  认: [['|', 0.41, 0.35]],
  听: [['|', 0.47, 0.37]],
  纪: [['|', 0.38, 0.42]],
  品: [
    ['-', 0.51, 0.45],
    ['|', 0.51, 0.51],
  ],
  晶: [
    ['-', 0.48, 0.5],
    ['|', 0.48, 0.48],
  ],
  森: [
    ['-', 0.52, 0.46],
    ['|', 0.53, 0.49],
  ],
  哪: [
    ['|', 0.32, 0.3],
    ['|', 0.64, 0.64],
  ],
} as const satisfies { [character: string]: readonly Cut[] }

/** What the ink of each part covers: left, top, right and bottom in hundredths of the square. */
export const characterInk = {
  村: '5,10,49,91 52,9,95,91',
  时: '5,20,46,86 51,8,95,92',
  记: '8,8,35,93 39,10,92,91',
  语: '7,7,38,92 38,9,93,93',
  词: '10,10,37,88 38,10,90,90',
  吃: '10,27,40,80 42,10,90,91',
  叫: '12,22,45,79 50,9,88,91',
  们: '6,8,34,91 36,8,95,92',
  把: '8,12,41,88 42,16,92,88',
  江: '9,12,33,88 34,15,92,85',
  昨: '7,20,42,84 43,8,93,92',
  晴: '8,15,38,90 40,6,92,93',
  话: '9,8,36,89 37,7,91,93',
  请: '9,10,38,93 38,6,92,94',
  针: '7,8,40,92 43,9,93,92',
  钱: '7,9,40,92 40,8,93,92',
  吧: '5,34,39,76 42,10,94,90',
  呢: '8,14,40,85 40,8,92,92',
  种: '6,10,47,92 48,8,95,92',
  思: '11,8,86,57 8,59,92,92',
  忘: '11,8,89,56 9,56,91,92',
  音: '8,7,92,49 14,51,82,93',
  苗: '10,8,90,35 14,37,87,93',
  认: '8,7,35,91 37,10,92,93',
  听: '8,26,42,75 39,7,92,92',
  纪: '8,7,41,93 42,11,92,92',
  品: '20,11,82,48 9,51,49,90 54,50,91,89',
  晶: '22,9,80,48 8,51,47,91 50,51,92,91',
  森: '16,8,84,50 9,52,50,92 50,48,91,92',
  哪: '7,19,31,86 31,10,64,90 64,9,93,91',
} as const satisfies { [character in keyof typeof characterCuts]: string }

/** Characters whose parts are all the same. */
export const repeated: readonly string[] = ['品', '晶', '森']
