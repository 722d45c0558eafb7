/** Help for the level being played, for a rewarded video. */
import { levelInPlay } from '../../data/index.ts'
import { common } from '../../framework/index.ts'
import { giveKey, watchVideo } from '../../popups/videoReward.ts'
import type { baseComponent } from '../../shell/baseComponent.ts'

/** If the player has solved or left the level by the end of the video, he gets the key that the help costs. */
export function videoHelp(v: baseComponent, help: () => void) {
  const { gameScene } = common
  const level = levelInPlay()
  watchVideo(v, () => {
    if (gameScene?.needsHelp && gameScene === common.gameScene && level === levelInPlay()) help()
    else giveKey(v, v.node)
  })
}
