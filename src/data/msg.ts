/** The names of the events by which the game's features talk to each other. */
import type { Vec } from '../engine/index.ts'
import type { Mode } from './records.ts'

export const msg = {
  nextLevel: 'orvex_nextLevel',
  showLevelView: 'orvex_showLevelView',
  showGameView: 'orvex_showGameView',
  showClassroomView: 'orvex_showClassroomView',
  updateAssets: 'orvex_updateAssets',
  updateLevelList: 'orvex_updateLevelList',
  prevLevelList: 'orvex_prevLevelList',
  nextLevelList: 'orvex_nextLevelList',
  matchFinish: 'orvex_matchFinish',
  againLevel: 'orvex_againLevel',
  skipLevel: 'orvex_skipLevel',
  updateTouchMask: 'orvex_updateTouchMask',
  updateUserInfo: 'orvex_updateUserInfo',
  switchClickTipAnim: 'orvex_switchClickTipAnim',
  loveBroken: 'orvex_loveBroken',
  showTips: 'orvex_showTips',
  updateNewStudentCount: 'orvex_updateNewStudentCount',
  updateLoveCount: 'orvex_updateLoveCount',
  showOffLineView: 'orvex_showOffLineView',
  closeQueueView: 'orvex_closeQueueView',
  taskDone_daily: 'orvex_taskDone_daily',
  // The same text as `taskDone_daily` on purpose: a listener to either gets both events.
  taskDone_achievement: 'orvex_taskDone_daily',
  getTaskAwardDone: 'orvex_getTaskAwardDone',
  showSignInView: 'orvex_showSignInView',
  showDebugView: 'orvex_showDebugView',
  signInDone: 'orvex_signInDone',
  showFlyGoldView: 'orvex_showFlyGoldView',
  showMainView: 'teacher_showMainView',
  getTeacher: 'teacher_getTeacher',
  changeUseTeacher: 'teacher_changeUseTeacher',
  studentSitDown: 'teacher_studentSitDown',
  studentLeaveSeat: 'teacher_studentLeaveSeat',
  studentExchangeSeat: 'teacher_studentExchangeSeat',
  showGetStudentView: 'teacher_showGetStudentView',
  showGetTeacherView: 'teacher_showGetTeacherView',
  showGetCourseView: 'teacher_showGetCourseView',
  getStudent: 'teacher_getStudent',
  showGameBeforeClassView: 'teacher_showGameBeforeClassView',
  beginShowClassroomView: 'teacher_beginShowClassroomView',
  showChooseCourseView: 'teacher_showChooseCourseView',
  classroomShowQuestion: 'teacher_classroomShowQuestion',
  classroomStudentHandsUp: 'teacher_classroomStudentHandsUp',
  classroomStudentAnswer: 'teacher_classroomStudentAnswer',
  classroomSelectStudent: 'teacher_classroomSelectStudent',
  classroomWaitAnswer: 'teacher_classroomWaitAnswer',
  classroomWaitJudge: 'teacher_classroomWaitJudge',
  classroomAnswerWrong: 'teacher_classroomAnswerWrong',
  classroomAnswerRight: 'teacher_classroomAnswerRight',
  updateCurMedal: 'teacher_updateCurMedal',
  classroomDoNextLesson: 'teacher_classroomDoNextLesson',
  classroomNextCheckLevel: 'teacher_classroomNextCheckLevel',
  classroomLevelWrong: 'teacher_classroomLevelWrong',
  classroomShowStudentDialogue: 'teacher_classroomShowStudentDialogue',
  classroomShowStudentExpression: 'teacher_classroomShowStudentExpression',
  classroomRefreshCourseHand: 'teacher_refreshCourseHand',
  classroomShowLevelGameView: 'classroomShowLevelGameView',
  showClassroomPictureQuestionView: 'teacher_showClassroomPictureQuestionView',
  changeStudentUnlockNum: 'teacher_changeStudentUnlockNum',
  changeTeacherUnlockNum: 'teacher_changeTeacherUnlockNum',
  showNotEnoughLoveView: 'teacher_showNotEnoughLoveView',
  showSubLoveEffect: 'teacher_showSubLoveEffect',
  showClasroomSelectStudentTips: 'teacher_showClasroomSelectStudentTips',
  hideClasroomSelectStudentTips: 'teacher_hideClasroomSelectStudentTips',
  updateClassroomSeat: 'teacher_updateClassroomSeat',
  /** Medals earned and lost in class. */
  addClassRoomExp: 'addClassRoomExp',
  subClassRoomExp: 'subClassRoomExp',
  /** The player has done what the guide asks for. */
  nextGuide: 'nextGuide',
  hideGuide: 'hideGuide',
} as const

/** Payloads of the events. Events that are not listed have none. */
interface Payloads {
  /** `quiet`: without the loading screen. `mode`: the mode to switch to when the new screen opens. */
  showLevelView: [quiet?: boolean, mode?: Mode]
  /** `mode`: plays the current chapter of that mode. */
  showGameView: [mode?: Mode]
  showMainView: [quiet?: boolean]
  /** What flies, where to (on the screen), and how many. */
  showFlyGoldView: [kinds: readonly number[], places: readonly Vec[], counts?: readonly number[]]
  switchClickTipAnim: [on: boolean]

  getStudent: [id: number]
  getTeacher: [id: number]
  changeUseTeacher: [id: number]
  changeStudentUnlockNum: [id: number]
  changeTeacherUnlockNum: [id: number]
  updateNewStudentCount: [isNew?: boolean]
  showGetStudentView: Offer
  showGetTeacherView: Offer
  showGetCourseView: Offer

  studentSitDown: [seat: number, id: number]
  studentLeaveSeat: [seat: number, id: number]
  studentExchangeSeat: [idA: number, seatA: number, idB: number, seatB: number]

  /** The kinds of questions for the lesson, one for each of its topics; without them the course decides. */
  beginShowClassroomView: [...kinds: number[]]
  showClassroomPictureQuestionView: [onlyPicture?: boolean]
  /** The medals that the answer earns. */
  classroomAnswerRight: [medals: number]
  classroomAnswerWrong: [atOnce?: boolean]
  classroomShowStudentDialogue: [words: string]
  classroomShowStudentExpression: [expression: string]
  addClassRoomExp: [medals: number]
  subClassRoomExp: [medals: number]
  /** Where on the screen the heart breaks: in its middle if nobody says. */
  showSubLoveEffect: [place?: Vec]
}
/** Id of a pupil, teacher or course. `byChapter`: a chapter offers it for one video. `congratulation`: it was just won. */
type Offer = [id: number, byChapter?: boolean, congratulation?: boolean]

type ByName = { [Event in keyof typeof msg as (typeof msg)[Event]]: Event extends keyof Payloads ? Payloads[Event] : [] }

declare module '../framework/events.ts' {
  interface EventPayloads extends ByName {}
}
