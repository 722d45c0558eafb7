/** The chapters of the New Year mode. */
import { chapterTable } from './chapterTable.ts'

const rows = [
  ['开门大吉', [500, 516, 511, 510]],
  ['寒假作业', [505, 506, 507, 508]],
  ['红包到手', [514, 509, 518, 503]],
  ['妈妈代管', [515, 501, 502, 512, 513]],
  ['花灯亮了', [517, 504, 519, 520, 521]],
] as const

export const newYearChapters = chapterTable('ChapterConfig_Year', rows, chapter => 1000 + chapter)
