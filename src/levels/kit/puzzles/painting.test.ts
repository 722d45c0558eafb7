/** Tests how a dropper is led, however fast. */
import { expect, it } from 'vitest'
import type { Node } from '../../../engine/index.ts'
import { noTexts, play } from '../test/play.ts'
import { painting } from './painting.ts'

const open = () =>
  play<Record<'grip' | 'board' | 'bulb', Node>>(
    painting(1, {
      ...noTexts,
      scene: {},
      colours: ['#3BD7B8', '#FFB468', '#3C321E'],
      order: [1, 2, 0],
      areas: [0, 1, 2].map(i => [{ box: [-290 + i * 116, -180, 116, 360] as const }]),
    }),
  )

it('a dropper that is carried to the picture drinks where its tip lies', () => {
  const game = open()
  const { grip } = game.nodes
  game.finger.swipe(grip, 20, 420)
  expect((game.root.script as unknown as { fillTable: number[] }).fillTable).toEqual([-1, 2, 0])
  game.close()
})

it('a dropper goes where one taps, however fast', () => {
  const game = open()
  game.finger.wait = () => {}
  game.file.solve(game.finger, game.nodes)
  game.stage.skip(6)
  expect(game.count('game_success1')).toBe(1)
  expect(game.count('wrong')).toBe(0)
  game.close()
})

it('the dropper is squeezed at each lift, however fast, and is round again afterwards', () => {
  const game = open()
  const { board, bulb } = game.nodes
  for (const x of [-232, -116]) game.finger.draw(board, [[x, -25]])
  for (const pause of [0.05, 0.4]) {
    game.stage.skip(pause)
    expect(bulb.scaleX).toBeLessThan(0.8)
  }
  game.stage.skip(0.5)
  expect([bulb.scaleX, bulb.scaleY]).toEqual([1, 1])
  game.close()
})
