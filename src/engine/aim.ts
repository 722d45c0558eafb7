/** Whom a finger means: the thing that one sees there, or close beside it. A tap that was meant for what has just gone is nobody's. */
import { type Box, boxContains, distance, type Vec } from './geometry.ts'
import { BESIDE, type Node } from './node.ts'

/** Seconds and distance between the two taps of a double tap, at most. */
export const DOUBLE = { seconds: 0.35, way: 60 }
export const isDoubleTap = (first: Vec & { at: number }, second: Vec, now: number) =>
  now - first.at < DOUBLE.seconds && distance(first, second) < DOUBLE.way
/** Seconds from a look to the touch: who aims at a button that goes meanwhile does not mean what lay beneath it. */
const AIMED = 0.3
/** What a tap was meant for that nobody got. */
const LOST = {}
/** Whoever still hammers after so many seconds has seen what he hits. */
const SEEN = 1.5

/** What the last moment tells of the next tap. */
export class Aim {
  /** Where buttons stood a moment ago. */
  private left: { box: Box; until: number }[] = []
  private lastTap = { x: 0, y: 0, at: -Infinity, on: undefined as object | undefined, lostAt: 0 }

  /** The view goes by itself: fingers that are on their way to its buttons find nobody. */
  leave(view: Node, now: number) {
    const until = now + AIMED
    const visit = (node: Node) => {
      if (!node.active || !node.visible) return
      if (node.clicks) this.left.push({ box: node.box, until })
      node.children.forEach(visit)
    }
    visit(view)
  }

  /** Quick taps in a row belong to the view or level that got the first one, and are lost with it. */
  isMeant(owner: Node | undefined, { x, y }: Vec, now: number) {
    const { lastTap } = this
    const on = screenOf(owner)
    const isDouble = isDoubleTap(lastTap, { x, y }, now)
    const lostAt = isDouble && lastTap.on === LOST ? lastTap.lostAt : now
    const isSame = !isDouble || !on || !lastTap.on || on === lastTap.on
    this.left = this.left.filter(({ until }) => now < until)
    const isLate = this.left.some(({ box }) => boxContains(box, { x, y }))
    const isMeant = now >= meantFrom(owner) && !isLate && (isSame || now - lostAt >= SEEN)
    this.lastTap = { x, y, at: now, on: isMeant ? on : LOST, lostAt }
    return isMeant
  }
}

/** The view or level to which it belongs. */
export function screenOf(node: Node | null | undefined) {
  for (let one = node; one; one = one.parent) if (one.script) return one.script
  return undefined
}

/** Until when it is too new to be meant. */
export function meantFrom(node: Node | undefined) {
  for (let one: Node | null | undefined = node; one; one = one.parent) if (one.meantFrom !== undefined) return one.meantFrom
  return 0
}

/**
 * The topmost node that listens, first; with it those that hear the touch and let it through. On bare ground, be it the screen's or that of
 * a scene that listens itself, whose hat or hand it is; where nothing is at all, what ends right there.
 */
export function hits(top: Node, point: Vec): Node[] {
  const found = hitsBy(top, point, node => node.areaContains(point))
  const ground = found.find(node => !node.script)
  const people = hitsBy(top, point, node => !node.script && node.reaches(point))
  if (people[0] && (!ground || people[0].parent?.isIn(ground))) return people
  if (ground || found[0]?.look) return seenAtCorner(top, point, found[0]) ?? found
  // Between two things the nearer one is meant.
  let near: Node[] = []
  for (let far = 2; far <= BESIDE && !near[0]; far += 2)
    near = hitsBy(top, point, node => !node.script && node.isBeside(point, far))
  return near[0] && (!found[0] || near[0].isIn(found[0])) ? near : found
}

/** At the empty corner of a picture one means what is drawn there, if that stands beside it and not behind it. */
function seenAtCorner(top: Node, point: Vec, owner: Node | undefined) {
  const isSeen = (node: Node) => node.look?.kind === 'picture' && node.opacity > 0 && node.draws(point)
  if (owner?.look?.kind !== 'picture' || isSeen(owner)) return null
  const seen = hitsBy(top, point, node => node.areaContains(point) && isSeen(node))
  // What another view shows there lies under this one.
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
    return !node.lets
  }
  visit(top)
  const owner = found.findIndex(node => !node.lets)
  if (owner > 0) found.unshift(...found.splice(owner, 1))
  return found
}
