import { afterEach, expect, test, vi } from 'vitest'
import { common } from '../../framework/index.ts'
import { kiru_vemo_H5_MoliAdCtrler } from './kiru_vemo_H5_MoliAdCtrler.ts'

afterEach(() => {
  common.lauchConfig = {}
})

test('a video opens only for a player who asked for one, and only where the backend allows it', () => {
  const showAdsWithScene = vi.fn()
  const ads = new kiru_vemo_H5_MoliAdCtrler({}, { showAdsWithScene })
  const { callbackCanShowAds } = globalThis as unknown as { callbackCanShowAds(can: unknown): void }
  const answer = vi.fn()
  ads.showVideoAD(answer)
  callbackCanShowAds(1)
  expect(answer.mock.calls).toEqual([['该功能暂未开放', expect.anything()]])
  expect(showAdsWithScene).not.toHaveBeenCalled()
  common.lauchConfig = { questionVideo: 1 }
  ads.showVideoAD(answer)
  callbackCanShowAds('1')
  callbackCanShowAds('1')
  expect(showAdsWithScene.mock.calls).toEqual([['money001'], ['money001']])
  callbackCanShowAds(0)
  callbackCanShowAds(1)
  expect(answer).toHaveBeenCalledTimes(2)
  expect(showAdsWithScene).toHaveBeenCalledTimes(2)
})
