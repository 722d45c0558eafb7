/** Tap-through guard: swallows taps that were aimed at what has just gone, and hit what lay beneath. */
import { type Box, boxContains, distance, type Vec } from './geometry.ts'
import { screenOf } from './hitTest.ts'
import type { Node } from './node.ts'

/** Seconds and distance between the two taps of a double tap, at most. */
export const DOUBLE_TAP = { seconds: 0.35, distance: 60 }
export const isDoubleTap = (first: Vec & { time: number }, second: Vec, now: number) =>
  now - first.time < DOUBLE_TAP.seconds && distance(first, second) < DOUBLE_TAP.distance
/** Seconds for which taps are swallowed where the buttons of a view stood that has closed by itself. */
const GUARD_SECONDS = 0.3
/** Seconds for which quick taps after a swallowed one are swallowed too, at most. */
const MAX_GUARD_SECONDS = 1.5

interface Tap extends Vec {
  time: number
  /** The view or level that got it. */
  screen?: object
  /** If it was swallowed: since when taps have been. */
  swallowedSince?: number
}

export class TapGuard {
  /** Where buttons of closed views stood a moment ago. */
  private closed: { box: Box; until: number }[] = []
  private lastTap: Tap = { x: 0, y: 0, time: -Infinity }

  /** Called when a view closes by itself: taps on their way to its buttons are swallowed. */
  ignoreLateTaps(view: Node, now: number) {
    const until = now + GUARD_SECONDS
    const visit = (node: Node) => {
      if (!node.active || !node.visible) return
      if (node.canClick) this.closed.push({ box: node.box, until })
      node.children.forEach(visit)
    }
    visit(view)
  }

  accepts(owner: Node | undefined, point: Vec, now: number) {
    const screen = screenOf(owner)
    const last = isDoubleTap(this.lastTap, point, now) ? this.lastTap : undefined
    const isSwallowed = now < tappableFrom(owner) || this.isLate(point, now) || isStray(screen, last, now)
    this.lastTap = { ...point, time: now, screen, swallowedSince: isSwallowed ? (last?.swallowedSince ?? now) : undefined }
    return !isSwallowed
  }

  private isLate(point: Vec, now: number) {
    this.closed = this.closed.filter(({ until }) => now < until)
    return this.closed.some(({ box }) => boxContains(box, point))
  }
}

/** Quick taps in a row belong to the view or level that got the first one. `last`: the tap before, if it was a moment ago. */
function isStray(screen: object | undefined, last: Tap | undefined, now: number) {
  if (!screen || !last) return false
  if (last.swallowedSince !== undefined) return now - last.swallowedSince < MAX_GUARD_SECONDS
  return !!last.screen && last.screen !== screen
}

/** Stage time from which a node that has just appeared accepts taps. */
export function tappableFrom(node: Node | undefined) {
  for (let one: Node | null | undefined = node; one; one = one.parent) if (one.tappableFrom !== undefined) return one.tappableFrom
  return 0
}
