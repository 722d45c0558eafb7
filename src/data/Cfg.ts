/** All configuration tables under one name. */
import { statsConfig, type TConfig } from '../framework/index.ts'
import { ClassroomConstans, type KindName } from './ClassroomConstans.ts'
import type { QuestionRow } from './questionRow.ts'
import { table } from './table.ts'
import { applications } from './tables/applications.ts'
import { auditingChapters } from './tables/auditingChapters.ts'
import { chapters } from './tables/chapters.ts'
import { classLevels } from './tables/classLevels.ts'
import { courses } from './tables/courses.ts'
import { examChapters } from './tables/examChapters.ts'
import { levels } from './tables/levels.ts'
import { newYearChapters } from './tables/newYearChapters.ts'
import { students, teachers } from './tables/people.ts'
import { gifts, topics } from './tables/spare.ts'
import { achievements, dailyTasks, signInDays } from './tables/tasks.ts'

/** The question banks, one for each kind, in order. Empty until the classroom fills them with `initByArray`. */
const banks = Object.fromEntries(
  Object.keys(ClassroomConstans.topicKind).map(name => [name, table<QuestionRow>(name, [])]),
) as Record<KindName, TConfig<QuestionRow>>
export const questionBanks = Object.values(banks)

export const Cfg = {
  DailyTask: dailyTasks,
  AchievementTask: achievements,
  SignIn: signInDays,
  Chapter: chapters,
  ChapterAuditing: auditingChapters,
  ChapternewYear: newYearChapters,
  ChaptergaoKao: examChapters,
  Level: levels,
  Gift: gifts,
  statsConfig,
  Teacher: teachers,
  Student: students,
  StudentApply: applications,
  Course: courses,
  topic: topics,
  ...banks,
  ClassRoomLevel: classLevels,
}
