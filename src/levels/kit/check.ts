/** Plays a level without a browser: its solution, its wrong answers, random fingers; and measures its scene. */
import type { Node } from '../../engine/index.ts'
import { dice, luck, Stage } from '../../engine/index.ts'
import { common } from '../../framework/common.ts'
import { gameEvents } from '../../framework/events.ts'
import { CARD } from './drag.ts'
import type { LevelFile, OpenLevel } from './file.ts'
import { centre, Finger } from './finger.ts'

interface Game extends OpenLevel {
  stage: Stage
  finger: Finger
  /** What the host would hear, with the moment. */
  heard: { what: string; at: number }[]
  count(what: string): number
  close(): void
}

/** A level on a stage of its own, with ears like the host's. Errors are thrown. */
export function play(file: LevelFile, height = 1334, seed = 1): Game {
  luck.next = dice(seed)
  const stage = new Stage(height)
  stage.onError = error => {
    throw error
  }
  const heard: Game['heard'] = []
  const owner = {}
  for (const event of ['game_success1', 'game_success2']) {
    gameEvents.on(event, () => heard.push({ what: event, at: stage.now }), owner)
  }
  const restoreSound = common.listenToEffects(clip => {
    if (clip === 'movra_dasp_error') heard.push({ what: 'wrong', at: stage.now })
  })
  const start = () => {
    const open = file.open(stage.top)
    return { ...open, finger: new Finger(stage, open.root) }
  }
  const game: Game = {
    ...start(),
    stage,
    heard,
    count: what => heard.filter(one => one.what === what).length,
    close() {
      gameEvents.leave(owner)
      restoreSound()
      game.root.remove()
    },
  }
  // A lost level asks its host for a fresh one.
  gameEvents.on(
    'game_initLevel',
    () => {
      game.root.remove()
      Object.assign(game, start())
    },
    owner,
  )
  stage.step()
  return game
}

const solved = (game: Game) => game.count('game_success2') > 0

function solve(game: Game) {
  game.file.solve(game.finger, game.nodes)
  game.stage.skip(30, () => solved(game))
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

/** Random fingers all over the card; afterwards an open level must still be solvable, once. */
export function monkey(file: LevelFile, seed: number): string[] {
  const game = play(file, 1334, seed)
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
    if (game.count('game_success1') === 0 && !file.deadEnds) {
      solve(game)
      if (game.count('game_success1') === 0) complaints.push('cannot be solved after random play')
    }
    game.stage.skip(2)
    if (game.count('game_success1') > 1) complaints.push('solved more than once')
  } catch (error) {
    complaints.push(error instanceof Error ? error.message : String(error))
  }
  game.close()
  return complaints.map(complaint => `random play ${seed}: ${complaint}`)
}

/** Words that were changed to longer ones than their bubble holds. */
function tightWords(node: Node): string[] {
  if (!node.active) return []
  const [words] = node.children
  const isTight = words?.name === '#words' && node.look?.kind === 'shapes' && words.width > node.width
  return [...(isTight ? [words.text] : []), ...node.children.flatMap(tightWords)]
}

export const touchables = (root: Node): Node[] => {
  const found: Node[] = []
  const visit = (node: Node) => {
    if (!node.active) return
    if (node.listens && !node.blocks) found.push(node)
    node.children.forEach(visit)
  }
  visit(root)
  return found
}

/** What a player could not touch or read. */
export function layout(file: LevelFile): string[] {
  const game = play(file)
  const complaints: string[] = []
  const origin = game.root.toWorld()
  for (const node of touchables(game.root)) {
    if (node === game.root || node.offstage) continue
    const [width, height] = node.touchSize
    const { scaleX, scaleY } = worldScale(node)
    const [w, h] = [width * scaleX, height * scaleY]
    if (Math.min(w, h) < 95.9 && !node.small)
      complaints.push(`"${node.name}" is too small to touch: ${Math.round(w)} x ${Math.round(h)}`)
    const at = centre(node)
    const [x, y] = [at.x - origin.x, at.y - origin.y]
    if (x < CARD.x || x > CARD.x + CARD.width || y < CARD.y - 10 || y > CARD.y + CARD.height) {
      complaints.push(`"${node.name}" lies off the card`)
      continue
    }
    try {
      game.finger.reach(node)
    } catch (error) {
      complaints.push((error as Error).message)
    }
  }
  const lines = file.title.split('\n')
  const room = lines.length > 2 ? 18 : 14
  if (lines.some(line => widthOf(line) > room)) complaints.push(`the question has a line of more than ${room} characters`)
  game.close()
  return complaints
}

function worldScale(node: Node) {
  let [scaleX, scaleY] = [1, 1]
  for (let at: Node | null = node; at; at = at.parent) {
    scaleX *= Math.abs(at.scaleX)
    scaleY *= Math.abs(at.scaleY)
  }
  return { scaleX, scaleY }
}

/** In Chinese characters: letters and digits are half as wide. */
const widthOf = (line: string) => [...line].reduce((sum, sign) => sum + (sign <= '~' ? 0.55 : 1), 0)
