/** What each kind of achievement counts, as far as the player's records tell: a new one begins with what he has done before. */
import { ClassroomConstans } from './ClassroomConstans.ts'
import { classroom, students } from './records.ts'
import { normalChaptersDone } from './rewards.ts'
import { TaskConstans } from './TaskConstans.ts'

const { courseId } = ClassroomConstans
const { getStudnet, chapterDone, ...courses } = TaskConstans.achievementKind

/** The kind that counts a course. */
export const achievementOf: Record<number, number | undefined> = {
  [courseId.yuWen]: courses.unlockYuWen,
  [courseId.naoLi]: courses.unlockNaoJinJiZhuanWan,
  [courseId.yingYu]: courses.unlockYingYu,
  [courseId.shuFa]: courses.unlockShuFa,
  [courseId.wuLi]: courses.unlockWuLi,
  [courseId.meiShu]: courses.unlockMeiShu,
}

export function doneSoFar(kind = 0) {
  if (kind === getStudnet) return Object.keys(students.vo.getStudentList).length
  if (kind === chapterDone) return normalChaptersDone()
  return Object.keys(classroom.vo.getCourseList).filter(id => achievementOf[Number(id)] === kind).length
}
