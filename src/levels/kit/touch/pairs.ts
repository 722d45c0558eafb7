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

/** Where a node was when a finger took it, and the things that lay on it already. */
export interface Taken {
  from: Vec
  beside: readonly Pair[]
}

/** Seconds in which a thing and its goal come together. */
const SECONDS = 0.15

/** The pairs of this goal whose thing lies on it now. */
export const partners = ({ pairs }: Level, goal: Node) =>
  pairs.filter(pair => pair.goal === goal && pair.thing.activeInTree && liesOn(goal, pair.thing))

/** Moves the thing to a world point and goes on as if it had been dropped there. */
export function bring(l: Level, { thing, joined }: Pair, to: Vec, drop: Drop) {
  const { x, y } = thing.parent!.fromWorld(to)
  l.isPlaying = true
  l.halt(thing)
  // Another finger may hold the thing: two moves would add up and carry it out of the picture.
  l.release(thing)
  thing.run(moveTo(x, y, SECONDS))
  l.after(SECONDS, () => {
    l.isPlaying = false
    joined(drop)
  })
}

/**
 * Reverse drag: a goal that was dropped on its thing moves back to where it stood and takes the thing along, as what follows
 * relies on that place. A thing that lay on it from the start does not count.
 */
export function joinedBy(l: Level, moved: Node, goal: Node, { from, beside }: Taken, drop: Drop) {
  const isDue = ({ when }: Pair) => when?.() ?? true
  const hasOwnGoal = l.pairs.some(pair => pair.thing === goal && pair.goal.activeInTree && liesOn(goal, pair.goal) && isDue(pair))
  const pair = partners(l, goal).find(pair => !beside.includes(pair) && l.draggables.get(pair.thing)?.canMove && isDue(pair))
  if (!pair || hasOwnGoal) return false
  moved.run(moveTo(from.x, from.y, SECONDS))
  bring(l, pair, moved.parent!.toWorld(from), drop)
  return true
}
