/** Opens screens that several others lead to, if they are unlocked. */
import { chapterThatOpens, isUnlocked, StudentData, TeacherData } from '../data/index.ts'
import type { baseComponent } from '../shell/baseComponent.ts'
import { UIManage } from '../shell/UIManage.ts'
import { uiPath } from '../shell/uiPath.ts'

const { main_studentListView, main_teacherListView, popupArchivesList, popupUnLockArchives } = uiPath.uiName
const uiManage = UIManage.GetInstance()
const canvas = (v: baseComponent) => v.node.stage!.top

/** Opens the screen with all pupils and their seats, once the classroom is unlocked. */
export function openRoster(v: baseComponent) {
  if (!isUnlocked('class')) {
    v.showTipsUI(`通关第${chapterThatOpens('class')}章后解锁`)
    return
  }
  StudentData.GetInstance().addFirstStudents()
  uiManage.showUI(main_studentListView, canvas(v))
}

export const openTeachers = (v: baseComponent) => uiManage.showUI(main_teacherListView, canvas(v))

/** Opens these archives, or the offer to unlock them for good by a video. */
export function openArchives(v: baseComponent, whose: 'pupils' | 'teachers') {
  const ofPupils = whose === 'pupils'
  const isOpen = ofPupils ? StudentData.GetInstance().getStudentArchives() : TeacherData.GetInstance().getTeacherArchives()
  uiManage.showUI(isOpen ? popupArchivesList : popupUnLockArchives, canvas(v), view => view.init(ofPupils))
}
