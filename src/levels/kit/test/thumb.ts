/** A hand whose thumb rests at the card's edge, as it holds the phone: other fingers must solve the level all the same. */
import type { LevelFile } from '../file.ts'
import { play, solved, tries } from './play.ts'

const RESTING = 9
const edges = [
  [-346, -60],
  [346, -60],
  [-346, -300],
  [346, -300],
] as const

export function thumb(file: LevelFile): string[] {
  const deaf = edges.filter(([x, y]) => {
    const game = play(file)
    const point = game.root.toWorld({ x, y })
    game.stage.touch('start', RESTING, point.x, point.y)
    game.stage.skip(0.5)
    tries(game, 3)
    game.close()
    return !solved(game)
  })
  return deaf.length > 0
    ? [`cannot be solved while a thumb rests at ${deaf.join(' or ')}: “Several fingers” in src/levels/kit/README.md`]
    : []
}
