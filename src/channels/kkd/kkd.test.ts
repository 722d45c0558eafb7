import { expect, test, vi } from 'vitest'
import { callApp } from './bridge.ts'

test('words to the app cannot change the address that carries them, and its frame goes again', () => {
  vi.useFakeTimers()
  const frame = { style: {}, src: '', remove: vi.fn() }
  vi.stubGlobal('document', { createElement: () => frame, body: { append() {} } })
  callApp('showToast', { adType: 1, msg: '1&adType=2#' })
  expect(frame.src).toBe('cheetahbridge://showToast?adType=1&msg=1%26adType%3D2%23')
  vi.advanceTimersByTime(100)
  expect(frame.remove).toHaveBeenCalledOnce()
  vi.unstubAllGlobals()
  vi.useRealTimers()
})
