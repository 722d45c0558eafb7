/** Makes what a node's mask shows ripple like water. It moves in steps, so that nothing must be drawn in between. */
import type { Component, Node } from '../../../engine/index.ts'

export class waterSprite implements Component {
  amp = 1.5
  /** Seconds until the ripple is redrawn. */
  timeCount = 0.3
  time = 0

  start(node: Node) {
    const ripple = () => {
      node.mask = { ...node.mask, ripple: { size: node.width, amp: this.amp, time: this.time } }
    }
    ripple()
    node.every(this.timeCount, () => {
      this.time++
      ripple()
    })
  }
}
