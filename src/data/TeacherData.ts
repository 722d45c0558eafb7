/** The teachers whom the player may be. */
import { common, gameEvents } from '../framework/index.ts'
import { Cfg } from './Cfg.ts'
import { msg } from './msg.ts'
import { reportPage } from './pageEvents.ts'
import { addProgress } from './progress.ts'
import { teachers } from './records.ts'
import { personUnlock } from './tables/people.ts'

const { vo } = teachers

const checkGetTeacherById = (id: number) => id in vo.getTeacherList

/** Without `lv` the teacher's level stays. */
function setCurTeacherInfo(id: number, lv = -1) {
  vo.curTeacherId = id
  if (lv !== -1) vo.curTeacherLv = lv
  teachers.save()
}

function addTeacherToGetList(id: number) {
  if (checkGetTeacherById(id)) return
  reportPage('teacher', id)
  vo.getTeacherList[id] = {}
  gameEvents.emit(msg.getTeacher, id)
  teachers.save()
}

/** Counts videos towards a teacher, who takes over the class when there are enough. */
function addWaitGetTeacherInfoById(id: number, n: number) {
  const videos = addProgress(vo.waitGetTeacherList, id, n)
  const teacher = Cfg.Teacher.get(id)
  if (teacher && videos >= teacher.unlockNum) {
    addTeacherToGetList(id)
    setCurTeacherInfo(id)
    gameEvents.emit(msg.changeUseTeacher, id)
    return
  }
  gameEvents.emit(msg.changeTeacherUnlockNum, id)
  reportPage('teacher', id)
  teachers.save()
}

/** A chapter brings a teacher: at once, or as an offer to watch videos. */
function addTeacher(id: number) {
  const teacher = Cfg.Teacher.get(id)
  if (!teacher || checkGetTeacherById(id)) return
  if (teacher.unlockKind === personUnlock.play) {
    addTeacherToGetList(id)
    common.sceneMgr?.showTipsUI(`获得教师${id}`)
  }
  if (teacher.unlockKind === personUnlock.videos) gameEvents.emit(msg.showGetTeacherView, id, true, false)
}

const teacherData = {
  loadData: () => teachers.load(),
  saveData: () => teachers.save(),

  getCurTeacherInfo: () => ({ id: vo.curTeacherId, lv: vo.curTeacherLv }),
  setCurTeacherInfo,
  checkGetTeacherById,
  addTeacher,
  addTeacherToGetList,
  getWaitGetTeacherListById: (id: number) => vo.waitGetTeacherList[id],
  addWaitGetTeacherInfoById,
  getVideoNotGetTeacherId: () =>
    Cfg.Teacher.filter({ unlockKind: personUnlock.videos }).find(({ id }) => !checkGetTeacherById(id))?.id ?? -1,
  getWaitGetTeacherSkinById: (id: number) => vo.waitGetTeacherSkinList[id],
  /** Only counts progress: the exchange screen hands the teacher over. */
  addWaitGetTeacherSkinById(id: number, n: number) {
    addProgress(vo.waitGetTeacherSkinList, id, n)
    teachers.save()
  },

  getTeacherArchives: () => vo.teacherArchives,
  setTeacherArchives(archives: typeof vo.teacherArchives) {
    vo.teacherArchives = archives
    teachers.save()
  },
}

export const TeacherData = { GetInstance: () => teacherData }
