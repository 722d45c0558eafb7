/** The course of a lesson: how each kind of question begins, what an answer books, and when the next one comes. */
import { Cfg, ClassroomData, change, MyConstans, TaskConstans, TaskData } from '../data/index.ts'
import type { Node, NodesOf, Vec } from '../engine/index.ts'
import { common, gameEvents, statsCtl } from '../framework/index.ts'
import { showLostHeart } from '../popups/lostHeart.ts'
import type { baseComponent } from '../shell/baseComponent.ts'
import { RootCtl } from '../shell/RootCtl.ts'
import { UIManage } from '../shell/UIManage.ts'
import { uiPath, type ViewPath } from '../shell/uiPath.ts'
import type { OpenView } from '../shell/view.ts'
import { classMedals } from './classMedals.ts'
import { classroomState, type LessonView } from './classroomState.ts'
import { courseEvent, sendCourseEvent } from './courseEvents.ts'
import { asksTeacher, type ByKind, currentKind, hasPicture, isCheck, topicKind } from './kinds.ts'
import { type resultScene, results } from './results.ts'

const { msg } = MyConstans
const { state, setClassroomState } = classroomState
const views = uiPath.uiName
const uiManage = UIManage.GetInstance()
/** Medals more for the first answer after the offer before a lesson was taken. */
const SPECIAL = 10

export interface LessonNodes extends NodesOf<ReturnType<typeof resultScene>> {
  imgSelectHint: Node
  lbSelectHint: Node
  newStudentBtnParentNode: Node
  nodeClassLevel: Node
}

export function lesson(v: baseComponent, n: LessonNodes) {
  const classroom = ClassroomData.GetInstance()
  const later = (seconds: number, call: () => void) => v.node.after(seconds, call)
  const result = results(v, n, () => {
    n.imgSelectHint.active = false
  })
  let isSpecial = false
  let wasWrongOffered = false
  let isFirst = true
  let playTime = 0

  const hint = (words: string) => {
    n.imgSelectHint.active = true
    n.lbSelectHint.text = words
  }
  const askPupils = () => hint('请选择学生作答')
  const askForHelp = () => hint('请选择学生答疑')

  /** Pupils come one after the other: from the second on, the next one needs a moment. */
  const atDesk = (next: typeof state.showLevelView | typeof state.showCheckPictureQuestionView) => () => {
    n.newStudentBtnParentNode.active = false
    n.imgSelectHint.active = false
    if (isFirst) {
      setClassroomState(next)
      return
    }
    gameEvents.emit(msg.classroomNextCheckLevel)
    later(0.8, () => {
      n.newStudentBtnParentNode.active = true
      setClassroomState(next)
    })
  }
  const helps = () => {
    askForHelp()
    setClassroomState(state.studentHandsUp)
  }
  const shows = () => {
    askPupils()
    setClassroomState(state.showQuestionView)
  }
  const questionStart: ByKind<() => void> = {
    [topicKind.chooseWord]() {
      setClassroomState(state.showQuestion)
      later(0.4, () => {
        askPupils()
        handsUp()
      })
    },
    [topicKind.chooseWord2]: helps,
    [topicKind.choosePicture2]: helps,
    [topicKind.choosePop]: helps,
    [topicKind.judgeWord]() {
      askPupils()
      setClassroomState(state.showQuestion)
    },
    [topicKind.choosePicture]: shows,
    [topicKind.judgePicture]: shows,
    [topicKind.checkPop]: atDesk(state.showLevelView),
    [topicKind.checkChoosePicture]: atDesk(state.showCheckPictureQuestionView),
    [topicKind.checkJudgePicture]: atDesk(state.showCheckPictureQuestionView),
  }
  const handsUp = () => {
    setClassroomState(state.studentHandsUp)
    setClassroomState(state.studentAnswer)
  }

  /** Each question is reported once; those of a course's first lesson by their number, too. */
  function reportShown() {
    sendCourseEvent('shown')
    const course = classroom.getCurCourseId()
    if (classroom.getCoursePlayTime(course) === 1) statsCtl.sendMsg(`Course_${courseEvent('subject', course)}_00${++playTime}`)
  }

  /** Opens beside the lesson; without it the lesson goes on. */
  function offer<Path extends ViewPath>(path: Path, goOn: () => void, open: (view: OpenView<Path>) => void) {
    const canvas = v.node.stage!.top
    uiManage.prepare(path).then(
      () => !v.node.gone && uiManage.showUI(path, canvas, open),
      error => {
        console.warn('[classroomView]', error)
        if (!v.node.gone) goOn()
      },
    )
  }

  const course = () => Cfg.Course.get(classroom.getCurCourseId())!
  function earn(medals: number) {
    gameEvents.emit(classMedals.add, medals)
    classroom.addCurGetMedal(medals)
  }
  function lose() {
    const { medal } = course()
    gameEvents.emit(classMedals.take, medal)
    classroom.addCurGetMedal(-medal)
  }
  const goOn = () => setClassroomState(state.checkLessonDone)

  const handlers: LessonView = {
    checkAllDone() {
      if (!classroom.checkTopicAllDone()) questionStart[currentKind()]?.()
    },
    studentHandsUp: () => gameEvents.emit(msg.classroomStudentHandsUp),
    studentAnswer() {
      const kind = currentKind()
      if (kind === topicKind.chooseWord || kind === topicKind.choosePicture) gameEvents.emit(msg.classroomStudentAnswer)
    },
    selectStudent() {
      n.imgSelectHint.active = false
      gameEvents.emit(msg.classroomSelectStudent)
    },
    waitAnswer: () => gameEvents.emit(msg.classroomWaitAnswer),
    waitJudge: () => gameEvents.emit(msg.classroomWaitJudge),
    showQuestionView() {
      uiManage.showUI(views.classroom_pictureQuestionView, v.node)
      if (hasPicture(currentKind())) reportShown()
    },
    showLevelView() {
      gameEvents.emit(msg.classroomShowLevelGameView)
      uiManage.showUI(views.classroom_levelGameView, v.node)
      reportShown()
    },
    showCheckPictureQuestionView() {
      uiManage.showUI(views.classroom_checkPictureQuestionView, v.node)
      reportShown()
    },
    showQuestionNode() {
      const kind = currentKind()
      gameEvents.emit(msg.classroomShowQuestion)
      if (kind === topicKind.choosePop) later(1, () => setClassroomState(state.showLevelView))
      else if (asksTeacher(kind)) setClassroomState(state.waitAnswer)
      else if (kind === topicKind.judgeWord) handsUp()
      else if (kind === topicKind.judgePicture) setClassroomState(state.studentHandsUp)
      else if (kind === topicKind.choosePicture) later(0.4, handsUp)
      if (!hasPicture(kind) && kind !== topicKind.choosePop) reportShown()
    },

    answerRight() {
      TaskData.GetInstance().doDailyTask(TaskConstans.dailyKind.answerDone)
      classroom.addCurTopicTitleProgress()
      classroom.addCurRightCount(1)
      gameEvents.emit(msg.classroomAnswerRight)
      earn(course().medalRight + (isSpecial ? SPECIAL : 0))
      isSpecial = false
      result.right()
      later(2, goOn)
      sendCourseEvent('answered')
      sendCourseEvent('right')
    },
    answerWrong() {
      classroom.addCurTopicTitleProgress()
      result.wrong()
      sendCourseEvent('answered')
      sendCourseEvent('wrong')
      isSpecial = false
      const isOffered = !wasWrongOffered && common.getConditionByTag('ErrorPop')
      if (!isOffered) {
        // Booked at once: who leaves now has paid.
        lose()
        later(0.5, () => {
          gameEvents.emit(msg.classroomAnswerWrong)
          later(2, goOn)
        })
        return
      }
      wasWrongOffered = true
      const complete = () => {
        gameEvents.emit(msg.classroomAnswerWrong, true)
        goOn()
      }
      const fail = () => {
        lose()
        complete()
      }
      later(0.5, () =>
        offer(views.popupAnswerWrongResume, fail, view => view.init(() => earn(course().medalRight), lose, complete)),
      )
    },
    checkLessonDone() {
      isFirst = false
      if (classroom.checkLessonDone()) {
        setClassroomState(state.doneOneLesson)
        return
      }
      result.hideResultNode()
      RootCtl.GetInstance().curClassroomClickStudentInfo = { id: -1, seatIndex: -1 }
      questionStart[currentKind()]?.()
    },
    doneOneLesson() {
      classroom.addCurTopicProgress()
      n.nodeClassLevel.active = false
      uiManage.showUI(views.classroom_finishView, v.node)
    },
    /** For lessons with several topics. */
    showNextLesson() {
      RootCtl.GetInstance().curClassroomClickStudentInfo = { id: -1, seatIndex: -1 }
      classroom.resetData()
      isFirst = true
      n.nodeClassLevel.active = true
      result.hideResultNode()
      gameEvents.emit(msg.classroomDoNextLesson)
      setClassroomState(state.checkAllDone)
    },
  }

  v.hear(msg.showSubLoveEffect, (at?: Vec) => {
    change({ hearts: -1 })
    gameEvents.emit(msg.loveBroken)
    showLostHeart(v.node, at ? v.node.fromWorld(at) : { x: 0, y: 0 })
  })

  return {
    handlers,
    /** The first question follows once the room stands, and after the offer of a special one. */
    begin() {
      setClassroomState(state.init)
      classroom.resetData()
      const start = () =>
        later(isCheck(currentKind()) ? 0.8 : 0.3, () => {
          n.newStudentBtnParentNode.active = true
          setClassroomState(state.checkAllDone)
        })
      const done = classroom.getSomeDoneCourseCount(classroom.getCurCourseId())
      const isOffered = done !== undefined && done % 3 === 0
      if (!isOffered || !common.getConditionByTag('SpecialTopic')) {
        start()
        return
      }
      const take = (isTaken: boolean) => () => {
        isSpecial = isTaken
      }
      offer(views.popupAnswerSpecial, start, view => view.init(take(true), take(false), start))
    },
  }
}
