/** What each kind of achievement counts, as far as the player's records tell: a new one begins with what he has done before. */
import { ClassroomConstans } from './ClassroomConstans.ts'
import { classroom, students } from './records.ts'
import { normalChaptersDone } from './rewards.ts'
import { TaskConstans } from './TaskConstans.ts'

const { courseId } = ClassroomConstans
const { achievementKind: kinds } = TaskConstans
type Kind = (typeof kinds)[keyof typeof kinds]

/** The kind that counts a course. */
export const achievementOf: Record<number, number | undefined> = {
  [courseId.yuWen]: kinds.unlockYuWen,
  [courseId.naoLi]: kinds.unlockNaoJinJiZhuanWan,
  [courseId.yingYu]: kinds.unlockYingYu,
  [courseId.shuFa]: kinds.unlockShuFa,
  [courseId.wuLi]: kinds.unlockWuLi,
  [courseId.meiShu]: kinds.unlockMeiShu,
}

const unlocked = (kind: number) => Object.keys(classroom.vo.getCourseList).filter(id => achievementOf[Number(id)] === kind).length

/** Where the records do not tell: `() => 0`. */
const known: Record<Kind, (kind: number) => number> = {
  [kinds.unlockYuWen]: unlocked,
  [kinds.unlockYingYu]: unlocked,
  [kinds.unlockWuLi]: unlocked,
  [kinds.unlockNaoJinJiZhuanWan]: unlocked,
  [kinds.unlockMeiShu]: unlocked,
  [kinds.unlockShuFa]: unlocked,
  [kinds.getStudnet]: () => Object.keys(students.vo.getStudentList).length,
  [kinds.chapterDone]: normalChaptersDone,
}

export const doneSoFar = (kind = 0) => known[kind as Kind]?.(kind) ?? 0
