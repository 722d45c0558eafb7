import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { environment } from '../../engine/environment.ts'
import { Stage } from '../../engine/index.ts'
import { common } from '../../framework/index.ts'
import { type VideoRequest, VideoRequests } from './videoRequests.ts'

let stage: Stage
let videos: VideoRequests
const opened: VideoRequest[] = []

beforeEach(() => {
  vi.useFakeTimers()
  stage = common.stage = new Stage()
  videos = new VideoRequests({ cooldown: 1000 })
  opened.length = 0
})
afterEach(() => {
  vi.useRealTimers()
  common.stage = undefined
})

/** Requests a video; returns the answers that the request gets. */
function ask() {
  const answers: (string | undefined)[] = []
  void videos.ask(
    message => answers.push(message),
    request => void opened.push(request),
  )
  return answers
}
const touch = () => stage.touch('start', 1, 0, 0)

test('the first answer counts; the game stands still while the video runs, however long', () => {
  const answers = ask()
  expect(stage.isFrozen).toBe(false)
  opened[0]!.opened()
  vi.advanceTimersByTime(90_000)
  expect(stage.isFrozen).toBe(true)
  expect(answers).toEqual([])
  opened[0]!.watched()
  opened[0]!.skipped()
  opened[0]!.watched()
  expect(stage.isFrozen).toBe(false)
  expect(answers).toEqual([''])
  expect(ask()).toEqual([])
})

test('a request too soon after another, or while one loads, is told to wait', () => {
  const first = ask()
  vi.advanceTimersByTime(500)
  expect(ask()).toEqual(['视频广告还在准备中，请稍后尝试'])
  vi.advanceTimersByTime(5000)
  expect(ask()).toEqual(['视频广告还在准备中，请稍后尝试'])
  opened[0]!.opened()
  opened[0]!.skipped()
  expect(first).toEqual(['未完整观看视频广告'])
  expect(opened).toHaveLength(1)
  ask()
  opened[1]!.opened()
  opened[1]!.skipped()
  expect(ask()).toEqual(['视频广告还在准备中，请稍后尝试'])
})

test.each([true, false])('the game is silent beneath a video where the host wants it: %s', silent => {
  const freeze = vi.spyOn(common, 'freezeGame')
  void new VideoRequests({ silent }).ask(
    () => {},
    request => request.opened(),
  )
  expect(freeze.mock.calls).toEqual([[{ sound: silent }]])
  freeze.mockRestore()
})

test('a host that never says how a video ended locks nobody in', () => {
  const answers = ask()
  opened[0]!.opened()
  vi.advanceTimersByTime(300)
  touch()
  expect(stage.isFrozen).toBe(true)
  vi.advanceTimersByTime(5000)
  touch()
  expect(stage.isFrozen).toBe(false)
  expect(answers).toEqual([])
  vi.advanceTimersByTime(10_000)
  touch()
  expect(answers).toEqual(['内容正在加载中，请稍后再试！'])
})

test('where nobody tells when it begins, an early touch does not set the clock going beneath it, and hears to wait', () => {
  const showTipsUI = vi.fn()
  common.sceneMgr = { showTipsUI, showChoosePanel() {} }
  const answers = ask()
  opened[0]!.requested()
  touch()
  vi.advanceTimersByTime(3000)
  touch()
  common.sceneMgr = undefined
  expect(showTipsUI.mock.calls).toEqual([['视频广告还在准备中，请稍后尝试']])
  vi.advanceTimersByTime(60_000)
  expect(stage.isFrozen).toBe(true)
  expect(answers).toEqual([])
  opened[0]!.watched()
  expect(stage.isFrozen).toBe(false)
  expect(answers).toEqual([''])
})

test.each([
  ['its close decides', () => opened[0]!.watched(), ''],
  ['a touch tells that it has gone', touch, 'busy'],
])('an error while it runs: %s', (_, end, answer) => {
  const answers = ask()
  opened[0]!.opened()
  vi.advanceTimersByTime(5000)
  opened[0]!.errored('busy')
  expect(answers).toEqual([])
  end()
  expect(answers).toEqual([answer])
})

test('where nobody tells when it begins, a covered game does: then an error is no end of it', () => {
  const first = ask()
  opened[0]!.requested()
  opened[0]!.errored()
  expect(first).toEqual(['内容正在加载中，请稍后再试！'])
  expect(stage.isFrozen).toBe(false)
  vi.advanceTimersByTime(2000)
  const watch = vi.spyOn(environment, 'watchPresence').mockReturnValue(() => {})
  const answers = ask()
  opened[1]!.requested()
  watch.mock.calls[0]![0](false)
  opened[1]!.errored()
  vi.advanceTimersByTime(30_000)
  expect(answers).toEqual([])
  expect(stage.isFrozen).toBe(true)
  opened[1]!.watched()
  expect(answers).toEqual([''])
  expect(stage.isFrozen).toBe(false)
  watch.mockRestore()
})

test('a video that does not load is given up; watched all the same, it pays the next request, once', () => {
  const answers = ask()
  vi.advanceTimersByTime(15_000)
  expect(answers).toEqual(['内容正在加载中，请稍后再试！'])
  expect(opened[0]!.isWanted).toBe(false)
  opened[0]!.watched()
  opened[0]!.watched()
  expect(ask()).toEqual([''])
  expect(ask()).toEqual([])
  expect(opened).toHaveLength(2)
})

test('a reward that is told after the close pays the next request', () => {
  const answers = ask()
  opened[0]!.opened()
  opened[0]!.closed()
  vi.advanceTimersByTime(1000)
  opened[0]!.earned()
  expect(answers).toEqual(['未完整观看视频广告'])
  expect(ask()).toEqual([''])
  opened[0]!.closed()
  expect(ask()).toEqual([])
})

test.each([
  { late: 'watched', answer: '' },
  { late: 'skipped', answer: '未完整观看视频广告' },
] as const)(
  'a host that does not say whose video it was: the first was $late late, the second is not lost',
  ({ late, answer }) => {
    ask()
    opened[0]!.requested()
    vi.advanceTimersByTime(16_000)
    touch()
    const answers = ask()
    opened[1]!.requested()
    videos.latest![late]()
    videos.latest!.watched()
    videos.latest!.watched()
    vi.advanceTimersByTime(1000)
    expect(answers).toEqual([answer])
    expect(ask()).toEqual([''])
    expect(ask()).toEqual([])
  },
)

test('what the host throws is a failure, now or later', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  const failing = [
    () => {
      throw new Error('no such method')
    },
    () => Promise.reject(new Error('offline')),
  ]
  for (const play of failing) {
    const answers: unknown[] = []
    await new VideoRequests().ask(message => answers.push(message), play)
    expect(answers).toEqual(['内容正在加载中，请稍后再试！'])
  }
})
