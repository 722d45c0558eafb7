/** Homework as it lies on the teacher's desk. */
import { type Block, cards, type DrawPart, lines, scene, squares, task } from './blocks.ts'
import { eraser, sketch, sketchFilter } from './hand.ts'
import { desk, FOLD, freePlace, SHEET, sumSquares } from './paper.ts'
import { balance, series } from './pictured.ts'
import type { Picture, Sheet } from './sheet.ts'

/** What draws each part of a sheet, from top to bottom. */
const drawers: { readonly [part in keyof Sheet]?: DrawPart } = { task, cards, scene, series, balance, squares, lines }

/** Each name gives the sheet a tilt of its own on the desk. */
export function homework(sheet: Sheet, name: string, picture: Picture): string {
  const blocks: Block[] = []
  for (const [part, draw] of Object.entries(drawers)) {
    const words = sheet[part as keyof Sheet]
    const above = blocks.at(-1)
    if (typeof words === 'string') blocks.push(draw(words, above?.end ?? SHEET.top, { ...sheet, picture, above }))
  }
  const taken = blocks.flatMap(block => block.taken)
  if (sheet.beside === 'fold') taken.push(FOLD)
  const find = (maxHeight: number, proportion?: number) => {
    const place = freePlace(taken, maxHeight, proportion)
    taken.push(place)
    return place
  }
  const drawing = [
    sheet.paper === 'sums' ? sumSquares() : '',
    ...blocks.map(({ svg }) => svg),
    ...[sheet.drawn ?? []].flat().map((icon, i) => sketch(icon, find(i ? 90 : 170))),
    sheet.beside === 'eraser' ? eraser(find(56, 1.8)) : '',
  ]
  return sketchFilter + desk(drawing.join(''), name, sheet.beside === 'fold')
}
