/** Checkboxes, switches, tabs, and tiles that lead to other pages. */
import { type Node, type NodeOptions, type Shape, type Shapes, type Spec, spec, textWidth } from '../../engine/index.ts'
import type { Art } from '../index.ts'
import { buttons, INK, INSET, PAPER, RIGHT } from '../palette.ts'
import { pic, text } from '../scene.ts'
import { rimOf } from './shade.ts'

/** The engine finds a toggle's tick by the name `mark`. Scene keys must be unique, so it is renamed from `#mark` on set-up. */
const markable = (mark: Spec, options: NodeOptions): [NodeOptions, Record<string, Spec>] => [
  {
    ...options,
    setUp(node) {
      node.part('#mark').name = 'mark'
      options.setUp?.(node)
    },
  },
  { '#mark': mark },
]

/** A checkbox with a label; `toggle(n.box, false, changed)` makes it work. On a dark backdrop it needs a `ground`. */
export function checkBox(
  words: string,
  x: number,
  y: number,
  options: NodeOptions & { size?: number; ground?: string } = {},
): Spec {
  const { size = 32, ground, ...others } = options
  const width = textWidth(words, size) + 64
  const box = -width / 2 + 24
  const tick: Shape = { path: 'M-13,1 L-3,12 L15,-13', stroke: RIGHT, width: 9 }
  const [rest, children] = markable(spec({ kind: 'shapes', shapes: [tick] }, box, 0, [46, 46]), others)
  const shapes: Shape[] = [{ box: [box - 23, -23, 46, 46], round: 12, fill: PAPER, stroke: INK, width: 4 }]
  if (ground) shapes.unshift({ box: [-width / 2 - 20, -38, width + 40, 76], round: 38, fill: ground })
  return spec({ kind: 'shapes', shapes }, x, y, [width, 46], {
    area: [width + 40, 88],
    ...rest,
    children: {
      '#label': text(words, 32, 0, size, { outlineWidth: 0 }),
      ...children,
    },
  })
}

const track = (fill: string, knob: number): Shape[] => [
  { box: [-56, -32, 112, 58], round: 29, fill: INK, alpha: 0.22 },
  { box: [-56, -27, 112, 58], round: 29, fill, stroke: INK, width: 4 },
  { circle: [knob, 2, 25], fill: PAPER, stroke: INK, width: 4 },
]

/** An on/off switch; `toggle(n.sound, true, changed)` makes it work. */
export function onOff(x: number, y: number, options: NodeOptions = {}): Spec {
  const on = spec({ kind: 'shapes', shapes: track(buttons.go, 27) }, 0, 0, [112, 58])
  const [rest, children] = markable(on, options)
  return spec({ kind: 'shapes', shapes: track('#cdbfa8', -27) }, x, y, [112, 58], { area: [130, 96], ...rest, children })
}

const PALE = '#d9c3a0'
const tabLook = (width: number, height: number, fill: string): Shapes => {
  const [x, y, r] = [width / 2, height / 2, 26]
  const path = `M${-x},${y} V${r - y} Q${-x},${-y} ${r - x},${-y} H${x - r} Q${x},${-y} ${x},${r - y} V${y} Z`
  return { kind: 'shapes', shapes: [{ path, fill, stroke: INK, width: 4 }] }
}

/** The tab of a page, on its panel's upper edge; `showTab(node, true)` brings it to the front. */
export function tab(words: string, x: number, y: number, options: NodeOptions & { width?: number; height?: number } = {}): Spec {
  const { width = 236, height = 84, ...rest } = options
  const [off, on] = [tabLook(width, height, PALE), tabLook(width, height, buttons.ribbon)]
  return spec(off, x, y, [width, height], {
    ...rest,
    frames: [on],
    children: { '#label': text(words, 0, 0, 42, { colour: PAPER, outline: rimOf(PALE), outlineWidth: 5 }) },
  })
}

export function showTab(node: Node, isOpen: boolean) {
  node.frame(isOpen ? 1 : 0)
  node.part('#label').restyle({ outline: rimOf(isOpen ? buttons.ribbon : PALE) })
}

/** A tile that leads to another page: an icon above a name, on a pale ground. */
export function pageTile(icon: Art, words: string, x: number, y: number, options: NodeOptions = {}): Spec {
  const shapes: Shape[] = [{ box: [-65, -63, 130, 126], round: 28, fill: INSET }]
  return spec({ kind: 'shapes', shapes }, x, y, [130, 126], {
    ...options,
    children: {
      '#icon': pic(icon, 0, 18, 66),
      '#label': text(words, 0, -38, 30, { outlineWidth: 0 }),
    },
  })
}
