/** Delays what comes next until the player has closed the popup of a gift, or of a new pupil, teacher or course. */
import type { Node } from '../engine/index.ts'
import { UIManage } from '../shell/UIManage.ts'
import { uiPath } from '../shell/uiPath.ts'

const { popupRewardView, main_getStudentView, main_getTeacherView, main_studentApplyView, classroom_getCourseView } =
  uiPath.uiName
const gifts = [popupRewardView, main_getStudentView, main_getTeacherView, main_studentApplyView, classroom_getCourseView]
const uiManage = UIManage.GetInstance()

export function afterGifts(canvas: Node, then: () => void) {
  const open = gifts.map(path => uiManage.nodeOf(path)).find(node => node?.active)
  if (!open) return then()
  // Some popups are kept and reopened, so this listener must act only once.
  let waits = true
  open.attach({
    onDisable() {
      if (waits) canvas.after(0, () => afterGifts(canvas, then))
      waits = false
    },
  })
}
