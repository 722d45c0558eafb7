/** What a node's mask leaves in sight ripples like water: step by step, and between the steps nothing is drawn. */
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
