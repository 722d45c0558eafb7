/** Counters and progress bars. */
import { type Node, type NodeOptions, type Shape, type Shapes, type Spec, spec } from '../../engine/index.ts'
import type { Art } from '../index.ts'
import { INK, PAPER } from '../palette.ts'
import { pic, text } from '../scene.ts'
import { roundButton } from './buttons.ts'
import { blend } from './shade.ts'

const shadowed = (width: number, height: number, fill: string): Shape[] => [
  { box: [-width / 2, -height / 2 - 6, width, height], round: height / 2, fill: INK, alpha: 0.22 },
  { box: [-width / 2, -height / 2, width, height], round: height / 2, fill, stroke: INK, width: 4 },
]

/** A counter: an icon over the left edge, a count (the child `#label`), and a green plus if a tap leads to more of it. */
export function pill(
  icon: Art,
  x: number,
  y: number,
  options: NodeOptions & { width?: number; plus?: boolean; count?: string } = {},
): Spec {
  const { width = 170, plus, count = '0', ...rest } = options
  return spec({ kind: 'shapes', shapes: shadowed(width, 64, PAPER) }, x, y, [width, 64], {
    ...rest,
    children: {
      '#icon': pic(icon, -width / 2 + 12, 0, 70),
      '#label': text(count, plus ? 4 : 14, 0, 38),
      ...(plus && { '#plus': roundButton('plus', width / 2 - 2, 0, { radius: 26 }) }),
    },
  })
}

const TRACK = '#efe1cb'
const fills = { orange: '#ffab2e', green: '#7ed06f' }

/** An empty bar keeps its first shape as well, since `setProgress` reads the fill colour from it. */
function filled(width: number, height: number, fill: string, fraction: number): Shapes {
  const length = fraction > 0 ? Math.max(height, width * Math.min(1, fraction)) : 0
  const shapes: Shape[] = [{ box: [0, -height / 2, length, height], round: Math.min(length, height) / 2, fill }]
  if (length > height * 1.5 && height > 20)
    shapes.push({ box: [height / 2, height * 0.2, length - height, 5], round: 2.5, fill: blend(fill, PAPER, 0.4) })
  return { kind: 'shapes', shapes }
}

const filling = (x: number, width: number, height: number, fill: string, fraction: number) =>
  spec(filled(width, height, fill, fraction), x, 0, [width, height], { anchor: [0, 0.5] })

/** A progress bar, filled from the left; `setProgress(node, 0.4, '2/5')` moves it. Its words are the child `#label`. */
export function progressBar(
  x: number,
  y: number,
  options: NodeOptions & { width: number; height?: number; fraction?: number; colour?: keyof typeof fills; words?: string },
): Spec {
  const { width, height = 30, fraction = 0, colour = 'orange', words = '', ...rest } = options
  const shapes: Shape[] = [
    { box: [-width / 2, -height / 2, width, height], round: height / 2, fill: TRACK, stroke: INK, width: 4 },
  ]
  return spec({ kind: 'shapes', shapes }, x, y, [width, height], {
    ...rest,
    children: {
      '#bar': filling(-width / 2 + 2, width - 4, height - 4, fills[colour], fraction),
      '#label': text(words, 0, 0, Math.min(30, height * 0.72), { outlineWidth: 0 }),
    },
  })
}

export function setProgress(bar: Node, fraction: number, words?: string) {
  const inner = bar.part('#bar')
  const fill = (inner.look as Shapes).shapes[0]!.fill!
  inner.show(filled(inner.width, inner.height, fill, fraction))
  if (words !== undefined) setLabel(bar, words)
}

/** The rank's icon and name, and a bar for the progress to the next rank; `setProgress` moves it, `setLabel` renames it. */
export function rankBar(
  icon: Art,
  words: string,
  x: number,
  y: number,
  options: NodeOptions & { width?: number; fraction?: number } = {},
): Spec {
  const { width = 300, fraction = 0, ...rest } = options
  const left = -width / 2 + 52
  const inner = width - 62
  const track: Shape = { box: [left, -13, inner, 26], round: 13, fill: TRACK }
  return spec({ kind: 'shapes', shapes: [...shadowed(width, 42, PAPER), track] }, x, y, [width, 42], {
    ...rest,
    children: {
      '#bar': filling(left, inner, 26, fills.green, fraction),
      '#icon': pic(icon, -width / 2 + 22, 4, 54),
      '#label': text(words, left + inner / 2, 0, 26, { outlineWidth: 0 }),
    },
  })
}

/** Sets the text of a part whose label is the child `#label`. */
export function setLabel(part: Node, words: string | number) {
  part.part('#label').text = String(words)
}
