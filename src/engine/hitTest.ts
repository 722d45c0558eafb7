/**
 * Hit test: which node a touch is meant for, the one seen there or close beside it. Taps aimed at what has just gone are
 * swallowed.
 */
import { type Box, boxContains, distance, type Vec } from './geometry.ts'
import { BESIDE, type Node } from './node.ts'

/** Seconds and distance between the two taps of a double tap, at most. */
export const DOUBLE = { seconds: 0.35, way: 60 }
export const isDoubleTap = (first: Vec & { at: number }, second: Vec, now: number) =>
  now - first.at < DOUBLE.seconds && distance(first, second) < DOUBLE.way
/** Tap-through guard: for so many seconds after a view closes by itself, taps where its buttons stood are swallowed. */
const AIMED = 0.3
/** Stands for the target of a tap that was swallowed. */
const LOST = {}
/** After a swallowed tap, quick further taps are swallowed too, but for no more than so many seconds. */
const SEEN = 1.5

/** Decides whether a tap was meant for what it hits, by what was tapped or closed a moment ago. */
export class Aim {
  /** Where buttons of closed views stood a moment ago. */
  private left: { box: Box; until: number }[] = []
  private lastTap = { x: 0, y: 0, at: -Infinity, on: undefined as object | undefined, lostAt: 0 }

  /** Called when a view closes by itself: taps on their way to its buttons are swallowed. */
  ignoreLateTaps(view: Node, now: number) {
    const until = now + AIMED
    const visit = (node: Node) => {
      if (!node.active || !node.visible) return
      if (node.clicks) this.left.push({ box: node.box, until })
      node.children.forEach(visit)
    }
    visit(view)
  }

  /** Quick taps in a row belong to the view or level that got the first one; on any other they are swallowed. */
  isMeant(owner: Node | undefined, { x, y }: Vec, now: number) {
    const { lastTap } = this
    const on = screenOf(owner)
    const isDouble = isDoubleTap(lastTap, { x, y }, now)
    const lostAt = isDouble && lastTap.on === LOST ? lastTap.lostAt : now
    const isSame = !isDouble || !on || !lastTap.on || on === lastTap.on
    this.left = this.left.filter(({ until }) => now < until)
    const isLate = this.left.some(({ box }) => boxContains(box, { x, y }))
    const isMeant = now >= tappableFrom(owner) && !isLate && (isSame || now - lostAt >= SEEN)
    this.lastTap = { x, y, at: now, on: isMeant ? on : LOST, lostAt }
    return isMeant
  }
}

/** The view or level that a node belongs to. */
export function screenOf(node: Node | null | undefined) {
  for (let one = node; one; one = one.parent) if (one.script) return one.script
  return undefined
}

/** Stage time from which a node that has just appeared accepts taps. */
export function tappableFrom(node: Node | undefined) {
  for (let one: Node | null | undefined = node; one; one = one.parent) if (one.tappableFrom !== undefined) return one.tappableFrom
  return 0
}

/**
 * Hit test: the node that owns the touch first, then those that hear it and let it through. The owner is the topmost node whose
 * touch area holds the point. On mere background, a figure of which a hat or a hand is drawn there, outside its box, comes first;
 * where there is nothing, the nearest node within 12 units.
 */
export function hits(top: Node, point: Vec): Node[] {
  const found = hitsBy(top, point, node => node.areaContains(point))
  const ground = found.find(node => !node.script)
  const people = hitsBy(top, point, node => !node.script && node.reaches(point))
  if (people[0] && (!ground || people[0].parent?.isIn(ground))) return people
  if (ground || found[0]?.look) return seenAtCorner(top, point, found[0]) ?? found
  // Looks further and further around the point: between two things, the nearer one is meant.
  let near: Node[] = []
  for (let far = 2; far <= BESIDE && !near[0]; far += 2)
    near = hitsBy(top, point, node => !node.script && node.isBeside(point, far))
  return near[0] && (!found[0] || near[0].isIn(found[0])) ? near : found
}

/** Where the touched picture is transparent, the picture seen through it is hit, but not a backdrop that surrounds it. */
function seenAtCorner(top: Node, point: Vec, owner: Node | undefined) {
  const isSeen = (node: Node) => node.look?.kind === 'picture' && node.opacity > 0 && node.draws(point)
  if (owner?.look?.kind !== 'picture' || isSeen(owner)) return null
  const seen = hitsBy(top, point, node => node.areaContains(point) && isSeen(node))
  // A picture of another view lies under this view, and is not meant.
  const isBesideIt = seen[0] && screenOf(seen[0]) === screenOf(owner) && !surrounds(seen[0], owner)
  return isBesideIt ? seen : null
}

function surrounds({ box: outer }: Node, { box: inner }: Node) {
  const [right, top] = [inner.x + inner.width, inner.y + inner.height]
  return inner.x >= outer.x && inner.y >= outer.y && right <= outer.x + outer.width && top <= outer.y + outer.height
}

function hitsBy(top: Node, point: Vec, isHit: (node: Node) => boolean): Node[] {
  const found: Node[] = []
  const visit = (node: Node): boolean => {
    if (!node.active || !node.visible || !node.maskContains(point)) return false
    const children = node.drawn
    for (let i = children.length - 1; i >= 0; i--) if (visit(children[i]!)) return true
    if (!node.listens || !isHit(node)) return false
    found.push(node)
    return !node.passesTouches
  }
  visit(top)
  const owner = found.findIndex(node => !node.passesTouches)
  if (owner > 0) found.unshift(...found.splice(owner, 1))
  return found
}
