/** What follows a gift or a newcomer waits until he has been seen and answered. */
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
  // A gift's popup is kept, and closes again after its next opening.
  let waits = true
  open.attach({
    onDisable() {
      if (waits) canvas.after(0, () => afterGifts(canvas, then))
      waits = false
    },
  })
}
