/** Random fingers all over the card and beyond its edges; afterwards the level must still be solvable, and only once. */
import { distance, seededRandom, type Vec } from '../../../engine/index.ts'
import { LEVEL_CARD } from '../../levelCard.ts'
import type { LevelFile } from '../file.ts'
import { centre } from './finger.ts'
import { tightWords, touchables } from './layout.ts'
import { CLOSING, type Game, play, solved, tries } from './play.ts'
import { reason } from './reason.ts'

const GESTURES = 12
/** How far a finger goes in one step of the clock. */
const PACES = [8, 24, 70]
/** The card and a little around it. */
const AREA = { width: 740, height: 820 }

type Random = () => number
const pick = <T>(list: readonly T[], random: Random) => list[Math.floor(random() * list.length)]

/** Complaints about a level that breaks, gets stuck or is solved twice. */
export function monkey(file: LevelFile, seed: number): string[] {
  const game = play(file, { seed })
  const complaints: string[] = []
  try {
    complaints.push(...playAtRandom(game, seededRandom(seed)))
    complaints.push(...solveAfterwards(game))
  } catch (error) {
    complaints.push(reason(error))
  }
  game.close()
  return complaints.map(complaint => `random play ${seed}: ${complaint}`)
}

function playAtRandom(game: Game, random: Random) {
  const complaints: string[] = []
  for (let turn = 0; turn < GESTURES && !solved(game); turn++) {
    touchAtRandom(game, random)
    game.stage.skip(random() * 0.8 + 0.1)
    for (const words of tightWords(game.root)) complaints.push(`"${words}" does not fit its bubble`)
  }
  // A long closing scene may have just begun.
  game.stage.skip(game.level.isEnd ? CLOSING : 6, () => solved(game))
  if (game.file.fail === 'none' && game.count('wrong') > 0)
    complaints.push('random play costs a heart, though no wrong answer exists')
  return complaints
}

function solveAfterwards(game: Game) {
  const complaints: string[] = []
  const isSolved = () => game.count('game_success1') > 0
  const why = isSolved() ? '' : tries(game, 5)
  if (!isSolved())
    complaints.push(
      `cannot be solved after random play: ${why || 'something stays as it was left, or solve() does not look what is done'}`,
    )
  game.stage.skip(2)
  if (game.count('game_success1') > 1) complaints.push('solved more than once')
  return complaints
}

/** One finger or two, each on a path of its own; some are cancelled by the phone. */
function touchAtRandom(game: Game, random: Random) {
  const fingers = random() < 0.2 ? [pathOf(game, random), pathOf(game, random)] : [pathOf(game, random)]
  const last = Math.max(...fingers.map(path => path.length)) - 1
  for (let i = 0; i <= last; i++) {
    for (const [id, path] of fingers.entries()) {
      const phase = phaseAt(i, path, random)
      const point = path[i]
      if (point) game.stage.touch(phase, id + 1, point.x, point.y)
    }
    game.stage.step()
  }
}

function phaseAt(step: number, path: readonly Vec[], random: Random) {
  if (step === 0) return 'start'
  if (step < path.length - 1) return 'move'
  return random() < 0.1 ? 'cancel' : 'end'
}

/** Where a finger is in each step until it is lifted; some are lifted before the end of their way. */
function pathOf(game: Game, random: Random): Vec[] {
  const from = randomPoint(game, random)
  const to = random() < 0.4 ? from : randomPoint(game, random)
  const steps = Math.ceil(distance(from, to) / pick(PACES, random)!) + 2
  const end = random() < 0.3 ? Math.ceil(random() * steps) : steps
  return Array.from({ length: end + 1 }, (_, i) => ({
    x: from.x + ((to.x - from.x) * i) / steps,
    y: from.y + ((to.y - from.y) * i) / steps,
  }))
}

function randomPoint({ root }: Game, random: Random): Vec {
  const [x, y] = [random() - 0.5, random() - 0.5]
  const thing = random() < 0.7 && pick(touchables(root), random)
  if (thing) return { x: centre(thing).x + x * 60, y: centre(thing).y + y * 60 }
  // Of the points that are not on a thing, half lie at an edge of the card, where things get lost.
  const isAtEdge = random() >= 0.5
  const isAtSide = isAtEdge && random() < 0.5
  const across = isAtSide ? Math.sign(x) / 2 : x
  const upwards = isAtEdge && !isAtSide ? Math.sign(y) / 2 : y
  return root.toWorld({ x: across * AREA.width, y: LEVEL_CARD.y + LEVEL_CARD.height / 2 + upwards * AREA.height })
}
