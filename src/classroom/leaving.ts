/** When the player may leave a lesson before its end, and what happens then. */
import { ClassroomData, MyConstans } from '../data/index.ts'
import { gameEvents } from '../framework/index.ts'
import type { baseComponent } from '../shell/baseComponent.ts'
import { UIManage } from '../shell/UIManage.ts'
import { uiPath } from '../shell/uiPath.ts'

const classroom = ClassroomData.GetInstance()

const pending = new Set<() => boolean>()
/** Blocks leaving the lesson while something is pending, as the player would lose what he has just earned. */
export function blockLeaving(v: baseComponent, isPending: () => boolean) {
  v.onShow(() => void pending.add(isPending))
  v.onHide(() => void pending.delete(isPending))
}
export const mayLeave = () => [...pending].every(isPending => !isPending())

/** The lesson still counts in the number of lessons taught in this course. */
export function leaveLesson() {
  if (!mayLeave()) return
  classroom.addSomeDoneCourseCount(classroom.getCurCourseId())
  UIManage.GetInstance().gotoDestroyUI(uiPath.uiName.popupAnswerWrongResume)
  gameEvents.emit(MyConstans.msg.showChooseCourseView)
}
