/** Affordance hints (faint hands) for gestures that nobody would think of, and feedback to touches that are nearly right. */
import { group, pic } from '../../../art/scene.ts'
import { moveBy, type Node, type NodeOptions, repeat, type Spec, scaleBy, wait } from '../../../engine/index.ts'
import type { Level } from '../level.ts'
import { rootOf } from '../scene/people.ts'
import { hushComments, sayAside } from '../scene/reply.ts'
import { drag } from '../touch/drag.ts'
import { busyFingers } from '../touch/edge.ts'
import { isTap } from '../touch/finger.ts'

const CLUE_OPACITY = 140
/** Seconds for which somebody tells why a thing does not help. */
const EXPLAINED = 2.5

/** Faint hands on a thing that wants two fingers, or three; they vanish as soon as more than one finger is down. */
export const faintHands = (
  x: number,
  y: number,
  apart = 150,
  { three, ...options }: NodeOptions & { three?: boolean } = {},
): Spec =>
  group(x, y, {
    z: 40,
    ...options,
    setUp: removeOnceUsed,
    children: {
      '#left': pic('guide-hand', -apart / 2, 0, 84, { opacity: CLUE_OPACITY, scaleX: -1 }),
      '#right': pic('guide-hand', apart / 2, 0, 84, { opacity: CLUE_OPACITY }),
      '#middle': pic('guide-hand', 0, 0, 84, { opacity: CLUE_OPACITY, hidden: !three }),
    },
  })

function removeOnceUsed(hands: Node) {
  hands.attach({
    start() {
      const root = rootOf(hands)
      const level = root.script as Partial<Level> | null
      root.on('start', ({ all }) => all.length > 1 && hands.remove(), 'capture')
      hands.every(0.2, () => level?.isEnd && hands.remove())
    },
  })
}

/** What wiggles or shrinks now: a second movement would add up with the first. */
const moving = new WeakSet<Node>()

/** Wiggles a node: the right thing, but the wrong gesture. */
export function wiggle(node: Node, distance = 8) {
  if (moving.has(node)) return
  moving.add(node)
  node.run(repeat(2, moveBy(distance, 0, 0.06), moveBy(-2 * distance, 0, 0.12), moveBy(distance, 0, 0.06)))
  node.after(0.5, () => moving.delete(node))
}

/** At a touch of a wrong thing, somebody says why it is wrong. Whether the touch costs a heart is judged elsewhere. */
export function explains(l: Level, says: Node, reasons: readonly (readonly [thing: Node, words: string])[]) {
  for (const [thing, words] of reasons) {
    thing.on('up', () => {
      if (l.ignoresTouches) return
      if (says.active) sayAside(l, says, words, EXPLAINED)
      else l.say(says, EXPLAINED, words)
      hushComments(l, EXPLAINED)
    })
  }
}

/** Lets the player carry useless tools, too: they go home, and somebody says why they do not help. */
export function noUse(l: Level, says: Node, excuses: readonly (readonly [tool: Node, words: string])[]) {
  for (const [tool, words] of excuses) {
    drag(l, tool, {
      top: true,
      drop({ nudged }) {
        l.goHome(tool, 0.2)
        if (nudged) return
        l.clickMusic()
        sayAside(l, says, words, EXPLAINED)
      },
    })
  }
}

/** Touching what players try first, in vain, makes another thing wiggle as a clue; `says` may tell why. */
export function leadsTo(l: Level, first: Node | readonly Node[], to: Node, says?: readonly [bubble: Node, words: string]) {
  for (const node of [first].flat()) {
    node.on('up', () => {
      if (l.ignoresTouches) return
      l.clickMusic()
      wiggle(to)
      if (says) sayAside(l, ...says, EXPLAINED)
    })
  }
}

/** For a node that wants two fingers: a touch with only one gets feedback. */
export function wantsTwo(l: Level, node: Node, answer = () => wiggle(node)) {
  node.on('up', touch => busyFingers(touch).length < 2 && !l.ignoresTouches && answer())
}

/** A pull at something that only takes taps gets feedback, too. */
export const wantsTap = (l: Level, node: Node, answer = () => wiggle(node)) =>
  node.on('up', touch => !l.ignoresTouches && !isTap(touch) && answer())

/** For nodes that are to be pulled: a tap costs nothing and makes them wiggle. */
export function wantsPull(l: Level, ...nodes: Node[]) {
  l.tapFree(...nodes)
  for (const node of nodes) l.tap(node, () => wiggle(node))
}

/** Shrinks a whole scene for a moment: a hint that it can be zoomed out. */
export function recedes(scene: Node) {
  if (moving.has(scene)) return
  moving.add(scene)
  scene.run(scaleBy(0.95, 0.12), scaleBy(1 / 0.95, 0.18))
  scene.after(0.35, () => moving.delete(scene))
}

/** A node trembles now and then: a hint that it wants to be shaken. */
export function trembles(l: Level, node: Node, pause = 3) {
  const tremble = repeat(4, moveBy(4, 0, 0.04), moveBy(-8, 0, 0.08), moveBy(4, 0, 0.04))
  node.every(pause, () => l.isEnd || node.run(wait(0), tremble))
}
