import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { memoryStorage, storage, useStorage, wallClock } from '../engine/index.ts'
import { common } from './common.ts'
import { dataSyncCtrler } from './dataSync.ts'
import { fw } from './fw.ts'
import type { LoginResult } from './hostServices.ts'
import { initLocalStorageData } from './localValues.ts'
import { fw_ruvo_NetMgr } from './NetMgr.ts'
import { Platform } from './platforms.ts'
import { fw_ruvo_SdkMgr } from './SdkMgr.ts'
import { clearDailyLSD, StartUpRunner } from './startUp.ts'
import { testBackend } from './testBackend.ts'

const settings = { testMode: false, backend: '', bmsPlatformForDebug: 'dev', CustomPlatform: 'ZJTD', myPackageName: 0 }
const realNow = wallClock.now

beforeEach(() => {
  useStorage(memoryStorage())
  StartUpRunner.hasInit = false
  common.maxLevel = 10
})
afterEach(() => {
  wallClock.now = realNow
  fw.pf = undefined
})

test('starts once, builds the game controllers, begins a new day and notes who has logged in', async () => {
  initLocalStorageData().shareCount.value = 4
  let answer = (_: LoginResult) => {}
  const logins = vi.fn((callback: typeof answer) => {
    answer = callback
  })
  class Login {
    login = logins
  }
  const hosts = { load: { toutiao: async () => ({ default: { login: Login } }) } }
  await StartUpRunner.init(hosts, { ...settings, backend: 'https://game.example' })
  await StartUpRunner.init(hosts, settings)
  expect(logins).toHaveBeenCalledOnce()
  expect(fw.net.address('login')).toBe('https://game.example/login')
  expect(fw.isZJTD).toBe(true)
  expect(fw.lsd.shareCount.value).toBe(0)
  answer({ token: 't', is_new: '1', open_id: 'o', user_id: 5 })
  const { bms_token, bms_isNew, sys_openId, sys_user_id } = fw.bb
  expect(bms_token.value).toBe('t')
  expect(bms_isNew.value).toBe(true)
  expect(sys_openId.value).toBe('o')
  expect(sys_user_id.value).toBe(5)
})

test('a host that throws at the start keeps nobody from the game', async () => {
  const errors = vi.spyOn(console, 'error').mockImplementation(() => {})
  const fails = () => {
    throw new Error('The host has changed')
  }
  class Broken {
    login = fails
  }
  class Unbuilt {
    constructor() {
      fails()
    }
  }
  vi.stubGlobal('qg', { getProvider: fails })
  const host = { prepare: fails, login: Broken, SOVHandler: Unbuilt, ScreenRecorder: Unbuilt as never }
  for (const CustomPlatform of ['dev', 'ZJTD']) {
    StartUpRunner.hasInit = false
    await StartUpRunner.init({ load: { toutiao: async () => ({ default: host }) } }, { ...settings, CustomPlatform })
  }
  vi.unstubAllGlobals()
  const answer = vi.fn()
  fw.cls.sov!.videoOrShare('video', answer)
  expect(fw.isZJTD).toBe(true)
  expect(answer.mock.calls).toEqual([['noAds']])
  errors.mockRestore()
})

test('a portal that forgets the stored values gets them back at the login, without what cannot be right', async () => {
  const archive = JSON.stringify({ firstSource: 'friend', promoLv: [], shareCount: 'many' })
  const backend = await testBackend(({ path }) => ({ data: path.includes('archive') ? { archive } : {} }))
  fw.pf = Platform.H5_QTT
  fw.net = new fw_ruvo_NetMgr({ backend: backend.address })
  fw.sdk = new fw_ruvo_SdkMgr({ loginCtrler: { login: answer => answer({ token: 't' }) } })
  fw.cls = { dataSync: dataSyncCtrler.Instance }
  fw.lsd = initLocalStorageData()
  StartUpRunner.login()
  await vi.waitFor(() => expect(fw.lsd.firstSource.value).toBe('friend'))
  expect([fw.lsd.promoLv.value, fw.lsd.shareCount.value]).toEqual(['', 0])
  expect(backend.requests[0]?.fields).toMatchObject({ token: 't' })
  backend.close()
})

test('stored values survive a restart; unreadable ones start again', () => {
  const lsd = initLocalStorageData()
  lsd.clearLv.value[4] = 1
  lsd.clearLv.update()
  lsd.keyCount.value = 3
  storage.set(lsd.shareCount.key, '{"broken')
  storage.set(lsd.signInState.key, '[1]')
  const again = initLocalStorageData()
  expect(again.clearLv.value).toEqual({ 4: 1 })
  expect(again.keyCount.value).toBe(3)
  expect(again.shareCount.value).toBe(0)
  expect(again.signInState.value).toEqual({})
  again.resetAll()
  expect(initLocalStorageData().keyCount.value).toBe(1)
})

test('a new day resets the daily values, by the server’s clock where they are also kept there', async () => {
  const lsd = initLocalStorageData()
  const spend = () => {
    lsd.shareCount.value = 4
    lsd.signInState.value = { a: 2, b: 1 }
  }
  wallClock.now = () => new Date(2024, 4, 6, 12).getTime()
  spend()
  await clearDailyLSD(lsd)
  expect(lsd.shareCount.value).toBe(0)
  expect(lsd.signInState.value).toEqual({ b: 1 })
  expect(lsd.lastPlayDate.value).toBe('2024-5-6')
  spend()
  await clearDailyLSD(lsd)
  expect(lsd.shareCount.value).toBe(4)

  let data: unknown = { time: new Date(2024, 4, 9).getTime() / 1000 }
  const backend = await testBackend(() => ({ data }))
  fw.pf = Platform.H5_QTT
  fw.net = new fw_ruvo_NetMgr({ backend: backend.address })
  await clearDailyLSD(lsd)
  expect(lsd.lastPlayDate.value).toBe('2024-5-9')
  for (const wrong of [[], { time: null }]) {
    lsd.lastPlayDate.value = '2024-5-9'
    data = wrong
    await clearDailyLSD(lsd)
    expect(lsd.lastPlayDate.value).toBe('2024-5-6')
  }
  backend.close()
})
