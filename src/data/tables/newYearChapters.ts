/** The chapters of the New Year mode. */
import { chapterTable } from './chapterTable.ts'

const rows = [
  ['', [500, 516, 511, 510]],
  ['', [505, 506, 507, 508]],
  ['', [514, 509, 518, 503]],
  ['', [515, 501, 502, 512, 513]],
  ['', [517, 504, 519, 520, 521]],
] as const

export const newYearChapters = chapterTable('ChapterConfig_Year', rows, chapter => 1000 + chapter)
