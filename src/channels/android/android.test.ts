import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { Node, Stage } from '../../engine/index.ts'
import { common, cst } from '../../framework/index.ts'
import { kiru_vemo_AndroidJhAdCtrler } from '../android-mediated/kiru_vemo_AndroidJhAdCtrler.ts'
import { allUnits } from '../core/doubles.ts'
import { kiru_vemo_AndroidAdCtrler } from './kiru_vemo_AndroidAdCtrler.ts'

const calls: string[] = []
const page = globalThis as unknown as Record<string, (word?: string) => void>

beforeEach(() => {
  calls.length = 0
  const hears = (_: object, method: string) => (word?: string) => calls.push([method, word].filter(Boolean).join(' '))
  vi.stubGlobal('nativeShell', new Proxy({}, { get: hears }))
  Object.assign(cst.AppConst, { BMS_APP_NAME: 'game', BMS_VERSION: '1.0.3.2taptapjuhe' })
  common.stage = new Stage()
})
afterEach(() => {
  vi.unstubAllGlobals()
  common.stage = undefined
})

test.each([
  [
    kiru_vemo_AndroidAdCtrler,
    ['sendMsg game_taptapjuhe_ad_success_rewarde_count', 'sendMsg game_taptapjuhe_ad_success_video_count'],
  ],
  [kiru_vemo_AndroidJhAdCtrler, []],
])('an interstitial leaves the pending video alone; requests are counted as the channel wants it', (Ads, events) => {
  const answer = vi.fn()
  const ads = new Ads(allUnits)
  ads.showVideoAD(answer, cst.VideoADType.SHOP)
  ads.showInsertAd(cst.InsertADType.NORMAL)
  page.insetVideoSuccess!()
  page.videoFinish!()
  expect(answer.mock.calls).toEqual([['', expect.anything()]])
  expect(calls.filter(call => !call.startsWith('sendMsg'))).toEqual(['showVideo video unit', 'showInsertBanner insert unit'])
  expect(calls.filter(call => call.startsWith('sendMsg'))).toEqual([...events, 'sendMsg ad_out_video_count'])
})

test('a banner that could not be shown takes no room', () => {
  const bannerNode = common.stage!.top.add(Object.assign(new Node(), { width: 750, y: -667, anchorY: 0 }))
  new kiru_vemo_AndroidAdCtrler(allUnits).showBannerAd_withNode(cst.BannerADType.NORMAL, bannerNode)
  page.bannerShow_err!()
  expect(calls).toEqual(['addBanner banner unit'])
  expect(common.stage!.bannerHeight).toBe(0)
})
