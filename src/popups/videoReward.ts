/** Rewarded videos that bring a key or hearts, as several popups offer them. */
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

const HEARTS = 20
export function giveHearts(v: baseComponent, from: Node) {
  change({ hearts: HEARTS })
  flyRewards(from, 'hearts', HEARTS)
  v.showTipsUI(`恭喜获得${HEARTS}点爱心`)
  common.gameScene?.hideFlyLove?.()
}

export function watchVideo(v: baseComponent, watched: () => void, ended = () => {}) {
  v.playVideo(code => {
    if (code === 0) watched()
    if (code === -1) v.showTipsUI('暂无广告,敬请期待')
    ended()
  })
}

/**
 * For views that end with their closing: they stay while a video runs, or its reward would be lost. One video at a time;
 * what its reward is for is settled when it is asked for.
 */
export function dialogVideo(v: baseComponent, noAds = '暂无广告，敬请期待') {
  let runs = false
  return {
    isRunning: () => runs,
    watch(watched: () => void) {
      if (runs) return
      runs = true
      v.playVideo(code => {
        runs = false
        if (code === -1) v.showTipsUI(noAds)
        if (code === 0) watched()
      })
    },
  }
}
export type DialogVideo = ReturnType<typeof dialogVideo>
