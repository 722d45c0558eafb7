/** Rewarded videos that bring a key or hearts, as several popups offer them. */
import { change } from '../data/index.ts'
import { luck, type Node } from '../engine/index.ts'
import { common, statsCtl } from '../framework/index.ts'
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

/** While the backend wants it, one tap in five on a close button plays a video first. */
const CHANCE = 0.2

export function closeWithVideo(v: baseComponent, close: () => void, give: () => void, event: string) {
  /** The opening that waits for its video; a later one stays open. */
  let waiting: object | undefined
  v.hidden(() => {
    waiting = undefined
  })
  return function closeHandle() {
    if (!common.getConditionByTag('isShowVideoClose') || luck.next() > CHANCE) {
      close()
      return
    }
    if (waiting) {
      v.showTipsUI('正在加载广告中...')
      return
    }
    const opening = (waiting = {})
    statsCtl.sendMsg(event)
    watchVideo(v, give, () => {
      if (waiting === opening) close()
    })
  }
}
