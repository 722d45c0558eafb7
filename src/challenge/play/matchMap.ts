/** The map on which opponents are sought: two equal strips that scroll in an endless loop. */
import type { Art } from '../../art/index.ts'
import { drawing, pic } from '../../art/scene.ts'
import { forever, moveTo, type Node, putAt, type Shape, type Spec } from '../../engine/index.ts'

export const WINDOW = [682, 350] as const
/** Length of a strip, after which its contents repeat. */
const LENGTH = 564
const SECONDS = 4
/** Positions (x) of a strip: it comes in from the right, and starts anew once it has left. */
const RIGHT = 711
const MIDDLE = RIGHT - LENGTH
const LEFT = MIDDLE - LENGTH

const wave = (middle: number, height: number, from = -400, to = 400) =>
  Array.from({ length: 33 }, (_, i) => {
    const x = from + ((to - from) * i) / 32
    return [x, middle + height * Math.sin((2 * Math.PI * x) / LENGTH)] as const
  })
const repeated = (shape: (x: number) => Shape, x: number): Shape[] => [shape(x - LENGTH), shape(x), shape(x + LENGTH)]

const ground: Shape[] = [
  { box: [-400, -175, 800, 350], fill: '#c4ecae' },
  { outline: [...wave(60, 34), [400, 175], [-400, 175]], fill: '#b3e39b' },
  ...repeated(x => ({ oval: [x, 168, 88, 44], fill: '#9adcf5' }), 60),
  ...repeated(x => ({ oval: [x, -172, 96, 46], fill: '#9adcf5' }), -190),
  { line: wave(-20, -42), stroke: '#fff3d6', width: 54 },
  ...Array.from({ length: 16 }, (_, i): Shape => {
    const [a, b] = wave(-20, -42, -390 + i * 50, -366 + i * 50).filter((_, k) => k === 0 || k === 32)
    return { line: [a!, b!], stroke: '#f0d9a4', width: 6 }
  }),
]

const things: [art: Art, x: number, y: number, size: number][] = [
  ['deciduous-tree', -150, 118, 74],
  ['house', 176, 96, 92],
  ['deciduous-tree', 246, 40, 62],
  ['evergreen-tree', -252, 84, 66],
  ['house-with-garden', -110, -112, 96],
  ['deciduous-tree', 30, -128, 70],
  ['evergreen-tree', 112, -102, 60],
  ['school', 232, -118, 100],
]

const strip = (x: number): Spec =>
  drawing(ground, x, 0, [LENGTH, WINDOW[1]], {
    children: Object.fromEntries(
      things.flatMap(([art, at, y, size], i) =>
        // Things near one end are also drawn at the other end, so that no seam shows.
        [at, at > 0 ? at - LENGTH : at + LENGTH]
          .filter(one => Math.abs(one) < 400 + size / 2)
          .map((one, k) => [`#thing${i}${k}`, pic(art, one, y, size)]),
      ),
    ),
  })

export const nodeMaps = [strip(RIGHT), strip(MIDDLE)] as const

export function scroll([first, second]: readonly Node[]) {
  const startAnew = putAt(RIGHT, 0)
  first!.run(forever(moveTo(MIDDLE, 0, SECONDS), moveTo(LEFT, 0, SECONDS), startAnew))
  second!.run(forever(moveTo(LEFT, 0, SECONDS), startAnew, moveTo(MIDDLE, 0, SECONDS)))
}
