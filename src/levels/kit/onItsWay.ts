/** A right thing that slips out of the hand on its way is no answer yet. */
import type { Node } from '../../engine/index.ts'
import type { Level } from './level.ts'
import { liesOn } from './liesOn.ts'
import { isPerson } from './speech.ts'

/** So far beside the straight way it is still meant for the target. */
const ASIDE = 110

/** Whether it was let go between its home and one of the places where it belongs, or only touches one. */
export function isOnItsWay(l: Level, thing: Node, ...targets: readonly Node[]) {
  const home = l.home(thing)
  return targets.some(target => {
    const { box, lives } = target
    if (!lives || liesOn(thing, target)) return false
    if (thing.meets(target)) return true
    const goal = thing.parent!.fromWorld({ x: box.x + box.width / 2, y: box.y + box.height / 2 })
    const way = { x: goal.x - home.x, y: goal.y - home.y }
    const gone = { x: thing.x - home.x, y: thing.y - home.y }
    const length = Math.hypot(way.x, way.y)
    const along = (gone.x * way.x + gone.y * way.y) / length
    const aside = Math.abs(gone.x * way.y - gone.y * way.x) / length
    return along > 0 && along < length && aside < ASIDE
  })
}

/** Whether it lies on people, or on things that take touches; what can be carried itself takes nothing. */
export const isGivenAway = (l: Level, thing: Node, from = l.root): boolean =>
  from.children.some(
    one =>
      one !== thing &&
      one.lives &&
      !l.holds.has(one) &&
      ((!!one.look && (one.listens || isPerson(one)) && liesOn(thing, one)) || isGivenAway(l, thing, one)),
  )
