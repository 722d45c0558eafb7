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

export class Judge {
  /** The next answer earns `SPECIAL` medals more. */
  private isSpecial = false
  /** A video may make up for the lesson's first mistake: that offer is still to come, is due now, or was made. */
  private amends: 'ahead' | 'due' | 'offered' = 'ahead'

  constructor(
    private v: baseComponent,
    /** Continues with the next question. */
    private goOn: () => void,
  ) {
    v.listen(msg.showSubLoveEffect, point => this.charge(point))
  }

  /** A wrong answer costs a heart and medals at once. If a video may make up for it, the medals wait for the player's choice. */
  private charge(point: Vec = this.v.node.toWorld()) {
    const { node } = this.v
    change({ hearts: -1 })
    gameEvents.emit(msg.loveBroken)
    showLostHeart(node, node.fromWorld(point))
    if (this.amends === 'ahead' && common.getConditionByTag('ErrorPop')) this.amends = 'due'
    else lose()
  }

  right() {
    reportAnswer('right')
    TaskData.GetInstance().doDailyTask(TaskConstans.dailyKind.answerDone)
    classroom.addCurRightCount(1)
    const medals = coursePrices().earned + (this.isSpecial ? SPECIAL : 0)
    gameEvents.emit(msg.classroomAnswerRight, medals)
    earn(medals)
    this.isSpecial = false
    this.v.node.after(2, this.goOn)
  }

  wrong() {
    reportAnswer('wrong')
    this.isSpecial = false
    this.v.node.after(0.5, () => {
      if (this.amends === 'due') return this.offerAmends()
      gameEvents.emit(msg.classroomAnswerWrong)
      this.v.node.after(2, this.goOn)
    })
  }

  private offerAmends() {
    this.amends = 'offered'
    const complete = () => {
      gameEvents.emit(msg.classroomAnswerWrong, true)
      this.goOn()
    }
    const fail = () => {
      lose()
      complete()
    }
    const success = () => earn(coursePrices().earned)
    UIManage.GetInstance().showUI(popupAnswerWrongResume, this.top, view => view.init(success, lose, complete), fail)
  }

  /** Before every third lesson of a course, if a remote flag allows it: offers a first question that is worth more. */
  offerSpecial(start: () => void) {
    const done = classroom.getSomeDoneCourseCount(classroom.getCurCourseId())
    if (done === undefined || done % 3 !== 0 || !common.getConditionByTag('SpecialTopic')) return start()
    const take = (isTaken: boolean) => () => {
      this.isSpecial = isTaken
    }
    UIManage.GetInstance().showUI(popupAnswerSpecial, this.top, view => view.init(take(true), take(false), start), start)
  }

  private get top() {
    return this.v.node.stage!.top
  }
}

function reportAnswer(verdict: 'right' | 'wrong') {
  classroom.addCurTopicTitleProgress()
  sendCourseEvent('answered')
  sendCourseEvent(verdict)
}
