/** Further movements of `MyAnimationTool`, which no screen uses: ours use those of `art/ui/motion.ts`. */
import { rattle, stampIn } from '../../art/ui/motion.ts'
import {
  type Action,
  call,
  forever,
  moveBy,
  moveTo,
  type Node,
  repeat,
  scaleTo,
  turnBy,
  turnTo,
  wait,
} from '../../engine/index.ts'
import { swell } from '../MyAnimationTool.ts'

export const unusedMovements = {
  /** A sheet comes in from below, to stand on the lower edge. */
  showViewRiseFrombottom(node: Node) {
    const half = node.stage!.height / 2
    node.y = -(half + node.height)
    node.run(moveTo(node.x, -half, 0.3))
  },

  scaleAnimation_onec(node: Node, dx = 0.15, dy = 0.15, t = 0.5) {
    node.run(swell(node, dx, dy, t))
  },

  shakeAnimationOnec(node: Node, pause = 5, angle = 8) {
    node.run(rattle(angle, 5, pause))
  },

  jumpAnimation(node: Node, times = 3, pause = 2) {
    node.run(forever(repeat(times, moveBy(0, 30, 0.12), moveBy(0, -30, 0.12)), wait(pause)))
  },

  /** Appears, flies to the target and is back at its place, hidden, when the callback comes. */
  moveToTarget(node: Node, target: Node, callback?: () => void) {
    const home = node.pos
    const { x, y } = node.parent!.fromWorld(target.toWorld())
    const arrive = () => {
      node.pos = home
      node.active = false
      callback?.()
    }
    node.active = true
    node.run(moveTo(x, y, 0.5), call(arrive))
  },

  rotateAnimation(node: Node, angle = 360, duration = 4) {
    node.run(forever(turnBy(angle, duration)))
  },

  /** A stamp lands. */
  sealAnimation(node: Node, start = 3) {
    stampIn(node, start)
  },

  wingAnimation(node: Node, a: number, b: number) {
    node.run(forever(turnTo(a, 1), turnTo(b, 1)))
  },

  upDownMoveAnimation(node: Node, t: number, a: number, b: number) {
    const { x, y } = node
    node.run(forever(moveTo(x, y + b, t), moveTo(x, y + a, t)))
  },

  leftRightMoveAnimation(node: Node, t: number, x1: number, x2: number) {
    node.run(forever(moveTo(x1, node.y, t), moveTo(x2, node.y, t)))
  },

  scaleAppear(node: Node, from = 0, overshoot = 0.5, delay = 0, callback?: () => void) {
    const base = node.scaleX
    const steps: Action[] = [scaleTo(base + overshoot, 0.3), scaleTo(base, 0.3), wait(delay)]
    node.scale = from
    node.run(
      ...steps,
      call(() => callback?.()),
    )
  },

  /** Counts up or down within 0.8 s, on the clock of `host`. */
  labelChangeAnimation(host: Node, label: Node, from: number, to: number) {
    const steps = Math.abs(to - from)
    for (let i = 0; steps > 0 && i <= steps; i++) {
      host.after((0.8 * i) / steps, () => {
        label.text = String(from + i * Math.sign(to - from))
      })
    }
  },
}
