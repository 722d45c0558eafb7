/** Was that the right idea, however clumsy? Where a thing was put, and whether letting go of it there was an answer at all. */
import type { Box, Node, Vec } from '../../../engine/index.ts'
import { boxContains, boxMiddle } from '../../../engine/index.ts'
import type { Level } from '../level.ts'
import { isPerson } from '../scene/speech.ts'
import type { Drop } from '../touch/finger.ts'
import { isPutOn, liesOn } from './liesOn.ts'
import { isMostlyOn, thingUnder } from './sight.ts'

/** On which of the places where it belongs it was put: where it lies, before where the finger is. */
export const reached = (thing: Node, aims: readonly Node[], to: Vec) =>
  aims.find(aim => liesOn(thing, aim)) ?? aims.find(aim => isPutOn(thing, aim, to))

/**
 * Whoever nudges the right thing, lets it go on its way or gives it to nobody gave no answer yet. `isGiven`: whether somebody or something
 * else got it, where the level knows better.
 */
export const isClumsy = (
  l: Level,
  thing: Node,
  aims: readonly Node[],
  { nudged }: Pick<Drop, 'nudged'>,
  isGiven = isGivenAway(l, thing),
) => aims.length > 0 && (nudged || !isGiven || isOnItsWay(l, thing, ...aims))

/** The same for whatever has a place where it belongs. Taps, and what was put where it is due, are for the level to judge. */
export function isForgiven(l: Level, thing: Node, drop: Drop) {
  const pairs = l.pairs.filter(pair => pair.thing === thing)
  const due = pairs.filter(({ when }) => when?.() ?? true)
  const [aims, now] = [pairs, due].map(some => some.map(({ goal }) => goal)) as [Node[], Node[]]
  if (drop.tapped || (!drop.nudged && reached(thing, now, drop.to))) return false
  return !!reached(thing, aims, drop.to) || isClumsy(l, thing, aims, drop)
}

/** So far beside the straight way it is still meant for the target. */
const ASIDE = 110

/** Whether it was let go between its home and one of the places where it belongs, or only touches one. Whoever stands there did get it. */
export function isOnItsWay(l: Level, thing: Node, ...targets: readonly Node[]) {
  const home = l.home(thing)
  const taker = takerOf(l, thing)
  return targets.some(target => {
    const { box, lives } = target
    if (!lives || liesOn(thing, target)) return false
    if (thing.meets(target)) return true
    if (taker && !isMostlyOn(target, taker)) return false
    const goal = thing.parent!.fromWorld(boxMiddle(box))
    const way = { x: goal.x - home.x, y: goal.y - home.y }
    const gone = { x: thing.x - home.x, y: thing.y - home.y }
    const length = Math.hypot(way.x, way.y)
    const along = (gone.x * way.x + gone.y * way.y) / length
    const aside = Math.abs(gone.x * way.y - gone.y * way.x) / length
    return along > 0 && along < length && aside < ASIDE
  })
}

/** Who gets what is let go there: the person on whom its middle lies. */
export function takerOf(l: Level, thing: Node) {
  const taker = thingUnder(l.root, boxMiddle(thing.box), thing)
  return taker && isPerson(taker) ? taker : undefined
}

/** Whether people got it, or things that take touches; a thing that can be carried itself takes nothing. */
export const isGivenAway = (l: Level, thing: Node, from = l.root): boolean =>
  from.children.some(
    one =>
      one !== thing &&
      one.lives &&
      (isPerson(one) || !l.draggables.get(one)?.moves) &&
      ((!!one.look && (one.listens || isPerson(one)) && isGivenTo(l, thing, one)) || isGivenAway(l, thing, one)),
  )

/** One of the two lies with its middle on the other, and did not from the beginning: at an edge, or where it came from, nobody got it. */
export function isGivenTo(l: Level, thing: Node, other: Node) {
  const [{ box }, at, home] = [thing, thing.toWorld(), thing.parent!.toWorld(l.home(thing))]
  const start = { ...box, x: box.x + home.x - at.x, y: box.y + home.y - at.y }
  const covers = (outer: Box, inner: Box) => boxContains(outer, boxMiddle(inner))
  return (other.draws(boxMiddle(box)) || covers(box, other.box)) && !covers(other.box, start) && !covers(start, other.box)
}
