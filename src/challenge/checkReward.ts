/** Runs when the chapter list comes up: starts guides that are due, and shows the popups for the rewards of finished chapters. */
import { ClassroomConstans, ClassroomData, GameData, isUnlocked, MyConstans, type Unlockable, unlock } from '../data/index.ts'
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
  // A player who has already had a lesson needs no guide to the classroom.
  if (ClassroomData.GetInstance().getCoursePlayTime(ClassroomConstans.courseId.yuWen) > 0) endGuide('levelClass')
  else uiManage.showUI(guideView('levelClass'), canvas)
}

function announce(canvas: Node, unlockable: Unlockable, event: string) {
  uiManage.showUI(popupUnLockModeView, canvas, view => {
    recordAnnouncement(unlockable)
    view.init(unlockable, true)
    statsCtl.sendMsg(event)
  })
}

/** Shows a reward's popup, again at each visit until the player has answered it; the popup for a new mode shows only once. */
function present(canvas: Node, surprise: Surprise) {
  const answered = () => {
    // The popup may also close because the player has just started a chapter or a special mode: then it stays unanswered.
    if (!uiManage.nodeOf(levelListView)) return
    recordSurprise(surprise)
    gameEvents.emit(MyConstans.msg.updateLevelList)
    // `recordSurprise` has also paid the chapters after this one. If that unlocked the classroom, its guide starts now.
    if (surprise.kind === 'gift') canvas.after(0, () => uiManage.nodeOf(levelListView) && showGuides(canvas))
  }
  if (surprise.kind === 'gift')
    uiManage.showUI(popupRewardView, canvas, view => {
      view.onHide(answered)
      view.init(surprise.gift, {
        name: `gift of ${surprise.chapter}`,
        isWaiting: () => isWaiting(surprise),
        markClaimed: () => recordSurprise(surprise),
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
      view.onHide(answered)
      view.initData(surprise.id, true)
    })
}

/**
 * Hands over the rewards that need no popup. Call the returned function when the player is ready for popups and guides.
 * `fly` shows a new student on the way into the classroom.
 */
export function checkReward(canvas: Node, fly: (starter: Starter) => void) {
  // An interrupted guide starts over, unless the player has found the classroom by himself.
  uiManage.gotoDestroyUI(guideView('levelClass'))
  // A player who has passed a level needs no first guide.
  if (game.getPassLevel() > 0) endGuide('first')
  const news = dueAnnouncement()
  const starter = welcomeStarters()
  const surprise = payFinishedChapters()
  gameEvents.emit(MyConstans.msg.updateLevelList)
  return () => {
    if (news) announce(canvas, news.unlockable, news.event)
    if (starter) fly(starter)
    // A gift waits for the next visit if an announcement is shown: with two popups at once, a hasty tap could dismiss the gift.
    if (surprise && !(news && surprise.kind === 'gift')) present(canvas, surprise)
    // No guide starts while a popup is open: the guide would lead the player away from it.
    if (!surprise && !news) showGuides(canvas)
  }
}
