/** Rows of dots: the questions of a lesson, the pages of a list. */
import { type Node, type NodeOptions, type Shape, type Shapes, type Spec, spec, textWidth } from '../../engine/index.ts'
import { buttons, CREAM, INK, PAPER, SOFT_INK } from '../palette.ts'
import { text } from '../scene.ts'
import { lettersOn } from './shade.ts'

const states = ['next', 'now', 'right', 'wrong'] as const
export type StepState = (typeof states)[number]

const NOW = '#ff9d2e'
const fills: Record<StepState, string> = { next: '#e8d9c3', now: NOW, right: '#5bc26a', wrong: '#f05a5a' }
const signs: Partial<Record<StepState, string>> = { right: 'M-10,0 L-3,8 L11,-8', wrong: 'M-8,-8 L8,8 M8,-8 L-8,8' }

const disc = (state: StepState): Shapes => {
  const path = signs[state]
  const shapes: Shape[] = [{ circle: [0, 0, 24], fill: fills[state], stroke: INK, width: 4 }]
  return { kind: 'shapes', shapes: path ? [...shapes, { path, stroke: PAPER, width: 6.5 }] : shapes }
}

/** One dot of a row: to come, current, solved or failed. */
export const step = (number: number, x: number, y: number, options: NodeOptions = {}): Spec =>
  spec(disc('next'), x, y, [48, 48], {
    ...options,
    frames: states.map(disc).slice(1),
    children: { '#label': text(String(number), 0, 0, 28, { colour: SOFT_INK }) },
  })

export function showStep(dot: Node, state: StepState) {
  dot.frame(states.indexOf(state))
  const label = dot.part('#label')
  label.active = !signs[state]
  const letters = state === 'now' ? lettersOn(NOW, 28) : { colour: SOFT_INK, outline: undefined }
  label.restyle(letters)
}

/** A name with its steps, such as a lesson with three questions; `showSteps(node, ['right', 'now', 'next'])`. */
export function stepsPill(words: string, x: number, y: number, count: number, options: NodeOptions = {}): Spec {
  const size = 32
  const gap = 62
  const labelWidth = textWidth(words, size)
  const width = labelWidth + count * gap + 100
  const first = width / 2 - 24 - count * gap + gap / 2
  const shapes: Shape[] = [
    { box: [-width / 2, -39, width, 66], round: 33, fill: INK, alpha: 0.22 },
    { box: [-width / 2, -33, width, 66], round: 33, fill: CREAM, stroke: INK, width: 4 },
  ]
  return spec({ kind: 'shapes', shapes }, x, y, [width, 66], {
    ...options,
    children: {
      '#label': text(words, (first - 24 - width / 2) / 2 + 4, 0, size, { outlineWidth: 0 }),
      ...Object.fromEntries(Array.from({ length: count }, (_, i) => [`#step${i}`, step(i + 1, first + i * gap, 0)])),
    },
  })
}

export function showSteps(pill: Node, shown: readonly StepState[]) {
  for (const [i, state] of shown.entries()) showStep(pill.part(`#step${i}`), state)
}

/** Dots that show which of several pages is open. */
export function pageDots(count: number, current: number): Shapes {
  const shapes = Array.from({ length: count }, (_, i): Shape => {
    return { circle: [(i - (count - 1) / 2) * 30, 0, 9], fill: i === current ? buttons.ribbon : '#dccdb6' }
  })
  return { kind: 'shapes', shapes }
}
