/*
 * Plays levels that ask for two fingers and checks what solves them and what it costs. The
 * gestures come from a written path, from the on-screen button, or from a pinch beside a resting
 * finger.
 */
import { expect, it } from 'vitest'
import type { Node } from '../../../engine/index.ts'
import { fw } from '../../../framework/fw.ts'
import egg from '../../finish-flag/552.ts'
import cloud from '../../finish-flag/640.ts'
import chests from '../../finish-flag/1066.ts'
import { tryGestures } from '../test/byPlace.ts'
import { play } from '../test/play.ts'

// Fingers are divided by a bar. In the first row they start 5 apart sideways and 60 in height,
// less than the 0.3 * 60 = 18 that `sideBySide` asks for; in the second, 40 exceeds 0.3 * 80 = 24.
it.each([
  ['above each other do not', '0,120 0,170 | 5,60 5,10', 'not solved'],
  ['aslant do', '-20,130 -30,160 | 20,50 30,20', 'solved by gesture 1'],
  ['that start above each other and go aside do', '0,130 -70,130 | 0,60 70,60', 'solved by gesture 1'],
])('two fingers %s part what is parted sideways', (_, gesture, end) => {
  expect(tryGestures(cloud, gesture)).toBe(`${end}, hearts lost: 0`)
})

it('the button that stands for two fingers can be pressed again if it came too late', () => {
  // Set only while the level is being built, then reset so that later tests do not inherit it.
  fw.TestMode = true
  const game = play(egg)
  fw.TestMode = false
  const press = () => game.finger.tap(game.root.part('resultControl'))
  game.finger.wait(6.2)
  press()
  expect(game.level.isEnd).toBe(false)
  expect(game.count('wrong')).toBe(1)
  game.finger.wait(2)
  press()
  expect(game.level.isEnd).toBe(true)
  game.close()
})

it('two fingers open the cupboard; one and a thumb that rests at the edge only show who lives there', () => {
  const game = play<Record<'cupboard' | 'box', Node>>(chests)
  const { cupboard, box } = game.nodes
  const thumb = game.root.toWorld({ x: 346, y: -60 })
  // This finger is never lifted, so it stays down during both the swipe and the pinch.
  game.stage.touch('start', 9, thumb.x, thumb.y)
  game.finger.swipe(cupboard, 60, 0)
  game.stage.skip(1)
  expect(cupboard.active).toBe(true)
  expect(box.active).toBe(false)
  game.finger.pinch(cupboard, 40, 120)
  game.stage.skip(1)
  expect(cupboard.active).toBe(false)
  expect(box.active).toBe(true)
  expect(game.count('wrong')).toBe(0)
  game.close()
})
