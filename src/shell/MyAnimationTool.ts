/** Movements that many views share. Each runs at once, beside what already runs on the node. */
import { popIn, rattle } from '../art/ui/motion.ts'
import { forever, type Node, scaleTo, seq, wait } from '../engine/index.ts'

/** Grows in the direction of the scale's sign: a mirrored node stays mirrored. */
const grown = (scale: number, amount: number) => scale + Math.sign(scale) * amount

/** Grows from the present size, and shrinks back to it. */
export const swell = ({ scaleX, scaleY }: Node, dx: number, dy: number, t: number) =>
  seq(scaleTo({ x: grown(scaleX, dx), y: grown(scaleY, dy) }, t), scaleTo({ x: scaleX, y: scaleY }, t))

export const MyAnimationTool = {
  /** Opens a popup: it springs up from nothing. */
  showViewAnimation(node: Node) {
    popIn(node)
  },

  scaleAnimation_heartbeat(node: Node) {
    const { scaleX, scaleY } = node
    const beat = (amount: number, t: number) => scaleTo({ x: grown(scaleX, amount), y: grown(scaleY, amount) }, t)
    node.run(forever(beat(0.1, 0.1), beat(-0.1, 0.2), beat(0, 0.1), wait(0.6)))
  },

  scaleAnimation_continue(node: Node, dx = 0.15, dy = 0.15, t = 0.5) {
    node.run(forever(swell(node, dx, dy, t)))
  },

  shakeAnimation(node: Node, pause = 5, angle = 8) {
    node.run(forever(rattle(angle, 5, pause)))
  },

  /** Makes the guide's finger tap again and again. */
  fingerScaleAnimation(node: Node, t = 0.3, d = 0.2) {
    const { scaleX, scaleY } = node
    node.run(forever(scaleTo({ x: grown(scaleX, -d), y: grown(scaleY, -d) }, t), scaleTo({ x: scaleX, y: scaleY }, t)))
  },
}
