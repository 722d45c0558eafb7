/** The parts of the chapter list from top to bottom; several views share them. */
import { column } from '../engine/ui/column.ts'

export const listRows = column({
  bar: { height: 134 },
  title: { height: 92, grow: 2, max: 150 },
  /** Three rows of cards. */
  cards: { height: 836, grow: 6, max: 1206 },
  pager: { height: 96, grow: 1, max: 140 },
  buttons: { height: 176, grow: 1 },
})
