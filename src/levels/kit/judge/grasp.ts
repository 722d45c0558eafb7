/**
 * Tells which things a stroke is meant for: those on which it begins. It does nothing to other things that it passes over, unless
 * it begins on bare ground or scenery. What belongs to a thing counts as the thing.
 */
import type { Node, Touch, Vec } from '../../../engine/index.ts'
import { isPerson } from '../scene/looks.ts'
import { isBubble } from '../scene/speech.ts'
import { coverAt, isMostlyOn, type Seen, thingsAt } from './sight.ts'

const SMALL_SIZE = 150

/** What was under a finger when it came down. */
interface Start {
  /** All things under the finger, the topmost first. */
  things: readonly Seen[]
  /** What covered the touched node, if anything. */
  cover: Node | null
  /** Whether the finger was on the drawn part of the touched node. */
  isOn: boolean
}

export class Grasp {
  private starts = new Map<number, Start>()

  constructor(root: Node) {
    root.on(
      'start',
      touch => {
        const { id, target, all } = touch
        // Ids of touches are never used again, so old ones are dropped here.
        if (all.length === 1) this.starts.clear()
        const cover = coverAt(root, target, touch)
        this.starts.set(id, { things: thingsAt(root, touch), cover, isOn: isTaken(target, touch) })
      },
      'capture',
    )
  }

  /** Whether the finger came down on nothing but ground. */
  startedOnGround({ id }: Touch) {
    return !this.starts.get(id)?.things.length
  }

  /** What covered the touched node where the finger came down. */
  coverOf({ id }: Touch) {
    return this.starts.get(id)?.cover ?? null
  }

  /** Whether a stroke can mean one of the nodes, judged by what was under the finger when it came down. */
  isMeantFor({ id, target }: Touch, nodes: readonly Node[]) {
    const start = this.starts.get(id)
    if (!start) return true
    const { things, cover, isOn } = start
    const isCovered = (node: Node) => !!cover && !cover.isIn(node)
    if (isOn && nodes.some(node => node.look && target.isIn(node) && !isCovered(node))) return true
    const first = things.find(({ node, isFaint }) => !isFaint || nodes.some(target => node.isIn(target)))
    const isBeneath = (target: Node) => things.some(({ node }) => node !== first?.node && node.isIn(target))
    return !first || nodes.some(node => belongs(first.node, node, isBeneath(node)))
  }
}

/** Whether a touch hit the node itself: a small one anywhere in its touch area, a large one only where it is drawn. */
const isTaken = (node: Node, point: Vec) => Math.min(node.box.width, node.box.height) < SMALL_SIZE || node.draws(point)

/** Whether a touched thing counts as part of `to`: its parent or child, decoration on it, or the thing beneath it. */
function belongs(thing: Node, to: Node, isBeneath: boolean) {
  if (to.isIn(thing) || thing.isIn(to)) return true
  if (isBubble(thing)) return false
  // An invisible hit area stands for the picture on which it lies. But a picture that lies hidden under another one is not meant.
  if (!isBeneath && isMostlyOn(to, thing)) return true
  const isDecoration = !thing.listens && (!to.look || !isPerson(thing))
  return isDecoration && isMostlyOn(thing, to)
}
