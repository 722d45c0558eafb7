import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { MyConstans } from '../data/index.ts'
import { Node, Stage } from '../engine/index.ts'
import { AudioManager, fw, Platform } from '../framework/index.ts'
import { AnimationComponent } from './AnimationComponent.ts'
import { MyAnimationTool } from './MyAnimationTool.ts'
import { typewriterLabel } from './typewriterLabel.ts'
import flyGoldView from './views/flyGoldView.ts'
import { TransformWidgetComponent, WidgetComponent } from './widget.ts'

let stage: Stage
let node: Node
const begin = (height = 1334) => {
  stage = new Stage(height)
  stage.onError = error => {
    throw error
  }
  node = stage.top.add(Object.assign(new Node('node'), { width: 100, height: 100 }))
}
beforeEach(() => begin())
afterEach(() => {
  fw.pf = undefined
  vi.restoreAllMocks()
})

const rounded = (...numbers: number[]) => numbers.map(number => Math.round(number * 100) / 100)

test('what comes to rest: popups, sheets, stamps, hops and flights', () => {
  const { showViewAnimation, showViewRiseFrombottom, sealAnimation, moveToTarget, scaleAppear } = MyAnimationTool
  const target = stage.top.add(new Node('target')).at(100, 200) as Node
  const arrived = vi.fn()
  const ends: [(node: Node) => void, number[]][] = [
    [showViewAnimation, [0, 0, 1, 255]],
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

test('a label counts down within 0.8 s; two pulses on one node add up', () => {
  node.look = { kind: 'text', text: '', size: 20, colour: '#000' }
  const seen = new Set<string>()
  node.attach({ update: () => void seen.add(node.text) })
  MyAnimationTool.labelChangeAnimation(stage.top, node, 5, 2)
  stage.skip(0.85)
  expect([...seen]).toEqual(['5', '4', '3', '2'])
  for (let i = 0; i < 2; i++) MyAnimationTool.scaleAnimation_continue(node, 0.1, 0.1, 0.5)
  stage.skip(0.5)
  expect(rounded(node.scaleX)).toEqual([1.2])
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
})

test.each([
  [25, 20],
  [3, 3],
  [0, 1],
])('of %i coins %i fly to their place, with one sound', (count, flying) => {
  const sound = vi.spyOn(AudioManager, 'PlayEffect')
  const root = flyGoldView.open(stage.top)
  const templates = root.children.length
  const { gold } = MyConstans.flyGoldKind
  Object(root.script).initData([gold], [{ x: 600, y: 1200 }], [count])
  stage.skip(0.5)
  const coins = root.children.slice(templates)
  expect(coins).toHaveLength(flying)
  stage.skip(0.7)
  for (let i = 0; i < 60 && coins[0]!.parent; i++) stage.step()
  expect(Math.hypot(coins[0]!.x - 225, coins[0]!.y - 533)).toBeLessThan(1)
  stage.skip(2)
  expect(root.children).toHaveLength(templates)
  expect(sound.mock.calls).toEqual([['a_flyGold']])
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
  expect([height / 2 - node.y - 50, other.scaleX]).toEqual([edge, scale])
})
