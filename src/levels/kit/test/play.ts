/** A level on a stage of its own, without a browser, and a player who knows its solution. */
import { type Node, random, Stage, seededRandom } from '../../../engine/index.ts'
import '../../../engine/testSetup.ts'
import { common } from '../../../framework/common.ts'
import { gameEvents } from '../../../framework/events.ts'
import { WRONG_ANSWER } from '../../../sound/index.ts'
import type { LevelFile, OpenLevel } from '../file.ts'
import { Covered, Finger } from './finger.ts'
import { reason } from './reason.ts'

export interface Game<Nodes = OpenLevel['nodes']> extends OpenLevel {
  nodes: Nodes & OpenLevel['nodes']
  stage: Stage
  finger: Finger
  /** The events that a host would hear, with their time. */
  events: { what: string; time: number }[]
  count(what: string): number
  close(): void
}

/** Seconds until the longest closing scene is over. */
export const CLOSING = 12

/** Empty texts for levels that only tests see. */
export const noTexts = { title: '', hint: '', answer: '', caption: '' }

interface Player {
  height?: number
  seed?: number
  finger?: (stage: Stage, root: Node) => Finger
}

/**
 * Opens a level and notes what a host would hear: that it is solved, and wrong answers. Errors are thrown. `Nodes` names the
 * nodes that a test needs.
 */
export function play<Nodes = OpenLevel['nodes']>(file: LevelFile, { height = 1334, seed = 1, finger }: Player = {}): Game<Nodes> {
  random.next = seededRandom(seed)
  const stage = new Stage(height)
  const events: Game['events'] = []
  const owner = {}
  for (const event of ['game_success1', 'game_success2'] as const) {
    gameEvents.on(event, () => events.push({ what: event, time: stage.now }), owner)
  }
  const restoreSound = common.listenToEffects(clip => {
    if (clip === WRONG_ANSWER) events.push({ what: 'wrong', time: stage.now })
  })
  const start = () => {
    const open = file.open(stage.top)
    const nodes = open.nodes as Game<Nodes>['nodes']
    return { ...open, nodes, finger: finger?.(stage, open.root) ?? new Finger(stage, open.root) }
  }
  const game: Game<Nodes> = {
    ...start(),
    stage,
    events,
    count: what => events.filter(event => event.what === what).length,
    close() {
      gameEvents.offAll(owner)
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

export const solved = (game: Game) => game.count('game_success2') > 0

export function solve(game: Game) {
  game.file.solve(game.finger, game.nodes)
  game.stage.skip(30, () => solved(game))
}

/** Plays the solution until it works, at most so often; says what stopped the last try. */
export function tries(game: Game, maxTries: number) {
  let why: string | undefined
  for (let i = 0; i < maxTries && !solved(game); i++) {
    try {
      why = undefined
      solve(game)
    } catch (error) {
      why = reason(error)
      game.stage.skip(game.level.isEnd ? CLOSING : 3, () => solved(game))
      // A thing that lies in the way is put aside.
      if (error instanceof Covered && error.by?.activeInTree && i < maxTries - 1)
        game.finger.drag(error.by, [error.by.x < 0 ? 240 : -240, 60])
    }
  }
  return why
}
