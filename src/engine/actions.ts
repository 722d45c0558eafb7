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
const settle = (value: number) => Math.round(value * 1e6) / 1e6

type Make = (node: Node) => (now: number, before: number) => void

/** `make` returns the function to call in every step, with the progress now and one step before, both from 0 to 1. */
export const timed =
  (seconds: number, make: Make, ease: Ease = linear): Action =>
  node => {
    const apply = make(node)
    // In an object, because a number in a closure takes new memory at every change.
    const so = { time: 0, far: 0 }
    return left => {
      const time = (so.time += left)
      const ends = time >= seconds - 1e-9
      const now = ends ? 1 : ease(time / seconds)
      apply(now, so.far)
      so.far = now
      return ends ? Math.max(0, time - seconds) : -1
    }
  }

type Measure = 'x' | 'y' | 'scaleX' | 'scaleY' | 'angle' | 'width' | 'height'

const changing =
  (change: (node: Node) => Partial<Record<Measure, number>>): Make =>
  node => {
    const changes = Object.entries(change(node)) as [Measure, number][]
    return (now, before) => {
      for (const [measure, by] of changes) {
        const value = node[measure] + by * (now - before)
        node[measure] = now === 1 ? settle(value) : value
      }
    }
  }
const add = (seconds: number, ease: Ease | undefined, change: (node: Node) => Partial<Record<Measure, number>>) =>
  timed(seconds, changing(change), ease)

/** For `moveTo`: stops moving the node once something else has set its position, but still takes its full time. */
const bound =
  (make: Make): Make =>
  node => {
    const go = make(node)
    const placings = ++node.placings
    return (now, before) => {
      if (node.placings === placings) go(now, before)
    }
  }

export const moveBy = (x: number, y: number, seconds: number, ease?: Ease) => add(seconds, ease, () => ({ x, y }))
export const moveTo = (x: number, y: number, seconds: number, ease?: Ease) =>
  timed(seconds, bound(changing(n => ({ x: x - n.x, y: y - n.y }))), ease)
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
      return now => (node.opacity = from + (opacity - from) * now)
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
    const rise = (t: number) => {
      const part = (t * count) % 1
      return height * 4 * part * (1 - part)
    }
    return (now, before) => {
      const y = node.y + offset.y * (now - before) + (now === 1 ? 0 : rise(now)) - rise(before)
      node.x = now === 1 ? settle(node.x + offset.x * (now - before)) : node.x + offset.x * (now - before)
      node.y = now === 1 ? settle(y) : y
    }
  })
export const jumpBy = (x: number, y: number, seconds: number, hops: Hops) => jump(() => ({ x, y }), seconds, hops)
export const jumpTo = (x: number, y: number, seconds: number, hops: Hops) =>
  jump(n => ({ x: x - n.x, y: y - n.y }), seconds, hops)

/** A cubic curve; points count from where the node stands at the start. */
export const curveBy = (bend1: Vec, bend2: Vec, end: Vec, seconds: number, ease?: Ease) =>
  timed(
    seconds,
    node => {
      const at = (t: number, axis: 'x' | 'y') =>
        3 * (1 - t) ** 2 * t * bend1[axis] + 3 * (1 - t) * t * t * bend2[axis] + t ** 3 * end[axis]
      return (now, before) => {
        for (const axis of ['x', 'y'] as const) {
          const value = node[axis] + at(now, axis) - at(before, axis)
          node[axis] = now === 1 ? settle(value) : value
        }
      }
    },
    ease,
  )
export const curveTo = (bend1: Vec, bend2: Vec, end: Vec, seconds: number, ease?: Ease): Action => {
  const from = (n: Node, p: Vec) => ({ x: p.x - n.x, y: p.y - n.y })
  return node => curveBy(from(node, bend1), from(node, bend2), from(node, end), seconds, ease)(node)
}

/** Disappears `count` times, and ends as it began. */
export const blink = (count: number, seconds: number) =>
  timed(seconds, node => {
    const shown = node.visible
    return now => {
      node.visible = now === 1 ? shown : (now * count) % 1 > 0.5
    }
  })

/** Changes any number over time, such as a count on a label. */
export const tween = (from: number, to: number, seconds: number, set: (value: number, node: Node) => void, ease?: Ease) =>
  timed(seconds, node => now => set(from + (to - from) * now, node), ease)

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
  (...acts: Action[]): Action =>
  node => {
    let next = 0
    let step: Step | undefined
    return left => {
      while (next < acts.length) {
        step ??= acts[next]!(node)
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
  (...acts: Action[]): Action =>
  node => {
    let steps = acts.map(act => act(node))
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

export const repeat =
  (times: number, ...acts: Action[]): Action =>
  node => {
    let done = 0
    let step: Step | undefined
    return left => {
      for (let idle = 0; done < times; done++) {
        step ??= seq(...acts)(node)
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
export const forever = (...acts: Action[]) => repeat(Infinity, ...acts)
