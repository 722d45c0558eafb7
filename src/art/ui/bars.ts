/** Counts and progress. */
import type { Component, More, Node, Shape, Spec } from '../../engine/index.ts'
import { spec } from '../../engine/index.ts'
import type { Art } from '../index.ts'
import { BADGE, INK, PAPER } from '../palette.ts'
import { pic, text } from '../scene.ts'
import { type Call, roundButton } from './buttons.ts'

/** An icon over the left edge, a count, and a green plus where more can be had. The count is the child `#label`. */
export function pill(icon: Art, x: number, y: number, more: More & { width?: number; plus?: Call; count?: string } = {}): Spec {
  const { width = 170, plus, count = '0', ...rest } = more
  const shapes: Shape[] = [
    { box: [-width / 2, -38, width, 64], round: 32, fill: INK, opacity: 0.22 },
    { box: [-width / 2, -32, width, 64], round: 32, fill: PAPER, stroke: INK, width: 4 },
  ]
  return spec({ kind: 'shapes', shapes }, x, y, [width, 64], rest, {
    '#icon': pic(icon, -width / 2 + 10, 1, 70),
    '#label': text(count, plus ? -2 : 10, 0, 38),
    ...(plus && { '#plus': roundButton('plus', width / 2 - 8, 0, plus, { radius: 26 }) }),
  }) as Spec
}

/** Fills from the left; `setProgress(node, 0.4)` moves it. */
export function progressBar(
  x: number,
  y: number,
  width: number,
  share = 0,
  more: More & { height?: number; fill?: string } = {},
): Spec {
  const { height = 30, fill = '#ffab2e', ...rest } = more
  return spec(
    {
      kind: 'shapes',
      shapes: [{ box: [-width / 2, -height / 2, width, height], round: height / 2, fill: PAPER, stroke: INK, width: 4 }],
    },
    x,
    y,
    [width, height],
    rest,
    {
      '#bar': spec(barLook(width - 8, height - 8, fill, share), -width / 2 + 4, 0, [width - 8, height - 8], {
        anchor: [0, 0.5],
        tint: '#ffffff',
      }),
    },
  ) as Spec
}

const barLook = (width: number, height: number, fill: string, share: number) => {
  const length = Math.max(share <= 0 ? 0 : height, width * Math.min(1, share))
  const shapes: Shape[] = length === 0 ? [] : [{ box: [0, -height / 2, length, height], round: height / 2, fill }]
  return { kind: 'shapes' as const, shapes }
}

export function setProgress(bar: Node, share: number, fill = '#ffab2e') {
  const inner = bar.child('#bar')!
  inner.show(barLook(inner.width, inner.height, fill, share))
}

/** One dot a level: done, current, to come. */
export function dots(count: number, done: number, gap = 34): Shape[] {
  return Array.from({ length: count }, (_, i) => ({
    circle: [(i - (count - 1) / 2) * gap, 0, i === done ? 12 : 9] as const,
    fill: i < done ? '#43c463' : i === done ? BADGE : PAPER,
    stroke: INK,
    width: 3,
  }))
}

/** Words of a part that carries them in its child `#label`. */
export function setLabel(part: Node, words: string | number) {
  part.child('#label')!.text = String(words)
}

/** Swells now and then, to be noticed. */
export class Beckon implements Component {
  private time = 0
  constructor(
    private size = 0.06,
    private seconds = 1.1,
  ) {}
  update(seconds: number, node: Node) {
    this.time += seconds
    node.swell = 1 + this.size * Math.max(0, Math.sin((this.time * 2 * Math.PI) / this.seconds))
  }
}
