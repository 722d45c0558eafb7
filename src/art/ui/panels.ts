/** What things are written on: panels, ribbons, cards, badges. */
import type { More, Shape, Spec } from '../../engine/index.ts'
import { spec } from '../../engine/index.ts'
import { BADGE, buttons, CREAM, DIM, INK, INSET, PAPER, WRONG } from '../palette.ts'
import { text } from '../scene.ts'
import { darker, lettersOn } from './shade.ts'

/** Darkens the screen and keeps touches from what lies beneath. */
export const dim = (opacity = 0.7, more?: More): Spec =>
  spec({ kind: 'shapes', shapes: [{ box: [-375, -1200, 750, 2400], fill: DIM, opacity }] }, 0, 0, [750, 2400], {
    blocks: true,
    ...more,
  })

/** The big cream panel of popups. Its middle is the node's. */
export function panel<const K = unknown>(x: number, y: number, width: number, height: number, kids?: K, more?: More): Spec<K> {
  const [left, low] = [-width / 2, -height / 2]
  const shapes: Shape[] = [
    { box: [left, low - 8, width, height], round: 44, fill: INK, opacity: 0.25 },
    { box: [left, low, width, height], round: 44, fill: CREAM, stroke: INK, width: 5 },
    { box: [left + 17, low + 17, width - 34, height - 34], round: 30, stroke: '#ffe2a0', width: 5 },
  ]
  return spec({ kind: 'shapes', shapes }, x, y, [width, height], { blocks: true, ...more }, kids)
}

/** A field in a panel. */
export function inset<const K = unknown>(
  x: number,
  y: number,
  width: number,
  height: number,
  kids?: K,
  more: More & { fill?: string } = {},
): Spec<K> {
  const { fill = INSET, ...rest } = more
  return spec(
    { kind: 'shapes', shapes: [{ box: [-width / 2, -height / 2, width, height], round: 24, fill }] },
    x,
    y,
    [width, height],
    rest,
    kids,
  )
}

/** The title over a panel's upper edge. Its label is the child `#label`. */
export function ribbon(
  words: string,
  x: number,
  y: number,
  width = 370,
  more: More & { colour?: string; size?: number } = {},
): Spec {
  const { colour = buttons.ribbon, size = 50, ...rest } = more
  const half = width / 2
  const tail = (side: number): Shape => ({
    outline: [
      [side * (half - 26), -54],
      [side * (half + 44), -54],
      [side * (half + 22), -14],
      [side * (half + 44), 26],
      [side * (half - 26), 26],
    ],
    fill: darker(colour, 0.28),
    stroke: INK,
    width: 4,
  })
  const shapes: Shape[] = [
    tail(-1),
    tail(1),
    { box: [-half, -49, width, 86], round: 20, fill: INK, opacity: 0.22 },
    { box: [-half, -43, width, 86], round: 20, fill: darker(colour), stroke: INK, width: 4 },
    { box: [-half + 2, -33, width - 4, 74], round: 18, fill: colour },
  ]
  return spec({ kind: 'shapes', shapes }, x, y, [width, 86], rest, {
    '#label': text(words, 0, 3, size, lettersOn(colour, size)),
  }) as Spec
}

export type CardMore = More & { fill?: string; round?: number; line?: string; lineWidth?: number }

/** White card with an ink outline and a shadow. */
export function card<const K = unknown>(
  x: number,
  y: number,
  width: number,
  height: number,
  kids?: K,
  more: CardMore = {},
): Spec<K> {
  const { fill = PAPER, round = 28, line = INK, lineWidth = 4, ...rest } = more
  const [left, low] = [-width / 2, -height / 2]
  const shapes: Shape[] = [
    { box: [left, low - 7, width, height], round, fill: INK, opacity: 0.22 },
    { box: [left, low, width, height], round, fill, stroke: line, width: lineWidth },
  ]
  return spec({ kind: 'shapes', shapes }, x, y, [width, height], rest, kids)
}

/** A small yellow plate with a number or a word; its label is the child `#label`. */
export function badge(
  words: string,
  x: number,
  y: number,
  more: More & { fill?: string; width?: number; size?: number } = {},
): Spec {
  const { size = 30, width = Math.max(64, words.length * size * 0.7 + 36), fill = BADGE, ...rest } = more
  const height = size * 1.4
  return spec(
    {
      kind: 'shapes',
      shapes: [{ box: [-width / 2, -height / 2, width, height], round: height / 2, fill, stroke: INK, width: 4 }],
    },
    x,
    y,
    [width, height],
    rest,
    { '#label': text(words, 0, 0, size, { outline: fill, outlineWidth: 0 }) },
  ) as Spec
}

/** Something new waits behind it. */
export const redDot = (x: number, y: number, more?: More): Spec =>
  spec({ kind: 'shapes', shapes: [{ circle: [0, 0, 13], fill: WRONG, stroke: PAPER, width: 3 }] }, x, y, [26, 26], more)

/** Tells something in passing; its label is the child `#label`. */
export function toast(words: string, x = 0, y = 0, more?: More): Spec {
  const width = Math.min(660, Math.max(240, words.length * 34 + 80))
  const lines = Math.ceil((words.length * 34) / (width - 70))
  const height = 36 + lines * 44
  return spec(
    { kind: 'shapes', shapes: [{ box: [-width / 2, -height / 2, width, height], round: 38, fill: '#3a2a4d', opacity: 0.92 }] },
    x,
    y,
    [width, height],
    more,
    {
      '#label': text(words, 0, 0, 34, { colour: PAPER, outline: '#3a2a4d', outlineWidth: 0, wrap: width - 60, align: 'center' }),
    },
  ) as Spec
}
