/** Finds what has no effect: gestures of the solution, and rules for wrong answers. */
import type { Node, Stage } from '../../../engine/index.ts'
import { common } from '../../../framework/common.ts'
import type { LevelFile } from '../file.ts'
import { play, tries } from './play.ts'

/** Thrown to end a game as soon as enough is known. */
class Enough extends Error {}

/** Seconds to wait, one after the other, before the scene is compared: by then a touch must have shown something. */
const MOMENTS = [0.05, 0.15, 0.4]

interface Effect {
  /** The node that this gesture touches; none if the solution has fewer gestures. */
  on?: Node
  record: string
}

/** What is seen and heard after one gesture, or in the same game without it. Several fingers at a time are one gesture. */
function after(file: LevelFile, gesture: number, isPlayed: boolean): Effect {
  const effect: Effect = { record: '' }
  const game = play(file)
  const { stage } = game
  const restoreSound = common.listenToEffects(clip => {
    effect.record += clip
  })
  let left = gesture
  watch(stage, {
    touched: on => {
      // A solution may have spare gestures, for games that begin differently: this one is solved already.
      if (game.level.isEnd) throw new Enough()
      if (left-- === 0) effect.on = on
      return isPlayed || !effect.on
    },
    lifted() {
      if (!effect.on) return
      for (const seconds of MOMENTS) {
        stage.skip(seconds)
        effect.record += JSON.stringify(picture(game.root))
      }
      throw new Enough()
    },
  })
  try {
    file.solve(game.finger, game.nodes)
  } catch (error) {
    if (!(error instanceof Enough)) effect.record += String(error)
  }
  restoreSound()
  game.close()
  return effect
}

/** Tells when the first finger comes down and the last one is lifted; `touched` may refuse the gesture. */
function watch(stage: Stage, { touched, lifted }: { touched: (on: Node) => boolean; lifted: () => void }) {
  const { touch } = stage
  const down = new Set<number>()
  let isHeard = true
  stage.touch = (phase, finger, x, y) => {
    if (phase === 'start') {
      if (down.size === 0) isHeard = touched(stage.hit({ x, y }) ?? stage.top)
      down.add(finger)
    }
    if (isHeard) touch.call(stage, phase, finger, x, y)
    if (phase !== 'end' && phase !== 'cancel') return
    down.delete(finger)
    if (down.size === 0) lifted()
  }
}

const picture = (node: Node): unknown => {
  if (!node.active) return 0
  const { x, y, scaleX, scaleY, angle, opacity, tint, look, mask } = node
  return [x, y, scaleX, scaleY, angle, opacity, tint, look, mask, node.children.map(picture)]
}

/** Complaints about gestures that change nothing; of several on one thing only the first is checked. */
export function idleGestures(file: LevelFile): string[] {
  const complaints: string[] = []
  const known = new Set<string>()
  for (let gesture = 0; ; gesture++) {
    const { on, record } = after(file, gesture, true)
    if (!on) return complaints
    if (known.has(on.name)) continue
    known.add(on.name)
    if (after(file, gesture, false).record === record) complaints.push(`the solution touches "${on.name}", and nothing happens`)
  }
}

/** Seconds to watch levels where taps are free only for a time: by then a tap on each could cost a heart. */
const TURNS = 60

/** Finds nodes for which `tapWrong` has no effect, as a tap on them never costs anything. */
export function idleWrongs(file: LevelFile) {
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
      `tapWrong on "${name}" does nothing, because taps on targets are free: give it the option blocks: true instead, or call tapCounts for it if a tap there is a guess`,
  )
}
