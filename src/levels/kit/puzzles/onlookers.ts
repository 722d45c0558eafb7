/** People who stand around a puzzle and are glad when it is solved. */
import type { Node, Scene } from '../../../engine/index.ts'
import { wiggle } from '../judge/clues.ts'
import type { Level } from '../level.ts'
import { pictureName } from '../scene/looks.ts'

/** What stands around a puzzle. The node `friend` shows a second look once it is solved; the bubble `says` disappears then. */
export type PuzzleScene = Scene & { friend?: Scene[string]; says?: Scene[string] }

export interface Onlookers {
  friend?: Node
  says?: Node
}

/** The speech bubble goes, and the friend shows a second look and hops. `height`: how high, 0 for no hops. */
export function rejoice(l: Level, { friend, says }: Onlookers, height = 40) {
  says?.remove()
  friend?.frame(1)
  if (height && friend && !isAtDesk(friend)) friend.run(l.hop(2, { seconds: 0.3, height, silent: true }))
}

/** The friend shakes his head at a wrong answer. */
export function disagree(l: Level, { friend }: Onlookers) {
  if (friend) l.onWrong(() => wiggle(friend))
}

/** People who are drawn together with a desk do not hop. */
const isAtDesk = (node: Node) => pictureName(node).includes('/rejoice/')
