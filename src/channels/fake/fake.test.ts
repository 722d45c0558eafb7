import { afterEach, expect, test, vi } from 'vitest'
import { type ChoosePanel, common, cst } from '../../framework/index.ts'
import fake from './index.ts'

afterEach(() => {
  common.sceneMgr = undefined
  vi.unstubAllGlobals()
})

test('videos are granted before the call returns; shares and interstitials are panels', () => {
  const panels: ChoosePanel[] = []
  const toasts: string[] = []
  common.sceneMgr = { showChoosePanel: panel => void panels.push(panel), showTipsUI: text => void toasts.push(text) }
  const ads = new fake.ad()
  const watched = vi.fn()
  ads.showVideoAD(watched)
  expect(watched.mock.calls).toEqual([[]])
  ads.showInsertAd()
  ads.showBannerAd_withStyle()
  const shared = vi.fn()
  new fake.share().share({}, shared)
  panels[1]!.yesCB?.()
  panels[1]!.noCB?.()
  expect(panels.map(panel => panel.msgText)).toEqual(['假装我是个插屏广告', '模拟分享'])
  expect(shared.mock.calls).toEqual([[{ iSuccess: true }], ['没有分享成功']])
  expect(toasts).toEqual(['本平台暂不支持banner广告'])
})

test('gestures come from the motion sensor, after leave was asked by a touch', () => {
  const page = new EventTarget()
  const requestPermission = vi.fn(async () => 'granted')
  vi.stubGlobal('window', Object.assign(page, { DeviceMotionEvent: {} }))
  vi.stubGlobal('DeviceMotionEvent', { requestPermission })
  vi.stubGlobal('navigator', { userAgent: 'Android' })
  const tools = new fake.tools()
  const detected: boolean[] = []
  const move = (x: number, y: number, z: number) =>
    page.dispatchEvent(Object.assign(new Event('devicemotion'), { accelerationIncludingGravity: { x, y, z } }))
  tools.addAccelerometerEvent(cst.AcceleType.HANDSTAND, happened => detected.push(happened))
  expect(requestPermission).not.toHaveBeenCalled()
  page.dispatchEvent(new Event('touchend'))
  page.dispatchEvent(new Event('touchend'))
  expect(requestPermission).toHaveBeenCalledOnce()
  move(0, 9.8, 0)
  move(0, -9.8, 0)
  tools.addAccelerometerEvent(cst.AcceleType.SHAKE, happened => detected.push(happened))
  move(0, 9.8, 0)
  move(25, 0, 0)
  tools.stopAccelerometerEvent()
  move(25, 0, 0)
  expect(detected).toEqual([false, true, false, true])
})
