import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { Node, Stage } from '../../engine/index.ts'
import { fw, Platform } from '../../framework/index.ts'
import { AnimationComponent } from './AnimationComponent.ts'
import { unusedMovements } from './movements.ts'
import { changeToChineseNumbers, getRandomStr2, keepTwoDecimal, keepTwoDecimalFull, setDecimals } from './numbers.ts'
import { typewriterLabel } from './typewriterLabel.ts'
import { TransformWidgetComponent, WidgetComponent } from './widgets.ts'

let stage: Stage
let node: Node
const begin = (height = 1334) => {
  stage = new Stage(height)
  node = stage.top.add(Object.assign(new Node('node'), { width: 100, height: 100 }))
}
beforeEach(() => begin())
afterEach(() => {
  fw.pf = undefined
  vi.restoreAllMocks()
})

const rounded = (...numbers: number[]) => numbers.map(number => Math.round(number * 100) / 100)

test('what comes to rest: sheets, stamps, hops and flights', () => {
  const { showViewRiseFrombottom, sealAnimation, moveToTarget, scaleAppear } = unusedMovements
  const target = stage.top.add(new Node('target')).at(100, 200)
  const arrived = vi.fn()
  const ends: [(node: Node) => void, number[]][] = [
    [showViewRiseFrombottom, [0, -667, 1, 255]],
    [node => sealAnimation(node), [0, 0, 1, 255]],
    [node => scaleAppear(node, 0, 0.5, 0.1, arrived), [0, 0, 1, 255]],
    [node => moveToTarget(node, target, arrived), [0, 0, 1, 255]],
  ]
  for (const [move, end] of ends) {
    begin()
    stage.top.add(target)
    move(node)
    stage.skip(1)
    expect(rounded(node.x, node.y, node.scaleX, node.opacity)).toEqual(end)
  }
  expect(arrived).toHaveBeenCalledTimes(2)
  expect(node.active).toBe(false)
})

test('a label counts down within 0.8 s', () => {
  node.look = { kind: 'text', text: '', size: 20, colour: '#000' }
  const seen = new Set<string>()
  node.attach({ update: () => void seen.add(node.text) })
  unusedMovements.labelChangeAnimation(stage.top, node, 5, 2)
  stage.skip(0.85)
  expect([...seen]).toEqual(['5', '4', '3', '2'])
})

test('a loop runs while its node is in sight, and leaves it at rest', () => {
  node.attach(new AnimationComponent({ animationType: 'SHAKE_ANIM', duration: 0.4, rotateTime: 1, rotateDegree: 8 }))
  const angles = [0.1, 0.2, 0.3].map(() => {
    stage.skip(0.1)
    return Math.round(node.angle)
  })
  expect(angles).toEqual([8, 0, -8])
  node.active = false
  expect(node.angle).toBe(0)
})

test('a text writes itself, a character every 0.05 s, and tells when it is done', () => {
  node.look = { kind: 'text', text: '好学生', size: 20, colour: '#000' }
  const done = vi.fn()
  const writer = new typewriterLabel(node)
  expect(node.text).toBe('')
  writer.showAnimation(done)
  const seen = [0.05, 0.1, 0.15, 0.2].map(() => {
    stage.skip(0.05)
    return [node.text, done.mock.calls.length]
  })
  expect(seen).toEqual([
    ['好', 0],
    ['好学', 0],
    ['好学生', 0],
    ['好学生', 1],
  ])
  const write = () => {
    writer.showAnimation()
    stage.skip(0.1)
    const midway = node.text
    writer.showAnimation()
    stage.skip(0.2)
    return [midway, node.text]
  }
  expect(write(), 'begun anew midway, it loses nothing').toEqual(['好学', '好学生'])
  node.text = '好老师'
  expect(write()).toEqual(['好老', '好老师'])
})

test.each<[height: number, platform: number | undefined, edge: number, scale: number]>([
  [1334, undefined, 20, 1],
  [1500, undefined, 90, 2],
  [1334, Platform.OPPO_GAME, 20, 2],
])('on a screen %i high (host %s) a node keeps %i from the edge', (height, platform, edge, scale) => {
  begin(height)
  fw.pf = platform
  const other = stage.top.add(Object.assign(new Node('other'), { width: 100, height: 100 }))
  node.attach(new WidgetComponent(node, { top: 20 }, { top: 90 }))
  other.attach(new TransformWidgetComponent(other, { scale: { x: 2, y: 2 } }))
  stage.step()
  expect(height / 2 - node.y - 50).toBe(edge)
  expect(other.scaleX).toBe(scale)
})

test.each<[string, unknown, unknown]>([
  ['two decimals', [keepTwoDecimalFull(3), keepTwoDecimalFull('3.146'), keepTwoDecimalFull('x')], ['3.00', '3.15', '']],
  ['as a number', [keepTwoDecimal(2.345), keepTwoDecimal('x')], [2.35, 0]],
  ['without idle zeros', setDecimals(2.5, 2), '2.5'],
  ['a text without l, O and o', /^[1-9a-km-np-zA-NP-Z]{500}$/.test(getRandomStr2(500)), true],
  ['numerals', [0, 10, 11, -1].map(changeToChineseNumbers), ['零', '十', '', '']],
])('%s', (_, result, wanted) => expect(result).toEqual(wanted))
