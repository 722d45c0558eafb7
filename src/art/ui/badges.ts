/** Small things that lie on others: plates, dots, stamps, amounts and toasts. */
import { type NodeOptions, type Shape, type Spec, spec, textLines, textWidth } from '../../engine/index.ts'
import type { Art } from '../index.ts'
import { BADGE, CREAM, INK, PAPER, WRONG } from '../palette.ts'
import { drawing, pic, text } from '../scene.ts'
import { contrast, lettersOn } from './shade.ts'

/** A small plate with a number or a word, yellow unless told; its label is the child `#label`. */
export function badge(
  words: string,
  x: number,
  y: number,
  options: NodeOptions & { fill?: string; width?: number; size?: number; icon?: Art } = {},
): Spec {
  const { size = 30, icon, fill = BADGE, ...others } = options
  const sign = icon ? size * 1.25 : 0
  const { width = Math.max(64, textWidth(words, size) + sign + 36), ...rest } = others
  const height = size * 1.4
  const letters = contrast(INK, fill) > 4.5 ? { outlineWidth: 0 } : lettersOn(fill, size)
  const shapes: Shape[] = [{ box: [-width / 2, -height / 2, width, height], round: height / 2, fill, stroke: INK, width: 4 }]
  return spec({ kind: 'shapes', shapes }, x, y, [width, height], {
    ...rest,
    children: {
      ...(icon && { '#icon': pic(icon, -width / 2 + 14 + sign / 2, 0, sign) }),
      '#label': text(words, sign / 2, 0, size, letters),
    },
  })
}

/** A red dot: something new waits behind its button. */
export const redDot = (x: number, y: number, options?: NodeOptions): Spec =>
  spec({ kind: 'shapes', shapes: [{ circle: [0, 0, 13], fill: WRONG, stroke: PAPER, width: 3 }] }, x, y, [26, 26], options)

/** A padlock on what is still locked. `size` is its height; `#bow`, the shackle, turns around its right end to spring open. */
export const padlock = (x: number, y: number, size: number, options?: NodeOptions): Spec => {
  const by = size / 80
  const path = `M${-34 * by},0 V${-12 * by} A${17 * by},${17 * by} 0 0 1 0,${-12 * by} V0`
  const bow: Shape[] = [
    { path, stroke: INK, width: 19 * by },
    { path, stroke: '#dcd8e6', width: 10 * by },
  ]
  const body: Shape[] = [
    { box: [-30 * by, -36 * by, 60 * by, 48 * by], round: 11 * by, fill: '#ffc93c', stroke: INK, width: 4 },
    { box: [-24 * by, -29 * by, 48 * by, 8 * by], round: 4 * by, fill: '#e9ad22' },
    { circle: [0, -7 * by, 7 * by], fill: INK },
    { box: [-3 * by, -23 * by, 6 * by, 16 * by], round: 3 * by, fill: INK },
  ]
  return spec(null, x, y, [size * 0.8, size], {
    ...options,
    children: {
      '#bow': drawing(bow, 17 * by, 6 * by, [0, 0]),
      '#body': drawing(body, 0, 0, [0, 0]),
    },
  })
}

const STAMP = '#cc2a31'

/** Two words in a red ring: 完成, 已领. */
export const stamp = (words: string, x: number, y: number, options: NodeOptions & { size?: number } = {}): Spec => {
  const { size = 110, ...rest } = options
  const r = size / 2
  const shapes: Shape[] = [
    { circle: [0, 0, r], fill: CREAM, stroke: STAMP, width: size * 0.06 },
    { circle: [0, 0, r * 0.78], stroke: STAMP, width: size * 0.02 },
  ]
  return spec({ kind: 'shapes', shapes }, x, y, [size, size], {
    angle: 10,
    ...rest,
    children: { '#label': text(words, 0, 0, size * 0.32, { colour: STAMP }) },
  })
}

const NIGHT = '#3a2a4d'

/** A toast, for a short message. Its label is the child `#label`. */
export function toast(words: string, x = 0, y = 0, options?: NodeOptions): Spec {
  const label = { kind: 'text', text: words, size: 34, wrap: 560 } as const
  const lines = textLines(label)
  const width = Math.max(...lines.map(line => textWidth(line, 34))) + 80
  const height = 36 + lines.length * 44
  const shapes: Shape[] = [{ box: [-width / 2, -height / 2, width, height], round: 38, fill: NIGHT, alpha: 0.92 }]
  return spec({ kind: 'shapes', shapes }, x, y, [width, height], {
    ...options,
    children: { '#label': text(lines.join('\n'), 0, 0, 34, { colour: PAPER, align: 'center', lineHeight: 44 }) },
  })
}
