/** All configuration tables under one name. */
import { statsConfig } from '../framework/index.ts'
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

/** Empty until the classroom fills it with `initByMap` or `initByArray`. */
const questionBank = (name: string) => table<QuestionRow>(name, [])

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
  chooseWord: questionBank('chooseWord'),
  chooseWord2: questionBank('chooseWord2'),
  choosePicture: questionBank('choosePicture'),
  choosePicture2: questionBank('choosePicture2'),
  judgeWord: questionBank('judgeWord'),
  judgePicture: questionBank('judgePicture'),
  choosePop: questionBank('choosePop'),
  checkPop: questionBank('checkPop'),
  checkChoosePicture: questionBank('checkChoosePicture'),
  checkJudgePicture: questionBank('checkJudgePicture'),
  ClassRoomLevel: classLevels,
}

/** The question banks in the order of their kinds, 1 to 10. */
export const questionBanks = [
  Cfg.chooseWord,
  Cfg.chooseWord2,
  Cfg.choosePicture,
  Cfg.choosePicture2,
  Cfg.judgeWord,
  Cfg.judgePicture,
  Cfg.choosePop,
  Cfg.checkPop,
  Cfg.checkChoosePicture,
  Cfg.checkJudgePicture,
]
