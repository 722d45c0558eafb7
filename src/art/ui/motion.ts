/** Animations with which nodes appear, disappear and attract attention. */
import {
  type Action,
  backOut,
  curveTo,
  easeIn,
  fadeIn,
  fadeTo,
  forever,
  moveBy,
  type Node,
  par,
  repeat,
  scaleTo,
  seq,
  sineInOut,
  turnTo,
  tween,
  type Vec,
  wait,
} from '../../engine/index.ts'

const setScale = (scale: number, node: Node) => {
  node.scale = scale
}

// A node opened by a timer is drawn once before its actions start: `popIn` and `stampIn` hide it at once to avoid a flash.

/** Springs up from nothing; `next` follows. */
export function popIn(node: Node, ...next: Action[]) {
  node.scale = 0
  node.run(tween({ from: 0, to: 1 }, 0.3, setScale, backOut), ...next)
}

/** A stamp comes down where the node is, shrinking from the scale `from` to the node's own; `next` follows. */
export function stampIn(node: Node, from = 3, ...next: Action[]) {
  node.opacity = 0
  node.run(land(from), ...next)
}

const land =
  (from: number): Action =>
  node => {
    const { scaleX } = node
    node.set({ y: node.y - 30, opacity: 50, scale: from })
    return par(scaleTo(scaleX, 0.3, easeIn(3)), fadeIn(0.3), moveBy(0, 30, 0.3))(node)
  }

/** Flies a reward to the counter that it is added to. */
export const flyTo =
  (to: Vec, seconds = 0.6): Action =>
  node => {
    const side = to.x > node.x ? -1 : 1
    const bend = { x: node.x + side * 160, y: (node.y + to.y) / 2 + 60 }
    return seq(
      par(curveTo([bend, { x: to.x, y: to.y - 120 }, to], seconds, sineInOut), scaleTo(0.6, seconds)),
      fadeTo(0, 0.1),
    )(node)
  }

/** Rattles `times` times to both sides, then pauses. */
export const rattle = (degrees: number, times: number, pause = 0): Action =>
  seq(repeat(times, turnTo(degrees, 0.05), turnTo(-degrees, 0.1), turnTo(0, 0.05)), wait(pause))

export const heartbeat: Action = forever(scaleTo(1.08, 0.35, sineInOut), scaleTo(1, 0.35, sineInOut))
