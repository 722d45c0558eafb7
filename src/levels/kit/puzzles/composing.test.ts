/** Tests where the parts of a character may lie. */
import { expect, it } from 'vitest'
import type { Node } from '../../../engine/index.ts'
import { points } from '../scene/points.ts'
import { noTexts, play } from '../test/play.ts'
import { composing } from './composing.ts'

const scene = {}

it('equal parts of a character may change places', () => {
  const game = play<{ parts: Node[] }>(composing(1, { ...noTexts, scene, character: '森' }))
  const { parts } = game.nodes
  game.file.solve(game.finger, { ...game.nodes, parts: [parts[0], parts[2], parts[1]] } as never)
  game.stage.skip(3)
  expect(game.count('game_success1')).toBe(1)
  expect(game.count('wrong')).toBe(0)
  game.close()
})

it('a character is written once all its parts lie in the square', () => {
  const outcomes = Array.from({ length: 12 }, (_, seed) => {
    const game = play<{ parts: Node[]; submmitBtn: Node; frameRoot: Node }>(
      composing(1, { ...noTexts, scene, character: '种' }),
      { seed: seed + 1 },
    )
    const { parts, submmitBtn, frameRoot } = game.nodes
    game.finger.tap(submmitBtn)
    game.stage.skip(2)
    const empty = [game.count('game_success1'), game.count('wrong')]
    game.finger.drag(parts[0]!, frameRoot)
    game.finger.tap(submmitBtn)
    game.stage.skip(2)
    const half = [game.count('game_success1'), game.count('wrong')]
    game.close()
    return [...empty, ...half].join(' ')
  })
  expect(new Set(outcomes)).toEqual(new Set(['0 1 0 2']))
})

it.each([
  ['as one writes them, each in its half', '吃', '-82,60 82,60', true],
  ['each in its third', '哪', '-110,60 0,60 110,60', true],
  ['a little over the edge', '思', '0,175 0,-60', true],
  ['one higher than the other', '吃', '-82,100 82,20', true],
  ['changed over', '吃', '82,60 -82,60', false],
  ['with the upper one somewhat aside', '森', '-30,120 -90,0 70,10', true],
  ['with two of three at one side', '森', '-90,60 60,120 60,0', false],
  ['in a heap', '吃', '0,60 0,60', false],
] as const)('parts of a character %s', (_, character, places, isRight) => {
  const game = play<{ parts: Node[]; submmitBtn: Node }>(composing(1, { ...noTexts, scene, character }))
  const { parts, submmitBtn } = game.nodes
  points(places).forEach((place, i) => {
    game.finger.drag(parts[i]!, place)
  })
  game.finger.tap(submmitBtn)
  game.stage.skip(3)
  expect([game.count('game_success1'), game.count('wrong')]).toEqual(isRight ? [1, 0] : [0, 1])
  game.close()
})
