/** Plays a level without a browser: its solution, its wrong answers, a player's hand and random fingers. */
import { dice } from '../../../engine/index.ts'
import type { LevelFile } from '../file.ts'
import { centre } from './finger.ts'
import { Hand } from './hand.ts'
import { idleGestures } from './idle.ts'
import { coveredFaces, layout, tightWords, touchables } from './layout.ts'
import { type Game, play, solve, solved, tries } from './play.ts'

/** All that can be told without looking at a level: complaints, and how a player's hand fares. */
export function examine(file: LevelFile, { hands, random }: { hands: number; random: number }) {
  const luck = byHand(file, hands)
  const games = Array.from({ length: random }, (_, seed) => monkey(file, seed))
  const complaints = [...replay(file), ...idleGestures(file), ...layout(file), ...resistance(luck), ...games.flat().slice(0, 3)]
  return { complaints, luck }
}

/** Complaints about the solution and the wrong answers; none if all is well. */
export function replay(file: LevelFile): string[] {
  const complaints: string[] = []
  const attempt = (name: string, run: (game: Game) => void) => {
    const game = play(file)
    try {
      run(game)
    } catch (error) {
      complaints.push(`${name}: ${error instanceof Error ? error.message : error}`)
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

export interface Luck {
  games: number
  /** How many were solved at the first try, and how many within three. */
  first: number
  won: number
  /** Lost on the right idea, in all games. */
  hearts: number
  /** A right idea must not fail, nor cost hearts. */
  resists: boolean
  /** What stopped the hand last. */
  why?: string
}

/** The solution, played by a hand that knows only the picture. */
function byHand(file: LevelFile, games = 12): Luck {
  const luck: Luck = { games, first: 0, won: 0, hearts: 0, resists: false }
  for (let seed = 1; seed <= games; seed++) {
    const random = dice(seed * 7919)
    const game = play(file, { seed, finger: (stage, root) => new Hand(stage, root, random) })
    luck.why = tries(game, 1) ?? luck.why
    if (solved(game)) luck.first++
    else luck.why = tries(game, 2) ?? luck.why
    if (solved(game)) luck.won++
    luck.hearts += game.count('wrong')
    game.close()
  }
  luck.resists = luck.won < games || luck.hearts > games / 4
  return luck
}

function resistance({ games, won, hearts, resists, why }: Luck) {
  if (!resists) return []
  return [`resists the right idea: ${won} of ${games} games won, ${hearts} hearts lost${why ? ` (${why})` : ''}`]
}

/** Random fingers all over the card; afterwards an open level must still be solvable, once. */
export function monkey(file: LevelFile, seed: number): string[] {
  const game = play(file, { seed })
  const random = dice(seed)
  const middle = { x: 375, y: game.stage.height / 2 - 45 }
  const point = (): [number, number] => {
    const things = touchables(game.root)
    const thing = things[Math.floor(random() * things.length * 1.3)]
    const at = thing ? centre(thing) : { x: middle.x + (random() - 0.5) * 700, y: middle.y - 55 + (random() - 0.5) * 780 }
    return [at.x + (random() - 0.5) * 60, at.y + (random() - 0.5) * 60]
  }
  const gesture = (id: number) => {
    const from = point()
    const to = random() < 0.4 ? from : point()
    game.stage.touch('start', id, ...from)
    return (part: number) => game.stage.touch('move', id, from[0] + (to[0] - from[0]) * part, from[1] + (to[1] - from[1]) * part)
  }
  const complaints: string[] = []
  try {
    for (let turn = 0; turn < 12 && !solved(game); turn++) {
      const moves = random() < 0.2 ? [gesture(1), gesture(2)] : [gesture(1)]
      for (let i = 1; i <= 6; i++) {
        for (const move of moves) move(i / 6)
        game.stage.step()
      }
      const end = point()
      for (const id of [1, 2]) game.stage.touch(random() < 0.1 ? 'cancel' : 'end', id, ...end)
      game.stage.skip(random() * 0.8 + 0.1)
    }
    // A long closing scene may have just begun.
    game.stage.skip(game.level.closed ? 12 : 6, () => solved(game))
    if (file.fail === 'none' && game.count('wrong') > 0)
      complaints.push('random play costs a heart, though no wrong answer exists')
    if (game.count('game_success1') === 0) {
      const why = tries(game, 5)
      if (game.count('game_success1') === 0) complaints.push(`cannot be solved after random play${why ? `: ${why}` : ''}`)
    }
    game.stage.skip(2)
    if (game.count('game_success1') > 1) complaints.push('solved more than once')
  } catch (error) {
    complaints.push(error instanceof Error ? error.message : String(error))
  }
  game.close()
  return complaints.map(complaint => `random play ${seed}: ${complaint}`)
}
