/** Counts from the saved records what the player has already done, so that newly added achievements do not start at 0. */
import { ClassroomConstans } from './ClassroomConstans.ts'
import { classroom, students } from './records.ts'
import { finishedNormalChapterCount } from './rewards.ts'
import { TaskConstans } from './TaskConstans.ts'

const { courseId } = ClassroomConstans
const { achievementKind: kinds } = TaskConstans
type Kind = (typeof kinds)[keyof typeof kinds]

/** The kind of achievement for unlocking a course, by the course's id. */
export const achievementOf: Record<number, number | undefined> = {
  [courseId.yuWen]: kinds.unlockYuWen,
  [courseId.naoLi]: kinds.unlockNaoJinJiZhuanWan,
  [courseId.yingYu]: kinds.unlockYingYu,
  [courseId.shuFa]: kinds.unlockShuFa,
  [courseId.wuLi]: kinds.unlockWuLi,
  [courseId.meiShu]: kinds.unlockMeiShu,
}

const unlocked = (kind: number) => Object.keys(classroom.vo.getCourseList).filter(id => achievementOf[Number(id)] === kind).length

/** Reads the count for each kind from the records; `() => 0` for a kind that they do not contain. */
const known: Record<Kind, (kind: number) => number> = {
  [kinds.unlockYuWen]: unlocked,
  [kinds.unlockYingYu]: unlocked,
  [kinds.unlockWuLi]: unlocked,
  [kinds.unlockNaoJinJiZhuanWan]: unlocked,
  [kinds.unlockMeiShu]: unlocked,
  [kinds.unlockShuFa]: unlocked,
  [kinds.getStudnet]: () => Object.keys(students.vo.getStudentList).length,
  [kinds.chapterDone]: finishedNormalChapterCount,
}

export const doneSoFar = (kind = 0) => known[kind as Kind]?.(kind) ?? 0
