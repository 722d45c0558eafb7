/** What answers pay and cost; offers a bonus question, and a video to make up for a mistake. */
import { Cfg, ClassroomData, change, MyConstans, TaskConstans, TaskData } from '../data/index.ts'
import type { Vec } from '../engine/index.ts'
import { common, gameEvents } from '../framework/index.ts'
import { showLostHeart } from '../popups/lostHeart.ts'
import type { baseComponent } from '../shell/baseComponent.ts'
import { UIManage } from '../shell/UIManage.ts'
import { uiPath } from '../shell/uiPath.ts'
import { medalEvents } from './classMedals.ts'
import { sendCourseEvent } from './courseEvents.ts'

const { msg } = MyConstans
const { popupAnswerSpecial, popupAnswerWrongResume } = uiPath.uiName
const classroom = ClassroomData.GetInstance()

/** Extra medals for the first answer, if the player took the offer before the lesson. */
export const SPECIAL = 10
/** What answers of this course earn and cost. */
export const coursePrices = () => {
  const { medal, medalRight } = Cfg.Course.get(classroom.getCurCourseId())!
  return { earned: medalRight, lost: medal }
}

function earn(medals: number) {
  gameEvents.emit(medalEvents.add, medals)
  classroom.addCurGetMedal(medals)
}
function lose() {
  const { lost } = coursePrices()
  gameEvents.emit(medalEvents.take, lost)
  classroom.addCurGetMedal(-lost)
}

/** `goOn` continues with the next question. */
export function judging(v: baseComponent, goOn: () => void) {
  let isSpecial = false
  let wasOffered = false
  let isOffered = false

  /** A wrong answer costs a heart and medals at once. If a video may make up for it, the medals wait for the player's choice. */
  v.listen(msg.showSubLoveEffect, (at?: Vec) => {
    change({ hearts: -1 })
    gameEvents.emit(msg.loveBroken)
    showLostHeart(v.node, at ? v.node.fromWorld(at) : { x: 0, y: 0 })
    isOffered = !wasOffered && common.getConditionByTag('ErrorPop')
    if (!isOffered) lose()
  })

  function answered(how: 'right' | 'wrong') {
    classroom.addCurTopicTitleProgress()
    sendCourseEvent('answered')
    sendCourseEvent(how)
  }

  function offerToMakeGood() {
    wasOffered = true
    const complete = () => {
      gameEvents.emit(msg.classroomAnswerWrong, true)
      goOn()
    }
    const fail = () => {
      lose()
      complete()
    }
    const success = () => earn(coursePrices().earned)
    UIManage.GetInstance().showUI(popupAnswerWrongResume, v.node.stage!.top, view => view.init(success, lose, complete), fail)
  }

  return {
    right() {
      answered('right')
      TaskData.GetInstance().doDailyTask(TaskConstans.dailyKind.answerDone)
      classroom.addCurRightCount(1)
      gameEvents.emit(msg.classroomAnswerRight)
      earn(coursePrices().earned + (isSpecial ? SPECIAL : 0))
      isSpecial = false
      v.node.after(2, goOn)
    },
    wrong() {
      answered('wrong')
      isSpecial = false
      v.node.after(0.5, () => {
        if (isOffered) return offerToMakeGood()
        gameEvents.emit(msg.classroomAnswerWrong)
        v.node.after(2, goOn)
      })
    },
    /** Before every third lesson of a course, if a remote flag allows it: offers a first question that is worth more. */
    offerSpecial(start: () => void) {
      const done = classroom.getSomeDoneCourseCount(classroom.getCurCourseId())
      if (done === undefined || done % 3 !== 0 || !common.getConditionByTag('SpecialTopic')) return start()
      const take = (isTaken: boolean) => () => {
        isSpecial = isTaken
      }
      UIManage.GetInstance().showUI(
        popupAnswerSpecial,
        v.node.stage!.top,
        view => view.init(take(true), take(false), start),
        start,
      )
    },
  }
}
