/** A level file: the question, the scene, gestures that solve and fail it, its texts, and its rules. */
import { build, Node, type NodesOf, type Scene, type Touch } from '../../engine/index.ts'
import { crop, LEVEL_CARD, LEVEL_OFFSET } from '../levelCard.ts'
import { remarks } from './judge/denies.ts'
import type { Level } from './level.ts'
import { onFloor } from './scene/places.ts'
import { overQuestion, question } from './scene/question.ts'
import type { Finger } from './test/finger.ts'

export interface LevelTexts {
  /** Helps without giving the answer away. */
  hint: string
  /** Tells exactly what to do. */
  answer: string
  /** A joke that is shown once the level is solved. */
  caption: string
  /** The answer of a spelling level; lessons in the classroom show it as their hint. */
  word?: string
}

/** What the checks that play a level must know of it; the game does not use it. */
export interface LevelChecks<Nodes> {
  /** Tells the checks that strokes may begin anywhere: on a scene that scrolls, on a pad for drawing, in a race of quick taps. */
  strokesAnywhere?: boolean
  /** Tells the checks that the game runs on after the last gesture and can still be lost: things fall, somebody comes by. */
  playsOn?: boolean
  /** Tells the checks which other nodes may solve the level when they are pulled, besides those that `solve` uses. */
  alsoSolves?: (n: Nodes) => readonly Node[]
}

export interface LevelData<N> extends LevelTexts {
  /** The question; at most twelve characters a line. */
  title: string
  nodes: N
  /** Makes the picture hint out of the level's own scene, when it is asked for: see `src/levels/tips`. */
  tip?: (nodes: Scene) => Scene
  /** Set for a scene that hides something below its foot: on tall screens, which show more there, only bare ground appears. */
  cropped?: boolean
  /** The success panel waits for the event "game_success2" at the end of the closing scene, which is worth seeing. */
  finale?: boolean
  checks?: LevelChecks<NodesOf<N>>
  /** Gestures that solve the level, and some that are wrong; 'none' where no wrong answer exists. */
  solve: (finger: Finger, n: NodesOf<N>) => unknown
  fail: 'none' | ((finger: Finger, n: NodesOf<N>) => unknown)
}

export interface LevelFile extends LevelTexts {
  number: number
  title: string
  /** The nodes as they stand when the level begins. */
  scene: Scene
  tip?: () => Scene
  finale: boolean
  checks: LevelChecks<NodesOf<unknown>>
  solve: (finger: Finger, n: NodesOf<unknown>) => unknown
  fail: 'none' | ((finger: Finger, n: NodesOf<unknown>) => unknown)
  /** Builds the level under a parent, whose point 0, 0 is the middle of the screen. */
  open(parent: Node): OpenLevel
}

export interface OpenLevel {
  file: LevelFile
  level: Level
  root: Node
  nodes: NodesOf<unknown>
}

/** The functions that buttons of the scene call by name; `code` is the code of the button. */
// biome-ignore lint/suspicious/noConfusingVoidType: most levels have none and return nothing
export type Handlers = void | Record<string, (touch: Touch, code: string) => unknown>

/** Public name of a level, which its root node bears. */
const levelName = (number: number) => `movra_dasp_level${number}`

export function level<const N, L extends Level>(
  number: number,
  Preset: new (root: Node) => L,
  data: LevelData<N>,
  rules?: (l: L, n: NodesOf<N>) => Handlers,
): LevelFile {
  const { title, hint, answer, caption, word, tip } = data
  const placed = overQuestion(title, data.nodes)
  const scene = placed as Scene
  const file: LevelFile = {
    number,
    title,
    hint,
    answer,
    caption,
    word,
    scene,
    tip: tip && (() => tip(scene)),
    finale: data.finale ?? false,
    checks: (data.checks ?? {}) as LevelFile['checks'],
    solve: data.solve as LevelFile['solve'],
    fail: data.fail as LevelFile['fail'],
    open(parent) {
      const root = new Node(levelName(number))
      root.at(0, -LEVEL_OFFSET)
      // A stroke may begin on the floor below the scene, as on any bare ground.
      build({ '#floor': onFloor(-LEVEL_CARD.y) }, root)
      const nodes = build(placed, root)
      build({ title: question(title, scene) }, root)
      const opened = new Preset(root)
      root.script = opened
      if (data.cropped) crop(root)
      parent.add(root)
      Object.assign(opened, rules?.(opened, nodes))
      remarks(opened)
      return { file, level: opened, root, nodes: nodes as NodesOf<unknown> }
    },
  }
  return file
}

/** For mechanics that make their own scenes: `Nodes` names the nodes that their rules rely on. */
export function generatedLevel<Nodes, L extends Level>(
  number: number,
  Preset: new (root: Node) => L,
  data: Omit<LevelData<Scene>, 'solve' | 'fail' | 'checks'> & {
    checks?: LevelChecks<Nodes>
    solve: (finger: Finger, n: Nodes) => unknown
    fail: 'none' | ((finger: Finger, n: Nodes) => unknown)
  },
  rules: (l: L, n: Nodes) => Handlers,
): LevelFile {
  return level(number, Preset, data as LevelData<Scene>, rules as (l: L, n: NodesOf<Scene>) => Handlers)
}
