/** Plays a level without a browser: its solution, its wrong answers, a player's hand and random fingers. */
import type { Vec } from '../../../engine/index.ts'
import { distance, seededRandom } from '../../../engine/index.ts'
import { LEVEL_CARD } from '../../levelCard.ts'
import type { LevelFile } from '../file.ts'
import { noteGestures, tryGestures } from './byPlace.ts'
import { careless } from './careless.ts'
import { closing } from './closing.ts'
import { clumsy } from './clumsy.ts'
import { evenly } from './evenly.ts'
import { centre } from './finger.ts'
import { Hand } from './hand.ts'
import { idleGestures } from './idle.ts'
import { coveredFaces, layout, tightWords, touchables } from './layout.ts'
import { CLOSING, type Game, play, solve, solved, tries } from './play.ts'
import { reason } from './reason.ts'
import { thinker } from './thinker.ts'
import { thumb } from './thumb.ts'
import { weakPhone } from './weakPhone.ts'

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
  return { complaints, luck: score }
}

/** Complaints about the solution and the wrong answers; none if all is well. */
export function replay(file: LevelFile): string[] {
  const complaints: string[] = []
  const attempt = (name: string, run: (game: Game) => void) => {
    const game = play(file)
    try {
      run(game)
    } catch (error) {
      complaints.push(`${name}: ${reason(error)}`)
    }
    game.close()
  }
  attempt('solution', game => {
    solve(game)
    game.stage.skip(2)
    if (game.count('game_success1') !== 1 || game.count('game_success2') !== 1)
      complaints.push('the solution does not solve it, once')
    if (game.count('wrong') > 0) complaints.push('the solution is told to be wrong')
    complaints.push(...coveredFaces(game.root))
    for (const words of tightWords(game.root)) complaints.push(`"${words}" does not fit its bubble`)
  })
  if (file.fail !== 'none') {
    const fail = file.fail
    attempt('wrong answer', game => {
      fail(game.finger, game.nodes)
      game.stage.skip(8, () => game.count('wrong') > 0)
      if (game.count('wrong') === 0) complaints.push('the wrong answer costs nothing')
      if (game.count('game_success1') > 0) complaints.push('the wrong answer solves it')
    })
  }
  return complaints
}

/** Seconds to watch levels that spare their nodes only for a time: by then a tap on each could cost a heart. */
const TURNS = 60

/** Finds nodes for which `tapWrong` has no effect, as a tap on them never costs anything. */
function idleWrongs(file: LevelFile) {
  const game = play(file)
  let idle = game.level.wrongInVain
  if (idle.length > 0) {
    game.level.each(() => {
      const now = game.level.wrongInVain
      idle = idle.filter(node => now.includes(node))
    })
    game.stage.skip(TURNS)
    tries(game, 1)
  }
  game.close()
  return idle.map(
    ({ name }) =>
      `tapWrong on "${name}" does nothing, because targets are spared: give it the option blocks: true instead, or call unspare for it if a tap there is a guess`,
  )
}

export interface Luck {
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

/** The solution, played by a hand that knows only the picture. */
function byHand(file: LevelFile, games = 12): Luck {
  const luck: Luck = { games, first: 0, won: 0, hearts: 0, resists: false, lost: [] }
  for (let seed = 1; seed <= games; seed++) {
    const random = seededRandom(seed * 7919)
    const game = play(file, { seed, finger: (stage, root) => new Hand(stage, root, random) })
    const gestures = noteGestures(game)
    luck.why = tries(game, 1) ?? luck.why
    if (!solved(game) || game.count('wrong') > 0) luck.lost.push(gestures.join(' ; '))
    if (solved(game)) luck.first++
    else luck.why = tries(game, 2) ?? luck.why
    if (solved(game)) luck.won++
    luck.hearts += game.count('wrong')
    game.close()
  }
  luck.resists = luck.won < games || luck.hearts > games / 4
  return luck
}

function resistance(file: LevelFile, { games, won, hearts, resists, why, lost }: Luck) {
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

/** How far an aimless finger goes in one step of the clock. */
const PACES = [8, 24, 70]

/** Random fingers all over the card and beyond its edges; afterwards the level must still be solvable, and only once. */
export function monkey(file: LevelFile, seed: number): string[] {
  const game = play(file, { seed })
  const random = seededRandom(seed)
  const any = <T>(list: readonly T[]) => list[Math.floor(random() * list.length)]
  const spot = (): Vec => {
    const [x, y] = [random() - 0.5, random() - 0.5]
    const thing = random() < 0.7 && any(touchables(game.root))
    if (thing) return { x: centre(thing).x + x * 60, y: centre(thing).y + y * 60 }
    // Of the places that are not on a thing, half lie at an edge of the card, where things get lost.
    const [wide, high] = random() < 0.5 ? [x, y] : random() < 0.5 ? [Math.sign(x) / 2, y] : [x, Math.sign(y) / 2]
    return game.root.toWorld({ x: wide * 740, y: LEVEL_CARD.y + LEVEL_CARD.height / 2 + high * 820 })
  }
  /** Where a finger is in each step until it is lifted; some are lifted before the end of their way. */
  const way = (): Vec[] => {
    const from = spot()
    const to = random() < 0.4 ? from : spot()
    const steps = Math.ceil(distance(from, to) / any(PACES)!) + 2
    const end = random() < 0.3 ? Math.ceil(random() * steps) : steps
    return Array.from({ length: end + 1 }, (_, i) => ({
      x: from.x + ((to.x - from.x) * i) / steps,
      y: from.y + ((to.y - from.y) * i) / steps,
    }))
  }
  const complaints: string[] = []
  try {
    for (let turn = 0; turn < 12 && !solved(game); turn++) {
      const fingers = random() < 0.2 ? [way(), way()] : [way()]
      const last = Math.max(...fingers.map(line => line.length)) - 1
      for (let i = 0; i <= last; i++) {
        for (const [id, line] of fingers.entries()) {
          const phase = i === 0 ? 'start' : i < line.length - 1 ? 'move' : random() < 0.1 ? 'cancel' : 'end'
          const at = line[i]
          if (at) game.stage.touch(phase, id + 1, at.x, at.y)
        }
        game.stage.step()
      }
      game.stage.skip(random() * 0.8 + 0.1)
      for (const words of tightWords(game.root)) complaints.push(`"${words}" does not fit its bubble`)
    }
    // A long closing scene may have just begun.
    game.stage.skip(game.level.isEnd ? CLOSING : 6, () => solved(game))
    if (file.fail === 'none' && game.count('wrong') > 0)
      complaints.push('random play costs a heart, though no wrong answer exists')
    if (game.count('game_success1') === 0) {
      const why = tries(game, 5)
      if (game.count('game_success1') === 0)
        complaints.push(
          `cannot be solved after random play: ${why || 'something stays as it was left, or solve() does not look what is done'}`,
        )
    }
    game.stage.skip(2)
    if (game.count('game_success1') > 1) complaints.push('solved more than once')
  } catch (error) {
    complaints.push(reason(error))
  }
  game.close()
  return complaints.map(complaint => `random play ${seed}: ${complaint}`)
}
