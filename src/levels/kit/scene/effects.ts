/** Effects that many closing scenes share. */
import { useArt } from '../../../art/index.ts'
import { pic } from '../../../art/scene.ts'
import {
  type Action,
  call,
  fadeOut,
  fadeTo,
  forever,
  moveBy,
  type Node,
  type NodeOptions,
  type Particles,
  par,
  removeSelf,
  spec,
  turnBy,
  wait,
} from '../../../engine/index.ts'
import type { Level } from '../level.ts'

const stars: Particles = {
  kind: 'particles',
  art: [useArt('glowing-star', 60), useArt('sparkles', 60)],
  rate: 40,
  duration: 0.5,
  life: [0.5, 1],
  speed: [180, 420],
  direction: 90,
  spread: 180,
  gravity: { x: 0, y: -500 },
  size: [50, 10],
  spin: 180,
  fade: true,
}

/** Whirls a figure that was hit out of the picture. */
export const flyOff = (x = 500, y = 0) => par(moveBy(x, y, 0.6), turnBy(720, 0.6))

/** A node lights up and fades: beams, blows, puffs of smoke. */
export function flash(node: Node, seconds = 0.5) {
  node.active = true
  node.opacity = 255
  node.run(fadeOut(seconds))
}

interface Shower {
  count: number
  /** Seconds from one to the next. */
  gap: number
  /** How each of them moves. */
  flight: () => Action
}

/** Copies of a hidden picture appear one after the other, fly and vanish. */
export function shower(l: Level, sample: Node, { count, gap, flight }: Shower) {
  for (let i = 0; i < count; i++) {
    const node = sample.parent!.add(sample.copy())
    node.set({ active: true, opacity: 0, scale: 0 })
    node.run(
      wait(gap * i),
      call(() => l.clickMusic()),
      flight(),
      removeSelf,
    )
  }
}

/** Stars that burst from a place. They stand hidden in the scene and start when they are shown. */
export const starBurst = (x: number, y: number, options?: NodeOptions) =>
  spec(stars, x, y, [0, 0], { hidden: true, z: 20, ...options })

const snow: Particles = {
  kind: 'particles',
  art: [useArt('snowball', 24)],
  rate: 9,
  duration: 0,
  life: [6, 8],
  speed: [90, 140],
  direction: 270,
  spread: 12,
  size: [20, 14],
  area: [760, 20],
}

/** Snow that falls all over the card, for as long as the level lasts. */
export const snowfall = () => spec(snow, 0, 350, [0, 0])

/** Raindrops that stand unseen below a cloud, the leftmost at `x`, until `rainDown` lets them fall. */
export const raindrops = (x: number, y: number, apart = 24) =>
  [0, 1, 2, 3, 4, 5, 6, 7, 8, 9].map(i => pic('droplet', x + ((i * 7) % 10) * apart, y, 34, { opacity: 0 }))

/** Lets the raindrops fall one after the other, again and again. */
export function rainDown(drops: readonly Node[], height: number, gap = 0.1) {
  drops.forEach((drop, i) => {
    drop.run(wait(i * gap), forever(fadeTo(255, 0.1), moveBy(0, -height, 0.7), fadeTo(0, 0.1), moveBy(0, height, 0)))
  })
}
