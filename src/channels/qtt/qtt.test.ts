import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { Node, Stage } from '../../engine/index.ts'
import { common, cst } from '../../framework/index.ts'
import { kiru_vemo_H5_QTTAdCtrler } from './kiru_vemo_H5_QTTAdCtrler.ts'
import type { InteractiveAd } from './runtime.ts'

beforeEach(() => {
  common.stage = new Stage()
})
afterEach(() => {
  common.stage = undefined
  common.lauchConfig = {}
})

test.each([
  ['earned', [1], ['']],
  ['not earned', [0], ['未完整观看视频广告']],
  ['earned, though the end was told first', [0, 1], ['未完整观看视频广告', '']],
])('without a video the player may play for his reward: %s', (_, results, answers) => {
  let offer: InteractiveAd | undefined
  const showVideo = vi.fn((listener: (result: number) => void) => listener(0))
  const ads = new kiru_vemo_H5_QTTAdCtrler({}, { showVideo, showHDAD: ad => void (offer = ad) })
  const messages: (string | undefined)[] = []
  ads.showVideoAD(message => messages.push(message), cst.VideoADType.SHOP)
  expect(offer).toMatchObject({ index: 5, rewardtype: 1, data: { title: '游戏奖励' } })
  for (const result of results) offer!.callback(result)
  showVideo.mockImplementation(() => {})
  ads.showVideoAD(message => messages.push(message), cst.VideoADType.SHOP)
  expect(messages).toEqual(answers)
})

test('banners wait until the portal has examined the game', () => {
  const showBanner = vi.fn()
  const ads = new kiru_vemo_H5_QTTAdCtrler({}, { showBanner })
  const bannerNode = common.stage!.top.add(new Node())
  for (const isAuditing of [undefined, 1, 0]) {
    common.lauchConfig = { isAuditing }
    ads.showBannerAd_withNode(cst.BannerADType.SHOP, bannerNode)
  }
  expect(showBanner.mock.calls).toEqual([[{ index: 4 }]])
})
