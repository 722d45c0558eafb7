import { expect, test, vi } from 'vitest'
import { cst } from '../../framework/index.ts'
import { AdDouble, allUnits } from '../core/doubles.ts'
import { kiru_vemo_MeizuAdCtrler } from './kiru_vemo_MeizuAdCtrler.ts'

test.each([
  [{}, ''],
  [{ isEnded: false }, '未完整观看视频广告'],
])('a video that closes with %j is answered with "%s", half a second later', async (result, message) => {
  vi.useFakeTimers()
  const video = new AdDouble()
  const answer = vi.fn()
  new kiru_vemo_MeizuAdCtrler(allUnits, { createRewardedVideoAd: () => video }).showVideoAD(answer, cst.VideoADType.SHOP)
  await vi.advanceTimersByTimeAsync(1)
  video.emitLoad()
  await vi.advanceTimersByTimeAsync(2000)
  video.emit('Close', result)
  await vi.advanceTimersByTimeAsync(499)
  expect(answer).not.toHaveBeenCalled()
  await vi.advanceTimersByTimeAsync(1)
  expect(answer.mock.calls).toEqual([[message, expect.any(Number)]])
  vi.useRealTimers()
})
