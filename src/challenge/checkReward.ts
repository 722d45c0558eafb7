/** Runs when the chapter list comes up: guides that are due, and the popups of all that the chapters hand over. */
import { ClassroomConstans, ClassroomData, GameData, isUnlocked, MyConstans, type Room, unlock } from '../data/index.ts'
import type { Node } from '../engine/index.ts'
import { gameEvents, statsCtl } from '../framework/index.ts'
import { endGuide, guideView, needsGuide } from '../popups/guides.ts'
import { UIManage } from '../shell/UIManage.ts'
import { uiPath } from '../shell/uiPath.ts'
import {
  dueAnnouncement,
  isWaiting,
  payFinishedChapters,
  recordAnnouncement,
  recordSurprise,
  type Starter,
  type Surprise,
  welcomeStarters,
} from './chapterRewards.ts'

const { levelListView, popupRewardView, popupUnLockModeView, main_getStudentView, main_getTeacherView, classroom_getCourseView } =
  uiPath.uiName
const winners = { student: main_getStudentView, teacher: main_getTeacherView, course: classroom_getCourseView } as const
const uiManage = UIManage.GetInstance()
const game = GameData.GetInstance()

function showGuides(canvas: Node) {
  if (needsGuide('first')) uiManage.showUI(guideView('first'), canvas)
  if (!isUnlocked('class') || game.getModelInfo().playing || !needsGuide('levelClass')) return
  // Who has found the way alone needs no guide either.
  if (ClassroomData.GetInstance().getCoursePlayTime(ClassroomConstans.courseId.yuWen) > 0) endGuide('levelClass')
  else uiManage.showUI(guideView('levelClass'), canvas)
}

function tellOfRoom(canvas: Node, room: Room, event: string) {
  uiManage.showUI(popupUnLockModeView, canvas, view => {
    recordAnnouncement(room)
    view.init(room, true)
    statsCtl.sendMsg(event)
  })
}

/** Whoever goes on before it comes, loses the network or reloads before he has answered, meets it at his next return. */
function present(canvas: Node, surprise: Surprise) {
  const answered = () => {
    // It may also close because a chapter or a special mode begins: the finger was already on its way.
    if (!uiManage.nodeOf(levelListView)) return
    recordSurprise(surprise)
    gameEvents.emit(MyConstans.msg.updateLevelList)
    // The classroom may have opened behind a gift that was left until now.
    if (surprise.kind === 'gift') canvas.after(0, () => uiManage.nodeOf(levelListView) && showGuides(canvas))
  }
  if (surprise.kind === 'gift')
    uiManage.showUI(popupRewardView, canvas, view => {
      view.hidden(answered)
      view.init(surprise.gift, {
        name: `gift of ${surprise.chapter}`,
        isWaiting: () => isWaiting(surprise),
        settle: () => recordSurprise(surprise),
      })
    })
  else if (surprise.kind === 'mode')
    uiManage.showUI(popupUnLockModeView, canvas, view => {
      unlock(surprise.mode)
      recordSurprise(surprise)
      gameEvents.emit(MyConstans.msg.updateLevelList)
      view.init(surprise.mode)
      statsCtl.sendMsg(surprise.mode === 'newYear' ? 'page014' : 'page017')
    })
  else
    uiManage.showUI(winners[surprise.kind], canvas, view => {
      view.hidden(answered)
      view.initData(surprise.id, true)
    })
}

/**
 * Hands over what needs no words. What the player is to be told or shown comes when he is ready for it: call what this gives back.
 * `fly` shows a new student on the way into the classroom.
 */
export function checkReward(canvas: Node, fly: (starter: Starter) => void) {
  // One that was interrupted begins anew, unless the player has found the way alone.
  uiManage.gotoDestroyUI(guideView('levelClass'))
  // Who has played before needs no first step.
  if (game.getPassLevel() > 0) endGuide('first')
  const news = dueAnnouncement()
  const starter = welcomeStarters()
  const surprise = payFinishedChapters()
  gameEvents.emit(MyConstans.msg.updateLevelList)
  return () => {
    if (news) tellOfRoom(canvas, news.room, news.event)
    if (starter) fly(starter)
    // A gift can wait; under another popup a hasty tap would give it up.
    if (surprise && !(news && surprise.kind === 'gift')) present(canvas, surprise)
    // A guide leads away from what the player is just being shown.
    if (!surprise && !news) showGuides(canvas)
  }
}
