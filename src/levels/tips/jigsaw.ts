/** The picture hint of jigsaws: the finished picture, with the seams between its pieces. */
import { drawing, group } from '../../art/scene.ts'
import type { Outline, Scene, Shape } from '../../engine/index.ts'
import type { Cut, Piece } from '../kit/puzzles/jigsawCut.ts'
import { FIELD, field, still } from './field.ts'

const EDGE = 22

export function jigsawTip(picture: Scene, pieces: readonly Piece[], { width, height }: Pick<Cut, 'width' | 'height'>): Scene {
  const seams = pieces.map(({ home, outline }): Shape => {
    const line: Outline = [...outline, outline[0]!].map(([x, y]) => [x + home.x, y + home.y] as const)
    return { line, stroke: '#ffffff', width: 5 }
  })
  const frame: Shape = { box: [-width / 2, -height / 2, width, height] }
  return field({
    '#whole': group(0, 0, {
      scale: Math.min((FIELD.width - 2 * EDGE) / width, (FIELD.height - 2 * EDGE) / height),
      children: {
        '#picture': group(0, 0, { mask: { shapes: [frame] }, children: still(picture) }),
        '#seams': drawing(seams, 0, 0, [0, 0]),
      },
    }),
  })
}
