/** Rewarded videos: playing them, and the keys and hearts that several popups offer for them. */
import { change } from '../data/index.ts'
import type { Node } from '../engine/index.ts'
import { common } from '../framework/index.ts'
import type { baseComponent } from '../shell/baseComponent.ts'
import { VideoEnd } from '../shell/RootCtl.ts'
import { flyRewards } from './flyRewards.ts'

/** `from`: the node from which the key flies to its counter. */
export function giveKey(v: baseComponent, from: Node) {
  change({ keys: 1 })
  flyRewards(from, 'keys', 1)
  v.showTipsUI('恭喜获得1把钥匙')
}

/** Hearts for one video. */
export const HEARTS = 20
export function giveHearts(v: baseComponent, from: Node) {
  change({ hearts: HEARTS })
  flyRewards(from, 'hearts', HEARTS)
  v.showTipsUI(`恭喜获得${HEARTS}点爱心`)
  common.gameScene?.hideFlyLove()
}

interface VideoRules {
  /** Shows the reward, if the view still exists. */
  show?(): void
  /** Called however the video ends, before the reward is paid. */
  answered?(): void
}

/** `give` books the reward and must not need the view, which may be closed by the time the video ends. */
export function watchVideo(v: baseComponent, give: () => void, { show, answered }: VideoRules = {}) {
  v.playVideo(end => {
    answered?.()
    if (end === VideoEnd.noAds) v.showTipsUI('暂无广告，敬请期待')
    if (end !== VideoEnd.watched) return
    give()
    if (!v.node.removed) show?.()
  })
}

/** Lets a view play only one rewarded video at a time. `give` is bound to what was offered when the video was requested. */
export function videoGuard(v: baseComponent) {
  let runs = false
  return {
    /** Whether a video is running; shows a toast if so. All other buttons of the view ask this first. */
    warnIfAdPending() {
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
export type VideoGuard = ReturnType<typeof videoGuard>

export const tellVideosLeft = (v: baseComponent, count: number) => v.showTipsUI(`再看${count}次视频，即可解锁`)
