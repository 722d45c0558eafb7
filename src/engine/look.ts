/** What a node can look like. Looks are plain values: to change one, give the node a new one. */
import type { Outline, Vec } from './geometry.ts'

export type Colour = string

export interface Picture {
  kind: 'picture'
  /** A name that the resources can turn into an address. */
  art: string
  /** The area that the drawn picture covers, as fractions of the node's box, from its lower left corner; the whole box if left out. */
  extent?: readonly [x: number, y: number, width: number, height: number]
  /** Visible fraction of the picture, from 0 to 1, beginning at the side `fillFrom`. */
  fill?: number
  fillFrom?: 'left' | 'right' | 'top' | 'bottom'
  /** Moves a little by itself, as living things do. */
  breathes?: boolean
}

export interface Text {
  kind: 'text'
  text: string
  size: number
  colour?: Colour
  outline?: Colour
  outlineWidth?: number
  /** Width at which lines break; without it only line breaks in the text count. */
  wrap?: number
  lineHeight?: number
  align?: 'left' | 'center' | 'right'
  font?: string
  /** The text has markup: <color=#f00>..</color>, <size=30>, <b>, <i>, <u>, <outline>. */
  rich?: boolean
}

/** One stroke or area in the node's own space, counted from its anchor. */
export type Shape = (
  | { box: readonly [x: number, y: number, width: number, height: number]; round?: number }
  | { circle: readonly [x: number, y: number, radius: number] }
  | { oval: readonly [x: number, y: number, radiusX: number, radiusY: number] }
  | { outline: Outline }
  | { line: Outline }
  /** SVG path data; its y runs down. */
  | { path: string }
) & {
  fill?: Colour
  stroke?: Colour
  width?: number
  /** From 0 to 1; a node's opacity goes up to 255. */
  alpha?: number
}

export interface Shapes {
  kind: 'shapes'
  shapes: readonly Shape[]
  /**
   * Also fills the letterbox beside the stage, where nothing else is seen or touched: the shapes repeat after this many units, or are
   * wide enough by themselves (0).
   */
  letterbox?: number
}

/** A shower of small pictures. It starts again whenever its node appears. */
export interface Particles {
  kind: 'particles'
  art: readonly string[]
  /** `rate`: particles a second. `duration`: seconds for which new ones are born; 0: for ever. */
  rate: number
  duration: number
  life: readonly [number, number]
  speed: readonly [number, number]
  /** `direction` in degrees, 0 to the right, counterclockwise; `spread` to both sides of it. */
  direction: number
  spread: number
  gravity?: Vec
  size: readonly [from: number, to: number]
  spin?: number
  colours?: readonly Colour[]
  /** Particles are born in this area around the anchor. */
  area?: readonly [width: number, height: number]
  fade?: boolean
}

/** A picture of the scene, taken at run time. It lasts until the last node that shows it is removed. */
export interface Snapshot {
  kind: 'snapshot'
  image: unknown
}

export type Look = Picture | Text | Shapes | Particles | Snapshot

/**
 * Hides what lies outside (or, inverted, inside) its shapes, from sight and from touch.
 * Without shapes the node's own box counts; `art` cuts along a picture's outline, but touches count in the whole box.
 */
export interface Mask {
  shapes?: readonly Shape[]
  art?: string
  inverted?: boolean
  off?: boolean
  /** What the mask leaves in sight looks as if seen through water. */
  ripple?: Ripple
}

/** `size`: the larger, the longer the waves. They move only while code increases `time`. */
export interface Ripple {
  size: number
  amp: number
  time: number
}
