/** Help for the level being played, for a rewarded video. */
import { levelInPlay } from '../../data/index.ts'
import { common } from '../../framework/index.ts'
import { giveKey, watchVideo } from '../../popups/videoReward.ts'
import type { baseComponent } from '../../shell/baseComponent.ts'

/**
 * If the player has solved or left the level by the end of the video, or `isWanted` says that he needs this help no more, he gets the
 * key that it costs.
 */
export function videoHelp(v: baseComponent, help: () => void, isWanted = () => true) {
  const { gameScene } = common
  const level = levelInPlay()
  watchVideo(v, () => {
    if (gameScene?.needsHelp && gameScene === common.gameScene && level === levelInPlay() && isWanted()) help()
    else giveKey(v, v.node)
  })
}
