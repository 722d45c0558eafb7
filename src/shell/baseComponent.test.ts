import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { Stage } from '../engine/index.ts'
import { common, fw, Platform } from '../framework/index.ts'
import { SOVCtrler, type VideoResult } from '../framework/sov.ts'
import type { baseComponent } from './baseComponent.ts'
import { myPersistRootNode } from './persistRootNode.ts'
import { RootCtl } from './RootCtl.ts'
import { view } from './view.ts'

let stage: Stage
let v: baseComponent
let answers: ((result?: VideoResult) => void)[]
const toasts = vi.fn()

beforeEach(() => {
  stage = new Stage()
  const persistent = new myPersistRootNode(stage.top)
  persistent.showTipsUI = toasts.mockClear()
  const open = () => view('stand-in', {}).open(stage.top).script as baseComponent
  v = open()
  answers = []
  fw.cls = { sov: new SOVCtrler({ videoOrShare: (_slot, answer) => void answers.push(answer) }) }
})
afterEach(() => {
  fw.pf = undefined
  common.lauchConfig = {}
})

test.each<[VideoResult, number, string[]]>([
  ['', 0, []],
  [undefined, 0, []],
  ['loadSuccess', 2, []],
  ['noAds', -1, []],
  ['未完整观看视频广告', 1, ['未完整观看视频广告', '播放中途退出']],
])('a video that ends with %j gives %i', (result, code, said) => {
  const callback = vi.fn()
  v.playVideo(callback)
  answers[0]!(result)
  answers[0]!('')
  expect(callback).not.toHaveBeenCalled()
  stage.skip(0.3)
  expect(callback.mock.calls).toEqual([[code]])
  expect(toasts.mock.calls.flat()).toEqual(said)
})

test('each request gets its own answer; a view that has gone gets no reward', () => {
  const [first, second] = [vi.fn(), vi.fn()]
  v.playVideo(first)
  v.playVideo(second)
  answers[1]!('')
  v.node.remove()
  answers[0]!('')
  stage.skip(0.3)
  expect([first.mock.calls, second.mock.calls]).toEqual([[[1]], [[1]]])
})

test('a build without advertising grants at once', () => {
  fw.pf = Platform.H5_NO_ADS
  const callback = vi.fn()
  v.playVideo(callback)
  expect(callback.mock.calls).toEqual([[0]])
})

test('the banner stays while anyone holds it', () => {
  common.lauchConfig = { isbanner: 1 }
  const [show, hide] = [vi.spyOn(fw.sdk, 'showBannerAd'), vi.spyOn(fw.sdk, 'hideBannerAd')]
  const other = view('other', {}).open(stage.top).script as baseComponent
  v.showBanner()
  other.showBanner()
  other.hideBanner()
  expect([show.mock.calls.length, hide.mock.calls.length, RootCtl.GetInstance().getCurShowBannerCount()]).toEqual([1, 0, 1])
  v.hideBanner()
  v.hideBanner()
  expect([hide.mock.calls.length, RootCtl.GetInstance().getCurShowBannerCount()]).toEqual([2, 0])
  vi.restoreAllMocks()
})

test('a button rests after its click; toasts and questions lie over all', () => {
  const clicks = vi.fn()
  const persistent = new myPersistRootNode(stage.top)
  const button = Object.assign(v.node.add(persistent.bannerNode.copy()), { y: 0 })
  v.click(button, clicks, 2)
  const tap = () => {
    stage.touch('start', 1, 375, 667)
    stage.touch('end', 1, 375, 667)
    stage.step()
  }
  tap()
  tap()
  stage.skip(2.1)
  tap()
  expect(clicks).toHaveBeenCalledTimes(2)

  persistent.showTipsUI('一')
  stage.skip(0.9)
  persistent.showTipsUI('二')
  stage.skip(0.9)
  const toast = persistent.node.child('tipsNode')!
  expect([toast.find('#label')!.text, toast.opacity]).toEqual(['二', 255])
  stage.skip(3.2)
  expect(toast.gone).toBe(true)

  const yes = vi.fn()
  persistent.showChoosePanel({ msgText: '?', yesText: '是', noText: '否', yesCB: yes })
  stage.skip(0.5)
  const panel = persistent.node.child('choosePanel')!
  const at = panel.find('panel/yes')!.toWorld()
  stage.touch('start', 1, at.x, at.y)
  stage.touch('end', 1, at.x, at.y)
  stage.step()
  expect([yes.mock.calls.length, panel.gone]).toEqual([1, true])
})
