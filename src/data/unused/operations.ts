/** Operations on the records that nothing calls yet. They move to their record with the first feature that does. */
import { storage } from '../../engine/index.ts'
import { MyTimeTool } from '../../framework/index.ts'
import { Cfg } from '../Cfg.ts'
import { ClassroomConstans } from '../ClassroomConstans.ts'
import { drawQuestions, playedQuestions } from '../questionDraw.ts'
import { classroom, dates, player } from '../records.ts'

const keep =
  <K extends keyof typeof player.vo>(field: K) =>
  (value: (typeof player.vo)[K]) => {
    player.vo[field] = value
    player.save()
  }

export const getLevelCfg = () => Cfg.Level

export const unusedOfGameData = {
  clearData: () => player.clear(),
  setUserID(id: string | null) {
    player.vo.userID = id
  },
  setRewardInfo: keep('rewardInfo'),
  getModelInfoTemp: () => player.vo.modelInfoTemp,
  setModelInfoTemp(passed: typeof player.vo.modelInfoTemp) {
    player.vo.modelInfoTemp = passed
  },
  getRewardsRecord: () => player.vo.rewardRecord,
  setRewardsRecord: keep('rewardRecord'),
  getStatusRecord: () => player.vo.statusRecord,
  setStatusRecord: keep('statusRecord'),
}

export const unusedOfDateData = {
  getEnterClassroomEveryDayCount: () => dates.vo.enterClassroomEveryDayCount,
  addEnterClassroomEveryDayCount() {
    dates.vo.enterClassroomEveryDayCount++
    dates.save()
  },
}

const OFFLINE_TIME_KEY = 'teacher_classroomOffLineTime'
const storedOffLineTime = () => Number(storage.get(OFFLINE_TIME_KEY)) || undefined

export const unusedOfClassroomData = {
  getTopicTitleInfoArr: (kind: number, count: number) => drawQuestions(classroom.vo.curCourseId, kind, count),
  getCoursePlayedLevel: playedQuestions,
  setCoursePlayedLevel(course: number, kind: number, questions: number[]) {
    playedQuestions(course, kind)
    classroom.vo.coursePlayedLevel[course]![kind] = questions
  },
  getCurTopicProgressInfo: () => classroom.vo.curtopicProgressInfo,
  getAllDoneCourseCount: () => classroom.vo.doneCourseCount,

  saveOffLineTime() {
    const now = MyTimeTool.getTime()
    if (now > (storedOffLineTime() ?? 0)) storage.set(OFFLINE_TIME_KEY, String(now))
  },
  loadOffLineTime() {
    const now = MyTimeTool.getTime()
    const away = now - (storedOffLineTime() ?? now)
    classroom.vo.offLineSecond = Math.max(0, Math.min(away, ClassroomConstans.Num_offLineIncomeMax))
    this.saveOffLineTime()
  },
  getOffLineSecond: () => classroom.vo.offLineSecond,
}
