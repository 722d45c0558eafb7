/** Helpers for scene records: pictures, people, texts, shapes and areas. */
import {
  distance,
  type Holding,
  type Look,
  type NodeOptions,
  type Shape,
  type Spec,
  spec,
  textWidth,
  type Vec,
  v,
} from '../engine/index.ts'
import { type Art, artBox, useArt } from './index.ts'
import { INK, PAPER } from './palette.ts'
import { nextLook, type PersonLook, personArt, type Who } from './people/names.ts'

export type SceneOptions = NodeOptions & {
  /** Moves a little all the time (idle animation); on by default for people. */
  breathes?: boolean
}

/** A picture's look at a size: the longer side of a thing, the height of a person. */
export function picture(art: Art, size: number, breathes = false): Look {
  useArt(art, size)
  return { kind: 'picture', art, extent: artBox(art).extent, breathes }
}

export function pictureSize(art: Art, size: number): [width: number, height: number] {
  const { width, height } = artBox(art)
  return [width * size, height * size]
}

export const pic = <const K = unknown>(
  art: Art,
  x: number,
  y: number,
  size: number,
  options?: SceneOptions & Holding<K>,
): Spec<K> => spec(picture(art, size, options?.breathes), x, y, pictureSize(art, size), options)

/** Further looks of a person are given as `frames: [{ pose: 'run' }]`. */
export type PersonOptions = Omit<SceneOptions, 'frames'> & { frames?: readonly PersonLook[] }

/** `size` is the height; the feet stand on the lower edge of the box. */
export function person<const K = unknown>(
  who: Who,
  look: PersonLook,
  x: number,
  y: number,
  size: number,
  options: PersonOptions & Holding<K> = {},
): Spec<K> {
  const art = (one: PersonLook) => personArt(who, nextLook(look, one))
  const { frames = [], breathes = true, ...rest } = options
  const looks = frames.map(one => picture(art(one), size, breathes))
  return spec(picture(art({}), size, breathes), x, y, pictureSize(art({}), size), { ...rest, frames: looks })
}

export type TextOptions = NodeOptions & {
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
  options: TextOptions & Holding<K> = {},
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
  } = options
  const look: Look = { kind: 'text', text: words, size, colour, outline, outlineWidth, wrap, lineHeight, align, rich }
  return spec(look, x, y, undefined, rest)
}

export type BoxOptions = NodeOptions & { fill?: string; line?: string; lineWidth?: number; round?: number }

/** A rectangle with round corners. */
export function box<const K = unknown>(
  x: number,
  y: number,
  width: number,
  height: number,
  options: BoxOptions & Holding<K> = {},
): Spec<K> {
  const { fill, line, lineWidth = 4, round = 0, ...rest } = options
  const [left, low] = [-width * (options.anchor?.[0] ?? 0.5), -height * (options.anchor?.[1] ?? 0.5)]
  const shape: Shape = { box: [left, low, width, height], round, fill, stroke: line, width: lineWidth }
  return spec(fill || line ? { kind: 'shapes', shapes: [shape] } : null, x, y, [width, height], rest)
}

/** An invisible area that takes touches or marks a spot. */
export const area = <const K = unknown>(
  x: number,
  y: number,
  width: number,
  height: number,
  options?: NodeOptions & Holding<K>,
): Spec<K> => spec(null, x, y, [width, height], options)

/** Holds things together; has no size of its own. */
export const group = <const K = unknown>(x: number, y: number, options?: NodeOptions & Holding<K>): Spec<K> =>
  spec(null, x, y, [0, 0], options)

/** Any drawing, in units from its middle, y up. */
export const drawing = <const K = unknown>(
  shapes: readonly Shape[],
  x: number,
  y: number,
  size: readonly [number, number],
  options?: NodeOptions & Holding<K>,
): Spec<K> => spec({ kind: 'shapes', shapes }, x, y, size, options)

/** How far backgrounds go on at each side of the stage, for the letterbox of wide pages. */
export const BESIDE = 1700

/** A background that also fills the letterbox beside the stage: boxes from edge to edge are widened. */
export function wideDrawing<const K = unknown>(
  shapes: readonly Shape[],
  x: number,
  y: number,
  size: readonly [number, number],
  options?: NodeOptions & Holding<K>,
): Spec<K> {
  const wide = shapes.map((shape): Shape => {
    if (!('box' in shape) || shape.box[2] < 750) return shape
    const [left, low, width, height] = shape.box
    return { ...shape, box: [left - BESIDE, low, width + 2 * BESIDE, height] }
  })
  // A background that blocks touches also blocks them in the letterbox.
  const area = options?.blocks ? ([size[0] + 2 * BESIDE, size[1]] as const) : undefined
  return spec({ kind: 'shapes', shapes: wide, letterbox: 0 }, x, y, size, { area, ...options })
}

/** The radius of a bubble's corners. */
const CORNER = 26
/** How far a tail reaches out of its bubble, and half its width there. */
const TAIL = 34
const ROOT = 14

/** The tail opens the bubble's outline where it is nearest to `to`, a point counted from the bubble's middle. */
function tail(to: Vec, width: number, height: number, middle: Vec): Shape[] {
  const [x, y] = [width / 2, height / 2]
  const beside = Math.abs(to.y) <= y || (Math.abs(to.x) - x) * 0.8 > Math.abs(to.y) - y
  const [sx, sy] = [Math.sign(to.x) || 1, Math.sign(to.y) || -1]
  const within = (value: number, room: number) => Math.max(-room, Math.min(room, value))
  // The tail keeps clear of the round corners.
  const foot = beside ? v(sx * x, within(to.y * 0.5, y - CORNER - ROOT)) : v(within(to.x * 0.7, x - CORNER - ROOT), sy * y)
  const far = distance(foot, to)
  const long = Math.min(TAIL, Math.max(16, far - 20)) / (far || 1)
  const at = (right: number, up: number) => [middle.x + foot.x + right, middle.y + foot.y + up] as const
  const tip = at((to.x - foot.x) * long, (to.y - foot.y) * long)
  const end = (side: number, inside = 0) => (beside ? at(-sx * inside, side * ROOT) : at(side * ROOT, -sy * inside))
  return [
    { outline: [end(-1, 4), end(-1), tip, end(1), end(1, 4)], fill: PAPER },
    { line: [end(-1), tip, end(1)], stroke: INK, width: 4 },
  ]
}

/** A speech bubble whose tail turns to `to`, a point counted from the bubble's `middle`. */
export const bubbleShapes = (width: number, height: number, to: Vec, middle = v(0, 0)): Shape[] => [
  { box: [middle.x - width / 2, middle.y - height / 2 - 5, width, height], round: CORNER, fill: `${INK}38` },
  { box: [middle.x - width / 2, middle.y - height / 2, width, height], round: CORNER, fill: PAPER, stroke: INK, width: 4 },
  ...tail(to, width, height, middle),
]

export type BubbleOptions = NodeOptions & {
  /** Where the speaker is: -1 left below, 0 below, 1 right below; or beside the bubble. */
  tail?: number | 'left' | 'right'
  size?: number
  /** The least width, to leave room for longer words that follow. */
  width?: number
}

/** Where a tail points, counted from the bubble's middle, as long as nobody is known to speak. */
export const tailPoint = (side: number | 'left' | 'right', width: number, height: number) =>
  typeof side === 'string' ? v(side === 'left' ? -width : width, -6) : v(side * 40, -height / 2 - 50)

/** A speech bubble; its first child carries the words. */
export function bubble(words: string, x: number, y: number, options: BubbleOptions = {}) {
  const { tail: side = 0, size = 34, width: minWidth = 110, ...rest } = options
  const lines = words.split('\n')
  const width = Math.max(minWidth, Math.max(...lines.map(line => textWidth(line, size))) + 48)
  const height = lines.length * size * 1.25 + 30
  return spec({ kind: 'shapes', shapes: bubbleShapes(width, height, tailPoint(side, width, height)) }, x, y, [width, height], {
    ...rest,
    children: { '#words': text(words, 0, 0, size, { outline: PAPER, outlineWidth: 0, align: 'center' }) },
  })
}
