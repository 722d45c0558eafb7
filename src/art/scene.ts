/** The words in which scenes are written: pictures, people, texts, shapes and places as entries of a scene record. */
import type { Look, More, Shape, Spec } from '../engine/index.ts'
import { spec, textWidth } from '../engine/index.ts'
import { type Art, artBox, useArt } from './index.ts'
import { INK, PAPER } from './palette.ts'
import { nextLook, type PersonLook, personArt, type Who } from './people/names.ts'

export type SceneMore = More & {
  /** Moves a little by itself; people do unless told otherwise. */
  breathes?: boolean
}

/** A picture's look at a size: the longer side of a thing, the height of a person. */
export function picture(art: Art, size: number, breathes = false): Look {
  useArt(art, size)
  return { kind: 'picture', art, frame: artBox(art).frame, breathes }
}

export function pictureSize(art: Art, size: number): [width: number, height: number] {
  const { width, height } = artBox(art)
  return [width * size, height * size]
}

export const pic = <const K = unknown>(art: Art, x: number, y: number, size: number, more?: SceneMore, kids?: K): Spec<K> =>
  spec(picture(art, size, more?.breathes), x, y, pictureSize(art, size), more, kids)

/** Further looks of a person are given as `frames: [{ pose: 'run' }]`. */
export type PersonMore = Omit<SceneMore, 'frames'> & { frames?: readonly PersonLook[] }

/** `size` is the height; the feet stand on the lower edge of the box. */
export function person<const K = unknown>(
  who: Who,
  look: PersonLook,
  x: number,
  y: number,
  size: number,
  more: PersonMore = {},
  kids?: K,
): Spec<K> {
  const art = (one: PersonLook) => personArt(who, nextLook(look, one))
  const { frames = [], breathes = true, ...rest } = more
  const looks = frames.map(one => picture(art(one), size, breathes))
  return spec(picture(art({}), size, breathes), x, y, pictureSize(art({}), size), { ...rest, frames: looks }, kids)
}

export type TextMore = More & {
  colour?: string
  outline?: string
  outlineWidth?: number
  wrap?: number
  lineHeight?: number
  align?: 'left' | 'center' | 'right'
  rich?: boolean
}

/** A label: ink with a white rim, readable on every ground. */
export function text<const K = unknown>(
  words: string,
  x: number,
  y: number,
  size: number,
  more: TextMore = {},
  kids?: K,
): Spec<K> {
  const {
    colour = INK,
    outline = colour === INK ? PAPER : undefined,
    outlineWidth = 8,
    wrap,
    lineHeight,
    align,
    rich,
    ...rest
  } = more
  const look: Look = { kind: 'text', text: words, size, colour, outline, outlineWidth, wrap, lineHeight, align, rich }
  return spec(look, x, y, undefined, rest, kids)
}

export type BoxMore = More & { fill?: string; line?: string; lineWidth?: number; round?: number; opacityOfFill?: number }

/** A rectangle with round corners. */
export function box<const K = unknown>(
  x: number,
  y: number,
  width: number,
  height: number,
  more: BoxMore = {},
  kids?: K,
): Spec<K> {
  const { fill, line, lineWidth = 4, round = 0, ...rest } = more
  const [left, low] = [-width * (more.anchor?.[0] ?? 0.5), -height * (more.anchor?.[1] ?? 0.5)]
  const shape: Shape = { box: [left, low, width, height], round, fill, stroke: line, width: lineWidth }
  return spec(fill || line ? { kind: 'shapes', shapes: [shape] } : null, x, y, [width, height], rest, kids)
}

/** A place that takes touches or marks a spot, without being seen. */
export const area = <const K = unknown>(x: number, y: number, width: number, height: number, more?: More, kids?: K): Spec<K> =>
  spec(null, x, y, [width, height], more, kids)

/** Holds things together; has no size of its own. */
export const group = <const K>(x: number, y: number, kids: K, more?: More): Spec<K> => spec(null, x, y, [0, 0], more, kids)

/** Any drawing, in units from its middle, y up. */
export const drawing = <const K = unknown>(
  shapes: readonly Shape[],
  x: number,
  y: number,
  size: readonly [number, number],
  more?: More,
  kids?: K,
): Spec<K> => spec({ kind: 'shapes', shapes }, x, y, size, more, kids)

/** Opens the bubble's lower line, which lies at `low`, or one of its sides. */
function tail(side: NonNullable<BubbleMore['tail']>, width: number, low: number): Shape[] {
  if (typeof side === 'string') {
    const way = side === 'left' ? -1 : 1
    const [edge, tip] = [(way * width) / 2, [way * (width / 2 + 28), -6] as const]
    return [
      { outline: [[edge - way * 4, 12], [edge, 12], tip, [edge, -14], [edge - way * 4, -14]], fill: PAPER },
      { line: [[edge, 12], tip, [edge, -14]], stroke: INK, width: 4 },
    ]
  }
  const [left, right, tip] = [side * 14 - 14, side * 14 + 14, [side * 30, low - 30] as const]
  return [
    { outline: [[left, low + 4], [left, low], tip, [right, low], [right, low + 4]], fill: PAPER },
    { line: [[left, low], tip, [right, low]], stroke: INK, width: 4 },
  ]
}

export type BubbleMore = More & {
  /** Where the speaker is: -1 left below, 0 below, 1 right below; or beside the bubble. */
  tail?: number | 'left' | 'right'
  size?: number
}

/** A speech bubble; its first child carries the words. */
export function bubble(words: string, x: number, y: number, more: BubbleMore = {}) {
  const { tail: side = 0, size = 34, ...rest } = more
  const lines = words.split('\n')
  const width = Math.max(110, Math.max(...lines.map(line => textWidth(line, size))) + 48)
  const height = lines.length * size * 1.25 + 30
  const low = -height / 2
  const shapes: Shape[] = [
    { box: [-width / 2, low - 5, width, height], round: 26, fill: `${INK}38` },
    { box: [-width / 2, low, width, height], round: 26, fill: PAPER, stroke: INK, width: 4 },
    ...tail(side, width, low),
  ]
  return spec({ kind: 'shapes', shapes }, x, y, [width, height], rest, {
    '#words': text(words, 0, 0, size, { outline: PAPER, outlineWidth: 0, align: 'center' }),
  })
}
