/** The flow of a lesson: what happens in each of its states, from the first question to the finish screen. */
import { ClassroomData, MyConstans, TaskConstans, TaskData } from '../data/index.ts'
import type { Node } from '../engine/index.ts'
import { gameEvents, type PlainEvent, statsCtl } from '../framework/index.ts'
import type { baseComponent } from '../shell/baseComponent.ts'
import { RootCtl } from '../shell/RootCtl.ts'
import { UIManage } from '../shell/UIManage.ts'
import { uiPath, type ViewPath } from '../shell/uiPath.ts'
import { classroomState, type LessonView } from './classroomState.ts'
import { courseEvent, sendCourseEvent } from './courseEvents.ts'
import { flows } from './flows.ts'
import { Judge } from './judging.ts'
import { answersAtOnce, comesToDesk, currentKind, hasPicture, topicKind } from './kinds.ts'
import { hideResult, type ResultNodes, showResult } from './results.ts'

const { msg } = MyConstans
const { state, setClassroomState } = classroomState
const { choosePop } = topicKind
const views = uiPath.uiName
const classroom = ClassroomData.GetInstance()
const tell = (event: PlainEvent) => () => gameEvents.emit(event)

export interface LessonNodes extends ResultNodes {
  questionParentNode: Node
  newStudentBtnParentNode: Node
  nodeClassLevel: Node
  btnBack: Node
}

/** Its methods are the states of the lesson. */
export class Lesson implements LessonView {
  private judge: Judge
  /** The topic's first question: its pupil already stands at the teacher's desk. */
  private isFirst = true
  private shownCount = 0

  constructor(
    private v: baseComponent,
    private n: LessonNodes,
  ) {
    this.judge = new Judge(v, () => setClassroomState(state.checkLessonDone))
  }

  begin() {
    setClassroomState(state.init)
    classroom.resetData()
    this.judge.offerSpecial(() => this.beginTopic())
  }

  /** Shows the class for a moment before the topic's first question. */
  private beginTopic() {
    this.n.newStudentBtnParentNode.active = false
    this.v.node.after(comesToDesk(currentKind()) ? 0.8 : 0.3, () => setClassroomState(state.checkAllDone))
  }

  // A question is asked

  checkAllDone() {
    if (!classroom.checkTopicAllDone()) this.ask()
  }

  /** Starts the next question; if a pupil brings it to the teacher's desk, only once he has arrived there. */
  private ask() {
    const { newStudentBtnParentNode: newcomer } = this.n
    const kind = currentKind()
    const start = () => setClassroomState(flows[kind]!.start)
    const isAtDesk = comesToDesk(kind)
    newcomer.active = !isAtDesk
    if (!isAtDesk || this.isFirst) return start()
    gameEvents.emit(msg.classroomNextCheckLevel)
    this.v.node.after(0.8, () => {
      newcomer.active = true
      start()
    })
  }

  showQuestionView() {
    // Until the new question is written there, the board would still show the last one's answer behind the popup.
    this.n.questionParentNode.visible = false
    this.open(views.classroom_pictureQuestionView)
    this.reportShown()
  }

  showQuestionNode() {
    const kind = currentKind()
    this.n.questionParentNode.visible = true
    gameEvents.emit(msg.classroomShowQuestion)
    if (!hasPicture(kind) && kind !== choosePop) this.reportShown()
    const [seconds, ...states] = flows[kind]?.afterQuestion ?? [0]
    const goOn = () => states.forEach(setClassroomState)
    if (seconds > 0) this.v.node.after(seconds, goOn)
    else goOn()
  }

  showLevelView() {
    gameEvents.emit(msg.classroomShowLevelGameView)
    this.open(views.classroom_levelGameView)
    this.reportShown()
  }

  showCheckPictureQuestionView() {
    this.open(views.classroom_checkPictureQuestionView)
    this.reportShown()
  }

  private open(path: ViewPath) {
    UIManage.GetInstance().showUI(path, this.v.node)
  }

  /** Each question is reported once; those of a course's first lesson by their number, too. */
  private reportShown() {
    sendCourseEvent('shown')
    const course = classroom.getCurCourseId()
    if (classroom.getCoursePlayTime(course) === 1)
      statsCtl.sendMsg(`Course_${courseEvent('subject', course)}_00${++this.shownCount}`)
  }

  // A pupil is chosen, or the teacher answers

  studentHandsUp = tell(msg.classroomStudentHandsUp)
  studentAnswer() {
    if (answersAtOnce(currentKind())) gameEvents.emit(msg.classroomStudentAnswer)
  }
  selectStudent = tell(msg.classroomSelectStudent)
  waitAnswer = tell(msg.classroomWaitAnswer)
  waitJudge = tell(msg.classroomWaitJudge)

  // The answer is judged

  answerRight() {
    this.judge.right()
    showResult(this.n, 'right')
    this.bookIfDone()
  }

  answerWrong() {
    this.judge.wrong()
    showResult(this.n, 'wrong')
    this.bookIfDone()
  }

  /** After the last answer: the lesson counts even if the game is closed before the finish screen, which is about to open. */
  private bookIfDone() {
    const isDone = classroom.checkLessonDone()
    // Who left now would lose what the finish screen pays.
    this.n.btnBack.active = !isDone
    if (!isDone) return
    classroom.storeOfferedMedals()
    classroom.addClassHourCount(1)
    if (classroom.isLastTopic()) TaskData.GetInstance().doDailyTask(TaskConstans.dailyKind.courseDone)
  }

  // The next question, topic or screen

  checkLessonDone() {
    this.isFirst = false
    if (classroom.checkLessonDone()) return setClassroomState(state.doneOneLesson)
    this.forgetPupil()
    this.ask()
  }

  doneOneLesson() {
    classroom.addCurTopicProgress()
    this.n.nodeClassLevel.active = false
    this.open(views.classroom_finishView)
  }

  /** Starts the next topic of a lesson that has several. */
  showNextLesson() {
    this.forgetPupil()
    // Medals still on their way would arrive where the finish screen had its badge.
    UIManage.GetInstance().gotoDestroyUI(views.flyGoldView)
    classroom.resetData()
    this.isFirst = true
    this.n.nodeClassLevel.active = this.n.btnBack.active = true
    gameEvents.emit(msg.classroomDoNextLesson)
    this.beginTopic()
  }

  private forgetPupil() {
    hideResult(this.n)
    RootCtl.GetInstance().curClassroomClickStudentInfo = { id: -1, seatIndex: -1 }
  }
}
