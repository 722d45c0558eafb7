/** What screens stand on. Higher than any screen, so that they always fill it. */
import type { Shape, Spec } from '../../engine/index.ts'
import { spec } from '../../engine/index.ts'
import { grounds } from '../palette.ts'

const HIGH = 2000

const filled = (colour: string): Shape => ({ box: [-375, -HIGH / 2, 750, HIGH], fill: colour })

const stripes = (colour: string): Shape[] =>
  Array.from({ length: 26 }, (_, i) => {
    const y = -HIGH / 2 - 750 + i * 110
    return {
      outline: [
        [-375, y],
        [375, y + 750],
        [375, y + 805],
        [-375, y + 55],
      ],
      fill: colour,
    } satisfies Shape
  })

const spots = (colour: string): Shape[] =>
  Array.from({ length: 23 * 5 }, (_, i) => {
    const row = Math.floor(i / 5)
    return { circle: [-330 + (i % 5) * 165 + (row % 2) * 82, -HIGH / 2 + row * 88, 9], fill: colour } satisfies Shape
  })

const kinds = {
  play: [filled(grounds.play), ...stripes(grounds.playStripe)],
  list: [filled(grounds.list), ...spots(grounds.listDot)],
  newYear: [filled('#f7b7a3'), ...spots('#fbc8b5')],
  exam: [filled('#bfe3d0'), ...stripes('#c8e9d8')],
}
export type Ground = keyof typeof kinds

export const ground = (kind: Ground): Spec => spec({ kind: 'shapes', shapes: kinds[kind] }, 0, 0, [750, HIGH], { blocks: true })

/** The wavy band along the upper edge of lists; its upper edge is the node's. */
export const wavyTop = (colour = '#ffd68a'): Spec =>
  spec(
    {
      kind: 'shapes',
      shapes: [
        { box: [-375, -30, 750, 130], fill: colour },
        ...Array.from({ length: 9 }, (_, i): Shape => ({ circle: [-352 + i * 88, -24, 46 - (i % 2) * 8], fill: colour })),
      ],
    },
    0,
    667,
    [750, 0],
  )
