/** The chapters of the exam mode. */
import { chapterTable } from './chapterTable.ts'

const rows = [
  ['满分早餐', [522, 523, 524, 525, 526]],
  ['准考证呢', [527, 528, 529, 530, 531]],
  ['提笔忘字', [532, 533, 536, 537]],
  ['提前交卷', [538, 539, 540, 541]],
] as const

export const examChapters = chapterTable('ChapterConfig_GK', rows, chapter => 2000 + chapter)
