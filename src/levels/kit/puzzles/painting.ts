/** Putting a painting's colours right with a dropper: it lifts colours out of areas and drops them into empty ones. */
import { area, box, drawing, group } from '../../../art/scene.ts'
import type { Shape } from '../../../engine/index.ts'
import { generatedLevel, type LevelTexts } from '../file.ts'
import { starBurst } from '../scene/effects.ts'
import { guideHand } from '../scene/places.ts'
import { points } from '../scene/points.ts'
import { DropPaint, Dropper, FLOW, type PaintNodes } from './dropper.ts'
import type { PuzzleScene } from './onlookers.ts'
import { canvas, PaintAreas, SHEET } from './paintAreas.ts'
import { leastTaps } from './paintMoves.ts'

export interface Painting extends LevelTexts {
  scene: PuzzleScene
  /** The right colour of each area, and which colour it begins with. */
  colours: readonly string[]
  order: readonly number[]
  /** The shapes of each area; points count from the middle of a sheet of 600 x 380. */
  areas: readonly (readonly Shape[])[]
  /** The numbers of the areas from back to front; later ones lie above earlier ones if left out. */
  layers?: readonly number[]
  /** Two areas whose colours may be exchanged: the painting is right either way. */
  alike?: readonly [number, number]
  /** Drawn over all areas; takes no paint. */
  details?: readonly Shape[]
  /** A hand shows the next move. */
  guided?: boolean
}

const INK = '#6b5142'

/** White paper, the colour that flows over it, and the line around both. */
const areaOf = (shapes: readonly Shape[], z: number) =>
  drawing(
    shapes.map(shape => ({ ...shape, fill: '#fffdf4' })),
    0,
    0,
    [0, 0],
    {
      z,
      children: {
        '#cut': group(0, 0, { mask: { shapes }, children: { '#water': area(0, 0, 0, 0) } }),
        '#frame': drawing(
          shapes.map(shape => ({ ...shape, stroke: INK, width: 5 })),
          0,
          0,
          [0, 0],
        ),
      },
    },
  )

export function painting(id: number, data: Painting) {
  const { colours, order, areas, layers = [...areas.keys()], details = [], alike, guided = false, scene, ...texts } = data
  // The friend stands in front of the painting: his hat overlaps the frame.
  const { friend, says, ...ground } = scene
  const inFront = { ...(friend && { friend }), ...(says && { says }) }
  const paintAreas = new PaintAreas(areas, layers)

  return generatedLevel<PaintNodes, DropPaint>(
    id,
    DropPaint,
    {
      ...texts,
      title: '用滴管调整画作，\n使颜色正确。',
      nodes: {
        ...ground,
        board: box(SHEET.x, SHEET.y, SHEET.width, SHEET.height, {
          fill: '#fffdf4',
          line: '#d9a066',
          lineWidth: 14,
          round: 10,
          children: {
            '#sheet': group(0, 0, {
              mask: { shapes: [canvas] },
              children: { areas: areas.map((shapes, i) => areaOf(shapes, layers.indexOf(i))) },
            }),
            '#details': drawing(details, 0, 0, [0, 0]),
          },
        }),
        ...inFront,
        star: starBurst(0, 0),
        needle: drawing(dropper, -250, -420, [0, 0], {
          scale: 0.8,
          angle: 12,
          z: 3,
          children: { bulb: drawing(rubber, 0, 160, [0, 0]), blocks: area(0, 0, 0, 0), grip: area(0, 105, 130, 220) },
        }),
        ...(guided ? { hand: guideHand(0, 0, 110, { hidden: true }) } : {}),
      },
      solve(f, n) {
        for (const area of leastTaps(n.board.parent!.script as DropPaint)) {
          const { x, y } = paintAreas.spotOf(area)
          f.draw(n.board, [[SHEET.x + x, SHEET.y + y]])
          f.wait(FLOW + 0.1)
        }
      },
      fail: 'none',
    },
    (l, n) => new Dropper(l, n, { areas: paintAreas, colours, order, alike }).start(),
  )
}

/** The drawing of the dropper. Its tip is at 0, 0; three colours fit into its glass. */
const dropper: Shape[] = [
  {
    outline: points('-4,2 4,2 13,38 -13,38'),
    fill: '#d9f3fa',
    stroke: '#6fa9bb',
    width: 4,
  },
  { box: [-20, 36, 40, 112], round: 8, fill: '#eefafd', stroke: '#6fa9bb', width: 5 },
  { box: [-28, 144, 56, 18], round: 8, fill: '#c9485b' },
]
/** Its rubber bulb, which is squeezed: 0, 0 is where it sits on the glass. */
const rubber: Shape[] = [
  { oval: [0, 28, 26, 36], fill: '#f2697c' },
  { oval: [-9, 36, 6, 14], fill: '#ffffff', alpha: 0.5 },
]
