/** The flow of a lesson: what happens in each of its states, from the first question to the finish screen. */
import { ClassroomData, MyConstans, TaskConstans, TaskData } from '../data/index.ts'
import type { Node, NodesOf } from '../engine/index.ts'
import { gameEvents, type PlainEvent, statsCtl } from '../framework/index.ts'
import type { baseComponent } from '../shell/baseComponent.ts'
import { RootCtl } from '../shell/RootCtl.ts'
import { UIManage } from '../shell/UIManage.ts'
import { uiPath, type ViewPath } from '../shell/uiPath.ts'
import { classroomState, type LessonView } from './classroomState.ts'
import { courseEvent, sendCourseEvent } from './courseEvents.ts'
import { flows } from './flows.ts'
import { judging } from './judging.ts'
import { answersAtOnce, currentKind, hasPicture, isCheck, topicKind } from './kinds.ts'
import { type resultScene, showResult } from './results.ts'

const { msg } = MyConstans
const { state, setClassroomState } = classroomState
const { choosePop } = topicKind
const views = uiPath.uiName
const classroom = ClassroomData.GetInstance()

export interface LessonNodes extends NodesOf<ReturnType<typeof resultScene>> {
  newStudentBtnParentNode: Node
  nodeClassLevel: Node
  btnBack: Node
}

const pending = new Set<() => boolean>()
/** Blocks leaving the lesson while something is pending, as the player would lose what he has just earned. */
export function blockLeaving(v: baseComponent, isPending: () => boolean) {
  v.onShow(() => void pending.add(isPending))
  v.onHide(() => void pending.delete(isPending))
}
export const mayLeave = () => [...pending].every(isPending => !isPending())

/** Leaves the lesson before its end. It still counts in the number of lessons taught in this course. */
export function leaveLesson() {
  if (!mayLeave()) return
  classroom.addSomeDoneCourseCount(classroom.getCurCourseId())
  UIManage.GetInstance().gotoDestroyUI(views.popupAnswerWrongResume)
  gameEvents.emit(msg.showChooseCourseView)
}

export function lesson(v: baseComponent, n: LessonNodes) {
  const result = showResult(n)
  const judge = judging(v, () => setClassroomState(state.checkLessonDone))
  const open = (path: ViewPath) => UIManage.GetInstance().showUI(path, v.node)
  const tell = (event: PlainEvent) => () => gameEvents.emit(event)
  let isFirst = true
  let shownCount = 0

  /** Starts the next question; if a pupil brings it to the teacher's desk, only once he has arrived there. */
  function ask() {
    const kind = currentKind()
    const start = () => setClassroomState(flows[kind]!.start)
    const isAtDesk = isCheck(kind)
    n.newStudentBtnParentNode.active = !isAtDesk
    if (!isAtDesk || isFirst) return start()
    gameEvents.emit(msg.classroomNextCheckLevel)
    v.node.after(0.8, () => {
      n.newStudentBtnParentNode.active = true
      start()
    })
  }

  /** Each question is reported once; those of a course's first lesson by their number, too. */
  function reportShown() {
    sendCourseEvent('shown')
    const course = classroom.getCurCourseId()
    if (classroom.getCoursePlayTime(course) === 1) statsCtl.sendMsg(`Course_${courseEvent('subject', course)}_00${++shownCount}`)
  }

  /** Blocks leaving while the finish screen is about to open, as the player would lose what the lesson pays. */
  const stayForFinish = () => {
    const isDone = classroom.checkLessonDone()
    n.btnBack.active = !isDone
    if (!isDone) return
    // Booked now, so that the lesson counts even if the game is closed before the finish screen.
    classroom.storeOfferedMedals()
    classroom.addClassHourCount(1)
    if (classroom.isLastTopic()) TaskData.GetInstance().doDailyTask(TaskConstans.dailyKind.courseDone)
  }

  /** Shows the class for a moment before the topic's first question. */
  function beginTopic() {
    n.newStudentBtnParentNode.active = false
    v.node.after(isCheck(currentKind()) ? 0.8 : 0.3, () => setClassroomState(state.checkAllDone))
  }

  function forgetPupil() {
    result.hideResultNode()
    RootCtl.GetInstance().curClassroomClickStudentInfo = { id: -1, seatIndex: -1 }
  }

  const handlers: LessonView = {
    checkAllDone() {
      if (!classroom.checkTopicAllDone()) ask()
    },
    showQuestionView() {
      open(views.classroom_pictureQuestionView)
      reportShown()
    },
    showQuestionNode() {
      const kind = currentKind()
      gameEvents.emit(msg.classroomShowQuestion)
      if (!hasPicture(kind) && kind !== choosePop) reportShown()
      const [seconds, ...states] = flows[kind]?.afterQuestion ?? [0]
      const goOn = () => states.forEach(setClassroomState)
      if (seconds > 0) v.node.after(seconds, goOn)
      else goOn()
    },
    showLevelView() {
      gameEvents.emit(msg.classroomShowLevelGameView)
      open(views.classroom_levelGameView)
      reportShown()
    },
    showCheckPictureQuestionView() {
      open(views.classroom_checkPictureQuestionView)
      reportShown()
    },

    studentHandsUp: tell(msg.classroomStudentHandsUp),
    studentAnswer() {
      if (answersAtOnce(currentKind())) gameEvents.emit(msg.classroomStudentAnswer)
    },
    selectStudent: tell(msg.classroomSelectStudent),
    waitAnswer: tell(msg.classroomWaitAnswer),
    waitJudge: tell(msg.classroomWaitJudge),

    answerRight() {
      judge.right()
      result.right()
      stayForFinish()
    },
    answerWrong() {
      judge.wrong()
      result.wrong()
      stayForFinish()
    },
    checkLessonDone() {
      isFirst = false
      if (classroom.checkLessonDone()) return setClassroomState(state.doneOneLesson)
      forgetPupil()
      ask()
    },
    doneOneLesson() {
      classroom.addCurTopicProgress()
      n.nodeClassLevel.active = false
      open(views.classroom_finishView)
    },
    /** Starts the next topic of a lesson that has several. */
    showNextLesson() {
      forgetPupil()
      // Medals still on their way would arrive where the finish screen had its badge.
      UIManage.GetInstance().gotoDestroyUI(views.flyGoldView)
      classroom.resetData()
      isFirst = true
      n.nodeClassLevel.active = n.btnBack.active = true
      gameEvents.emit(msg.classroomDoNextLesson)
      beginTopic()
    },
  }

  return {
    handlers,
    begin() {
      setClassroomState(state.init)
      classroom.resetData()
      judge.offerSpecial(beginTopic)
    },
  }
}
