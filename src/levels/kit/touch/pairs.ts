/** Two things that belong together: it does not matter which of them is brought to the other. */
import { moveTo, type Node, type Vec } from '../../../engine/index.ts'
import { liesOn } from '../judge/liesOn.ts'
import type { Level } from '../level.ts'
import type { Drop } from './finger.ts'

/** A thing and where it belongs. */
export interface Pair {
  thing: Node
  goal: Node
  /** What happens when the thing is brought to the goal. */
  joined: (drop: Drop) => unknown
  when?: () => boolean
}

/** Seconds in which a thing and its goal come together. */
export const JOINING = 0.15

export const isDue = ({ when }: Pair) => when?.() ?? true

/** The pairs of this goal whose thing is in the scene. */
export const thingsFor = ({ pairs }: Level, goal: Node) => pairs.filter(pair => pair.goal === goal && pair.thing.activeInTree)

/** Those whose thing lies on the goal now. */
export const thingsOn = (l: Level, goal: Node) => thingsFor(l, goal).filter(({ thing }) => liesOn(goal, thing))

/** Moves the thing to a world point and goes on as if it had been dropped there. */
export function bring(l: Level, { thing, joined }: Pair, to: Vec, drop: Drop) {
  const { x, y } = thing.parent!.fromWorld(to)
  l.isPlaying = true
  l.halt(thing)
  // Another finger may hold the thing: two moves would add up and carry it out of the picture.
  l.release(thing)
  thing.run(moveTo(x, y, JOINING))
  l.after(JOINING, () => {
    l.isPlaying = false
    joined(drop)
  })
}

/** Reverse drag: the pair that a drop of its goal on its thing has joined. What lay on the goal `before` does not count. */
export function joinedBy(l: Level, goal: Node, before: readonly Pair[]) {
  const isOnItsOwnGoal = l.pairs.some(
    pair => pair.thing === goal && pair.goal.activeInTree && liesOn(goal, pair.goal) && isDue(pair),
  )
  if (isOnItsOwnGoal) return undefined
  return thingsOn(l, goal).find(pair => !before.includes(pair) && l.draggables.get(pair.thing)?.canMove && isDue(pair))
}
