import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { MyConstans } from '../data/index.ts'
import { Node, Stage } from '../engine/index.ts'
import { AudioManager } from '../framework/index.ts'
import { MyAnimationTool } from './MyAnimationTool.ts'
import flyGoldView from './views/flyGoldView.ts'

let stage: Stage
beforeEach(() => {
  stage = new Stage()
})
afterEach(() => void vi.restoreAllMocks())

test('two pulses on one node add up', () => {
  const node = stage.top.add(new Node('node'))
  for (let i = 0; i < 2; i++) MyAnimationTool.scaleAnimation_continue(node, 0.1, 0.1, 0.5)
  stage.skip(0.5)
  expect(node.scaleX).toBeCloseTo(1.2)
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
