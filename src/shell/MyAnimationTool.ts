/** Movements that many views share. Each runs at once, beside what already runs on the node. */
import { popIn, rattle } from '../art/ui/motion.ts'
import { forever, type Node, scaleTo, seq, wait } from '../engine/index.ts'

/** Swells from the size it has now, and back. */
export const swell = ({ scaleX }: Node, dx: number, dy: number, t: number) =>
  seq(scaleTo(scaleX + dx, t, scaleX + dy), scaleTo(scaleX, t))

export const MyAnimationTool = {
  /** A popup opens. */
  showViewAnimation(node: Node) {
    node.run(popIn())
  },

  scaleAnimation_heartbeat(node: Node) {
    const base = node.scaleX
    node.run(forever(scaleTo(base + 0.1, 0.1), scaleTo(base - 0.1, 0.2), scaleTo(base, 0.1), wait(0.6)))
  },

  scaleAnimation_continue(node: Node, dx = 0.15, dy = 0.15, t = 0.5) {
    node.run(forever(swell(node, dx, dy, t)))
  },

  shakeAnimation(node: Node, pause = 5, angle = 8) {
    node.run(forever(rattle(angle, 5, pause)))
  },

  /** The guide's finger taps. */
  fingerScaleAnimation(node: Node, t = 0.3, d = 0.2) {
    const { scaleX, scaleY } = node
    node.run(forever(scaleTo(scaleX - d, t, scaleY - d), scaleTo(scaleX, t, scaleY)))
  },
}
