/** What the chapters' rewards have unlocked, and which chapters have had their reward. */
import { getChapterCfg, getNormalChapterCfg, getNowModel } from './modes.ts'
import { player } from './records.ts'
import { rewardType } from './tables/chapterTable.ts'

const { vo } = player

const rewardCodes = { class: rewardType.classroom, newYear: rewardType.newYear, gaoKao: rewardType.gaoKao }
/** The classroom, or a special mode. */
export type Unlockable = keyof typeof rewardCodes

const isMode = (unlockable: Unlockable) => unlockable !== 'class'

/** Whether the player has the classroom or mode and was told so. */
export function isGiven(unlockable: Unlockable) {
  return (
    !!vo.rewardInfo.default?.includes(rewardCodes[unlockable]) || (isMode(unlockable) && vo.modelInfo[unlockable] !== undefined)
  )
}

/** A mode is unlocked as soon as the chapter that brings it is finished, even if the player was not told yet. */
export const isUnlocked = (unlockable: Unlockable) =>
  isGiven(unlockable) || (isMode(unlockable) && isNormalChapterDone(chapterThatOpens(unlockable)))

/** Unlocks the classroom or a mode, when the chapter that brings it is finished or earlier. */
export function unlock(unlockable: Unlockable) {
  if (isGiven(unlockable)) return
  if (isMode(unlockable)) vo.modelInfo[unlockable] = 0
  else {
    vo.rewardInfo.default ??= []
    vo.rewardInfo.default.push(rewardCodes[unlockable])
  }
  player.save()
}

/** Number of the normal chapter that unlocks the classroom or mode. */
export const chapterThatOpens = (unlockable: Unlockable) =>
  getNormalChapterCfg().find({ RewardType: rewardCodes[unlockable] })?.id ?? 0

/** 0 stands for no chapter. */
const isNormalChapterDone = (chapter: number) => chapter > 0 && finishedNormalChapterCount() >= chapter

/** How many of the normal chapters the player has finished, whatever mode he plays. */
export function finishedNormalChapterCount() {
  const chapters = getNormalChapterCfg().rows
  const passed = vo.modelInfo.default ?? 0
  let [finished, levels] = [0, 0]
  for (const { Levels } of chapters) {
    levels += Levels.length
    if (levels > passed) break
    finished++
  }
  return finished
}

/** How many chapters, counted from the first one, have had their reward. */
export function settledChapterCount(mode = getNowModel()) {
  const codes = vo.rewardInfo[mode] ?? []
  // The list has a code for each rewarded chapter, and one more if the classroom was unlocked before its chapter.
  const opened = codes.indexOf(rewardType.classroom)
  const isEarly = opened >= 0 && getChapterCfg(mode).get(opened + 1)?.RewardType !== rewardType.classroom
  return codes.length - (isEarly ? 1 : 0)
}

/** Saves that the next chapter has had its reward. */
export function settleChapter(mode = getNowModel()) {
  const row = getChapterCfg(mode).get(settledChapterCount(mode) + 1)
  vo.rewardInfo[mode] ??= []
  vo.rewardInfo[mode].push(row?.RewardType ?? -1)
  player.save()
}
