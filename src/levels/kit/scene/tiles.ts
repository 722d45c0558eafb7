/** Tiles and buttons with words on them, as spelling, matching and finding games use them. */
import { area, pic, text } from '../../../art/scene.ts'
import { type Node, type NodeOptions, type Shape, spec } from '../../../engine/index.ts'

export interface TileOptions extends NodeOptions {
  face?: string
  foot?: string
  ink?: string
  /** A line around it, so that a tile without words is seen on white ground as well. */
  rim?: boolean
  /** Size of the words; a good half of the tile if left out. */
  letter?: number
}

/** A tile, whose first child carries the words. */
export function tile(
  words: string,
  x: number,
  y: number,
  size: readonly [width: number, height: number],
  options: TileOptions = {},
) {
  const { face = '#fffdf4', foot = '#e6c48a', ink = '#4a3426', rim = false, letter = Math.min(...size) * 0.58, ...rest } = options
  const [width, height] = size
  const plate = (low: number, high: number, fill: string): Shape => ({
    box: [-width / 2, low, width, high - low],
    round: Math.min(...size) * 0.2,
    fill,
    ...(rim ? { stroke: foot, width: 4 } : {}),
  })
  const shapes = [plate(-height / 2, height / 2 - 8, foot), plate(-height / 2 + 8, height / 2, face)]
  return spec({ kind: 'shapes', shapes }, x, y, size, {
    ...rest,
    children: { '#words': text(words, 0, 4, letter, { colour: ink, outlineWidth: 0, align: 'center' }) },
  })
}

export const wordsOf = (node: Node) => node.children[0]!

/** A tile that looks like a button: what it does comes from `options.button` or from the level's rules. */
export const pushButton = (words: string, x: number, y: number, width = 220, options: TileOptions = {}) =>
  tile(words, x, y, [width, 98], { face: '#43c463', foot: '#2c9a49', ink: '#ffffff', letter: 44, ...options })

/** Four answers under a scene: three are wrong, the last one asks for a video. */
export const answerButtons = (
  [first, second, third]: readonly [string, string, string],
  last: string,
  options: TileOptions = {},
) => {
  const button = (words: string, x: number, y: number) => pushButton(words, x, y, 300, { button: ['onBtn', '1'], ...options })
  return {
    btn1: button(first, -165, -284),
    btn2: button(second, 165, -284),
    btn3: button(third, -165, -394),
    videoBtnNode: area(165, -394, 300, 98, {
      children: { '#face': pushButton(last, 0, 0, 300, options), videoIcon: pic('video-mark', 126, 34, 46) },
    }),
  }
}

/** The positions of so many things in rows around a middle, in reading order. */
export function gridPositions(
  count: number,
  columns: number,
  gap: readonly [x: number, y: number],
  middle: readonly [x: number, y: number],
) {
  const rows = Math.ceil(count / columns)
  return Array.from({ length: count }, (_, i) => {
    const row = Math.floor(i / columns)
    const inRow = row === rows - 1 ? count - row * columns : columns
    return {
      x: middle[0] + ((i % columns) - (inRow - 1) / 2) * gap[0],
      y: middle[1] + ((rows - 1) / 2 - row) * gap[1],
    }
  })
}
