/** The number that counting levels ask for, with its buttons: two rows that leave room for the mark under the number. */
import { box, drawing, group, text } from '../../art/scene.ts'
import type { More, Node, Shape, Spec } from '../../engine/index.ts'
import type { Finger } from './finger.ts'
import { pushButton } from './tiles.ts'

type Call = More['button']

const bar = (width: number, height: number): Shape => ({
  box: [-width / 2, -height / 2, width, height],
  round: 7,
  fill: '#ffffff',
})
const signs = { minusBtn: [bar(46, 14)], addBtn: [bar(46, 14), bar(14, 46)] }

const signButton = (name: keyof typeof signs, x: number, button: Call) =>
  drawing(
    [
      { box: [-49, -49, 98, 90], round: 26, fill: '#3a86bd' },
      { box: [-49, -41, 98, 90], round: 26, fill: '#61b8f0' },
    ],
    x,
    58,
    [98, 98],
    { button },
    { '#sign': drawing(signs[name], 0, 4, [46, 46]) },
  )

function panel<const Label extends string>(label: Label, y: number, calls: Record<'clear' | 'minus' | 'add' | 'ok', Call>) {
  const number = { [label]: text('0', 0, 2, 66) } as { [name in Label]: Spec }
  return group(0, y, {
    '#plate': box(0, 0, 650, 234, { fill: '#fff6dc', round: 40, opacity: 225 }),
    answerBox: box(0, 58, 160, 98, { fill: '#ffffff', line: '#e6c48a', round: 26 }, number),
    minusBtn: signButton('minusBtn', -150, calls.minus),
    addBtn: signButton('addBtn', 150, calls.add),
    clearBtn: pushButton('清除', -215, -54, 180, { face: '#b7a08d', foot: '#8d7764', button: calls.clear }),
    okBtn: pushButton('确定', 215, -54, 180, { button: calls.ok }),
  })
}

/** For finish-flag levels: `l.counter(n.resultLabel, 7)`. */
export const counterPanel = (y = -318) =>
  panel('resultLabel', y, { clear: ['touchBtn', '0'], minus: ['touchBtn', '-1'], add: ['touchBtn', '1'], ok: ['sureBtn'] })

/** For option-flag levels: `l.counter(n.count, 6)`. */
export const countPanel = (y = -318) =>
  panel('count', y, { clear: ['onClearBtn'], minus: ['onMinusBtn'], add: ['onAddBtn'], ok: ['onOkBtn'] })

type Buttons = Record<'clearBtn' | 'addBtn' | 'okBtn', Node>

/** Test gestures of a level with one of these panels: the answer, and a number that a hasty player would give. */
export const counting = (answer: number, hasty: number) => ({
  solve(f: Finger, n: Buttons) {
    f.tap(n.clearBtn)
    f.tap(n.addBtn, answer)
    f.tap(n.okBtn)
  },
  fail(f: Finger, n: Buttons) {
    f.tap(n.addBtn, hasty)
    f.tap(n.okBtn)
  },
})
