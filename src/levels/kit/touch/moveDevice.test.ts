import { expect, test } from 'vitest'
import soda from '../../scene-state/1297.ts'
import { play } from '../test/play.ts'
import { device } from './moveDevice.ts'

test('a motion sensor that tells nothing gets a button, which goes as soon as it does', () => {
  const game = play(soda)
  const button = game.root.part('resultControl')
  const shows = (seconds: number) => {
    game.stage.skip(seconds)
    return button.active
  }
  expect([shows(3), shows(5)]).toEqual([false, true])
  device.feel(false)
  expect(shows(10), 'the player has allowed it').toBe(false)
  game.close()

  const silent = play(soda)
  silent.stage.skip(8)
  silent.finger.tap(silent.root.part('resultControl'))
  silent.stage.skip(3)
  expect(silent.count('game_success1')).toBe(1)
  silent.close()
})
