/** The solution, played by a hand that knows only the picture: where the rules are narrower than the drawing, they resist it. */
import { seededRandom } from '../../../engine/index.ts'
import type { LevelFile } from '../file.ts'
import { noteGestures, tryGestures } from './byPlace.ts'
import { Hand } from './hand.ts'
import { play, solved, tries } from './play.ts'

export interface HandScore {
  games: number
  /** How many games were solved at the first try, and how many within three tries. */
  first: number
  won: number
  /** Hearts lost in all games, although the hand had the right idea. */
  hearts: number
  /** The right idea failed in a game, or cost too many hearts. */
  resists: boolean
  /** What stopped the hand last. */
  why?: string
  /** The gestures of each game in which the hand failed or lost a heart, for `--try`. */
  lost: string[]
}

export function byHand(file: LevelFile, games = 12): HandScore {
  const score: HandScore = { games, first: 0, won: 0, hearts: 0, resists: false, lost: [] }
  for (let seed = 1; seed <= games; seed++) {
    const random = seededRandom(seed * 7919)
    const game = play(file, { seed, finger: (stage, root) => new Hand(stage, root, random) })
    const gestures = noteGestures(game)
    score.why = tries(game, 1) ?? score.why
    if (!solved(game) || game.count('wrong') > 0) score.lost.push(gestures.join(' ; '))
    if (solved(game)) score.first++
    else score.why = tries(game, 2) ?? score.why
    if (solved(game)) score.won++
    score.hearts += game.count('wrong')
    game.close()
  }
  score.resists = score.won < games || score.hearts > games / 4
  return score
}

/** A complaint, with gestures that show the fault, if the level resists the right idea. */
export function resistance(file: LevelFile, { games, won, hearts, resists, why, lost }: HandScore) {
  if (!resists) return []
  const game = play(file)
  const solution = noteGestures(game)
  tries(game, 1)
  game.close()
  const works = (gestures: string) => /^solved.* 0$/.test(tryGestures(file, gestures))
  // Gestures of a solution that needs waiting in between cannot be replayed.
  const failed = works(solution.join(' ; ')) && lost.find(gestures => !works(gestures))
  const remedy = failed ? `widen the rule until --try '${failed}' solves it and costs nothing` : 'widen the rule to what is drawn'
  return [`resists the right idea: ${won} of ${games} games won, ${hearts} hearts lost${why ? ` (${why})` : ''}; ${remedy}`]
}
