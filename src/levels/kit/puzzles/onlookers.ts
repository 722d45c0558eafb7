/** People who stand around a puzzle: a wrong answer dismays them, and they are glad when it is solved. */
import type { PersonArt } from '../../../art/people/names.ts'
import { picture } from '../../../art/scene.ts'
import type { Node, Scene, Spec } from '../../../engine/index.ts'
import { LEVEL_CARD } from '../../levelCard.ts'
import { wiggle } from '../judge/clues.ts'
import { COMMENT } from '../judge/denies.ts'
import type { Level } from '../level.ts'
import { isPerson, pictureName } from '../scene/looks.ts'

/** What stands around a puzzle. The node `friend` shows a second look once it is solved, as do other people who have one; the bubble `says` disappears then. */
export type PuzzleScene = Scene & { friend?: Scene[string]; says?: Scene[string] }

export interface Onlookers {
  friend?: Node
  says?: Node
}

/** The speech bubble goes, and the friend shows a second look and hops. `height`: how high, 0 for no hops. */
export function rejoice(l: Level, { friend, says }: Onlookers, height = 40) {
  says?.remove()
  friend?.frame(1)
  for (const other of l.root.children) if (other !== friend && isPerson(other) && other.frames[1]) other.frame(1)
  if (friend && raisesArms(friend)) keepInCard(friend)
  if (height && friend && !isAtDesk(friend)) friend.run(l.hop(2, { seconds: 0.3, height, silent: true }))
}

/** The friend shakes his head at a wrong answer, and looks dismayed if `withDismay` gave him that look. */
export function disagree(l: Level, { friend }: Onlookers) {
  if (!friend) return
  const dismayed = friend.frames[2]
  l.onWrong(() => {
    wiggle(friend)
    if (!dismayed) return
    friend.look = dismayed
    l.after(COMMENT, () => {
      if (friend.look === dismayed) friend.frame(0)
    })
  })
}

/** Raised arms need more room: who stands at the card's edge steps back from it. */
function keepInCard(friend: Node) {
  const most = LEVEL_CARD.width / 2 - friend.height * 0.55
  friend.x = Math.min(most, Math.max(-most, friend.x))
}

export const raisesArms = (node: Node) => /\/(cheer|rejoice)\//.test(pictureName(node))

/** People who are drawn together with a desk do not hop. */
const isAtDesk = (node: Node) => pictureName(node).includes('/rejoice/')

/** Gives the friend a third look: dismayed. */
export function withDismay<S extends PuzzleScene>(scene: S): S {
  const friend = scene.friend as Spec | undefined
  if (!friend || !isPerson(friend)) return scene
  const [kind, who, pose, , ...more] = pictureName(friend).split('/')
  const art = [kind, who, pose, 'worried', ...more].join('/') as PersonArt
  const frames = [...(friend.options?.frames ?? []), picture(art, friend.height!, true)]
  return { ...scene, friend: { ...friend, options: { ...friend.options, frames } } }
}
