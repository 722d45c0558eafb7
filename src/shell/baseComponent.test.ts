import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { change, TaskData } from '../data/index.ts'
import { startAnew } from '../data/testing.ts'
import { memoryStorage, Stage, storage } from '../engine/index.ts'
import { common, fw, Platform, type VideoAnswer } from '../framework/index.ts'
import { SOVCtrler } from '../framework/sov.ts'
import { getCurShowBannerCount } from './banner.ts'
import type { baseComponent } from './baseComponent.ts'
import { myPersistRootNode } from './persistRootNode.ts'
import { view } from './view.ts'

let stage: Stage
let v: baseComponent
let answers: VideoAnswer[]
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

function stubHiddenPage() {
  const page = Object.assign(new EventTarget(), { hidden: true })
  vi.stubGlobal('document', page)
  vi.stubGlobal('window', page)
  return () => page.dispatchEvent(new Event('pagehide'))
}

const { NOT_COMPLITE, AD_ERROR } = fw.sdk.VideoADFailCode

test.each<[string | undefined, number, string[], number?]>([
  ['', 0, []],
  [undefined, 0, []],
  ['loadSuccess', 2, []],
  ['noAds', -1, []],
  ['未完整观看视频广告', 1, ['播放中途退出'], NOT_COMPLITE],
  ['今天的广告看完了，明天再来吧！', 1, ['今天的广告看完了，明天再来吧！'], AD_ERROR],
])('a video that ends with %j gives %s', (result, end, expectedToasts, why) => {
  startAnew()
  const callback = vi.fn()
  v.playVideo(callback)
  answers[0]!(result, why)
  answers[0]!('')
  expect(callback).not.toHaveBeenCalled()
  stage.skip(0.3)
  expect(callback.mock.calls).toEqual([[end]])
  expect(toasts.mock.calls.flat()).toEqual(expectedToasts)
  expect(TaskData.GetInstance().getDailyTaskDoneInfo()[5]?.count, 'videos seen for the daily task').toBe(
    end === 0 ? 1 : undefined,
  )
})

test('each request gets its own answer, also when its view has gone', () => {
  const [first, second] = [vi.fn(), vi.fn()]
  v.playVideo(first)
  v.playVideo(second)
  answers[1]!('noAds')
  v.node.remove()
  answers[0]!('')
  stage.skip(0.3)
  expect([first.mock.calls, second.mock.calls]).toEqual([[[0]], [[-1]]])
})

test('a video is answered once, though the game stands still and may never be seen again', () => {
  vi.useFakeTimers()
  const close = stubHiddenPage()
  // Saving waits for a lock that never comes: a page that is being closed must save without it.
  startAnew({}, { ...memoryStorage(), inTurn: () => {} })
  const [first, last] = [vi.fn(), vi.fn(() => change({ keys: 1 }))]
  v.playVideo(first)
  answers[0]!('')
  vi.advanceTimersByTime(200)
  expect(first.mock.calls).toEqual([[0]])
  v.playVideo(last)
  answers[1]!('')
  close()
  expect(JSON.parse(storage.get('teacher_gameData')!).keyCount).toBe(3)
  vi.advanceTimersByTime(200)
  stage.skip(0.3)
  close()
  expect(first).toHaveBeenCalledTimes(1)
  expect(last).toHaveBeenCalledTimes(1)
  vi.unstubAllGlobals()
  vi.useRealTimers()
})

test('a build without advertising grants at once, and counts that as a video', () => {
  startAnew()
  fw.pf = Platform.H5_NO_ADS
  const callback = vi.fn()
  v.playVideo(callback)
  expect(callback.mock.calls).toEqual([[0]])
  expect(TaskData.GetInstance().getDailyTaskDoneInfo()[5]?.count).toBe(1)
})

test('the banner stays while anyone holds it', () => {
  common.lauchConfig = { isbanner: 1 }
  const [show, hide] = [vi.spyOn(fw.sdk, 'showBannerAd'), vi.spyOn(fw.sdk, 'hideBannerAd')]
  const other = view('other', {}).open(stage.top).script as baseComponent
  v.showBanner()
  other.showBanner()
  other.hideBanner()
  expect(show).toHaveBeenCalledTimes(1)
  expect(hide).toHaveBeenCalledTimes(0)
  expect(getCurShowBannerCount()).toBe(1)
  v.hideBanner()
  v.hideBanner()
  expect(hide).toHaveBeenCalledTimes(2)
  expect(getCurShowBannerCount()).toBe(0)
  other.showBanner()
  other.showBanner()
  other.node.remove()
  expect(show).toHaveBeenCalledTimes(2)
  expect(hide).toHaveBeenCalledTimes(3)
  expect(getCurShowBannerCount()).toBe(0)
  vi.restoreAllMocks()
})

test('a share that failed says why, unless the host has', () => {
  const results = [undefined, '分享失败', { iSuccess: false }]
  const answered: unknown[] = []
  fw.cls = { sov: new SOVCtrler({ cbShare: answer => answer(results[answered.length]) }) }
  for (const _ of results) v.share(3, failure => answered.push(failure))
  expect(answered).toEqual(results)
  expect(toasts.mock.calls.flat()).toEqual(['分享失败'])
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
  const toast = persistent.node.part('tipsNode')
  expect(toast.part('#label').text).toBe('二')
  expect(toast.opacity).toBe(255)
  stage.skip(3.2)
  expect(toast.removed).toBe(true)

  vi.useFakeTimers()
  const goOn = stage.freeze()
  persistent.showTipsUI('三')
  const still = persistent.node.part('tipsNode')
  expect(still.scale).toBe(1)
  expect(still.opacity).toBe(255)
  vi.advanceTimersByTime(3000)
  expect(still.removed).toBe(true)
  vi.useRealTimers()
  goOn()

  const yes = vi.fn()
  persistent.showChoosePanel({ msgText: '?', yesText: '是', noText: '否', yesCB: yes })
  stage.skip(0.5)
  const panel = persistent.node.part('choosePanel')
  const point = panel.part('panel/yes').toWorld()
  stage.touch('start', 1, point.x, point.y)
  stage.touch('end', 1, point.x, point.y)
  stage.step()
  expect(yes).toHaveBeenCalledOnce()
  expect(panel.removed).toBe(true)
})
