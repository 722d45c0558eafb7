import { expect, test, vi } from 'vitest'
import { memoryStorage, useStorage } from '../../engine/index.ts'
import { ChannelType, common, fw } from '../../framework/index.ts'
import { initLocalStorageData } from '../../framework/localValues.ts'
import { shareDouble } from '../core/doubles.ts'
import { launchRecord } from '../core/launchRecord.ts'
import { kiru_ruvo_SOVHandler_sina } from './kiru_ruvo_SOVHandler_sina.ts'

test('a card tells through whom the player came, and whoever opens it is known by that', () => {
  vi.useFakeTimers()
  useStorage(memoryStorage())
  fw.lsd = initLocalStorageData()
  fw.lsd.firstSource.value = 'friend&co'
  fw.lsd.promoLv.value = 2
  const bms = { id: 7, title: '99%的人都错了', image: 'a.png' }
  common.shareList = { 3: [bms] }
  let menu = (): unknown => undefined
  const { runtime, controls } = shareDouble()
  const host = { ...runtime, onShareAppMessage: (answer: typeof menu) => void (menu = answer) }
  new kiru_ruvo_SOVHandler_sina(host).commonShare()
  vi.runAllTimers()
  vi.useRealTimers()
  const { data } = controls.sent[0] as unknown as { data: Record<string, string> }
  expect(data).toMatchObject({ title: bms.title, imageUrl: 'a.png', url: expect.any(String) })
  const query = Object.fromEntries(new URLSearchParams(data.query))
  expect(launchRecord({ query }, 'vapetwb', '')).toEqual({
    enterSource: 'dialog',
    type: ChannelType.SHARE,
    bms,
    promoSource: 'friend&co',
    promoLv: 3,
  })
  expect(menu()).toMatchObject({ shareType: 1, data: { title: bms.title } })
})
