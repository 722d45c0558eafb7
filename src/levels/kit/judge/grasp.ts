/**
 * What a finger takes hold of is what it means: a stroke that begins on somebody or something else does nothing to what it passes over.
 * Bare ground and scenery are nobody; what belongs to a thing counts as the thing.
 */
import type { Node, Touch, Vec } from '../../../engine/index.ts'
import { isBubble, isPerson } from '../scene/speech.ts'
import { coverAt, isAround, restsOn, type Seen, thingsAt } from './sight.ts'

const SMALL = 150

export class Grasp {
  /** What lay under each finger when it came down, the topmost first. */
  private under = new Map<number, Seen[]>()

  constructor(private root: Node) {
    root.on('start', touch => void this.under.set(touch.id, thingsAt(root, touch)), 'capture')
  }

  /** It came down on nothing but ground. */
  isBare({ id }: Touch) {
    return !this.under.get(id)?.length
  }

  /** Whether a stroke that began there can mean one of these. */
  means({ id, target, startX: x, startY: y }: Touch, nodes: readonly Node[]) {
    const isOn = isTaken(target, { x, y })
    if (isOn && nodes.some(node => node.look && isAround(node, target) && !coverAt(this.root, node, { x, y }))) return true
    const seen = this.under.get(id) ?? []
    const first = seen.find(({ node, isFaint }) => !isFaint || nodes.some(one => isAround(one, node)))
    const isBeneath = (one: Node) => seen.some(({ node }) => node !== first?.node && isAround(one, node))
    return !first || nodes.some(one => belongs(first.node, one, isBeneath(one)))
  }
}

/** Small things are taken a little beside them, whatever lies beneath. At the empty corner of a large one the eye decides. */
const isTaken = (node: Node, at: Vec) => Math.min(node.box.width, node.box.height) < SMALL || node.draws(node.fromWorld(at))

/** Its handle, its flame, what lies on it without a will of its own, and that on which it lies itself. */
function belongs(thing: Node, to: Node, isBeneath: boolean) {
  if (isAround(thing, to) || isAround(to, thing)) return true
  if (isBubble(thing)) return false
  // An unseen zone stands for what is drawn there; but a thing is hidden by what lies over it.
  return (!isBeneath && restsOn(to, thing)) || (!thing.listens && (!to.look || !isPerson(thing)) && restsOn(thing, to))
}
