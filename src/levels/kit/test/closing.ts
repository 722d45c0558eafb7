/**
 * A hand that goes on while the closing scene plays: after the solution's last gesture nothing is judged any more, and nothing
 * keeps the level from being solved.
 */
import { distance, seededRandom } from '../../../engine/index.ts'
import type { LevelFile } from '../file.ts'
import { written } from './byPlace.ts'
import { touchables } from './layout.ts'
import { CLOSING, type Game, play } from './play.ts'
import { thingsIn } from './seen.ts'

/** How far the finger goes in one step of the clock, and which share of its gestures are pulls. */
const PACE = 40
const PULLS = 0.3

const isSolved = (game: Game) => game.count('game_success1') > 0

export function closing(file: LevelFile, games: number): string[] {
  const last = lastGesture(file)
  for (let seed = 1; last && seed <= games; seed++) {
    const game = play(file)
    begin(game, last)
    if (file.checks.playsOn) game.stage.skip(CLOSING, () => game.level.isEnd)
    const harm = meddle(game, seededRandom(seed * 7919))
    game.close()
    if (harm) return [`while the closing scene plays, ${harm}`]
  }
  return []
}

/** Thrown to end a solution after so many gestures. */
class Enough extends Error {}

/** Plays so many gestures of the solution, or fewer if they solve the level; returns how many were played. */
function begin(game: Game, maxGestures: number) {
  const { stage } = game
  const { touch } = stage
  const down = new Set<number>()
  let count = 0
  stage.touch = (phase, finger, x, y) => {
    if (phase === 'start' && down.size === 0 && isSolved(game)) throw new Enough()
    touch.call(stage, phase, finger, x, y)
    if (phase === 'start') down.add(finger)
    else if (phase !== 'move' && down.delete(finger) && down.size === 0 && ++count === maxGestures) throw new Enough()
  }
  try {
    game.file.solve(game.finger, game.nodes)
  } catch {
    // Enough gestures were played; or the solution itself fails, which `replay` reports.
  }
  stage.touch = touch
  return count
}

/**
 * How many gestures it takes until further ones make no difference. Infinity if the solution needs more than gestures, such as
 * shaking the device; 0 if it does not solve the level.
 */
function lastGesture(file: LevelFile) {
  const solvedAt = (gestures: number) => {
    const game = play(file)
    const count = begin(game, gestures)
    game.stage.skip(CLOSING, () => isSolved(game))
    game.close()
    return { count, time: isSolved(game) ? game.stage.now : Infinity }
  }
  const { count, time } = solvedAt(Infinity)
  if (time === Infinity) return 0
  let last = count
  while (last > 1 && solvedAt(last - 1).time <= time) last--
  return solvedAt(last).time < Infinity ? last : Infinity
}

/** Taps and pulls until the mark is there; returns what harm they did, or ''. */
function meddle(game: Game, random: () => number) {
  const { stage, root } = game
  const from = stage.now
  const lost = game.count('wrong')
  const costs = () => game.count('wrong') > lost
  const spot = () => {
    const things = [...touchables(root).filter(node => node !== root), ...thingsIn(root)]
    const { name, box } = things[Math.floor(random() * things.length)] ?? root
    return { name, x: box.x + box.width * random(), y: box.y + box.height * random() }
  }
  let did = ''
  while (!isSolved(game) && !costs() && stage.now - from < CLOSING) {
    const start = spot()
    const end = random() < PULLS ? spot() : start
    did = `"${start.name}" ${written(root, start)}${end === start ? '' : ` ${written(root, end)}`} after ${(stage.now - from).toFixed(1)} s`
    stage.touch('start', 1, start.x, start.y)
    stage.step()
    const steps = Math.ceil(distance(start, end) / PACE)
    for (let i = 1; i <= steps; i++) {
      stage.touch('move', 1, start.x + ((end.x - start.x) * i) / steps, start.y + ((end.y - start.y) * i) / steps)
      stage.step()
    }
    stage.touch('end', 1, end.x, end.y)
    stage.skip(0.05 + random() * 0.2, costs)
  }
  stage.skip(1, costs)
  if (costs()) return `${did} costs a heart: say l.isEnd = true at the right gesture`
  return isSolved(game) ? '' : 'taps and pulls keep it from being solved'
}
