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
const { msg } = MyConstans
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

/** The player has closed the popup of a reward. */
function answer(canvas: Node, surprise: Surprise) {
  // The popup may also close because the player has just started a chapter or a special mode: then it stays unanswered.
  if (!uiManage.nodeOf(levelListView)) return
  recordSurprise(surprise)
  gameEvents.emit(msg.updateLevelList)
  // `recordSurprise` has also paid the chapters after this one. If that unlocked the classroom, its guide starts now.
  if (surprise.kind === 'gift') canvas.after(0, () => uiManage.nodeOf(levelListView) && showGuides(canvas))
}

/** A gift, pupil, teacher or course is presented again at each visit until the player has answered. */
function present(canvas: Node, surprise: Surprise) {
  if (surprise.kind === 'mode') return presentMode(canvas, surprise)
  if (surprise.kind === 'gift') return presentGift(canvas, surprise)
  uiManage.showUI(winners[surprise.kind], canvas, view => {
    view.onHide(() => answer(canvas, surprise))
    view.initData(surprise.id, true)
  })
}

function presentGift(canvas: Node, surprise: Surprise & { kind: 'gift' }) {
  uiManage.showUI(popupRewardView, canvas, view => {
    view.onHide(() => answer(canvas, surprise))
    view.init(surprise.gift, {
      name: `gift of ${surprise.chapter}`,
      isWaiting: () => isWaiting(surprise),
      markClaimed: () => recordSurprise(surprise),
    })
  })
}

/** A new mode is presented only once. */
function presentMode(canvas: Node, surprise: Surprise & { kind: 'mode' }) {
  uiManage.showUI(popupUnLockModeView, canvas, view => {
    unlock(surprise.mode)
    recordSurprise(surprise)
    gameEvents.emit(msg.updateLevelList)
    view.init(surprise.mode)
    statsCtl.sendMsg(surprise.mode === 'newYear' ? 'page014' : 'page017')
  })
}

/**
 * Hands over the rewards that need no popup. Call the returned function when the player is ready for popups and guides.
 * `fly` shows a new pupil on the way into the classroom.
 */
export function checkReward(canvas: Node, fly: (starter: Starter) => void) {
  // An interrupted guide starts over, unless the player has found the classroom by himself.
  uiManage.gotoDestroyUI(guideView('levelClass'))
  // A player who has passed a level needs no first guide.
  if (game.getPassLevel() > 0) endGuide('first')
  const news = dueAnnouncement()
  const starter = welcomeStarters()
  const surprise = payFinishedChapters()
  gameEvents.emit(msg.updateLevelList)
  return () => {
    if (news) announce(canvas, news.unlockable, news.event)
    if (starter) fly(starter)
    // A gift waits for the next visit if an announcement is shown: with two popups at once, a hasty tap could dismiss the gift.
    if (surprise && !(news && surprise.kind === 'gift')) present(canvas, surprise)
    // No guide starts while a popup is open: the guide would lead the player away from it.
    if (!surprise && !news) showGuides(canvas)
  }
}
