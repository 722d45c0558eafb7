/** Rules of single levels that neither their solution nor their wrong answer reaches. */
import { expect, it } from 'vitest'
import type { Node } from '../../engine/index.ts'
import couples from '../click-event/1171.ts'
import clay from '../finish-flag/1057.ts'
import hotPot from '../finish-flag/1098.ts'
import basket from '../option-flag/192.ts'
import goal from '../scene-state/1299.ts'
import { play, solve } from './test/play.ts'

it('a line to the wrong pupil takes the finished ones with it', () => {
  const game = play<Record<'boy1' | 'boy2' | 'girl1', Node> & { lines: Node[] }>(couples)
  const { boy1, boy2, girl1, lines } = game.nodes
  const shown = () => lines.filter(line => line.active).length
  game.finger.drag(boy1, girl1)
  game.finger.drag(boy2, [0, -145])
  expect(shown()).toBe(1)
  expect(game.count('wrong')).toBe(0)
  game.finger.drag(boy2, girl1)
  expect(shown()).toBe(0)
  expect(game.count('wrong')).toBe(1)
  game.close()
})

it('a clay part taken off its spot again does not count', () => {
  const game = play<Record<'pieces' | 'spots', Node[]>>(clay)
  const { pieces, spots } = game.nodes
  const putOnSpot = (i: number) => game.finger.drag(pieces[i]!, spots[i]!)
  putOnSpot(0)
  game.finger.drag(pieces[0]!, [-250, -400])
  putOnSpot(1)
  putOnSpot(2)
  game.stage.skip(3)
  expect(game.count('game_success1')).toBe(0)
  expect(game.count('wrong')).toBe(0)
  putOnSpot(0)
  game.stage.skip(3)
  expect(game.count('game_success1')).toBe(1)
  game.close()
})

it('whatever misses the hot pot starts it anew, with an empty pot', () => {
  const game = play<{ pot: Node; things: Node[] }>(hotPot)
  const { pot, things } = game.nodes
  const caught = () => things.filter(node => node.parent === pot).length
  game.stage.skip(1.1)
  // The first thing is caught, the second falls beside the pot.
  game.stage.skip(5, () => {
    pot.x = things[0]!.x
    return caught() === 1
  })
  game.stage.skip(5, () => {
    pot.x = things[1]!.x > 0 ? -226 : 226
    return game.count('wrong') === 1
  })
  expect(caught()).toBe(1)
  expect(game.count('wrong')).toBe(1)
  game.stage.skip(1)
  expect(caught()).toBe(0)
  expect(pot.x).toBe(0)
  expect(things.filter(node => node.active).length).toBe(0)
  game.stage.skip(1)
  expect(things[0]!.active).toBe(true)
  game.close()
})

it.each([
  ['throw', basket],
  ['kick', goal],
])('after a failed %s the right one succeeds as soon as the cross has gone', (_, file) => {
  const game = play(file)
  if (file.fail !== 'none') file.fail(game.finger, game.nodes)
  game.stage.skip(3, () => game.count('wrong') === 1)
  game.stage.skip(0.65)
  solve(game)
  expect(game.count('game_success2')).toBe(1)
  expect(game.count('wrong')).toBe(1)
  game.close()
})
