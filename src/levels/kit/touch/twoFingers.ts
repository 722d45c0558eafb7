/** Gestures beyond tap and drag. Each tells when it is done; what follows is up to the level. */
import { scaleTo } from '../../../engine/actions.ts'
import { distance, type Node, type Touch, type Vec } from '../../../engine/index.ts'
import { recedes, wantsTwo, wiggle } from '../judge/clues.ts'
import type { Level } from '../level.ts'
import { busyFingers } from './edge.ts'
import { SHOW_AFTER } from './fallbackButton.ts'
import { isTap, TAP_SLOP } from './finger.ts'
import { wiped } from './wiped.ts'

export type Way = 'left' | 'right' | 'up' | 'down'

/** A pull at something that only takes taps gets feedback, too. */
export const wantsTap = (l: Level, node: Node, answer = () => wiggle(node)) =>
  node.on('up', touch => !l.ignoresTouches && !isTap(touch) && answer())

/** Which way the finger went since it came down; a tie counts as up or down. */
export function wayOf(touch: Touch): Way {
  const dx = touch.x - touch.startX
  const dy = touch.y - touch.startY
  if (Math.abs(dx) > Math.abs(dy)) return dx > 0 ? 'right' : 'left'
  return dy > 0 ? 'up' : 'down'
}

/** A slanting stroke counts in both its directions if the shorter one is at least this share of the longer one. */
const ASLANT = 0.7

/**
 * Strokes of more than `min` px from where the finger came down, and beyond the tap slop. `swiped` runs once for each new
 * direction of a touch, and for both directions of a slanting one.
 */
export function swipe(l: Level, node: Node, min: number, swiped: (way: Way, touch: Touch) => void) {
  const told = new Map<number, Way[]>()
  node.on('start', touch => told.delete(touch.id))
  node.on('move', touch => {
    const [dx, dy] = [touch.x - touch.startX, touch.y - touch.startY]
    const least = Math.max(min, Math.max(Math.abs(dx), Math.abs(dy)) * ASLANT)
    if (l.ignoresTouches || touch.far <= TAP_SLOP || !l.isMeantFor(touch, node)) return
    const before = told.get(touch.id) ?? []
    const ways: Way[] = []
    if (Math.abs(dx) > least) ways.push(dx > 0 ? 'right' : 'left')
    if (Math.abs(dy) > least) ways.push(dy > 0 ? 'up' : 'down')
    if (ways.length > 0) told.set(touch.id, ways)
    for (const way of ways) if (!before.includes(way) && !l.ignoresTouches) swiped(way, touch)
  })
}

/** Rubbing: `rubbed` gets the whole way in px that fingers have gone over the node, wherever they came down. */
export function rub(l: Level, node: Node, rubbed: (way: number) => void) {
  let way = 0
  // Keeps the touches from what lies beneath.
  node.blocks = true
  wiped(l, node, (from, to) => {
    way += distance(from, to)
    rubbed(way)
  })
}

/** Rubbing fades a picture in or out, by `step` for each piece of the finger's way over `on`. */
export function rubFade(l: Level, on: Node, picture: () => Node, step: number, done: () => void) {
  const end = step > 0 ? 255 : 0
  wiped(l, on, () => {
    const node = picture()
    node.opacity = Math.max(0, Math.min(255, node.opacity + step))
    if (node.opacity === end) done()
  })
}

export interface Pinch {
  /** Fallback without a touch screen: what the on-screen button does; `way` names it. */
  instead: () => void
  gesture?: 'spread' | 'pinch'
  /** The feedback to a single finger; without it the node wiggles. */
  answer?: () => void
}

/** Two fingers on a node: `pinched` gets their distance, as a share of that at the start and in px. */
export function pinch(
  l: Level,
  node: Node,
  pinched: (fraction: number, apart: number) => void,
  { instead, gesture = 'spread', answer }: Pinch,
) {
  let began = 0
  let last: Touch[] = []
  // Of three fingers only the last two count: the first one holds the phone.
  const apart = (all: readonly Touch[]) => {
    const [a, b] = all.length > 2 ? last : all
    return a && b ? distance(a, b) : 0
  }
  node.on('start', touch => {
    last = touch.all.slice(-2)
    began = apart(touch.all)
  })
  node.on('move', touch => {
    const now = apart(touch.all)
    if (l.ignoresTouches || touch.all.length < 2) return
    began ||= now
    if (began > 0) pinched(now / began, now)
  })
  wantsTwo(l, node, answer)
  l.createResult(instead, gesture, gesture === 'pinch' ? SHOW_AFTER : 0)
}

/** Seconds for which a lifted finger still counts: the fingers of a hasty hand come down one after the other. */
const HASTY = 0.25

/** Runs `done` when all nodes have a finger on them at once, and `alone` for one whose finger was lifted without the others. */
export function together(l: Level, nodes: readonly Node[], done: () => void, alone: (node: Node) => void = () => {}) {
  const held = new Map<Node, number>()
  let touches = 0
  for (const node of nodes) {
    node.on('start', () => {
      held.set(node, ++touches)
      if (!l.isEnd && held.size === nodes.length) done()
    })
    node.on('up', () => {
      const touch = held.get(node)
      l.after(HASTY, () => {
        if (l.isEnd || held.get(node) !== touch) return
        held.delete(node)
        alone(node)
      })
    })
  }
}

/** Fingers that lie more steeply above each other than this are not side by side. */
const STEEP = 0.3
const sideBySide = (a: Vec, b: Vec) => Math.abs(a.x - b.x) > STEEP * Math.abs(a.y - b.y)

/** Runs `moved` at each move of two fingers, at least one on the node. `aside`: only while they are not above each other. */
export function withTwoFingers(l: Level, node: Node, moved: () => void, { aside = false } = {}) {
  node.on('move', touch => {
    const fingers = busyFingers(touch)
    const counts = fingers.length > 1 && (!aside || fingers.some(a => fingers.some(b => sideBySide(a, b))))
    if (counts && !l.isEnd) moved()
  })
}

/** What two fingers pull apart can also be pulled by one, first to one side (-1 or 1), then to the other. */
export function inTurn(l: Level, node: Node, pulled: (side: number, isLast: boolean) => void) {
  const sides = new Set<number>()
  node.on('up', touch => {
    const { startX, x, far } = touch
    const side = Math.sign(x - startX)
    // A stroke that begins at the gap in the middle goes outwards either way.
    const isOut = (startX - node.toWorld().x) * side > -TAP_SLOP
    if (l.ignoresTouches || busyFingers(touch).length > 1 || far <= 2 * TAP_SLOP || !isOut || sides.has(side)) return
    sides.add(side)
    pulled(side, sides.size === 2)
  })
}

/** Two fingers on `pad` zoom out a scene twice as large as the card, and in again. */
export function zoom(l: Level, pad: Node, scene: Node) {
  let size = 1
  const to = (next: number) => {
    if (next === size) return
    size = next
    scene.run(scaleTo(size, 0.2))
  }
  const pinched = (fraction: number) => {
    if (fraction < 0.85) to(0.5)
    else if (fraction > 1.2) to(1)
  }
  pinch(l, pad, pinched, { instead: () => to(0.5), gesture: 'pinch', answer: () => size === 1 && recedes(scene) })
}

/** Runs `held` when a finger has stayed on the node for so many seconds. */
export function hold(l: Level, node: Node, seconds: number, held: () => void) {
  let cancel = () => {}
  node.on('start', () => {
    cancel()
    if (!l.ignoresTouches) cancel = l.after(seconds, () => !l.ignoresTouches && held())
  })
  node.on('up', () => cancel())
}

/** Runs `turned` whenever a finger that goes to and fro on the node turns back. */
export function turns(node: Node, turned: (touch: Touch) => void) {
  let [corner, farthest]: [Vec, Vec] = [
    { x: 0, y: 0 },
    { x: 0, y: 0 },
  ]
  node.on('start', ({ x, y }) => {
    corner = farthest = { x, y }
  })
  node.on('move', touch => {
    const now = { x: touch.x, y: touch.y }
    if (distance(now, corner) >= distance(farthest, corner)) farthest = now
    else if (distance(now, farthest) > TAP_SLOP) {
      corner = farthest
      farthest = now
      turned(touch)
    }
  })
}

/**
 * Runs `done` after so many taps, none later than `idle` seconds after the one before. With `hear: 'start'` shaking counts as
 * well: each turn of the finger is a tap. Returns a function that adds one, for blows of another kind.
 */
export function taps(
  l: Level,
  node: Node,
  times: number,
  done: () => void,
  { idle = Infinity, hear = 'end' as 'start' | 'end', each = (_count: number) => {} } = {},
) {
  let count = 0
  let cancel = () => {}
  const hit = () => {
    if (l.ignoresTouches) return
    cancel()
    each(++count)
    if (count >= times) {
      count = 0
      done()
    } else if (idle < Infinity) {
      cancel = l.after(idle, () => {
        count = 0
      })
    }
  }
  if (hear === 'end') node.on('up', touch => isTap(touch) && hit())
  else {
    const press = (touch: Touch) => l.isMeantFor(touch, node) && hit()
    node.on('start', press)
    turns(node, press)
  }
  return hit
}

/** How far a node stands from its home. */
export function distanceFromHome(l: Level, node: Node) {
  const home = l.home(node)
  return Math.hypot(node.x - home.x, node.y - home.y)
}
