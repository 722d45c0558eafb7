/** If strokes on the right answer count, those on wrong ones must cost a heart: else players could guess without a risk. */
import type { Node, Stage } from '../../../engine/index.ts'
import type { LevelFile } from '../file.ts'
import { finish } from './byPlace.ts'
import { Finger } from './finger.ts'
import { play, solved } from './play.ts'

const LENGTH = 90
const offsets = [
  [LENGTH, 0],
  [-LENGTH, 0],
  [0, LENGTH],
  [0, -LENGTH],
] as const

export function evenly(file: LevelFile): string[] {
  const { fail } = file
  if (fail === 'none') return []
  const right = strokes(file, file.solve)
  const wrong = strokes(file, fail)
  if (!right || !wrong || right.isHeard === wrong.isHeard) return []
  const [heard, deaf] = right.isHeard ? [right, wrong] : [wrong, right]
  return [`a stroke on "${heard.on}" is an answer, but "${deaf.on}" is deaf to it`]
}

/** Plays a stroke in place of the answer's only tap and tells whether it is judged; null if the answer takes more than a tap. */
function strokes(file: LevelFile, gestures: LevelFile['solve']) {
  let on = ''
  let isHeard = false
  for (const offset of offsets) {
    const game = play(file, { finger: (stage, root) => new Stroking(stage, root, offset) })
    try {
      gestures(game.finger, game.nodes)
      finish(game)
    } catch {
      return null
    } finally {
      game.close()
    }
    on = (game.finger as Stroking).on
    isHeard ||= solved(game) || game.count('wrong') > 0
  }
  return on ? { on, isHeard } : null
}

/** Thrown if the answer takes more than a tap. */
class Longer extends Error {}

class Stroking extends Finger {
  on = ''

  constructor(
    stage: Stage,
    root: Node,
    private offset: readonly [number, number],
  ) {
    super(stage, root)
  }

  override tap(node: Node, times = 1) {
    if (this.on || times > 1) throw new Longer()
    this.on = node.name
    super.swipe(node, ...this.offset)
  }

  override drag(): never {
    throw new Longer()
  }
  override swipe = this.drag
  override hold = this.drag
  override rub = this.drag
  override draw = this.drag
  override pinch = this.drag
  override press = this.drag
  override moveDevice = this.drag
}
