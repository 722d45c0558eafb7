/** The panel of counting levels: a number and its buttons, in two rows that leave room for the mark under the number. */
import { box, drawing, group, text } from '../../../art/scene.ts'
import type { Box, Node, NodeOptions, Shape } from '../../../engine/index.ts'
import { LEVEL_CARD } from '../../levelCard.ts'
import { pushButton } from '../scene/tiles.ts'
import type { Finger } from '../test/finger.ts'

const bar = (width: number, height: number): Shape => ({
  box: [-width / 2, -height / 2, width, height],
  round: 7,
  fill: '#ffffff',
})
const signs = { minusBtn: [bar(46, 14)], addBtn: [bar(46, 14), bar(14, 46)] }

const signButton = (name: keyof typeof signs, x: number, button: NodeOptions['button']) =>
  drawing(
    [
      { box: [-49, -49, 98, 90], round: 26, fill: '#3a86bd' },
      { box: [-49, -41, 98, 90], round: 26, fill: '#61b8f0' },
    ],
    x,
    58,
    [98, 98],
    { button, children: { '#sign': drawing(signs[name], 0, 4, [46, 46]) } },
  )

/** Bounds for things that are to be counted: behind the panel nobody would find them. */
export const aboveCounter: Box = { ...LEVEL_CARD, y: -160, height: LEVEL_CARD.y + LEVEL_CARD.height + 160 }

/** The panel for entering a number. It works once the rules have called `l.counter(n.resultLabel, 7)`. */
export const counterPanel = () =>
  group(0, -318, {
    children: {
      '#plate': box(0, 0, 650, 234, { fill: '#fff6dc', round: 40, opacity: 225 }),
      answerBox: box(0, 58, 160, 98, {
        fill: '#ffffff',
        line: '#e6c48a',
        round: 26,
        children: { resultLabel: text('0', 0, 2, 66) },
      }),
      minusBtn: signButton('minusBtn', -150, ['onMinusBtn']),
      addBtn: signButton('addBtn', 150, ['onAddBtn']),
      clearBtn: pushButton('清除', -215, -54, 180, { face: '#b7a08d', foot: '#8d7764', button: ['onClearBtn'] }),
      okBtn: pushButton('确定', 215, -54, 180, { button: ['onOkBtn'] }),
    },
  })

type Buttons = Record<'clearBtn' | 'addBtn' | 'okBtn', Node>

/** Test gesture: enters a number on a `counterPanel` and confirms it. */
export function enterCount(f: Finger, n: Buttons, count: number) {
  f.tap(n.clearBtn)
  f.tap(n.addBtn, count)
  f.tap(n.okBtn)
}

/** Test gestures for a level that takes nothing but the right number: that, and one that a hasty player would give. */
export const counting = (answer: number, hasty: number) => ({
  solve: (f: Finger, n: Buttons) => enterCount(f, n, answer),
  fail: (f: Finger, n: Buttons) => enterCount(f, n, hasty),
})
