/** The picture hint of matching levels, for one row only: two parts, and their places in the character they make. */
import type { Art } from '../../art/index.ts'
import { drawing, pic } from '../../art/scene.ts'
import type { Scene } from '../../engine/index.ts'
import { type Cut, signPieces } from '../kit/puzzles/characterCuts.ts'
import { points } from '../kit/scene/points.ts'
import { tile } from '../kit/scene/tiles.ts'
import { field } from './field.ts'
import { arrow, BLUE, GREEN, ORANGE } from './marks.ts'
import { signInParts } from './signs.ts'

/** The cut between the two parts of each character. Unlike the cuts in `characterCuts`, it may go through ink. */
const cuts: { readonly [whole: string]: Cut } = {
  树: ['|', 0.37, 0.34],
  胖: ['|', 0.46, 0.44],
  天: ['-', 0.26, 0.34],
  汉: ['|', 0.4, 0.3],
  把: ['|', 0.41, 0.41],
  明: ['|', 0.47, 0.37],
  睡: ['|', 0.38, 0.38],
  狗: ['|', 0.38, 0.37],
  男: ['-', 0.5, 0.58],
  给: ['|', 0.33, 0.41],
  币: ['-', 0.25, 0.31],
  们: ['|', 0.36, 0.31],
  吗: ['|', 0.47, 0.39],
  加: ['|', 0.55, 0.55],
  点: ['-', 0.66, 0.7],
  很: ['|', 0.37, 0.37],
  数: ['|', 0.5, 0.54],
  彩: ['|', 0.62, 0.62],
  讲: ['|', 0.31, 0.32],
  放: ['|', 0.54, 0.5],
  如: ['|', 0.52, 0.55],
  停: ['|', 0.32, 0.29],
  玩: ['|', 0.25, 0.25],
  芽: ['-', 0.33, 0.35],
}

const LETTER = 92
const WHOLE = 128

export function matchTip(
  parts: readonly (readonly [first: string, second: string, whole: string])[],
  pictures: readonly Art[],
): Scene {
  const row = Math.max(
    0,
    parts.findIndex(([, , whole]) => whole in cuts),
  )
  const [first, second, whole] = parts[row]!
  const cut = cuts[whole]
  const pieces = cut ? signPieces([cut], WHOLE) : []
  const part = (words: string, x: number, ink: string) => tile(words, x, 118, [136, 136], { ink, letter: LETTER })
  const picture = pictures[row]
  return field({
    '#join': drawing(
      [
        { line: points('-130,118 130,118'), stroke: GREEN, width: 14 },
        { circle: [-112, 118, 14], fill: GREEN },
        { circle: [112, 118, 14], fill: GREEN },
      ],
      0,
      0,
      [0, 0],
    ),
    '#parts': [part(first, -182, BLUE), part(second, 182, ORANGE)],
    '#arrow': arrow(points('0,86 0,36'), '#c9a468'),
    '#tile': tile(cut ? '' : whole, 0, -92, [184, 184], { letter: WHOLE }),
    '#whole': signInParts(
      whole,
      0,
      -88,
      WHOLE,
      pieces.map((outline, i) => ({ outline, colour: i ? ORANGE : BLUE })),
    ),
    ...(picture && { '#picture': pic(picture, 186, -92, 112) }),
  })
}
