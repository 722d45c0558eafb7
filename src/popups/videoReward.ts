/** Rewarded videos: what follows them, and the keys and hearts that several popups offer for them. */
import { change } from '../data/index.ts'
import type { Node } from '../engine/index.ts'
import { common } from '../framework/index.ts'
import type { baseComponent } from '../shell/baseComponent.ts'
import { flyRewards } from './assetsBar.ts'

/** `from`: where the key is seen. */
export function giveKey(v: baseComponent, from: Node) {
  change({ keys: 1 })
  flyRewards(from, 'keys', 1)
  v.showTipsUI('恭喜获得1把钥匙')
}

/** What one video brings. */
export const HEARTS = 20
export function giveHearts(v: baseComponent, from: Node) {
  change({ hearts: HEARTS })
  flyRewards(from, 'hearts', HEARTS)
  v.showTipsUI(`恭喜获得${HEARTS}点爱心`)
  common.gameScene?.hideFlyLove?.()
}

interface VideoRules {
  /** What is to be seen of the reward, while the view is there. */
  show?(): void
  /** Whatever the answer is, and before it is paid. */
  answered?(): void
}

/** `give` books the reward and needs no view: the player may have tapped on while the video was loading. */
export function watchVideo(v: baseComponent, give: () => void, { show, answered }: VideoRules = {}) {
  v.playVideo(code => {
    answered?.()
    if (code === -1) v.showTipsUI('暂无广告，敬请期待')
    if (code !== 0) return
    give()
    if (!v.node.gone) show?.()
  })
}

/** One video at a time: what else its view offers rests meanwhile, and says why. What the reward is for is settled when it is asked for. */
export function dialogVideo(v: baseComponent) {
  let runs = false
  return {
    /** Asked by every other tap. */
    holdsBack() {
      if (runs) v.showTipsUI('正在加载广告中...')
      return runs
    },
    watch(give: () => void, show?: () => void) {
      if (runs) return
      runs = true
      const answered = () => {
        runs = false
      }
      watchVideo(v, give, { show, answered })
    },
  }
}
export type DialogVideo = ReturnType<typeof dialogVideo>

export const tellVideosLeft = (v: baseComponent, count: number) => v.showTipsUI(`再看${count}次视频，即可解锁`)
