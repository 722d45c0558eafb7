/** Homework as it lies on the teacher's desk. */
import { type Block, cards, lines, type Pen, scene, squares, task } from './blocks.ts'
import { eraser, sketch, sketchFilter } from './hand.ts'
import { desk, FOLD, room, SHEET, sumSquares } from './paper.ts'
import { balance, series } from './pictured.ts'
import type { Picture, Sheet } from './sheet.ts'

/** What draws the parts of a sheet, from top to bottom. */
const pens: { readonly [part in keyof Sheet]?: Pen } = { task, cards, scene, series, balance, squares, lines }

/** Each name gives the sheet a tilt of its own on the desk. */
export function homework(sheet: Sheet, name: string, picture: Picture): string {
  const blocks: Block[] = []
  for (const [part, pen] of Object.entries(pens)) {
    const words = sheet[part as keyof Sheet]
    const above = blocks.at(-1)
    if (typeof words === 'string') blocks.push(pen(words, above?.end ?? SHEET.top, { ...sheet, picture, above }))
  }
  const taken = blocks.flatMap(block => block.taken)
  if (sheet.beside === 'fold') taken.push(FOLD)
  const find = (maxHeight: number, proportion?: number) => {
    const spot = room(taken, maxHeight, proportion)
    taken.push(spot)
    return spot
  }
  const drawing = [
    sheet.paper === 'sums' ? sumSquares() : '',
    ...blocks.map(({ svg }) => svg),
    ...[sheet.drawn ?? []].flat().map((icon, i) => sketch(icon, find(i ? 90 : 170))),
    sheet.beside === 'eraser' ? eraser(find(56, 1.8)) : '',
  ]
  return sketchFilter + desk(drawing.join(''), name, sheet.beside === 'fold')
}
