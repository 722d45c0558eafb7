/** Backgrounds of the screens, taller than any screen, so that they always fill it. */
import { type Shape, type Shapes, type Spec, spec } from '../../engine/index.ts'
import { atEdges } from '../../engine/ui/edges.ts'
import { grounds } from '../palette.ts'
import { BESIDE } from '../scene.ts'

const HEIGHT = 2000

/** Plain colour, a little wider than the stage: the stage's edge may fall on a fraction of a pixel and would leave a seam. */
const filled = (colour: string): Shape => ({ box: [-380, -HEIGHT / 2, 760, HEIGHT], fill: colour })

/** Stripes that rise to the right at 45 degrees; wider than the background, so that they continue where it is repeated. */
const stripes = (colour: string): Shape[] =>
  Array.from({ length: (HEIGHT + 750) / 80 }, (_, i) => {
    const y = -HEIGHT / 2 - 750 + i * 80
    return {
      outline: [
        [-385, y - 10],
        [385, y + 760],
        [385, y + 800],
        [-385, y + 30],
      ],
      fill: colour,
    } satisfies Shape
  })

const spots = (colour: string): Shape[] =>
  Array.from({ length: Math.ceil(HEIGHT / 44) * 9 }, (_, i) => {
    const row = Math.floor(i / 9)
    return { circle: [-375 + (i % 9) * 88 + (row % 2) * 44, -HEIGHT / 2 + row * 44, 7], fill: colour } satisfies Shape
  })

/** The width after which each pattern repeats, in the letterbox beside the stage. */
const PERIOD = { stripes: 720, spots: 704 }

const kinds = {
  play: { shapes: [filled(grounds.play), ...stripes(grounds.playStripe)], letterbox: PERIOD.stripes },
  list: { shapes: [filled(grounds.list), ...spots(grounds.listDot)], letterbox: PERIOD.spots },
  newYear: { shapes: [filled('#f7b7a3'), ...spots('#fbc8b5')], letterbox: PERIOD.spots },
  exam: { shapes: [filled('#bfe3d0'), ...stripes('#c8e9d8')], letterbox: PERIOD.stripes },
} satisfies Record<string, Omit<Shapes, 'kind'>>
export type Ground = keyof typeof kinds

/** A screen's background; it also fills the letterbox beside the stage and blocks touches there. */
export const ground = (kind: Ground): Spec =>
  spec({ kind: 'shapes', ...kinds[kind] }, 0, 0, [750, HEIGHT], { blocks: true, area: [750 + 2 * BESIDE, HEIGHT] })

/** The wavy band along the screen's upper edge, over lists. */
export const wavyTop = (colour = '#ffd98a'): Spec =>
  spec(
    { kind: 'shapes', shapes: [{ path: `M-2000,-100 V28${' q50,24 100,0'.repeat(40)} V-100 Z`, fill: colour }], letterbox: 0 },
    0,
    667,
    [750, 0],
    { setUp: atEdges({ top: 0 }) },
  )
