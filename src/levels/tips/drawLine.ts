/** The picture hint of levels in which a line is drawn: the stroke that helps, and where things fall. */
import type { Outline, Scene } from '../../engine/index.ts'
import type { Plate, Thing } from '../kit/puzzles/drawLine.ts'
import { glimpse, without } from './field.ts'
import type { Mark } from './marks.ts'

export interface Line {
  line: Outline
  falling: readonly Thing[]
  platforms: readonly Plate[]
}

/** Dotted lines shorter than this are left out. */
const MIN_LENGTH = 25
/** Length of the dotted line where nothing would stop the fall. */
const FREE_FALL_LENGTH = 130
/** The pencil stands to the right of the stroke's end: a stroke that ends beyond this x is drawn backwards. */
const ROOM_FOR_PENCIL = 230

const topOf = ([x, y, width, height, angle = 0]: Plate): Outline => {
  const turn = (-angle * Math.PI) / 180
  const [dx, dy] = [(width / 2) * Math.cos(turn), (width / 2) * Math.sin(turn)]
  return [
    [x - dx, y - dy + height / 2],
    [x + dx, y + dy + height / 2],
  ]
}

/** The line's heights at this x, one for each time that it passes there. */
const heights = (line: Outline, x: number) =>
  line.slice(1).flatMap(([toX, toY], i) => {
    const [fromX, fromY] = line[i]!
    return fromX !== toX && (x - fromX) * (x - toX) <= 0 ? [fromY + ((toY - fromY) * (x - fromX)) / (toX - fromX)] : []
  })

function fall([, x, y, size]: Thing, solids: readonly Outline[]): Mark[] {
  const from = y - size / 2 - 14
  const ground = Math.max(...solids.flatMap(solid => heights(solid, x)).filter(height => height < y))
  const to = Math.max(ground + 22, from - (ground > -450 ? Number.POSITIVE_INFINITY : FREE_FALL_LENGTH))
  return from - to < MIN_LENGTH
    ? []
    : [
        {
          dotted: [
            [x, from],
            [x, to],
          ],
        },
      ]
}

export function lineTip(scene: Scene, { line, falling, platforms }: Line): Scene {
  const stroke = line.at(-1)![0] > ROOM_FOR_PENCIL ? [...line].reverse() : line
  const tops = platforms.map(topOf)
  const low = Math.min(...[...line, ...tops.flat()].map(([, y]) => y)) - 70
  const top = Math.max(...falling.map(([, , y, size]) => y + size / 2), ...line.map(([, y]) => y + 60)) + 20
  return glimpse(
    without(scene, 'clock', 'timeLbl', 'pencil', 'guidHand'),
    [0, (low + top) / 2, 702, top - low],
    [...falling.flatMap(thing => fall(thing, [line, ...tops])), { stroke }],
  )
}
