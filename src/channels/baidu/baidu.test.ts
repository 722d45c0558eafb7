import { afterEach, expect, test, vi } from 'vitest'
import { Stage } from '../../engine/index.ts'
import { type ChoosePanel, common, cst } from '../../framework/index.ts'
import { allUnits, miniGameAds } from '../core/doubles.ts'
import { kiru_ruvo_BdAdCtrler } from './kiru_ruvo_BdAdCtrler.ts'
import { kiru_ruvo_BdPlatformToolsCtrler } from './kiru_ruvo_BdPlatformToolsCtrler.ts'
import type { Baidu } from './runtime.ts'

afterEach(() => {
  common.sceneMgr = undefined
  common.stage = undefined
  vi.useRealTimers()
})

test('a banner is made where it is to stand, with the number of the game', () => {
  const { runtime } = miniGameAds()
  const create = vi.spyOn(runtime, 'createBannerAd')
  new kiru_ruvo_BdAdCtrler(allUnits, runtime).showBannerAd_withStyle(cst.BannerADType.NORMAL, { width: 200 })
  const style = { left: 37.5, top: expect.closeTo(667 - 76.74), width: 300 }
  expect(create.mock.calls).toEqual([[{ adUnitId: 'banner unit', appSid: expect.any(String), style }]])
})

test('a banner that breaks takes its room with it, and who waits for one hears also when there is none', () => {
  const { runtime, controls } = miniGameAds()
  const stage = (common.stage = new Stage())
  stage.onScreen = ({ x, y, width, height }) => ({ x: x / 2, y: (1334 - y - height) / 2, width: width / 2, height: height / 2 })
  const ads = new kiru_ruvo_BdAdCtrler(allUnits, runtime)
  const answer = vi.fn()
  ads.showBannerAd_withStyle(cst.BannerADType.NORMAL, undefined, answer)
  controls.banner.load()
  expect(answer).toHaveBeenCalledOnce()
  expect(stage.bannerHeight > 0).toBe(true)
  controls.banner.fail()
  expect(controls.banner.visible()).toBe(0)
  expect(stage.bannerHeight).toBe(0)
  ads.showBannerAd_withStyle(cst.BannerADType.NORMAL, undefined, answer)
  controls.banner.fail()
  expect(answer).toHaveBeenCalledTimes(2)
})

test.each<[platform: string, state: unknown, message?: RegExp]>([
  ['android', 10002, /180分钟/],
  ['android', 10009],
  ['ios', 10002],
])('on %s the notice %s for minors', (platform, state, message) => {
  vi.useFakeTimers()
  const panels: ChoosePanel[] = []
  common.sceneMgr = { showChoosePanel: panel => void panels.push(panel), showTipsUI() {} }
  let notify = (_: { state?: unknown }) => {}
  const host = {
    getSystemInfoSync: () => ({ screenWidth: 375, screenHeight: 667, platform }),
    getAntiAddiction: () => ({ onAntiAddiction: (listener: typeof notify) => void (notify = listener) }),
    exit: vi.fn(),
  }
  new kiru_ruvo_BdPlatformToolsCtrler(host as unknown as Baidu)
  notify({ state })
  vi.advanceTimersByTime(19_000)
  expect(panels).toEqual([])
  vi.advanceTimersByTime(1000)
  expect(panels.map(panel => panel.msgText)).toEqual(message ? [expect.stringMatching(message)] : [])
  panels[0]?.yesCB?.()
  panels[0]?.noCB?.()
  expect(host.exit).toHaveBeenCalledTimes(message ? 2 : 0)
})
