/** Runs when the chapter list comes up: guides that are due, and the popups of all that the chapters hand over. */
import { GameData, getChapterCfg, getNowChapter, MyConstans, type Room, rewardType, settledChapters } from '../data/index.ts'
import type { Node } from '../engine/index.ts'
import { gameEvents, statsCtl } from '../framework/index.ts'
import { endGuide, guideView, needsGuide } from '../popups/guides.ts'
import { UIManage } from '../shell/UIManage.ts'
import { uiPath } from '../shell/uiPath.ts'
import { payFinishedChapters, type Starter, takeAnnouncement, welcomeStarters } from './chapterRewards.ts'

const { popupRewardView, popupUnLockModeView } = uiPath.uiName
const uiManage = UIManage.GetInstance()

/** Before the rewards: the classroom's guide belongs to the moment in which its chapter is finished. */
export function initGuide(canvas: Node) {
  const latest = getNowChapter()
  const opensClass = getChapterCfg().get(latest)?.RewardType === rewardType.classroom && settledChapters() < latest
  // Who has played before needs no first step.
  if (GameData.GetInstance().getPassLevel() > 0) endGuide('first')
  if (needsGuide('first')) uiManage.showUI(guideView('first'), canvas)
  if (opensClass && needsGuide('levelClass')) uiManage.showUI(guideView('levelClass'), canvas)
}

const tellOfRoom = (canvas: Node, room: Room, isAuto: boolean) =>
  uiManage.showUI(popupUnLockModeView, canvas, view => view.init(room, isAuto))

/** `fly` shows a new student on the way into the classroom. */
export function checkReward(canvas: Node, fly: (starter: Starter) => void) {
  const news = takeAnnouncement()
  if (news) {
    tellOfRoom(canvas, news.room, true)
    statsCtl.sendMsg(news.event)
  }
  const starter = welcomeStarters()
  if (starter) fly(starter)
  const { gift, mode } = payFinishedChapters()
  if (gift) uiManage.showUI(popupRewardView, canvas, view => view.init(gift))
  if (mode) {
    tellOfRoom(canvas, mode, false)
    statsCtl.sendMsg(mode === 'newYear' ? 'page014' : 'page017')
  }
  gameEvents.emit(MyConstans.msg.updateLevelList)
}
