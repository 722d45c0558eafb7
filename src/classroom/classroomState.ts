/**
 * The state machine of a lesson. Setting a state runs its handler in the lesson screen within the same call;
 * the screen's parts react to the events that the handler emits. They never call each other.
 */
import { MyConstans } from '../data/index.ts'
import { gameEvents, type PlainEvent } from '../framework/index.ts'

const { msg } = MyConstans

export const state = {
  init: 1,
  showQuestionView: 2,
  showLevelView: 3,
  showCheckPictureQuestionView: 4,
  showQuestion: 5,
  studentHandsUp: 6,
  studentAnswer: 7,
  selectStudent: 8,
  waitAnswer: 9,
  waitJudge: 10,
  answerWrong: 11,
  answerRight: 12,
  checkLessonDone: 13,
  doneOneLesson: 14,
  showNextLesson: 15,
  checkAllDone: 16,
  allDone: 17,
} as const
export type LessonState = (typeof state)[keyof typeof state]

/** The handler of each state; the first and the last state have none. */
const handlers = {
  [state.showQuestionView]: 'showQuestionView',
  [state.showLevelView]: 'showLevelView',
  [state.showCheckPictureQuestionView]: 'showCheckPictureQuestionView',
  [state.showQuestion]: 'showQuestionNode',
  [state.studentHandsUp]: 'studentHandsUp',
  [state.studentAnswer]: 'studentAnswer',
  [state.selectStudent]: 'selectStudent',
  [state.waitAnswer]: 'waitAnswer',
  [state.waitJudge]: 'waitJudge',
  [state.answerWrong]: 'answerWrong',
  [state.answerRight]: 'answerRight',
  [state.checkLessonDone]: 'checkLessonDone',
  [state.doneOneLesson]: 'doneOneLesson',
  [state.showNextLesson]: 'showNextLesson',
  [state.checkAllDone]: 'checkAllDone',
} as const
export type LessonView = Record<(typeof handlers)[keyof typeof handlers], () => void>

/** Events for the prompt to choose a pupil: shows it, or hides it. */
const choosing: Partial<Record<LessonState, PlainEvent>> = {
  [state.studentHandsUp]: msg.showClasroomSelectStudentTips,
  [state.selectStudent]: msg.hideClasroomSelectStudentTips,
  [state.answerWrong]: msg.hideClasroomSelectStudentTips,
  [state.answerRight]: msg.hideClasroomSelectStudentTips,
}

let current: LessonState = state.init
let lesson: LessonView | undefined
let isStudentRight = false

export const classroomState = {
  state,
  setClassrooView(view?: LessonView) {
    lesson = view
  },
  /** The handler of `next` may set further states; only then is the prompt to choose a pupil shown or hidden. */
  setClassroomState(next: LessonState) {
    current = next
    if (!lesson || next === state.init || next === state.allDone) return
    lesson[handlers[next]]()
    const event = choosing[next]
    if (event) gameEvents.emit(event)
  },
  getClassroomState: () => current,

  /** Whether the pupil who is being judged is right. Set just before it is read. */
  getStudentAnswerRight: () => isStudentRight,
  setStudentAnswerRight(isRight: boolean) {
    isStudentRight = isRight
  },
}
