/** Changes of size that can begin anew at any moment: the node keeps its real size. */
import { type Action, type Node, scaleTo, seq, wait } from '../../../engine/index.ts'

type Size = Pick<Node, 'scaleX' | 'scaleY'>
const sizeOf = ({ scaleX, scaleY }: Node): Size => ({ scaleX, scaleY })
const isOfSize = (node: Node, { scaleX, scaleY }: Size) => node.scaleX === scaleX && node.scaleY === scaleY

/** The nodes whose size is changing now: their real size, and the size that the swing has set last. */
const swings = new WeakMap<Node, { real: Size; lastSet: Size }>()

/** Scales a node to these shares of its real size in turn, the last being 1. */
export function swing(shares: readonly number[], each: number): Action {
  return node => {
    const last = swings.get(node)
    const { scaleX, scaleY } = last && isOfSize(node, last.lastSet) ? last.real : node
    const own = { real: { scaleX, scaleY }, lastSet: sizeOf(node) }
    swings.set(node, own)
    const grow = seq(...shares.map(fraction => scaleTo({ x: scaleX * fraction, y: scaleY * fraction }, each)))(node)
    const idle = wait(shares.length * each)(node)
    return seconds => {
      const rest = idle(seconds)
      // A newer swing has replaced this one, which now only waits, so that actions queued after it begin on time.
      if (swings.get(node) !== own) return rest
      // A size that other code has set meanwhile is the new real size.
      if (!isOfSize(node, own.lastSet)) own.real = sizeOf(node)
      const over = grow(seconds)
      own.lastSet = sizeOf(node)
      if (over >= 0) swings.delete(node)
      return over
    }
  }
}
