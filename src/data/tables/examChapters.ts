/** The chapters of the exam mode. */
import { chapterTable } from './chapterTable.ts'

const rows = [
  ['', [522, 523, 524, 525, 526]],
  ['', [527, 528, 529, 530, 531]],
  ['', [532, 533, 536, 537]],
  ['', [538, 539, 540, 541]],
] as const

export const examChapters = chapterTable('ChapterConfig_GK', rows, chapter => 2000 + chapter)
