/** For taps that must catch something that moves; few levels have them. */
import type { Node } from '../../../engine/index.ts'
import type { Level } from '../level.ts'

/** The most frames between the picture that a player reacts to and the handling of his tap. */
const MAX_FRAMES_LATE = 2
/** For how many steps of the clock the positions of a moving thing are remembered. */
const HISTORY_LENGTH = 20

/**
 * At a low frame rate a tap is handled when the thing has long moved on: if the player has just seen it in place, it is put there
 * again, and the tap counts. Call this after the rule that moves the thing.
 */
export function caughtInPlace(l: Level, thing: Node, isInPlace: () => boolean) {
  let past: number[] = []
  l.each(() => {
    past = [thing.x, ...past.slice(0, HISTORY_LENGTH - 1)]
  })
  return () => {
    const { stepsPerFrame } = thing.stage!
    const seen = stepsPerFrame > 1 ? past.slice(0, MAX_FRAMES_LATE * stepsPerFrame) : []
    const { x } = thing
    for (const position of [x, ...seen]) {
      thing.x = position
      if (isInPlace()) return true
    }
    thing.x = x
    return false
  }
}
