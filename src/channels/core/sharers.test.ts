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

const [rewarded, sameGroup, tooQuick] = ['', '同一个群一天只能领取一次，请分享不同群！', '分享检查失败，麻烦请重新分享群']

test.each<[string, number, number[], string[]]>([
  ['the first of the day always counts', 0, [0.5, 1.9], [rewarded, tooQuick]],
  ['later ones count by turns', 1, [3, 3, 3], [rewarded, sameGroup, rewarded]],
  ['a quick one does not use up the turn', 1, [1, 3], [tooQuick, rewarded]],
  ['the day is remembered over a restart', 5, [0.5], [tooQuick]],
])('shares that are judged by the time away: %s', (_, before, secondsAway, outcomes) => {
  fw.lsd.shareCount.value = before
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
  expect([seen, fw.lsd.shareCount.value]).toEqual([outcomes, before + secondsAway.length])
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
  expect([controls.sent.length, answer.mock.calls]).toEqual([2, [[{ iSuccess: false }]]])
})
