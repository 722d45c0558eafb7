import { afterEach, expect, it, vi } from 'vitest'
import { common } from '../../framework/common.ts'
import { testScene } from '../../framework/testScene.ts'
import heart from '../finish-flag/842.ts'
import door from '../finish-flag/849.ts'
import bubble from '../finish-flag/851.ts'
import { play } from './test/play.ts'

afterEach(() => {
  vi.restoreAllMocks()
  common.gameScene = undefined
})

it.each([
  ['a bouquet', heart, 'cashBouquet'],
  ['a strong man', door, 'magnet'],
  ['a crab', bubble, 'crab'],
] as const)('%s solves its level once the video was watched', (_, file, thing) => {
  vi.spyOn(common, 'getConditionByTag').mockReturnValue(true)
  let watched = () => {}
  common.gameScene = testScene({
    lookVideo(then) {
      watched = () => then?.(1)
    },
  })
  const game = play(file)
  game.finger.tap(game.nodes[thing as never])
  game.stage.skip(3)
  expect(game.events).toEqual([])
  watched()
  game.stage.skip(5)
  expect(game.count('game_success2')).toBe(1)
  expect(game.count('wrong')).toBe(0)
  game.close()
})
