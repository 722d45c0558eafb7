import { afterEach, expect, test, vi } from 'vitest'
import { fw } from './fw.ts'
import { Platform } from './platforms.ts'
import { statsConfig } from './statsConfig.ts'
import { statsCtl } from './statsCtl.ts'
import { statsDefine } from './unused/tools.ts'

afterEach(() => {
  fw.pf = undefined
  vi.unstubAllGlobals()
})

test('events go to the tracker of the platform, level events from native builds only', () => {
  const android = vi.fn()
  const toutiao = vi.fn()
  vi.stubGlobal('nativeShell', { sendMsg: android })
  vi.stubGlobal('tt', { reportAnalytics: toutiao })
  const sendAll = () => {
    statsCtl.sendMsg('btn001')
    statsCtl.sendMsg('btn002', { id: 1 })
    for (const level of [7, 42, 200, 201]) statsCtl.sendMsgWithAllLv('level_Win_', level)
    statsCtl.sendMsgWithAllLv(7, 1)
  }
  fw.pf = Platform.QQ_MINI
  sendAll()
  expect([android.mock.calls, toutiao.mock.calls]).toEqual([[], []])
  fw.pf = Platform.ZJTD
  sendAll()
  expect(toutiao.mock.calls).toEqual([
    ['btn001', {}],
    ['btn002', { id: 1 }],
  ])
  fw.pf = Platform.NV_ANDROID_UC
  sendAll()
  const names = ['btn001', 'btn002', 'level_Win_007', 'level_Win_042', 'level_Win_200', 'level_page_001']
  expect(android.mock.calls.map(([name]) => name)).toEqual(names)
  expect(android.mock.calls.slice(0, 2).map(([, data]) => data)).toEqual(['{"value":" "}', '{"value":{"id":1}}'])
})

test('events keep their ids, by which the backend knows them: new ones go to the end', () => {
  const ids = { btn001: 32, rewarde_btn017: 85, btn032: 115, other003: 126 }
  expect(statsDefine).toMatchObject(ids)
  for (const [name, id] of Object.entries(ids)) expect(statsConfig.get(id)?.name).toBe(name)
})
