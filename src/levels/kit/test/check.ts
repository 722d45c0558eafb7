/** Plays a level without a browser: its solution, its wrong answers, a player's hand and random fingers. */
import type { LevelFile } from '../file.ts'
import { isAnswered } from './answered.ts'
import { careless } from './careless.ts'
import { closing } from './closing.ts'
import { clumsy } from './clumsy.ts'
import { evenly } from './evenly.ts'
import { fleetingWords, wordsIn } from './fleeting.ts'
import { idleGestures, idleWrongs } from './idle.ts'
import { coveredFaces, layout, tightRemarks, tightWords } from './layout.ts'
import { monkey } from './monkey.ts'
import { type Game, play } from './play.ts'
import { reason } from './reason.ts'
import { byHand, resistance } from './resistance.ts'
import { thinker } from './thinker.ts'
import { thumb } from './thumb.ts'
import { weakPhone } from './weakPhone.ts'

/** Seconds after a wrong answer within which the scene's own words are back, also where people say several things in turn. */
const BACK = 10

export interface Games {
  /** How many games a simulated player plays who knows only the picture. */
  hands: number
  /** How many games are played by random fingers. */
  random: number
  /** How many games are played by a hand that takes hold of what the solution never touches. */
  thoughtless?: number
}

/** Runs all automatic checks of a level: returns complaints, and how the simulated player fared. */
export function examine(file: LevelFile, { hands, random, thoughtless = 0 }: Games) {
  const score = byHand(file, hands)
  const games = Array.from({ length: random }, (_, seed) => monkey(file, seed))
  const complaints = [
    ...replay(file),
    ...idleGestures(file),
    ...idleWrongs(file),
    ...layout(file),
    ...resistance(file, score),
    ...games.flat().slice(0, 3),
    ...(thoughtless > 0
      ? [
          ...careless(file, thoughtless),
          ...clumsy(file),
          ...evenly(file),
          ...thinker(file),
          ...closing(file, thoughtless),
          ...thumb(file),
          ...weakPhone(file),
        ]
      : []),
  ]
  return { complaints, score }
}

/** Complaints about the solution and the wrong answers; none if all is well. */
export const replay = (file: LevelFile) => [...replaySolution(file), ...replayWrongAnswer(file)]

const replaySolution = (file: LevelFile) =>
  attempt(file, 'solution', game => {
    const fleeting = fleetingWords(game)
    game.stage.skip(0.7)
    const isSolvedOnce = game.count('game_success1') === 1 && game.count('game_success2') === 1
    return [
      ...(isSolvedOnce ? [] : ['the solution does not solve it, once']),
      ...(game.count('wrong') > 0 ? ['the solution is told to be wrong'] : []),
      ...coveredFaces(game.root),
      ...tightWords(game.root).map(words => `"${words}" does not fit its bubble`),
      ...fleeting.map(words => `"${words}" is gone before one can read it`),
    ]
  })

function replayWrongAnswer(file: LevelFile) {
  const { fail } = file
  if (fail === 'none') return []
  return attempt(file, 'wrong answer', game => {
    const tight = tightRemarks(game.root)
    const own = wordsIn(game.root)
    const hasAnswer = isAnswered(game, () => {
      fail(game.finger, game.nodes)
      game.stage.skip(8, () => game.count('wrong') > 0)
    })
    const lost = () => own.filter(words => !wordsIn(game.root).includes(words))
    game.stage.skip(BACK, () => lost().length === 0)
    return [
      ...tight.map(words => `"${words}" does not fit its bubble`),
      ...(hasAnswer ? [] : ['nobody minds the wrong answer']),
      ...lost().map(words => `"${words}" does not come back after the wrong answer`),
      ...(game.count('wrong') === 0 ? ['the wrong answer costs nothing'] : []),
      ...(game.count('game_success1') > 0 ? ['the wrong answer solves it'] : []),
    ]
  })
}

/** Plays a fresh game; an error is a complaint, too. */
function attempt(file: LevelFile, name: string, complaintsOf: (game: Game) => string[]) {
  const game = play(file)
  try {
    return complaintsOf(game)
  } catch (error) {
    return [`${name}: ${reason(error)}`]
  } finally {
    game.close()
  }
}
