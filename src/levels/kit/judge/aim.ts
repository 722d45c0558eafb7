/** Judges drops: which target a thing was put on, and whether it was an answer or only a near miss, which costs nothing. */
import { type Box, boxContains, boxMiddle, type Node, type Vec } from '../../../engine/index.ts'
import type { Level } from '../level.ts'
import { isPerson } from '../scene/looks.ts'
import type { Drop } from '../touch/finger.ts'
import { isDue, type Pair } from '../touch/pairs.ts'
import { isPutOn, liesOn } from './liesOn.ts'
import { isMostlyOn, thingUnder } from './sight.ts'

/** The target that a thing was dropped on: first one that the thing covers, else one that only the finger is on. */
export const reached = (thing: Node, aims: readonly Node[], to: Vec) =>
  aims.find(aim => liesOn(thing, aim)) ?? aims.find(aim => isPutOn(thing, aim, to))

/** A near miss: the right thing was only nudged, let go on its way or given to nobody. */
export function isNearMiss(l: Level, thing: Node, aims: readonly Node[], { nudged }: Pick<Drop, 'nudged'>) {
  if (aims.length === 0) return false
  return nudged || !isGivenAway(l, thing) || isOnItsWay(l, thing, ...aims)
}

/** Whether a drop is a near miss, for things with known goals. A tap never is, nor a drop on a goal whose `when` holds. */
export function isForgiven(l: Level, thing: Node, drop: Drop) {
  if (drop.tapped) return false
  const pairs = l.pairs.filter(pair => pair.thing === thing)
  const goalsOf = (some: readonly Pair[]) => some.map(({ goal }) => goal)
  if (!drop.nudged && reached(thing, goalsOf(pairs.filter(isDue)), drop.to)) return false
  return !!reached(thing, goalsOf(pairs), drop.to) || isNearMiss(l, thing, goalsOf(pairs), drop)
}

/** Whether a thing was let go between its home and a target, or merely touches one. Let go on a person, it was given to him. */
export function isOnItsWay(l: Level, thing: Node, ...targets: readonly Node[]) {
  const taker = takerOf(l, thing)
  return targets.some(target => {
    if (!target.activeInTree || liesOn(thing, target)) return false
    if (thing.meets(target)) return true
    if (taker && !isMostlyOn(target, taker)) return false
    return isBetween(thing, l.home(thing), thing.parent!.fromWorld(boxMiddle(target.box)))
  })
}

/** A thing let go at most so many px beside the straight line to its target is meant for that target. */
const ASIDE = 110

function isBetween(point: Vec, from: Vec, to: Vec) {
  const offset = { x: to.x - from.x, y: to.y - from.y }
  const gone = { x: point.x - from.x, y: point.y - from.y }
  const length = Math.hypot(offset.x, offset.y)
  const along = (gone.x * offset.x + gone.y * offset.y) / length
  const aside = Math.abs(gone.x * offset.y - gone.y * offset.x) / length
  return along > 0 && along < length && aside < ASIDE
}

/** The person who gets a thing that is let go: its middle lies on him. */
export function takerOf(l: Level, thing: Node) {
  const taker = thingUnder(l.root, boxMiddle(thing.box), thing)
  return taker && isPerson(taker) ? taker : undefined
}

/** Whether the thing was put on a person, or on an object that takes touches and cannot be dragged itself. */
export const isGivenAway = (l: Level, thing: Node, from = l.root): boolean =>
  from.children.some(
    node =>
      node !== thing &&
      node.activeInTree &&
      (isPerson(node) || !l.draggables.get(node)?.moves) &&
      ((!!node.look && (node.listens || isPerson(node)) && isGivenTo(l, thing, node)) || isGivenAway(l, thing, node)),
  )

/** Whether the middle of one now lies on the other, but did not while the thing was at home. Merely touching is not enough. */
export function isGivenTo(l: Level, thing: Node, other: Node) {
  const [{ box }, point, home] = [thing, thing.toWorld(), thing.parent!.toWorld(l.home(thing))]
  const start = { ...box, x: box.x + home.x - point.x, y: box.y + home.y - point.y }
  const covers = (outer: Box, inner: Box) => boxContains(outer, boxMiddle(inner))
  return (other.draws(boxMiddle(box)) || covers(box, other.box)) && !covers(other.box, start) && !covers(start, other.box)
}
