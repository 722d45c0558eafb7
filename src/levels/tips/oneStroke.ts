/** The picture hint of one-stroke drawings: the lines, numbered in the order in which they are drawn. */
import { drawing, text } from '../../art/scene.ts'
import type { Outline, Scene, Shape, Spec } from '../../engine/index.ts'
import { FIELD, field } from './field.ts'
import { ORANGE, stroke } from './marks.ts'

const EDGE = 62
const NUMBER = 19

export function oneStrokeTip(path: Outline): Scene {
  const [xs, ys] = [path.map(([x]) => x), path.map(([, y]) => y)]
  const [left, right, low, top] = [Math.min(...xs), Math.max(...xs), Math.min(...ys), Math.max(...ys)]
  const zoom = Math.min((FIELD.width - 2 * EDGE) / (right - left), (FIELD.height - 2 * EDGE) / (top - low), 1.2)
  const drawn = path.map(([x, y]) => [(x - (left + right) / 2) * zoom, (y - (low + top) / 2) * zoom] as const)
  const [line, pencil] = stroke(drawn) as [Spec, Spec]
  return field({
    '#path': line,
    '#numbers': drawn.slice(1).map(([x, y], i) => {
      const [fromX, fromY] = drawn[i]!
      const disc: Shape = { circle: [0, 0, NUMBER], fill: '#ffffff', stroke: ORANGE, width: 4 }
      return drawing([disc], (x + fromX) / 2, (y + fromY) / 2, [0, 0], {
        children: { '#number': text(String(i + 1), 0, 0, 26, { outlineWidth: 0 }) },
      })
    }),
    '#pencil': pencil,
  })
}
