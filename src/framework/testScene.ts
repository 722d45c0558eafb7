/** For tests without a play screen: one that answers nothing. */
import type { GameScene } from './common.ts'

export const testScene = (own: Partial<GameScene> = {}): GameScene => ({
  isPlaying: true,
  needsHelp: true,
  isShare: false,
  canShare: false,
  lookVideo() {},
  hideFlyLove() {},
  switchGetAnswerStatus() {},
  ...own,
})
