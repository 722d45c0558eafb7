/**
 * What a finger takes hold of is what it means: a stroke that begins on somebody or something else does nothing to what it passes over.
 * Bare ground and scenery are nobody; what belongs to a thing counts as the thing.
 */
import type { Node, Touch, Vec } from '../../../engine/index.ts'
import { isBubble, isPerson } from '../scene/speech.ts'
import { coverAt, isMostlyOn, type Seen, thingsAt } from './sight.ts'

const SMALL = 150

/** What was there when a finger came down. */
interface Start {
  /** The topmost first. */
  things: readonly Seen[]
  /** What lay over the node that got the touch. */
  cover: Node | null
  /** The finger was on what that node draws. */
  isOn: boolean
}

export class Grasp {
  private starts = new Map<number, Start>()

  constructor(root: Node) {
    root.on(
      'start',
      touch => {
        const { id, target, all } = touch
        // Every touch has an id of its own.
        if (all.length === 1) this.starts.clear()
        const cover = coverAt(root, target, touch)
        this.starts.set(id, { things: thingsAt(root, touch), cover, isOn: isTaken(target, touch) })
      },
      'capture',
    )
  }

  /** It came down on nothing but ground. */
  isBare({ id }: Touch) {
    return !this.starts.get(id)?.things.length
  }

  /** What lay over the touched thing at the finger. */
  coverOf({ id }: Touch) {
    return this.starts.get(id)?.cover ?? null
  }

  /** Whether a stroke that began there can mean one of these. */
  means({ id, target }: Touch, nodes: readonly Node[]) {
    const start = this.starts.get(id)
    if (!start) return true
    const { things, cover, isOn } = start
    const isCovered = (node: Node) => !!cover && !cover.isIn(node)
    if (isOn && nodes.some(node => node.look && target.isIn(node) && !isCovered(node))) return true
    const first = things.find(({ node, isFaint }) => !isFaint || nodes.some(one => node.isIn(one)))
    const isBeneath = (one: Node) => things.some(({ node }) => node !== first?.node && node.isIn(one))
    return !first || nodes.some(one => belongs(first.node, one, isBeneath(one)))
  }
}

/** Small things are taken a little beside them, whatever lies beneath. At the empty corner of a large one the eye decides. */
const isTaken = (node: Node, at: Vec) => Math.min(node.box.width, node.box.height) < SMALL || node.draws(at)

/** Its handle, its flame, what lies on it without a will of its own, and that on which it lies itself. */
function belongs(thing: Node, to: Node, isBeneath: boolean) {
  if (to.isIn(thing) || thing.isIn(to)) return true
  if (isBubble(thing)) return false
  // An unseen zone stands for what is drawn there; but a thing is hidden by what lies over it.
  return (!isBeneath && isMostlyOn(to, thing)) || (!thing.listens && (!to.look || !isPerson(thing)) && isMostlyOn(thing, to))
}
