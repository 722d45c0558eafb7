import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { audio } from '../../engine/audio.ts'
import { KsRecorder } from './KsRecorder.ts'
import { kiru_vemo_KsPlatformToolsCtrler } from './kiru_vemo_KsPlatformToolsCtrler.ts'
import type { Kuaishou } from './runtime.ts'

beforeEach(() => {
  vi.useFakeTimers()
})
afterEach(() => {
  vi.useRealTimers()
  audio.playsEffects = true
})

function phone(platform: string) {
  const outcomes: ('success' | 'fail')[] = []
  const host: Kuaishou = {
    getSystemInfo: ({ success }) => success({ platform }),
    createMediaRecorder: () => ({
      start: ({ success }) => success(),
      stop: ({ success }) => void setTimeout(success, 500),
      publishVideo: answers => (answers[outcomes.shift()!] as () => void)(),
    }),
  }
  return { host, outcomes }
}

test('a clip can be shared as soon as it ends, and earns one reward', () => {
  const { host, outcomes } = phone('android')
  const recorder = new KsRecorder(host)
  const answers: boolean[] = []
  recorder.start()
  vi.advanceTimersByTime(9000)
  recorder.stop()
  expect(recorder.hasClip()).toBe(true)
  outcomes.push('fail', 'success')
  for (let i = 0; i < 3; i++) {
    recorder.share(isShared => answers.push(isShared))
    vi.advanceTimersByTime(600)
  }
  expect(answers).toEqual([false, true, false])
  expect(recorder.hasClip()).toBe(false)
})

test.each([
  ['iOS', false],
  ['android', true],
])('on %s effects and clips: %s', (platform, works) => {
  const { host } = phone(platform)
  new kiru_vemo_KsPlatformToolsCtrler(host)
  const recorder = new KsRecorder(host)
  recorder.start()
  vi.advanceTimersByTime(9000)
  recorder.stop()
  expect(audio.playsEffects).toBe(works)
  expect(recorder.hasClip()).toBe(works)
})
