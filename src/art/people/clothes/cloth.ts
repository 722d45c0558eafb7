/** Pieces that clothes are sewn from. The torso's hem lies at y 0, its collar at y -50, its sides at x -25 and 25. */

import { area, both, box, dot, each, line, put } from '../../svg.ts'
import { blend, darker, lighter } from '../../ui/shade.ts'
import type { LegLook, Sleeve } from '../body.ts'

/**
 * Describes one outfit as colours and SVG markup, and supplies the drawing helpers and the sleeve
 * and leg presets that fill it in. The helpers return markup strings, so outfits join them with
 * `+`, and a later piece paints over an earlier one. They share the torso's coordinates, where up
 * is negative, so a `y` is a position and not a distance. A skirt stays a function, since a long
 * one needs the ground height that is passed in later.
 */
export interface Outfit {
  torso: string
  /** Drawn on the front and on the back. */
  around?: string
  front?: string
  sleeve: Sleeve
  legs: LegLook
  /** Hangs over the legs; `ground` is the height of the ground. */
  skirt?: (ground: number) => string
  cape?: string
}

export const WHITE = '#f9f9ff'
export const WHITE_SLEEVE = '#ebebf4'
export const NAVY = '#3f3768'
export const BROWN = '#7a4a35'
export const DARK = '#3a2a3a'
export const GOLD = '#ffd75e'
const SKIRT_SHOE = '#8a4b2b'

/**
 * `lower` and some coats repeat the points from 25,-38 to 27,-5 and the rounded hem, so a change
 * to this outline has to be made there too.
 */
export const TORSO = 'M-13,-51 C-21,-50 -25,-46 -25,-38 L-27,-5 Q-27,0 -22,0 H22 Q27,0 27,-5 L25,-38 C25,-46 21,-50 13,-51Z'

/**
 * Half the torso's width at height `y`: 25 at -38 and above, then slowly wider, so -17 gives 25 +
 * 21 / 17.5 = 26.2 and the hem gives about 27.2.
 */
const half = (y: number) => 25 + (Math.max(-38, y) + 38) / 17.5
export const band = (from: number, to: number, colour: string): string =>
  area(
    `M${-half(from).toFixed(1)},${from} H${half(from).toFixed(1)} L${half(to).toFixed(1)},${to} H${-half(to).toFixed(1)}Z`,
    colour,
  )
/** The torso from height `from` down to the hem, with the hem's round corners. */
export const lower = (from: number, colour: string): string =>
  area(`M${-half(from).toFixed(1)},${from} H${half(from).toFixed(1)} L27,-5 Q27,0 22,0 H-22 Q-27,0 -27,-5Z`, colour)

/**
 * `depth` is the y of the V's tip and `width` is half its opening: -41 and 8 give a V from x -8 to
 * 8, 10 units deep.
 */
export const neckline = (inner: string, depth = -36, width = 10): string =>
  area(`M${-width},-51 L0,${depth} L${width},-51Z`, inner)
export const collar = (colour: string): string => both(area('M3,-51 L0,-41 L8,-35 L17,-49Z', colour))
/**
 * The tip lies at -37 + `length`, so the default 16 ends at -21 and 14 ends at -23.
 */
export const tie = (colour: string, length = 16): string =>
  area(`M-3.5,-42 H3.5 L2.5,-38 L5,${-42 + length} L0,${-37 + length} L-5,${-42 + length} L-2.5,-38Z`, colour)
export const buttons = (ys: readonly number[], colour = '#ffffff', x = 0, size = 1.8): string =>
  each(ys, y => dot(x, y, size, colour))
export const bow = (colour: string, y: number): string =>
  area(`M0,${y} L-12,${y - 6} V${y + 6}Z M0,${y} L12,${y - 6} V${y + 6}Z`, colour) + dot(0, y, 3.6, darker(colour))
export const belt = (colour: string, buckle: string, y = -9): string =>
  band(y, y + 6, colour) + box(-5, y - 0.5, 10, 7, buckle, 1.5)
export const stripes = (colour: string, ys: readonly number[], height = 4): string => each(ys, y => band(y, y + height, colour))
export const heart = (x: number, y: number, size: number, colour: string): string =>
  put(area('M0,7 C-12,-1 -8,-10 -3.5,-9 C-1.5,-8.6 0,-7 0,-5.5 C0,-7 1.5,-8.6 3.5,-9 C8,-10 12,-1 0,7Z', colour), x, y, {
    scale: size,
  })
export const star = (x: number, y: number, size: number, colour: string): string =>
  put(area('M0,-10 L2.8,-3.6 9.5,-3 4.5,1.7 5.9,8.3 0,4.9 -5.9,8.3 -4.5,1.7 -9.5,-3 -2.8,-3.6Z', colour), x, y, { scale: size })

export const long = (colour: string, cuff?: string): Sleeve => ({ colour, length: 0.8, cuff })
export const short = (colour: string): Sleeve => ({ colour, length: 0.5, width: 15 })
export const wide = (colour: string, cuff?: string): Sleeve => ({ colour, length: 0.8, width: 19, cuff })
export const bareArms: Sleeve = { colour: WHITE, length: 0 }

export const trousers = (colour: string, shoe = DARK, stripe?: string): LegLook => ({ colour, length: 1, shoe, stripe })
export const shorts = (colour: string, shoe = '#f4f4f8', sock?: string): LegLook => ({
  colour,
  length: 0.55,
  shoe,
  sock,
  width: 20,
})
export const socks = (sock: string | undefined, shoe = SKIRT_SHOE): LegLook => ({ colour: WHITE, length: 0, shoe, sock })

/**
 * `length` is the y of the lower corners, not the distance from the waist. The curve between them
 * sags 2 units further, so 11 reaches 13 in the middle. The ground is ignored.
 */
export const skirt =
  (colour: string, length = 11, waist = -12) =>
  (): string =>
    area(`M-26,${waist} H26 L33,${length} Q0,${length + 4} -33,${length}Z`, colour) +
    line(`M-10,${waist + 8} L-13,${length - 1} M10,${waist + 8} L13,${length - 1}`, darker(colour, 0.3), 1.6, 0.6)

/** A skirt down to the feet. */
export const gown =
  (colour: string, hem = lighter(colour), waist = -16) =>
  (ground: number): string => {
    // The side corners stay 3 above the ground because the hem curve sags 3 in the middle: with
    // the ground at 40 they lie at 37 and the middle just touches 40.
    const low = ground - 3
    return (
      area(
        `M-25,${waist} H25 C30,${low * 0.4} 36,${low - 8} 39,${low} Q0,${low + 6} -39,${low} C-36,${low - 8} -30,${low * 0.4} -25,${waist}Z`,
        colour,
      ) +
      line(`M-38,${low - 2} Q0,${low + 4} 38,${low - 2}`, hem, 4) +
      line(`M-10,${waist + 8} L-15,${low - 6} M10,${waist + 8} L15,${low - 6}`, darker(colour, 0.3), 1.6, 0.5)
    )
  }

/** Crossed collars of old times, with a sash. */
export const crossed = (trim: string, sash: string): string =>
  area('M-13,-51 L-4,-51 L16,-14 H7Z', trim) + area('M13,-51 L4,-51 L-10,-25 L-5,-18Z', trim) + band(-17, -8, sash)

export const jacketFront = (colour: string, inner: string, accent: string): string =>
  area('M-9,-51 H9 L7,0 H-7Z', inner) +
  neckline(accent, -42, 8) +
  line('M-8.5,-48 L-8,-1 M8.5,-48 L8,-1', blend(colour, '#ffffff', 0.45), 2) +
  buttons([-26, -15], '#ffffff', 15)

/**
 * The lapels come after the shirt and start at x 9, inside its opening of 12, so they cover the
 * edge of the V.
 */
export const lapels = (colour: string, shirt: string): string =>
  neckline(shirt, -24, 12) + both(area('M9,-51 L0,-24 L9,-31 L6,-36 L17,-49Z', darker(colour, 0.16)))
