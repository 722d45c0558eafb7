import { expect, test, vi } from 'vitest'
import { cst } from '../../framework/index.ts'
import { AdDouble, allUnits } from '../core/doubles.ts'
import { kiru_vemo_JkwAdCtrler } from './kiru_vemo_JkwAdCtrler.ts'
import { kiru_vemo_JkwPlatformToolsCtrler } from './kiru_vemo_JkwPlatformToolsCtrler.ts'

test('the next video is loaded ahead, once the portal has started; one that it would not show is not offered again', async () => {
  vi.useFakeTimers()
  vi.spyOn(console, 'error').mockImplementation(() => {})
  const calls: string[] = []
  const made: AdDouble[] = []
  const ads = {
    start: () => void calls.push('start'),
    createRewardedVideoAd(...[slot, unit, kind]: [string, string, 2]) {
      calls.push(`${slot}: ${unit}, ${kind}`)
      made.push(Object.assign(new AdDouble(), { load: undefined }))
      return made.at(-1)!
    },
  }
  const controller = new kiru_vemo_JkwAdCtrler(allUnits, ads)
  new kiru_vemo_JkwPlatformToolsCtrler({}, ads, {})
  await vi.advanceTimersByTimeAsync(10)
  expect(calls).toEqual(['start', 'default_vid: video unit, 2'])
  made[0]!.emitLoad()
  made[0]!.show = () => Promise.reject(new Error('refused'))
  const answer = vi.fn()
  const ask = async () => {
    controller.showVideoAD(answer, cst.VideoADType.SHOP)
    await vi.advanceTimersByTimeAsync(2000)
  }
  await ask()
  expect(answer.mock.calls).toEqual([['内容正在加载中，请稍后再试！', expect.anything()]])
  await ask()
  made[1]!.emitLoad()
  await vi.advanceTimersByTimeAsync(10)
  made[1]!.emit('Error', new Error('slow'))
  made[1]!.emit('Close', { time: 30 })
  expect(answer.mock.calls[1]).toEqual(['', expect.anything()])
  expect(made).toHaveLength(3)
  // The third video never loads, and does not block later requests.
  await ask()
  await vi.advanceTimersByTimeAsync(20000)
  await ask()
  made[3]!.emitLoad()
  await vi.advanceTimersByTimeAsync(10)
  expect([made[2]!.shows, made[3]!.shows]).toEqual([0, 1])
  vi.useRealTimers()
  vi.restoreAllMocks()
})

test('the portal’s sensor tells the axes in three words', () => {
  let emit = (..._axes: [x: number, y: number, z: number]) => {}
  const page = { onAccelerometerChange: (listener: typeof emit) => void (emit = listener) }
  const tools = new kiru_vemo_JkwPlatformToolsCtrler({}, {}, page)
  const seen: boolean[] = []
  tools.addAccelerometerEvent(cst.AcceleType.HANDSTAND, happened => seen.push(happened))
  emit(0, 0.5, -0.5)
  emit(0, 0.5, 0.5)
  tools.stopAccelerometerEvent()
  emit(0, 0.5, 0.5)
  expect(seen).toEqual([false, true])
})
