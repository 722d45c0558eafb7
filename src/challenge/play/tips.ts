/** What the player has bought for the level being played: nothing yet, the hint, or the answer as well. */
import { GameData, levelRow } from '../../data/index.ts'

const game = GameData.GetInstance()
/** Values of `tipsStatus`, which saved games know; it is -1 before. */
const HINT = 1
const ANSWER = 2

export const hasHint = () => game.getTipsStatus() >= HINT
export const hasAnswer = () => game.getTipsStatus() === ANSWER

export function unlockHint() {
  if (!hasHint()) game.setTipsStatus(HINT)
}
export const unlockAnswer = () => game.setTipsStatus(ANSWER)

/** Hints in pictures already show the whole solution. */
export const isHintPicture = (level: number) => levelRow(level)?.TipsType === 2
