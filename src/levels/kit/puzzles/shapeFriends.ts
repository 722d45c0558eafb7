/** Plain shapes with small faces. */
import type { Outline, Shape } from '../../../engine/index.ts'

const INK = '#4a3426'

/** Eyes at this height, and a mouth that smiles or gapes. */
export const shapeFace = (y = 0, mood: 'smile' | 'gasp' = 'smile'): Shape[] => [
  { circle: [-22, y, 7], fill: INK },
  { circle: [22, y, 7], fill: INK },
  mood === 'smile' ? { path: `M-9 ${6 - y}q9 12 18 0`, stroke: INK, width: 5 } : { oval: [0, y - 16, 7, 9], fill: INK },
]

/** A regular polygon with its first corner on top; with `inner` a star, as every second corner lies further in. */
export const regular = (corners: number, radius: number, inner = radius): Outline =>
  Array.from({ length: corners }, (_, i) => {
    const [turn, far] = [(i * 2 * Math.PI) / corners, i % 2 ? inner : radius]
    return [Math.sin(turn) * far, Math.cos(turn) * far] as const
  })
