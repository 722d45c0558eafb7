import { createCipheriv } from 'node:crypto'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { send } from '../engine/http.ts'
import { bmsCtl } from './bmsCtl.ts'
import { common } from './common.ts'
import { fw } from './fw.ts'
import { fw_ruvo_NetMgr } from './NetMgr.ts'
import { Platform } from './platforms.ts'
import { testBackend } from './testBackend.ts'
import { unusedOfBmsCtl } from './unused/tools.ts'

type Backend = Awaited<ReturnType<typeof testBackend>>
let backend: Backend | undefined
const applied = vi.fn()

/** A backend whose launch configuration is `data`. */
async function withConfig(data: unknown) {
  backend = await testBackend(({ path }) => (path.includes('info') ? { data } : { data: { is_enable: '1' } }))
  fw.net = new fw_ruvo_NetMgr({ backend: backend.address })
}

const bms = () => bmsCtl.GetInstance()
/** As each run of the game begins. */
const atStart = { ...bms() }

beforeEach(() => {
  Object.assign(bms(), atStart)
  Object.assign(common, { lauchConfig: {}, isAuditing: undefined, shareList: {}, applyLaunchConfig: applied })
  applied.mockClear()
})
afterEach(() => {
  backend?.close()
  backend = undefined
  fw.pf = undefined
})

test('the launch configuration turns switches on, and nothing else is on', async () => {
  const config = { share1: 1, isbanner: '1', isAnswer: 0, defaultVITCount: '80', banner: '1', isAuditing: 1 }
  await withConfig(config)
  const then = vi.fn()
  await bms().requestConfig(then)
  expect(then).toHaveBeenCalledOnce()
  expect(fw.bb.bms_launchConfig.value).toEqual(config)
  const on = ['share1', 'isbanner', 'isAnswer', 'unknown', 'toString'].filter(tag => common.getConditionByTag(tag))
  expect(on).toEqual(['share1', 'isbanner'])
  expect(common.getConditionValueByType('defaultVITCount')).toBe(80)
  expect(common.isShowBanner).toBe(1)
  expect(unusedOfBmsCtl.getIsAuditing()).toBe(1)
  expect(applied).toHaveBeenCalledOnce()
  expect(backend!.requests[0]!.fields).toHaveProperty('app_name')
  await bms().requestConfig()
  expect(backend!.requests).toHaveLength(1)
})

test.each([
  ['no keys', { data: {} }],
  ['no payload', {}],
  ['a list', { data: [1] }],
  ['no JSON', '<html>busy</html>'],
  ['a refusal', 503],
])('an answer with %s changes nothing, and the request can be made again', async (_, answer) => {
  backend = await testBackend(() => answer)
  fw.net = new fw_ruvo_NetMgr({ backend: backend.address })
  await bms().requestConfig()
  await bms().requestShare()
  await bms().requestShieldIP()
  expect(applied).not.toHaveBeenCalled()
  expect(common.getConditionByTag('share1')).toBe(false)
  await bms().requestConfig()
  expect(backend.requests.filter(({ path }) => path.includes('info'))).toHaveLength(2)
})

test('a heart cap that is no count is not taken', () => {
  for (const value of ['lots', '', -1, 2.5, null, {}, undefined]) {
    common.lauchConfig = { defaultVITCount: value }
    expect(common.getConditionValueByType('defaultVITCount')).toBeUndefined()
  }
})

test('taps that ask again while an answer is on its way send nothing, and it is applied once', async () => {
  await withConfig({ share1: 1 })
  await Promise.all([1, 2, 3].flatMap(() => [bms().requestConfig(), bms().requestShare()]))
  expect(backend!.requests).toHaveLength(2)
  expect(applied).toHaveBeenCalledTimes(1)
  await Promise.all([bms().requestConfig(), bms().requestShare()])
  expect(backend!.requests).toHaveLength(2)
})

test('answers may come in any order; a silent backend ends the request in time', async () => {
  backend = await testBackend(async ({ path }) => {
    if (path.includes('silent')) return undefined
    await new Promise(done => setTimeout(done, path.includes('info') ? 60 : 1))
    return {
      data: path.includes('info')
        ? { share1: 1 }
        : { list: [{ position: '3', id: 7, title: 't', extra: 1 }, { position: 4 }, null] },
    }
  })
  fw.net = new fw_ruvo_NetMgr({ backend: backend.address })
  await Promise.all([bms().requestConfig(), bms().requestShare()])
  expect(common.shareList).toEqual({ 3: [{ position: '3', id: 7, title: 't' }] })
  expect(common.getShareInfo(3)).toMatchObject({ id: 7, title: 't' })
  const silent = send(`${backend.address}/silent`, { fields: { token: 't' }, timeout: 0.05 })
  await expect(silent).rejects.toThrow(/^No answer within 0.05 s from [^?]+$/)
})

test('without a backend address nothing is sent', async () => {
  const fetched = vi.spyOn(globalThis, 'fetch')
  fw.net = new fw_ruvo_NetMgr({ backend: '' })
  await bms().requestConfig()
  expect(fetched).not.toHaveBeenCalled()
  fetched.mockRestore()
})

test('on iOS the configuration comes encrypted, and the ad trace waits for it', async () => {
  const [key, vector] = ['0123456789abcdef', 'fedcba9876543210']
  const cipher = createCipheriv('aes-128-cbc', key, vector)
  const text = cipher.update('{"isAdsTrack":1,"名":"好"}', 'utf8', 'base64') + cipher.final('base64')
  expect(await unusedOfBmsCtl.qttUS(text, key, vector)).toBe('{"isAdsTrack":1,"名":"好"}')

  const postMessage = vi.fn()
  vi.stubGlobal('webkit', { messageHandlers: { nativeShell: { postMessage } } })
  fw.pf = Platform.NV_IPHONE
  bms().adTrace()
  await withConfig({ isAdsTrack: 1, fullScreenAd: 1 })
  await bms().requestConfig()
  bms().adTrace()
  expect(postMessage.mock.calls).toEqual([[{ method: 'adTrace', words: [] }]])
  backend!.close()
  bms().m_requestConfigSuccessFlag = false
  await withConfig({ fullScreenAd: '0' })
  await bms().requestConfig()
  expect(postMessage.mock.calls.slice(1)).toEqual([[{ method: 'fullScreenSDKConfig', words: [] }]])
  vi.unstubAllGlobals()
})
