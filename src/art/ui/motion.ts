/** How parts come, go and ask to be noticed. */
import {
  type Act,
  backIn,
  backOut,
  call,
  curveTo,
  fadeTo,
  forever,
  moveTo,
  par,
  scaleTo,
  seq,
  sineInOut,
  sineOut,
  turnTo,
  tween,
  type Vec,
  wait,
} from '../../engine/index.ts'
import { setLabel } from './bars.ts'

const nothing = call(node => {
  node.scale = 0
})

export const popIn = (seconds = 0.3): Act => seq(nothing, scaleTo(1, seconds, 1, backOut))
export const popOut = (seconds = 0.2): Act => scaleTo(0, seconds, 0, backIn)

/** From the side, to where it stands. */
export const slideIn =
  (dx: number, dy: number, seconds = 0.35): Act =>
  node => {
    const { x, y } = node
    node.at(x + dx, y + dy)
    return moveTo(x, y, seconds, backOut)(node)
  }

/** A reward on its way to where it is counted. */
export const flyTo =
  (to: Vec, seconds = 0.6): Act =>
  node => {
    const side = to.x > node.x ? -1 : 1
    const bend = { x: node.x + side * 160, y: (node.y + to.y) / 2 + 60 }
    return seq(
      par(curveTo(bend, { x: to.x, y: to.y - 120 }, to, seconds, sineInOut), scaleTo(0.6, seconds)),
      fadeTo(0, 0.1),
    )(node)
  }

export const wiggle = (degrees = 8, times = 2, pause = 1.2): Act =>
  forever(
    ...Array.from({ length: times }, () => seq(turnTo(degrees, 0.07), turnTo(-degrees, 0.14), turnTo(0, 0.07))),
    wait(pause),
  )

export const heartbeat: Act = forever(scaleTo(1.08, 0.35, 1.08, sineInOut), scaleTo(1, 0.35, 1, sineInOut))

/** A count that runs up or down to its new value, on a part with the child `#label`. */
export const countTo =
  (to: number, seconds = 0.6, words = (count: number) => String(count)): Act =>
  node => {
    const from = Number.parseInt(node.child('#label')!.text.replace(/^\D+/, ''), 10) || 0
    return tween(from, to, seconds, count => setLabel(node, words(Math.round(count))), sineOut)(node)
  }
