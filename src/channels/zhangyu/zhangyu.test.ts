import { afterEach, expect, test, vi } from 'vitest'
import { kiru_vemo_H5_ZYAdCtrler } from './kiru_vemo_H5_ZYAdCtrler.ts'

afterEach(() => {
  vi.unstubAllGlobals()
})

const message = { method: 'showRewardVideoAd', params: { orientation: 0 }, callback: 'videoHandle' }
test.each([
  ['on iPhones as it is', (port: object) => ({ webkit: { messageHandlers: { sdkToNative_iOS: port } } }), message],
  ['elsewhere as text', (port: object) => ({ sdkToNative: port }), JSON.stringify(message)],
])('the app is sent its message %s; only a clear answer counts', (_, page, sent) => {
  const postMessage = vi.fn()
  for (const [name, value] of Object.entries(page({ postMessage }))) vi.stubGlobal(name, value)
  const answer = vi.fn()
  new kiru_vemo_H5_ZYAdCtrler().showVideoAD(answer)
  expect(postMessage.mock.calls).toEqual([[sent]])
  const { videoHandle } = globalThis as unknown as { videoHandle(text: string): void }
  for (const text of ['', '{', 'null', '{"code":null}', '{"code":4}']) videoHandle(text)
  expect(answer).not.toHaveBeenCalled()
  videoHandle('{"code":0}')
  expect(answer.mock.calls).toEqual([['', expect.anything()]])
})
