/** Courses and lessons: what the player owns, the lesson being given, and the experience of the class. */
import { anyOf, wallClock } from '../engine/index.ts'
import { gameEvents } from '../framework/index.ts'
import { achievementOf } from './achievements.ts'
import { Cfg } from './Cfg.ts'
import { ClassroomConstans } from './ClassroomConstans.ts'
import { whole } from './checks.ts'
import { GameData } from './GameData.ts'
import { msg } from './msg.ts'
import { addProgress } from './progress.ts'
import { drawQuestions, havePlayModelByCourse, recordQuestions } from './questionDraw.ts'
import { classroom } from './records.ts'
import { TaskData } from './TaskData.ts'
import { courseUnlock } from './tables/courses.ts'

const { vo } = classroom
const { courseId } = ClassroomConstans
const QUESTIONS_PER_TOPIC = 3

const checkGetCourseById = (id: number) => vo.getCourseList[id] !== undefined

function addCourseToGetList(id: number) {
  if (checkGetCourseById(id)) return
  const achievement = achievementOf[id]
  if (achievement) TaskData.GetInstance().doAchievementTask(achievement)
  vo.getCourseIdNew = id
  vo.getCourseList[id] = { inCount: 0 }
  classroom.save()
}

/** Counts videos towards a course, and hands it over when there are enough. */
function addWaitGetCourseById(id: number, n: number) {
  const videos = addProgress(vo.waitGetCourseList, id, n)
  const course = Cfg.Course.get(id)
  if (course && videos >= course.unlockNum) addCourseToGetList(id)
  classroom.save()
}

/** A chapter hands over a course: at once, or as an offer to watch videos for it. */
function addCourse(id: number) {
  const course = Cfg.Course.get(id)
  if (!course || checkGetCourseById(id)) return
  if (course.unlockKind === courseUnlock.chapter && GameData.GetInstance().getPassChapter() >= course.unlockNum)
    addCourseToGetList(id)
  gameEvents.emit(msg.showGetCourseView, id, true)
}

/**
 * Draws the next lesson of the current course, or one with a topic for each of these kinds of questions; false when there are
 * no questions.
 * Saves nothing: `beginLesson` does, so a player who goes back while the lesson loads has lost nothing.
 */
function setTopicIdArr(...kinds: number[]) {
  const course = Cfg.Course.get(vo.curCourseId)
  if (!course) return false
  const stage = Math.min(getCoursePlayTime(course.id), course.round.length - 1)
  return setTopicList(kinds.length > 0 ? kinds : [anyOf(course.round[stage]!)], QUESTIONS_PER_TOPIC)
}

/** Starts the lesson that was drawn, and saves that its questions were asked. */
function beginLesson() {
  const { curCourseId: course } = vo
  for (const { topicId, titleArr } of vo.topicArr) recordQuestions(course, topicId, titleArr)
  classroomData.setCoursePlayTime(course, getCoursePlayTime(course) + 1)
}

function setTopicList(kinds: readonly number[], count: number) {
  const topics = kinds.map(topicId => ({ topicId, titleArr: drawQuestions(vo.curCourseId, topicId, count) }))
  vo.topicArr = topics.filter(topic => topic.titleArr.length)
  if (!vo.topicArr.length) return false
  vo.curtopicProgressInfo = { topicIndex: 0, titleIndex: 0 }
  return true
}

const curTopic = () => vo.topicArr[vo.curtopicProgressInfo.topicIndex]

/** After the last question there is no `curTitleInfo`; the kind stays, for the screens that show whether the answer was right. */
function getCurTopicTitleInfo() {
  const topic = curTopic()
  if (!topic) return undefined
  const { topicId, titleArr } = topic
  return { topicId, titleCount: titleArr.length, curTitleInfo: titleArr[vo.curtopicProgressInfo.titleIndex] }
}

/** Resets what the lesson has counted, but keeps its questions. */
function resetData() {
  Object.assign(vo, { curGetMedal: 0, curRightCount: 0, medalResult: [], offer: undefined })
  vo.curtopicProgressInfo.titleIndex = 0
}

function addSomeDoneCourseCount(id: number) {
  vo.someDoneCourseCount[id] = (vo.someDoneCourseCount[id] ?? 0) + 1
}

const getCoursePlayTime = (id: number) => vo.coursePlayTime[id] ?? 0

const classroomData = {
  loadData: () => classroom.load(),
  saveData: () => classroom.save(),

  checkGetCourseById,
  getWaitGetCourseInfoById: (id: number) => vo.waitGetCourseList[id],
  addWaitGetCourseById,
  addCourseToGetList,
  addCourse,
  getVideoNotGetCourseId: () =>
    Cfg.Course.filter({ unlockKind: courseUnlock.videos }).find(({ id }) => !checkGetCourseById(id))?.id ?? -1,
  getNewCourseId: () => vo.getCourseIdNew,
  getCoursePlayTime,
  setCoursePlayTime(id: number, times: number) {
    vo.coursePlayTime[id] = times
    vo.getCourseIdNew = courseId.yuWen
    classroom.save()
  },
  havePlayModelByCourse,

  getCurCourseId: () => vo.curCourseId,
  setCurCourseId(id: number) {
    vo.curCourseId = id
  },
  setTopicIdArr,
  beginLesson,
  setTopicList,
  getCurTopicTitleInfo,
  addCurTopicTitleProgress: () => void vo.curtopicProgressInfo.titleIndex++,
  addCurTopicProgress: () => void vo.curtopicProgressInfo.topicIndex++,
  /** The pictures of all questions in the lesson, to preload them. */
  getCurTopicPictures: () => vo.topicArr.flatMap(({ titleArr }) => titleArr.flatMap(({ picture }) => picture ?? [])),
  getCurTopicLevels: () => vo.topicArr.flatMap(({ titleArr }) => titleArr.flatMap(({ levelId }) => levelId ?? [])),
  checkLessonDone: () => vo.curtopicProgressInfo.titleIndex >= (curTopic()?.titleArr.length ?? 0),
  isLastTopic: () => vo.curtopicProgressInfo.topicIndex >= vo.topicArr.length - 1,
  checkTopicAllDone: () => vo.curtopicProgressInfo.topicIndex >= vo.topicArr.length,

  getCurGetMedal: () => vo.curGetMedal,
  addCurGetMedal(n: number) {
    vo.curGetMedal = Math.max(0, whole(vo.curGetMedal + n))
    gameEvents.emit(msg.updateCurMedal)
  },
  addCurRightCount(n: number) {
    vo.curRightCount = Math.max(0, vo.curRightCount + n)
  },
  /** Saves the lesson's medals as an unclaimed reward, which survives closing the game. Returns its key. */
  storeOfferedMedals() {
    const isTaken = vo.offer !== undefined && vo.offeredMedals[vo.offer] === undefined
    // Keys are digits only, and clocks may stand before 1970.
    vo.offer ??= String(Math.abs(wallClock.now()))
    if (!isTaken) vo.offeredMedals[vo.offer] = vo.curGetMedal
    classroom.saveIfChanged()
    return vo.offer
  },
  /** Removes unclaimed medals, all or those with these keys, and returns their sum: 0 if another tab has claimed them. */
  claimOfferedMedals(names = Object.keys(vo.offeredMedals)) {
    let medals = 0
    for (const name of names) {
      medals += vo.offeredMedals[name] ?? 0
      delete vo.offeredMedals[name]
    }
    classroom.saveIfChanged()
    return medals
  },
  getMedalResult: () => vo.medalResult,
  setMedalResult(results: boolean[]) {
    vo.medalResult = results
  },
  resetData,

  getClassHourCount: () => vo.classHourCount,
  addClassHourCount(n: number) {
    vo.classHourCount = Math.max(0, vo.classHourCount + n)
    classroom.save()
  },
  getDoneCourseCount: () => vo.doneCourseCount,
  addDoneCourseCount(n: number) {
    vo.doneCourseCount = Math.max(1, vo.doneCourseCount + n)
    addSomeDoneCourseCount(vo.curCourseId)
  },
  getSomeDoneCourseCount: (id: number): number | undefined => vo.someDoneCourseCount[id],
  addSomeDoneCourseCount,

  getClassRoomExp: () => vo.classroomExp,
  setClassRoomExp(experience: number) {
    const game = GameData.GetInstance()
    const highest = game.getMedalHightCount()
    vo.classroomExp = whole(experience)
    if (vo.classroomExp > highest) game.setMedalHightCount(vo.classroomExp)
    classroom.save()
  },
}

export const ClassroomData = { GetInstance: () => classroomData }
