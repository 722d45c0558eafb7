/** Hit test: which node a touch is meant for, the one seen there or close beside it. */
import type { Vec } from './geometry.ts'
import type { Node } from './node.ts'
import { TOUCH_MARGIN } from './touchArea.ts'

/**
 * The node that owns the touch, then those that hear it and let it through. The owner is the topmost node whose touch area holds
 * the point. On mere background it is a figure whose hat or hand is drawn there, outside its box, or else the nearest node within
 * 12 units.
 */
export function hits(top: Node, point: Vec): Node[] {
  const inArea = hitsBy(top, point, node => node.areaContains(point))
  // The root of a view or level fills it: a touch on nothing else is on mere background.
  const thing = inArea.find(node => !node.script)
  const figures = hitsBy(top, point, node => !node.script && node.reaches(point))
  if (figures[0] && (!thing || figures[0].parent?.isIn(thing))) return figures
  const [owner] = inArea
  if (thing || owner?.look) return seenAtCorner(top, point, owner) ?? inArea
  const near = nearestHits(top, point)
  return near[0] && (!owner || near[0].isIn(owner)) ? near : inArea
}

/** Looks further and further around the point: between two things, the nearer one is meant. */
function nearestHits(top: Node, point: Vec): Node[] {
  for (let distance = 2; distance <= TOUCH_MARGIN; distance += 2) {
    const near = hitsBy(top, point, node => !node.script && node.isBeside(point, distance))
    if (near.length > 0) return near
  }
  return []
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
  const right = inner.x + inner.width
  const top = inner.y + inner.height
  return inner.x >= outer.x && inner.y >= outer.y && right <= outer.x + outer.width && top <= outer.y + outer.height
}

function hitsBy(top: Node, point: Vec, isHit: (node: Node) => boolean): Node[] {
  const found: Node[] = []
  const visit = (node: Node): boolean => {
    if (!node.active || !node.visible || !node.maskContains(point)) return false
    const children = node.drawOrder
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

/** The view or level that a node belongs to. */
export function screenOf(node: Node | null | undefined) {
  for (let one = node; one; one = one.parent) if (one.script) return one.script
  return undefined
}
