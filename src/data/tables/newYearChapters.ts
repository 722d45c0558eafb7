/** The chapters of the New Year mode. */
import { chapterTable } from './chapterTable.ts'

const rows = [
  ['开门大吉', [1319, 1360, 1355, 1354]],
  ['寒假作业', [1349, 1350, 1351, 1352]],
  ['红包到手', [1358, 1353, 1362, 1327]],
  ['妈妈代管', [1359, 1322, 1323, 1356, 1357]],
  ['花灯亮了', [1361, 1338, 1363, 1364, 1365]],
] as const

export const newYearChapters = chapterTable('ChapterConfig_Year', rows, chapter => 1000 + chapter)
