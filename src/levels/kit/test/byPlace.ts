/** Gestures written as points of a level, as one reads them off its picture: '0,-60 200,-360 ; 20,20' is a stroke and a tap. */
import { distance, type Node, type Vec } from '../../../engine/index.ts'
import type { LevelFile } from '../file.ts'
import { CLOSING, type Game, play, solved } from './play.ts'

/** How far a finger goes in one step of the clock. */
const PACES: Record<string, number> = { slow: 8, fast: 70 }
const PACE = 24
/** Seconds between two gestures. */
const PAUSE = 0.7

/** Plays written gestures on a fresh level and tells what they did; `|` parts two fingers, `2s` holds them down at the end. */
export function tryGestures(file: LevelFile, words: string) {
  const game = begin(file)
  const costly: number[] = []
  let last = 0
  for (const [i, gesture] of words.split(';').entries()) {
    const before = game.count('wrong')
    if (!game.level.isEnd) last = i + 1
    touchAt(game, gesture)
    if (game.count('wrong') > before) costly.push(i + 1)
  }
  finish(game)
  const hearts = game.count('wrong')
  game.close()
  const end = solved(game) ? `solved by gesture ${last}` : 'not solved'
  return `${end}, hearts lost: ${hearts}${costly.length > 0 ? ` (gesture ${costly.join(', ')})` : ''}`
}

/** Opens a level and waits a second, as a player first looks at it. */
export function begin(file: LevelFile) {
  const game = play(file)
  game.stage.skip(1)
  return game
}

/** Waits for the longest closing scene. */
export const finish = (game: Game) => game.stage.skip(CLOSING, () => solved(game))

export function touchAt({ stage, root }: Game, gesture: string) {
  const fingers = gesture.split('|').map(part => read(part, root))
  const last = Math.max(...fingers.map(({ line }) => line.length)) - 1
  const tell = (phase: 'start' | 'move' | 'end', i: number) => {
    for (const [id, { line }] of fingers.entries()) {
      const { x, y } = line[Math.min(i, line.length - 1)]!
      stage.touch(phase, id + 1, x, y)
    }
    stage.step()
  }
  tell('start', 0)
  for (let i = 1; i <= last; i++) tell('move', i)
  stage.skip(Math.max(...fingers.map(({ held }) => held)))
  tell('end', last)
  stage.skip(PAUSE)
}

/** Where one finger is in each step, and for how many seconds it is held down at the end. */
function read(words: string, root: Node) {
  const line: Vec[] = []
  let [pace, held] = [PACE, 0]
  for (const word of words.trim().split(/\s+/)) {
    const point = /^(-?\d+),(-?\d+)$/.exec(word)
    if (PACES[word]) pace = PACES[word]
    else if (/^\d+s$/.test(word)) held = Number.parseInt(word, 10)
    else if (point) lead(line, root.toWorld({ x: Number(point[1]), y: Number(point[2]) }), pace)
    else throw new Error(`"${word}" is no place of a level: write x,y`)
  }
  return { line, held }
}

/** Writes down what fingers do from now on, to be played again. */
export function noteGestures(game: Game) {
  const gestures: string[] = []
  const paths = new Map<number, Vec[]>()
  let lifted: Vec[][] = []
  const touch = game.stage.touch.bind(game.stage)
  game.stage.touch = (phase, id, x, y, seconds) => {
    touch(phase, id, x, y, seconds)
    const path = paths.get(id) ?? []
    if (path.length > 1 && !isCorner(...path.slice(-2), { x, y })) path.pop()
    paths.set(id, [...path, { x, y }])
    if (phase !== 'end') return
    lifted.push(paths.get(id)!)
    paths.delete(id)
    if (paths.size > 0) return
    gestures.push(lifted.map(line => line.map(point => written(game.root, point)).join(' ')).join(' | '))
    lifted = []
  }
  return gestures
}

/** Whether a way turns by more than 30 degrees at its second point. */
export function isCorner(...[a, b, c]: Vec[]) {
  if (!a || !b || !c) return false
  const [ux, uy, vx, vy] = [b.x - a.x, b.y - a.y, c.x - b.x, c.y - b.y]
  return ux * vx + uy * vy < Math.cos(Math.PI / 6) * Math.hypot(ux, uy) * Math.hypot(vx, vy)
}

/** A world point as written gestures name it: 'x,y' in the level. */
export function written(root: Node, point: Vec) {
  const { x, y } = root.fromWorld(point)
  return `${Math.round(x)},${Math.round(y)}`
}

function lead(line: Vec[], to: Vec, pace: number) {
  const from = line.at(-1)
  const steps = from ? Math.max(2, Math.ceil(distance(from, to) / pace)) : 1
  for (let i = 1; i <= steps; i++)
    line.push(from ? { x: from.x + ((to.x - from.x) * i) / steps, y: from.y + ((to.y - from.y) * i) / steps } : to)
}
