/** The picture hint of odd-one-out levels: where the odd character stands, and what is different about it. */
import { drawing } from '../../art/scene.ts'
import type { Scene, Vec } from '../../engine/index.ts'
import { points } from '../kit/scene/points.ts'
import { gridPositions, tile } from '../kit/scene/tiles.ts'
import { field } from './field.ts'
import { RED, ring } from './marks.ts'
import { type Part, sign, signInParts } from './signs.ts'

export interface Odd {
  usual: string
  odd: string
  columns: number
  rows: number
  at: number
}

/**
 * For each odd character: which part of the usual one and of the odd one is red to show the difference, as outlines in
 * hundredths of the square from its upper left corner; '' where nothing is red.
 */
const differences: { readonly [odd: string]: readonly [usual: string, odd: string] } = {
  太: ['', '38,54 58,76 48,86 34,66'],
  目: ['', '30,58 74,52 74,65 30,70'],
  入: ['34,4 64,4 82,46 26,46', '34,4 64,4 82,46 26,46'],
  士: ['4,74 104,74 104,92 4,92', '4,74 104,74 104,92 4,92'],
  末: ['4,16 104,16 104,38 4,38', '4,16 104,16 104,36 4,36'],
  已: ['', '8,34 26,34 26,50 8,50'],
  兔: ['', '64,70 72,66 81,78 73,84'],
  乌: ['40,34 49,26 64,44 54,54', ''],
  睛: ['4,-2 37,-2 37,98 4,98', '4,-2 36,-2 36,98 4,98'],
  力: ['', '32,4 56,4 52,17 28,17'],
  体: ['', '45,68 73,58 75,70 47,78'],
  干: ['4,4 104,4 104,32 4,32', '4,4 104,4 104,24 4,24'],
  午: ['44,6 59,6 59,22 44,22', ''],
  喝: ['4,-2 31,-2 31,40 25,58 25,98 4,98', '4,-2 32,-2 32,98 4,98'],
  冶: ['4,-2 30,-2 30,98 4,98', '4,-2 30,-2 30,98 4,98'],
  令: ['', '30,66 64,86 58,96 22,76'],
  拨: ['36,4 104,4 104,40 36,40', '36,4 104,4 104,40 36,40'],
  侯: ['31,28 46,28 44,64 30,64', ''],
  祟: ['4,23 104,23 104,56 4,56', '4,20 104,20 104,48 4,48'],
  待: ['4,-2 33,-2 33,98 4,98', '4,-2 33,-2 33,98 4,98'],
}

const GRID = { x: -98, width: 324 }
const LARGE = 168
const SIDE = 186

const red = (outline: string, size: number): Part[] =>
  outline
    ? [{ outline: points(outline).map(([x, y]) => [(x / 100 - 0.5) * size, (0.5 - y / 100) * size] as const), colour: RED }]
    : []

export function oddTip({ usual, odd, columns, rows, at }: Odd): Scene {
  const gap = GRID.width / columns
  const positions = gridPositions(columns * rows, columns, [gap, gap], [GRID.x, 0])
  const item = ({ x, y }: Vec, i: number) =>
    tile(i === at ? odd : usual, x, y, [gap - 8, gap - 8], { letter: gap * 0.6, opacity: i === at ? 255 : 128 })
  const { x, y } = positions[at]!
  const large = (character: string, height: number, outline = '') => ({
    '#whole': sign(character, SIDE, height, LARGE),
    '#part': signInParts(character, SIDE, height, LARGE, red(outline, LARGE)),
  })
  const [inUsual, inOdd] = differences[odd] ?? []
  return field({
    '#tiles': positions.map(item),
    '#ring': ring([x, y], gap * 0.62),
    '#usual': drawing([], 0, 0, [0, 0], { children: large(usual, 98, inUsual) }),
    '#line': drawing(
      [0, 1, 2, 3, 4, 5].map(i => ({ circle: [SIDE - 55 + i * 22, 0, 4], fill: '#d9bd84' })),
      0,
      0,
      [0, 0],
    ),
    '#odd': drawing([], 0, 0, [0, 0], { children: large(odd, -98, inOdd) }),
  })
}
