import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { cst } from '../../framework/index.ts'
import { AdDouble, allUnits } from '../core/doubles.ts'
import { kiru_vemo_OppoAdCtrler } from './kiru_vemo_OppoAdCtrler.ts'

beforeEach(() => {
  vi.useFakeTimers()
  vi.spyOn(console, 'error').mockImplementation(() => {})
})
afterEach(() => {
  vi.useRealTimers()
  vi.restoreAllMocks()
})

test('banners and interstitials keep their distance', async () => {
  const banners: AdDouble[] = []
  const interstitials: AdDouble[] = []
  const give = (made: AdDouble[]) => () => {
    const ad = new AdDouble()
    made.push(ad)
    return Object.assign(ad, { onShow: ad.onLoad })
  }
  const ads = new kiru_vemo_OppoAdCtrler(allUnits, { createBannerAd: give(banners), createInsertAd: give(interstitials) })
  const counts: number[][] = []
  for (const seconds of [0, 49, 1, 9, 1]) {
    await vi.advanceTimersByTimeAsync(seconds * 1000)
    ads.hideBannerAd()
    ads.showBannerAd_withStyle(cst.BannerADType.NORMAL)
    ads.showInsertAd(cst.InsertADType.NORMAL)
    interstitials.at(-1)!.emitLoad()
    counts.push([banners.length, interstitials.length])
  }
  expect(counts).toEqual([
    [1, 1],
    [1, 1],
    [2, 1],
    [2, 1],
    [2, 2],
  ])
})

test.each([
  [{ errCode: 1003, errMsg: 'after 1001' }, 'noAds'],
  [{ errCode: 1001 }, '内容正在加载中，请稍后再试！'],
])('error %j is told as %s', async (error, message) => {
  const video = Object.assign(new AdDouble(), { load() {} })
  const ads = new kiru_vemo_OppoAdCtrler(allUnits, { createRewardedVideoAd: () => video })
  const answer = vi.fn()
  ads.showVideoAD(answer, cst.VideoADType.SHOP)
  await vi.advanceTimersByTimeAsync(10)
  video.emit('Error', error)
  expect(answer.mock.calls).toEqual([[message, expect.any(Number)]])
})
