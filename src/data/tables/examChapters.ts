/** The chapters of the exam mode. */
import { chapterTable } from './chapterTable.ts'

const rows = [
  ['满分早餐', [1390, 1391, 1397, 1393, 1394]],
  ['准考证呢', [1392, 1395, 1396, 1399, 1400]],
  ['提笔忘字', [1401, 1402, 1405, 1406]],
  ['提前交卷', [1407, 1408, 1409, 1398]],
] as const

export const examChapters = chapterTable('ChapterConfig_GK', rows, chapter => 2000 + chapter)
