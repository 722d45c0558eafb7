import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { memoryStorage, useStorage } from '../../engine/index.ts'
import { type ChoosePanel, common, fw } from '../../framework/index.ts'
import { initLocalStorageData } from '../../framework/localValues.ts'
import { shareDouble } from './doubles.ts'
import { ReturnSharer } from './sharers.ts'

const panels: ChoosePanel[] = []
beforeEach(() => {
  vi.useFakeTimers()
  useStorage(memoryStorage())
  fw.lsd = initLocalStorageData()
  common.sceneMgr = { showChoosePanel: panel => void panels.push(panel), showTipsUI() {} }
  panels.length = 0
})
afterEach(() => {
  vi.useRealTimers()
  common.sceneMgr = undefined
})

const rewarded = 'rewarded'
const sameGroup = '同一个群一天只能领取一次，请分享不同群！'
const tooQuick = '分享检查失败，麻烦请重新分享群'

test.each([
  { rule: 'the first of the day always counts', sharesBefore: 0, secondsAway: [0.5, 1.9], outcomes: [rewarded, tooQuick] },
  { rule: 'later ones count by turns', sharesBefore: 1, secondsAway: [3, 3, 3], outcomes: [rewarded, sameGroup, rewarded] },
  { rule: 'a quick one does not use up the turn', sharesBefore: 1, secondsAway: [1, 3], outcomes: [tooQuick, rewarded] },
  { rule: 'the day is remembered over a restart', sharesBefore: 5, secondsAway: [0.5], outcomes: [tooQuick] },
])('shares that are judged by the time away: $rule', ({ sharesBefore, secondsAway, outcomes }) => {
  fw.lsd.shareCount.value = sharesBefore
  const { runtime, controls } = shareDouble()
  const sharer = new ReturnSharer(runtime, { minAway: 2000, delay: 200 })
  const seen = secondsAway.map(seconds => {
    const answer = vi.fn()
    panels.length = 0
    sharer.share({ title: '开窍吧' }, answer)
    vi.advanceTimersByTime(seconds * 1000)
    controls.succeed()
    vi.advanceTimersByTime(200)
    expect(answer.mock.calls).toEqual(panels.length ? [] : [[]])
    return panels[0]?.msgText ?? rewarded
  })
  expect(seen).toEqual(outcomes)
  expect(fw.lsd.shareCount.value).toBe(sharesBefore + secondsAway.length)
})

test('a refused player may share again, or let it be', () => {
  fw.lsd.shareCount.value = 1
  const { runtime, controls } = shareDouble()
  const answer = vi.fn()
  new ReturnSharer(runtime, { minAway: 2000, delay: 200 }).share({ title: '开窍吧' }, answer)
  const comeBack = (seconds: number) => {
    vi.advanceTimersByTime(seconds * 1000)
    controls.succeed()
  }
  comeBack(1)
  panels[0]!.yesCB!()
  comeBack(1)
  panels[1]!.noCB!()
  vi.advanceTimersByTime(9000)
  expect(controls.sent).toHaveLength(2)
  expect(answer.mock.calls).toEqual([[{ iSuccess: false }]])
})
