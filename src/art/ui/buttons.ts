/** Things to press. The renderer draws their pressed state. */
import { type Holding, type Node, type NodeOptions, type Shape, type Spec, spec, textWidth } from '../../engine/index.ts'
import type { Art } from '../index.ts'
import { type ButtonColour, buttons, INK, PAPER } from '../palette.ts'
import { pic, text } from '../scene.ts'
import { darker, lettersOn, rimOf } from './shade.ts'

export interface ButtonOptions extends NodeOptions {
  colour?: ButtonColour | `#${string}`
  width?: number
  height?: number
  /** Font size of the words. */
  size?: number
  /** Stands left of the words, or above them with `tall`. */
  icon?: Art
  iconSize?: number
  tall?: boolean
  round?: number
  /** Moves the words from their usual place. */
  shift?: readonly [x: number, y: number]
}

const hex = (colour: ButtonColour | `#${string}`) => (colour.startsWith('#') ? colour : buttons[colour as ButtonColour])

/** Ink outline, darker foot, a glint at the top left, a soft shadow without blur. */
export function buttonShapes(width: number, height: number, fill: string, round = 34): Shape[] {
  const [x, y] = [-width / 2, -height / 2]
  const r = Math.min(round, height / 2)
  const glint = Math.min(58, width * 0.23)
  return [
    { box: [x, y - 7, width, height], round: r, fill: INK, alpha: 0.22 },
    { box: [x, y, width, height], round: r, fill: darker(fill), stroke: INK, width: 4 },
    { box: [x + 2, y + 12, width - 4, height - 14], round: r - 2, fill },
    {
      line: [
        [x + r * 0.68, y + height - 11],
        [x + r * 0.68 + glint, y + height - 11],
      ],
      stroke: PAPER,
      width: 6,
      alpha: 0.5,
    },
  ]
}

/** A button with words: `button('继续', 0, -300, { colour: 'go', width: 360 })`. Its label is the child `#label`. */
export function button<const K = unknown>(
  words: string,
  x: number,
  y: number,
  options: ButtonOptions & Holding<K> = {},
): Spec<K> {
  const { colour = 'go', width = 266, height = 108, size = 42, icon, iconSize = height * 0.62, tall, round, ...others } = options
  const { shift: [dx, dy] = [0, 0], children: further, ...rest } = others
  const fill = hex(colour)
  const shift = icon && !tall ? iconSize * 0.5 : 0
  const children: Record<string, Spec> = {
    ...(further as Record<string, Spec>),
    '#label': text(words, shift + dx, (tall ? -height * 0.2 : 4) + dy, size, {
      ...lettersOn(fill, size),
      align: 'center',
    }),
  }
  const wordsWidth = Math.max(...words.split('\n').map(line => textWidth(line, size)))
  if (icon) {
    const left = shift - wordsWidth / 2 - iconSize * 0.62
    children['#icon'] = pic(icon, tall ? 0 : left, tall ? height * 0.18 : 4, iconSize)
  }
  return spec({ kind: 'shapes', shapes: buttonShapes(width, height, fill, round) }, x, y, [width, height], {
    ...rest,
    children: children as K,
  })
}

/** Changes the colour of a `button`; `back` is the colour of a disabled one. */
export function colourButton(node: Node, colour: ButtonColour | `#${string}`) {
  const fill = hex(colour)
  const body = node.look?.kind === 'shapes' ? node.look.shapes[0] : undefined
  node.show({
    kind: 'shapes',
    shapes: buttonShapes(node.width, node.height, fill, body && 'box' in body ? body.round : undefined),
  })
  node.child('#label')?.restyle({ outline: rimOf(fill) })
}

export type Sign = 'close' | 'left' | 'right' | 'plus'

const signColours: Record<Sign, string> = { close: buttons.skip, left: '#ff8a3d', right: '#ff8a3d', plus: buttons.go }

/** SVG paths, drawn for a button with a radius of 32. */
const signs: Record<Sign, string> = {
  close: 'M-10,-10 L10,10 M10,-10 L-10,10',
  left: 'M5,-12 L-7,0 L5,12',
  right: 'M-5,-12 L7,0 L-5,12',
  plus: 'M-12,0 H12 M0,-12 V12',
}

const scaled = (path: string, by: number) => path.replace(/-?\d+/g, number => String(Number(number) * by))

/** A small round button with a sign; its touch area is 96 wide and high. */
export function roundButton(
  sign: Sign,
  x: number,
  y: number,
  options: NodeOptions & { colour?: string; radius?: number } = {},
): Spec {
  const { colour = signColours[sign], radius = 32, ...rest } = options
  const shapes: Shape[] = [
    { circle: [0, -6, radius], fill: INK, alpha: 0.22 },
    { circle: [0, 0, radius], fill: darker(colour), stroke: INK, width: 4 },
    { circle: [0, 3, radius - 4.5], fill: colour },
    { box: [-radius * 0.36, radius * 0.56, radius * 0.5, 5], round: 2.5, fill: PAPER, alpha: 0.5 },
    { path: scaled(signs[sign], radius / 32), stroke: PAPER, width: radius * 0.23 },
  ]
  return spec({ kind: 'shapes', shapes }, x, y, [radius * 2, radius * 2], { area: [96, 96], ...rest })
}

/** A button that declines an offer: small, pale, easy to hit. Its label is the child `#label`. */
export function plainButton(words: string, x: number, y: number, options: NodeOptions & { width?: number } = {}): Spec {
  const { width = 200, ...rest } = options
  const shapes: Shape[] = [{ box: [-width / 2, -27, width, 54], round: 27, fill: '#f0dfba' }]
  return spec({ kind: 'shapes', shapes }, x, y, [width, 54], {
    area: [width, 88],
    ...rest,
    children: { '#label': text(words, 0, 1, 28, { colour: '#7a5a3c', outline: '#f0dfba', outlineWidth: 0 }) },
  })
}
