/** Pieces of the classroom's screens. Each is built into a holder and finds only its own nodes, since node names repeat. */
import { QUESTION_SIZE, type QuestionArt } from '../art/index.ts'
import { PAPER } from '../art/palette.ts'
import { area, box, group, picture } from '../art/scene.ts'
import { button, sheet } from '../art/ui/index.ts'
import { moveTo, type Node, type NodesOf } from '../engine/index.ts'
import { column } from '../engine/ui/column.ts'
import type { baseComponent } from '../shell/baseComponent.ts'
import { atLeftEdge } from '../shell/hostEdge.ts'
import { type ViewFile, view } from '../shell/view.ts'

/** `open(holder)` builds the piece. It is a small view of its own: its listeners and timers end when the holder is emptied. */
export type Part = Pick<ViewFile, 'art' | 'open'>

export const part = <const N>(nodes: N, follow: (v: baseComponent, n: NodesOf<N>) => void): Part => view('part', nodes, follow)

const LOWEST_SCREEN = 1334
const rows = column({ bars: { height: 165 }, board: { height: 465 }, back: { height: 340 }, front: { height: 364 } })
const home = rows.at({ height: LOWEST_SCREEN, bannerHeight: 0 })
/** On taller screens, moves a node by as much as its row has moved from the layout for the lowest screen. */
const along = (row: keyof typeof home) => (node: Node) => {
  const { y } = node
  rows.place(row, (node, slot) => node.set({ y: y + slot.y - home[row].y }))(node)
}
export const withBoard = along('board')
export const withBackRow = along('back')
/** On taller screens, moves a node along with the front row of desks. Sheets that rise from below use this, too. */
export const withFrontRow = along('front')

/** On stages higher than this, the pupil at the teacher's desk looks over a level's sheet; on others he is hidden. */
export const FACE_OVER_LEVEL = 1571

/** The back button, in the upper left corner of all screens of the classroom, over whatever opens on them. */
export const wayBack = () =>
  button('返回', -313, 575, { colour: 'back', width: 110, height: 72, size: 34, z: 500, setUp: atLeftEdge({ top: 56 }) })

/** The y that is this high above the lower edge of the lowest screen; `withFrontRow` keeps it there on taller ones. */
export const aboveEdge = (height: number) => height - LOWEST_SCREEN / 2

/** A sheet that rises from the lower edge to this height; call `rise(n.imgBg, height)` whenever it is shown. */
export const risingSheet = <const K>(height: number, children: K) =>
  group(0, aboveEdge(height), { setUp: withFrontRow, children: { imgBg: sheet(0, { children }) } })

export const questionPicture = (art: QuestionArt) => picture(art, QUESTION_SIZE[0])

/** The frame of a question's picture; the picture goes into `imgPicture`. */
export function pictureFrame(y: number) {
  const [width, height] = QUESTION_SIZE
  return box(0, y, width + 24, height + 24, {
    fill: PAPER,
    line: '#f0dfba',
    lineWidth: 6,
    round: 24,
    children: { imgPicture: area(0, 0, width, height) },
  })
}

export function rise(sheet: Node, height: number) {
  sheet.stop()
  sheet.y = -height
  sheet.run(moveTo(0, 0, 0.3))
}
