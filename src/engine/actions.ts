/**
 * Actions: what nodes do over time. An action is a recipe; it reads the node when it starts.
 * Moves, turns and scalings apply differences, so several of them add up on one node. Only a `moveTo` gives way: it stops moving
 * the node once code sets the position or starts another `moveTo`.
 */
import { type Ease, linear } from './ease.ts'
import type { Vec } from './geometry.ts'
import type { Node } from './node.ts'

export type Action = (node: Node) => Step
/** Advances an action by the time `left`; returns the time that it did not need, or -1 while it goes on. */
export type Step = (left: number) => number

/** Rounds off the errors that thousands of added differences leave behind. */
const withoutError = (value: number) => Math.round(value * 1e6) / 1e6

/** Reads the node as the action starts; returns what to call in every step, with the progress now and before, from 0 to 1. */
type Start = (node: Node) => (progress: number, before: number) => void

export const timed =
  (seconds: number, start: Start, ease: Ease = linear): Action =>
  node => {
    const update = start(node)
    // In an object, because a number in a closure takes new memory at every change.
    const state = { time: 0, progress: 0 }
    return left => {
      state.time += left
      const { time } = state
      const ends = time >= seconds - 1e-9
      const progress = ends ? 1 : ease(time / seconds)
      update(progress, state.progress)
      state.progress = progress
      return ends ? Math.max(0, time - seconds) : -1
    }
  }

type Measure = 'x' | 'y' | 'scaleX' | 'scaleY' | 'angle' | 'width' | 'height'
type Differences = Partial<Record<Measure, number>>

const adding =
  (differencesOf: (node: Node) => Differences): Start =>
  node => {
    const differences = Object.entries(differencesOf(node)) as [Measure, number][]
    return (progress, before) => {
      for (const [measure, difference] of differences) {
        const value = node[measure] + difference * (progress - before)
        node[measure] = progress === 1 ? withoutError(value) : value
      }
    }
  }
const add = (seconds: number, ease: Ease | undefined, differencesOf: (node: Node) => Differences) =>
  timed(seconds, adding(differencesOf), ease)

/** For `moveTo`: stops moving the node once something else has set its position, but still takes its full time. */
const untilPlaced =
  (start: Start): Start =>
  node => {
    const update = start(node)
    const placings = ++node.placings
    return (progress, before) => {
      if (node.placings === placings) update(progress, before)
    }
  }

export const moveBy = (x: number, y: number, seconds: number, ease?: Ease) => add(seconds, ease, () => ({ x, y }))
export const moveTo = (x: number, y: number, seconds: number, ease?: Ease) =>
  timed(seconds, untilPlaced(adding(n => ({ x: x - n.x, y: y - n.y }))), ease)
export const turnBy = (degrees: number, seconds: number, ease?: Ease) => add(seconds, ease, () => ({ angle: degrees }))
/** Turns by the whole difference in degrees, never by a shorter way round. */
export const turnTo = (degrees: number, seconds: number, ease?: Ease) => add(seconds, ease, n => ({ angle: degrees - n.angle }))

/** One number for both axes, or one for each. */
type Scale = number | Vec
const axesOf = (scale: Scale): Vec => (typeof scale === 'number' ? { x: scale, y: scale } : scale)

export const scaleTo = (scale: Scale, seconds: number, ease?: Ease) => {
  const { x, y } = axesOf(scale)
  return add(seconds, ease, n => ({ scaleX: x - n.scaleX, scaleY: y - n.scaleY }))
}
export const scaleBy = (factor: Scale, seconds: number, ease?: Ease) => {
  const { x, y } = axesOf(factor)
  return add(seconds, ease, n => ({ scaleX: n.scaleX * (x - 1), scaleY: n.scaleY * (y - 1) }))
}

export const fadeTo = (opacity: number, seconds: number, ease?: Ease) =>
  timed(
    seconds,
    node => {
      const from = node.opacity
      return progress => (node.opacity = from + (opacity - from) * progress)
    },
    ease,
  )
export const fadeIn = (seconds: number, ease?: Ease) => fadeTo(255, seconds, ease)
export const fadeOut = (seconds: number, ease?: Ease) => fadeTo(0, seconds, ease)

interface Hops {
  height: number
  /** How often the node leaves the ground on its way; 1 if left out. */
  count?: number
}

const jump = (offsetFrom: (node: Node) => Vec, seconds: number, { height, count = 1 }: Hops) =>
  timed(seconds, node => {
    const offset = offsetFrom(node)
    const heightAt = (progress: number) => {
      const hop = (progress * count) % 1
      return height * 4 * hop * (1 - hop)
    }
    return (progress, before) => {
      const ends = progress === 1
      const x = node.x + offset.x * (progress - before)
      const y = node.y + offset.y * (progress - before) + (ends ? 0 : heightAt(progress)) - heightAt(before)
      node.x = ends ? withoutError(x) : x
      node.y = ends ? withoutError(y) : y
    }
  })
export const jumpBy = (x: number, y: number, seconds: number, hops: Hops) => jump(() => ({ x, y }), seconds, hops)
export const jumpTo = (x: number, y: number, seconds: number, hops: Hops) =>
  jump(n => ({ x: x - n.x, y: y - n.y }), seconds, hops)

/** A cubic Bezier curve from where the node stands. */
type Curve = readonly [control1: Vec, control2: Vec, end: Vec]

/** Points count from where the node stands at the start. */
export const curveBy = ([control1, control2, end]: Curve, seconds: number, ease?: Ease) =>
  timed(
    seconds,
    node => {
      const offsetAt = (t: number, axis: 'x' | 'y') =>
        3 * (1 - t) ** 2 * t * control1[axis] + 3 * (1 - t) * t * t * control2[axis] + t ** 3 * end[axis]
      return (progress, before) => {
        for (const axis of ['x', 'y'] as const) {
          const value = node[axis] + offsetAt(progress, axis) - offsetAt(before, axis)
          node[axis] = progress === 1 ? withoutError(value) : value
        }
      }
    },
    ease,
  )
export const curveTo = ([control1, control2, end]: Curve, seconds: number, ease?: Ease): Action => {
  const offset = (node: Node, point: Vec) => ({ x: point.x - node.x, y: point.y - node.y })
  return node => curveBy([offset(node, control1), offset(node, control2), offset(node, end)], seconds, ease)(node)
}

/** Disappears `count` times, and ends as it began. */
export const blink = (count: number, seconds: number) =>
  timed(seconds, node => {
    const shown = node.visible
    return progress => {
      node.visible = progress === 1 ? shown : (progress * count) % 1 > 0.5
    }
  })

/** Changes any number over time, such as a count on a label. */
export const tween = (
  { from, to }: { from: number; to: number },
  seconds: number,
  set: (value: number, node: Node) => void,
  ease?: Ease,
) => timed(seconds, node => progress => set(from + (to - from) * progress, node), ease)

export const wait = (seconds: number) => timed(seconds, () => () => {})
/** Calls `action`; meanwhile the stage's clock shows the exact moment, not the end of the step. */
export const call =
  (action: (node: Node) => void): Action =>
  node =>
  left => {
    node.stage?.setMoment(left)
    action(node)
    return left
  }
/** Hides the node from sight and touch, while its timers and actions go on; `active = false` stops those, too. */
export const hide = call(node => {
  node.visible = false
})
export const show = call(node => {
  node.visible = true
})
export const putAt = (x: number, y: number) => call(node => node.at(x, y))
/** Ends the node with all its actions: what follows this one in a sequence never runs. */
export const removeSelf = call(node => node.remove())

export const seq =
  (...actions: Action[]): Action =>
  node => {
    let next = 0
    let step: Step | undefined
    return left => {
      while (next < actions.length) {
        step ??= actions[next]!(node)
        const rest = step(left)
        if (rest < 0 || node.removed) return -1
        left = rest
        step = undefined
        next++
      }
      return left
    }
  }

/** Runs all actions at once, and ends with the longest. */
export const par =
  (...actions: Action[]): Action =>
  node => {
    let steps = actions.map(action => action(node))
    let spare = 0
    return left => {
      spare = left
      let goesOn = false
      steps = steps.filter(step => {
        const rest = step(left)
        if (rest < 0) goesOn = true
        else spare = Math.min(spare, rest)
        return rest < 0
      })
      return goesOn ? -1 : spare
    }
  }

function rounds(times: number, round: Action, node: Node): Step {
  let done = 0
  let step: Step | undefined
  return left => {
    for (let idle = 0; done < times; done++) {
      step ??= round(node)
      const rest = step(left)
      if (rest < 0 || node.removed) return -1
      idle = rest < left ? 0 : idle + 1
      if (idle > 1000 && times === Infinity) throw new Error(`An endless action on "${node.name}" takes no time`)
      left = rest
      step = undefined
    }
    return left
  }
}

export const repeat =
  (times: number, ...actions: Action[]): Action =>
  node =>
    rounds(times, seq(...actions), node)
export const forever = (...actions: Action[]) => repeat(Infinity, ...actions)
