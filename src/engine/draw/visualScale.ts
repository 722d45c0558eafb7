/** Movement that is only drawn, and that no rule sees: the squeeze of a pressed thing, the breath of living ones, `visualScale`. */
import type { Node } from '../node.ts'
import { STEP } from '../stage.ts'

const SQUEEZE = 0.07
const STIFF = 900
const DAMPING = 22
const BREATH = 0.012
const BREATH_SECONDS = 3.2

/** How often a second breathing is redrawn; it is so slow that more would look the same. */
const BREATHS = 20

let lives = 0

export class VisualScale {
  /** What the drawing is scaled by, and how far that moves the anchor, in the node's own space. */
  scaleX = 1
  scaleY = 1
  x = 0
  y = 0
  /** Nothing moves any more: the drawing stands exactly where the node does. */
  isDone = false
  private pressed = 0
  private speed = 0
  private phase = (lives++ * 0.618) % 1

  /**
   * Returns false if the drawing looks as it did at the last call. `now`: seconds that all drawings share, so that they breathe
   * in the same frames.
   */
  move(node: Node, seconds: number, now: number) {
    const breathes = node.look?.kind === 'picture' && !!node.look.breathes
    this.spring(node.isPressed ? 1 : 0, seconds)
    const size = node.visualScale * (1 - SQUEEZE * this.pressed)
    const time = Math.floor(now * BREATHS + 1e-6) / BREATHS
    const breath = breathes ? node.visualStretch + BREATH * Math.sin((time / BREATH_SECONDS + this.phase) * 2 * Math.PI) : 0
    const middle = (0.5 - node.anchorX) * node.width
    const foot = -node.anchorY * node.height
    const scaleX = size * (1 - breath / 2)
    const scaleY = size * (1 + breath)
    const x = middle * (1 - scaleX)
    const y = (foot + node.height / 2) * (1 - size) - size * foot * breath
    this.isDone = !breathes && size === 1 && this.pressed === 0
    if (scaleX === this.scaleX && scaleY === this.scaleY && x === this.x && y === this.y) return false
    this.scaleX = scaleX
    this.scaleY = scaleY
    this.x = x
    this.y = y
    return true
  }

  private spring(goal: number, seconds: number) {
    if (this.pressed === goal && this.speed === 0) return
    // In small steps: a stiff spring is unstable in large ones.
    for (let left = Math.min(seconds, 0.5); left > 0; left -= STEP) {
      this.speed += ((goal - this.pressed) * STIFF - this.speed * DAMPING) * STEP
      this.pressed += this.speed * STEP
    }
    if (Math.abs(this.pressed - goal) < 0.01 && Math.abs(this.speed) < 0.1) {
      this.pressed = goal
      this.speed = 0
    }
  }
}
