/** Arms, hands, legs and shoes. */
import { area, dot, line, oval, type Point, put, rimmed, tidy } from '../svg.ts'
import { darker } from '../ui/shade.ts'

export type Palm = 'fist' | 'open' | 'point' | 'thumb'

export interface Skin {
  light: string
  dark: string
}

export interface Sleeve {
  colour: string
  /** How much of the arm the sleeve covers, as a fraction. */
  length: number
  cuff?: string
  width?: number
}

const between = (a: Point, b: Point, fraction: number): Point => [
  a[0] + (b[0] - a[0]) * fraction,
  a[1] + (b[1] - a[1]) * fraction,
]
const at = ([x, y]: Point) => `${tidy(x)},${tidy(y)}`

/** A limb's curve from one joint over the bend to the other; `fraction` draws only its first part. */
export function limb(from: Point, bend: Point, to: Point, fraction = 1): string {
  const middle = between(from, bend, fraction)
  return `M${at(from)} Q${at(middle)} ${at(between(middle, between(bend, to, fraction), fraction))}`
}

const fingers = 'M-4,-5 L-8.5,-11 M-0.5,-6 L-2,-14 M3.5,-5.5 L5,-12.5 M6.5,-2 L11.5,-6'

/** A hand whose arm comes from below. */
function drawPalm(palm: Palm, skin: Skin): string {
  const rim = (path: string) =>
    line(path, skin.dark, 9) + dot(0, 0, 8.8, skin.dark) + line(path, skin.light, 6) + dot(0, 0, 7.3, skin.light)
  if (palm === 'open') return rim(fingers)
  if (palm === 'point') return rim('M-1,-4 L-1,-17') + line('M3.5,-7 C5,-3 3,0 0,1', skin.dark, 1.5)
  if (palm === 'thumb') return rim('M-2,-4 L-4,-12')
  return `<circle r="8" fill="${skin.light}" stroke="${skin.dark}" stroke-width="1.5"/>`
}

export interface ArmShape {
  shoulder: Point
  elbow: Point
  hand: Point
  palm: Palm
  /** The palm's angle in degrees; by default it follows the arm. */
  turn?: number
}

export function drawArm({ shoulder, elbow, hand, palm, turn }: ArmShape, sleeve: Sleeve, skin: Skin, held = ''): string {
  const width = sleeve.width ?? 14
  const path = (fraction: number) => limb(shoulder, elbow, hand, fraction)
  const direction = turn ?? (Math.atan2(hand[1] - elbow[1], hand[0] - elbow[0]) * 180) / Math.PI + 90
  const mirrored = palm !== 'fist' && hand[0] < shoulder[0] ? -1 : 1
  const drawn = put(drawPalm(held ? 'fist' : palm, skin), hand[0], hand[1], { turn: direction, scale: [mirrored, 1] })
  const covered = [
    sleeve.cuff && line(path(sleeve.length), sleeve.cuff, width),
    sleeve.length > 0 && line(path(sleeve.cuff ? sleeve.length * 0.72 : sleeve.length), sleeve.colour, width),
  ]
  // The sleeve covers an empty hand; a hand that holds something is drawn over the thing, and the thing over the sleeve.
  const parts = held ? [...covered, held, drawn] : [drawn, ...covered]
  return [line(path(1), skin.light, Math.min(11, width)), ...parts].filter(Boolean).join('')
}

export interface LegLook {
  colour: string
  /** How much of the leg the trousers cover, as a fraction; the rest shows skin or a sock. */
  length: number
  stripe?: string
  sock?: string
  shoe: string
  width?: number
}

export interface LegShape {
  hip: Point
  knee: Point
  foot: Point
  /** The shoe's angle in degrees. */
  turn: number
}

function drawShoe(colour: string): string {
  return area('M-12,0 V-4 C-12,-15 11,-15 12,-4 V0Z', colour) + area('M-12,-3 H12 V0 H-12Z', darker(colour, 0.18))
}

export function drawLeg({ hip, knee, foot, turn }: LegShape, look: LegLook, skin: Skin, side: number): string {
  const width = look.width ?? 19
  const angle = (turn * Math.PI) / 180
  const ankle: Point = [foot[0] + Math.sin(angle) * 11, foot[1] - Math.cos(angle) * 11]
  const path = (fraction: number) => limb(hip, knee, ankle, fraction)
  const beside = (point: Point): Point => [point[0] + side * 5, point[1]]
  const bare = look.length < 1
  return [
    bare && line(path(1), look.sock ?? skin.light, 13),
    bare && look.sock && look.length < 0.6 && line(path(0.62), skin.light, 13),
    look.length > 0 && line(path(look.length), look.colour, width),
    look.stripe && line(limb(beside(hip), beside(knee), beside(ankle)), look.stripe, 3),
    look.shoe !== 'none'
      ? put(drawShoe(look.shoe), foot[0], foot[1], { turn })
      : put(rimmed('M-10,0 V-4 C-10,-12 10,-12 10,-4 V0Z', skin.light, skin.dark, 1.5), foot[0], foot[1], { turn }),
  ]
    .filter(Boolean)
    .join('')
}

export const shadow = (x: number, width: number): string => oval(x, 2, width, 6.5, '#3a2c50', 0.2)
