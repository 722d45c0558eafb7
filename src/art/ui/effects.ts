/** Rays of light and confetti for rewards, and the spinner. */
import { forever, type NodeOptions, type Particles, type Shape, type Spec, spec, turnBy } from '../../engine/index.ts'
import { atEdges } from '../../engine/ui/edges.ts'
import { useArt } from '../index.ts'

/** Length of rays that fill the screen: past the corners of the widest page. */
const RAY_LENGTH = 2600

/** A disc of rays behind a prize; large ones shine over the whole screen. Turns when given `forever(turnBy(360, 12))`. */
export function shine(x: number, y: number, radius: number, colour = '#ffe5a8'): Spec {
  const isLarge = radius > 250
  const length = isLarge ? RAY_LENGTH : radius
  const rays = Array.from({ length: 12 }, (_, i): Shape => {
    const rim = [-2, -1, 0, 1, 2].map(part => {
      const angle = (i * Math.PI) / 6 + part * 0.065
      return [length * Math.cos(angle), length * Math.sin(angle)] as const
    })
    return { outline: [[0, 0], ...rim], fill: colour, alpha: 0.75 }
  })
  const disc = isLarge ? radius * 0.35 : radius
  const shapes: Shape[] = [{ circle: [0, 0, disc], fill: colour, alpha: 0.4 }, ...rays]
  return spec({ kind: 'shapes', shapes, ...(isLarge && { letterbox: 0 }) }, x, y, [radius * 2, radius * 2])
}

const paper = ['confetti-red', 'confetti-yellow', 'confetti-blue', 'confetti-green'] as const
for (const one of paper) useArt(one, 26)

/** Coloured paper, once: from the upper edge of the screen, or from a given height. */
export function confetti(x = 0, y?: number): Spec {
  const look: Particles = {
    kind: 'particles',
    art: paper,
    rate: 70,
    duration: 1.2,
    life: [2.2, 3.4],
    speed: [60, 220],
    direction: -90,
    spread: 50,
    gravity: { x: 0, y: -260 },
    size: [26, 20],
    spin: 260,
    area: [720, 40],
    fade: true,
  }
  return spec(look, x, y ?? 0, [0, 0], y === undefined ? { setUp: atEdges({ top: -33 }) } : {})
}

/** Coloured paper, shot at once into the given direction (90 is up): for the moment when a panel lands. */
export const popper = (x: number, y: number, direction: number): Spec =>
  spec(
    {
      kind: 'particles',
      art: paper,
      rate: 260,
      duration: 0.14,
      life: [1.1, 1.8],
      speed: [650, 1350],
      direction,
      spread: 20,
      gravity: { x: 0, y: -1700 },
      size: [30, 22],
      spin: 420,
      fade: true,
    },
    x,
    y,
    [0, 0],
  )

/** A spinner: turns while something is loading. */
export const spinner = (x: number, y: number, radius = 44, options: NodeOptions = {}): Spec => {
  const shapes = Array.from({ length: 8 }, (_, i): Shape => {
    const angle = (i * Math.PI) / 4
    const [dx, dy] = [radius * Math.cos(angle), radius * Math.sin(angle)]
    return { circle: [dx, dy, radius * (0.24 - i * 0.018)], fill: '#ff8a3d', alpha: 1 - i * 0.11 }
  })
  return spec({ kind: 'shapes', shapes }, x, y, [radius * 2, radius * 2], {
    ...options,
    setUp: node => void node.run(forever(turnBy(360, 1))),
  })
}
