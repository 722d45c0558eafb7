/** A hand that never touches anything: however long it thinks, it may lose one heart at most. */
import type { LevelFile } from '../file.ts'
import { play } from './play.ts'

const THOUGHT = 180

/** Complains if waiting costs more than one heart, as a game that runs by itself may be lost once. */
export function thinker(file: LevelFile): string[] {
  const game = play(file)
  game.stage.skip(THOUGHT)
  const [hearts, solved] = [game.count('wrong'), game.count('game_success1')]
  game.close()
  return [
    ...(hearts > 1 ? [`${hearts} hearts are lost by thinking for three minutes`] : []),
    ...(solved > 0 ? ['it solves itself while one thinks'] : []),
  ]
}
