/** For taps that must catch something on its way; few levels have them. */
import type { Node } from '../../../engine/index.ts'
import type { Level } from '../level.ts'

/** Pictures until a tap on what one sees is heard, at most. */
const LATE = 2
/** Steps in so many pictures, at most. */
const MOST = 20

/**
 * Phones that show few pictures a second hear a tap when the thing has long moved on: if the player has just seen it in place, it is put there
 * again and counts. Call it after the rule that moves the thing.
 */
export function caughtInPlace(l: Level, thing: Node, isInPlace: () => boolean) {
  let way: number[] = []
  l.each(() => {
    way = [thing.x, ...way.slice(0, MOST - 1)]
  })
  return () => {
    const { perPicture } = thing.stage!
    const seen = perPicture > 1 ? way.slice(0, LATE * perPicture) : []
    const { x } = thing
    for (const place of [x, ...seen]) {
      thing.x = place
      if (isInPlace()) return true
    }
    thing.x = x
    return false
  }
}
