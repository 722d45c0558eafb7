/** Hit test by sight: which things the player sees at a point, and what lies over the one that gets the touch. */
import { type Node, sharedArea, type Vec } from '../../../engine/index.ts'
import { isBackdrop, isPerson } from '../scene/looks.ts'
import { isBubble } from '../scene/speech.ts'

/** Things with a lower opacity than this do not hide what lies beneath them. */
export const MIN_OPACITY = 150
/** A thing wider than this that takes no touches is scenery. */
export const MAX_WIDTH = 300

/** Whether at least half of a node lies on another one: then it counts as part of that one, as a veil does. */
export const isMostlyOn = ({ box }: Node, on: Node) => sharedArea(box, on.box) >= (box.width * box.height) / 2

interface Layer {
  node: Node
  /** The node's opacity at this point, with its parents and masks; it does not tell whether the node draws anything there. */
  opacity: number
}

/** All nodes, the topmost first, with the opacity that is left of each at a world point. */
export function* layersAt(node: Node, point: Vec, above = 255): Generator<Layer> {
  if (!node.active) return
  const opacity = node.visible && node.maskContains(point) ? (above * node.opacity) / 255 : 0
  for (const child of [...node.drawOrder].reverse()) yield* layersAt(child, point, opacity)
  yield { node, opacity }
}

export interface Seen {
  node: Node
  isFaint: boolean
}

/** The things to be seen at a world point, the topmost first; scenery such as fog or a curtain hides what lies beneath it. */
export function thingsAt(root: Node, point: Vec): Seen[] {
  const seen: Seen[] = []
  const covers: Node[] = []
  for (const { node, opacity } of layersAt(root, point)) {
    if (opacity === 0 || !node.width || !node.draws(point) || covers.some(cover => !cover.isIn(node))) continue
    if (isThing(node)) seen.push({ node, isFaint: opacity < MIN_OPACITY })
    else if (opacity >= MIN_OPACITY && node.look && node.look.kind !== 'text' && !isBackdrop(node)) covers.push(node)
  }
  return seen
}

/** Whether a node counts as a thing: loose text, backdrops and wide scenery do not. */
export function isThing(node: Node) {
  if (!node.look || node.look.kind === 'text' || isBackdrop(node) || !node.width) return false
  return node.box.width <= MAX_WIDTH || isPerson(node) || node.listens
}

/** The thing under a finger that lets go of another one; undefined over bare ground or a bubble. */
export const thingUnder = (root: Node, finger: Vec, thing: Node) =>
  thingsAt(root, finger).find(({ node, isFaint }) => !isFaint && !node.isIn(thing) && !isBubble(node))?.node

/** What lies over the target where the finger came down: the tap was meant for that. */
export function coverAt(root: Node, target: Node, point: Vec): Node | null {
  if (isBackdrop(target) || !target.activeInTree) return null
  for (const { node, opacity } of layersAt(root, point)) {
    if (node.isIn(target)) return null
    if (opacity >= MIN_OPACITY && !target.isIn(node) && covers(node, target) && node.draws(point)) return node
  }
  return null
}

/** Bubbles hide whatever is beneath. Loose text hides nothing, nor does a thing that belongs to the target. */
function covers(node: Node, target: Node) {
  if (isBubble(node)) return true
  if (!target.look || !node.look || node.look.kind === 'text' || isBackdrop(node)) return false
  return !isMostlyOn(node, target)
}
