import { expect, test, vi } from 'vitest'
import { type ScreenRecorder, screenTapCtrler } from './screenTap.ts'

const fails = () => {
  throw new Error('The host has changed')
}

test.each<[string, recorder?: ScreenRecorder]>([
  ['no recorder'],
  ['one that breaks', { start: fails, stop: fails, hasClip: fails, share: fails }],
])('with %s no clip is offered, and none is paid', (_, recorder) => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  const screenTap = new screenTapCtrler(recorder)
  const answer = vi.fn()
  screenTap.start()
  screenTap.stop()
  screenTap.share(answer)
  expect(screenTap.checkReaward()).toBe(false)
  expect(answer.mock.calls).toEqual([[0]])
  vi.restoreAllMocks()
})
