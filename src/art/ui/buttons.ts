/** Things to press. The press itself is drawn by the mirror. */
import type { Button, More, Shape, Spec } from '../../engine/index.ts'
import { spec } from '../../engine/index.ts'
import type { Art } from '../index.ts'
import { type ButtonColour, buttons, INK, PAPER } from '../palette.ts'
import { pic, text } from '../scene.ts'
import { darker, rimOf } from './shade.ts'

export type Call = readonly [call: string, code?: string] | Button['call']

export interface ButtonMore extends More {
  colour?: ButtonColour | `#${string}`
  width?: number
  height?: number
  /** Of the letters. */
  size?: number
  /** Left of the words, or above them with `tall`. */
  icon?: Art
  iconSize?: number
  tall?: boolean
  round?: number
  /** Of the words, from where they would be. */
  shift?: readonly [x: number, y: number]
  /** Further things on it. */
  kids?: Record<string, Spec>
}

const hex = (colour: ButtonColour | `#${string}`) => (colour.startsWith('#') ? colour : buttons[colour as ButtonColour])

/** Ink outline, darker foot, a glint at the top left, a soft shadow without blur. */
export function buttonShapes(width: number, height: number, fill: string, round = 34): Shape[] {
  const [x, y] = [-width / 2, -height / 2]
  const r = Math.min(round, height / 2)
  const glint = Math.min(60, width * 0.28)
  return [
    { box: [x, y - 7, width, height], round: r, fill: INK, opacity: 0.22 },
    { box: [x, y, width, height], round: r, fill: darker(fill), stroke: INK, width: 4 },
    { box: [x + 2, y + 12, width - 4, height - 14], round: r - 2, fill },
    {
      line: [
        [x + r * 0.8, y + height - 11],
        [x + r * 0.8 + glint, y + height - 11],
      ],
      stroke: PAPER,
      width: 6,
      opacity: 0.5,
    },
  ]
}

/** A button with words: `button('继续', 0, -300, ['onNext'], { colour: 'go', width: 360 })`. Its label is the child `#label`. */
export function button(words: string, x: number, y: number, call: Call, more: ButtonMore = {}): Spec {
  const { colour = 'go', width = 266, height = 108, size = 42, icon, iconSize = height * 0.62, tall, round, ...others } = more
  const { shift: [dx, dy] = [0, 0], kids: further, ...rest } = others
  const fill = hex(colour)
  const shift = icon && !tall ? iconSize * 0.5 : 0
  const kids: Record<string, Spec> = {
    ...further,
    '#label': text(words, shift + dx, (tall ? -height * 0.2 : 4) + dy, size, {
      colour: PAPER,
      outline: rimOf(fill),
      outlineWidth: 7,
      align: 'center',
    }),
  }
  const wordsWidth = Math.max(...words.split('\n').map(line => line.length)) * size
  if (icon) {
    const left = shift - wordsWidth / 2 - iconSize * 0.62
    kids['#icon'] = pic(icon, tall ? 0 : left, tall ? height * 0.18 : 4, iconSize)
  }
  return spec(
    { kind: 'shapes', shapes: buttonShapes(width, height, fill, round) },
    x,
    y,
    [width, height],
    { ...rest, button: call },
    kids,
  ) as Spec
}

export type Sign = 'close' | 'left' | 'right' | 'plus'

const signs: Record<Sign, Shape[]> = {
  close: [{ path: 'M-11,-11 L11,11 M11,-11 L-11,11' }],
  left: [{ path: 'M6,-13 L-7,0 L6,13' }],
  right: [{ path: 'M-6,-13 L7,0 L-6,13' }],
  plus: [{ path: 'M-12,0 L12,0 M0,-12 L0,12' }],
}

/** A small round button with a sign; touches reach it in a field of 88. */
export function roundButton(
  sign: Sign,
  x: number,
  y: number,
  call: Call,
  more: More & { colour?: string; radius?: number } = {},
): Spec {
  const { colour = sign === 'close' ? buttons.skip : sign === 'plus' ? buttons.go : buttons.ribbon, radius = 32, ...rest } = more
  const shapes: Shape[] = [
    { circle: [0, -5, radius], fill: INK, opacity: 0.22 },
    { circle: [0, 0, radius], fill: darker(colour), stroke: INK, width: 4 },
    { circle: [0, 3, radius - 4], fill: colour },
    ...signs[sign].map(shape => ({ ...shape, stroke: PAPER, width: 8 })),
  ]
  return spec({ kind: 'shapes', shapes }, x, y, [radius * 2, radius * 2], { area: [96, 96], ...rest, button: call })
}

/** Declines an offer: small, pale, easy to hit. Its label is the child `#label`. */
export function plainButton(words: string, x: number, y: number, call: Call, more: More & { width?: number } = {}): Spec {
  const { width = 200, ...rest } = more
  const shapes: Shape[] = [{ box: [-width / 2, -27, width, 54], round: 27, fill: '#f0dfba' }]
  return spec(
    { kind: 'shapes', shapes },
    x,
    y,
    [width, 54],
    { area: [width, 88], ...rest, button: call },
    {
      '#label': text(words, 0, 1, 28, { colour: '#7a5a3c', outline: '#f0dfba', outlineWidth: 0 }),
    },
  ) as Spec
}
