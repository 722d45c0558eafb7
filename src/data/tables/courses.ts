/** The courses of the classroom, and the kinds of questions that each start of a course may bring. */
import type { QuestionKind } from '../ClassroomConstans.ts'
import { table } from '../table.ts'

/** What unlocks a course: a chapter or rewarded videos. */
export const courseUnlock = { chapter: 1, videos: 2 } as const

export interface CourseCfg {
  id: number
  name: string
  unlockKind: (typeof courseUnlock)[keyof typeof courseUnlock]
  /** The chapter or the number of videos. */
  unlockNum: number
  /** Medals lost with a wrong answer. */
  medal: number
  medalRight: number
  /** Kinds of questions by how often the course was started; the last entry holds from then on. */
  round: readonly (readonly QuestionKind[])[]
  /** Background of the popup that hands the course over. */
  bg: number
}

const chapter = (unlockNum: number) => ({ unlockKind: courseUnlock.chapter, unlockNum })
const videos = (unlockNum: number) => ({ unlockKind: courseUnlock.videos, unlockNum })
const medals = { medal: 2, medalRight: 5 }

/** Kinds of questions for the ten stages of a course; the last ones given also serve all later stages. */
const stages = (...first: (QuestionKind | QuestionKind[])[]) =>
  Array.from({ length: 10 }, (_, stage) => [first[stage] ?? first.at(-1)!].flat())

const language: QuestionKind[] = [1, 2, 5, 7, 10]
const sums: QuestionKind[] = [2, 5, 10]
const riddles: QuestionKind[] = [3, 4, 6, 8]
const english: QuestionKind[] = [1, 5, 8, 10]

export const courses = table<CourseCfg>('Course', [
  { name: '语文', ...chapter(0), ...medals, bg: 2, round: stages(1, 10, 10, 5, 10, 7, 10, language) },
  { name: '数学', ...chapter(13), ...medals, bg: 0, round: stages(10, 5, 10, 10, sums) },
  { name: '脑力', ...chapter(21), ...medals, bg: 0, round: stages(8, 3, 6, 8, 4, riddles) },
  { name: '英文', ...chapter(33), ...medals, bg: 1, round: stages(10, 1, 10, 5, 8, 10, english) },
  { name: '书法', ...chapter(43), ...medals, bg: 1, round: stages(8, 3, 8, 6, [3, 4], [3, 4, 6], riddles) },
  { name: '物理', ...videos(2), ...medals, bg: 1, round: stages(8, 5, 8, 5, [8, 5]) },
  { name: '美术', ...videos(3), ...medals, bg: 2, round: stages(8) },
  { name: '猜猜', ...videos(2), ...medals, bg: 2, round: stages(9) },
])
