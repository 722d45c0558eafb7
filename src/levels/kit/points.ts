/** Lines and outlines as short text: '0,0 120,40 60,-80'. */
import type { Outline } from '../../engine/index.ts'

export function points(text: string): Outline {
  return text.split(' ').map(pair => {
    const [x, y, ...more] = pair.split(',').map(Number)
    if (x === undefined || y === undefined || more.length > 0 || Number.isNaN(x + y)) throw new Error(`"${pair}" is no point`)
    return [x, y] as const
  })
}
