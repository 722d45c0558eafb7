/** Lines and outlines as short text: '0,0 120,40 60,-80'. */
import type { Outline, Vec } from '../../../engine/index.ts'

export function points(text: string): Outline {
  return text.split(' ').map(pair => {
    const [x, y, ...more] = pair.split(',').map(Number)
    if (x === undefined || y === undefined || more.length > 0 || Number.isNaN(x + y)) throw new Error(`"${pair}" is no point`)
    return [x, y] as const
  })
}

/** A path as shapes take it. */
export const outlineOf = (path: readonly Vec[]): Outline => path.map(({ x, y }) => [x, y] as const)

const STEPS = 6

/** A smooth closed outline through the given points. */
export function rounded(text: string): Outline {
  const all = points(text)
  const at = (i: number) => all[(i + all.length) % all.length]!
  return all.flatMap((_, i) =>
    Array.from({ length: STEPS }, (_, step) => {
      const t = step / STEPS
      const along = (axis: 0 | 1) => {
        const [a, b, c, d] = [at(i - 1)[axis], at(i)[axis], at(i + 1)[axis], at(i + 2)[axis]]
        return b + (t * (c - a + t * (2 * a - 5 * b + 4 * c - d + t * (3 * (b - c) + d - a)))) / 2
      }
      return [along(0), along(1)] as const
    }),
  )
}

/** A circle with a wavy rim: manes, curls, clouds. */
export function frilled(x: number, y: number, radius: number, waves: number, depth = radius * 0.12): Outline {
  const count = waves * STEPS
  return Array.from({ length: count }, (_, i) => {
    const turn = (i / count) * 2 * Math.PI
    const r = radius + depth * Math.abs(Math.sin((turn * waves) / 2))
    return [x + r * Math.cos(turn), y + r * Math.sin(turn)] as const
  })
}
