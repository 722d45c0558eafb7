import { afterEach, expect, test, vi } from 'vitest'
import { LostCause } from '../engine/index.ts'
import { cst } from './cst.ts'
import { fw } from './fw.ts'
import { getPlatform, type Surroundings } from './getPlatform.ts'
import type { Host } from './hosts.ts'
import { initPlatformConfig, MyPackageName } from './platformSetup.ts'
import { Platform, type PlatformName } from './platforms.ts'
import { isAmong, predicates } from './predicates.ts'
import { adUnits } from './projectConst.ts'
import { furtherPredicates, isUnkown } from './unused/furtherPredicates.ts'

afterEach(() => {
  fw.pf = undefined
  vi.unstubAllGlobals()
})

const around = (system: Surroundings['system'], isNative = false, globals = {}): Surroundings => ({ system, isNative, globals })

test.each<[string, Surroundings, PlatformName | undefined]>([
  ['dev', around('BROWSER'), undefined],
  ['KKD_GAME', around('BROWSER', false, { tt: {} }), 'KKD_GAME'],
  ['dev', around('WECHAT_GAME', false, { tt: {}, qq: {}, mz_jsb: {} }), 'ZJTD'],
  ['dev', around('WECHAT_GAME', false, { qq: {}, hbs: {} }), 'QQ_MINI'],
  ['dev', around('VIVO_GAME'), 'VIVO_GAME'],
  ['dev', around('ANDROID', true), 'NV_ANDROID_NORMAL'],
  ['dev', around('ANDROID'), 'BS_ANDROID'],
  ['dev', around('IPAD', true), 'NV_IPHONE'],
  ['dev', around('IPAD'), 'UNKNOWN'],
  ['dev', around('OTHER'), 'UNKNOWN'],
])('platform of build %s in %o is %s', (custom, surroundings, name) => {
  expect(getPlatform(custom, surroundings)).toBe(name && Platform[name])
})

test('the framework object answers questions about its platform', () => {
  const yes = () => [
    ...Object.keys(predicates).filter(name => fw[name as keyof typeof predicates]),
    ...Object.keys(furtherPredicates).filter(name => isAmong(furtherPredicates[name]!, fw.pf)),
  ]
  expect(isUnkown()).toBe(true)
  expect(yes()).toEqual([])
  fw.pf = Platform.UNKNOWN
  expect(isUnkown()).toBe(false)
  expect(yes()).toEqual([])
  fw.pf = Platform.NV_ANDROID_JH
  expect(yes().sort()).toEqual(['isANDROID', 'isANDROID_JH', 'isNative'])
  fw.pf = Platform.APPLINK_QTT
  expect(yes().sort()).toEqual(['isAppLink_QTT', 'isNeedSyncLocal2Server'])
  expect(Platform.NV_ANDROID_HARBOUR, 'new platforms stand at the end of their rows').toBe(29)
  expect(Platform.H5_NO_ADS, 'new platforms stand at the end of their rows').toBe(49)
})

test.each([
  ['dev', 'dev', 'vapet', 'qofitt', '9.9.9TestWeb'],
  ['dev', 'ios', 'vapet', 'vapetios', '1.0.9'],
  ['NV_ANDROID_JH', 'dev', 'rolm', 'rolmapk', '1.0.3.2taptapjuhe'],
  ['NV_ANDROID_JH', 'dev', 'unknown', 'gishtGame2', '1.0.3.2taptapjuhe'],
  ['NV_ANDROID_4399', 'dev', 'gisht', 'rolmapk', '1.0.5.4juhe4399'],
  ['H5_ZHANG_YU', 'dev', 'vapet', 'vapetWB', '1.0.0'],
])('build %s with backend %s and package %s reports as %s %s', async (platform, backend, packageName, app, version) => {
  const anyHost = new Proxy({}, { get: () => async () => ({ default: {} }) })
  await initPlatformConfig(backend, platform, MyPackageName[packageName as 'rolm'] ?? 7, { load: anyHost })
  expect(cst.AppConst.BMS_APP_NAME).toBe(app)
  expect(cst.AppConst.BMS_VERSION).toBe(version)
})

test('a host brings its controllers; what it lacks, cannot build or cannot load gives nothing away', async () => {
  const make = (answer: string, options: object = {}) =>
    class {
      answer = answer
      constructor(readonly argument?: unknown) {
        Object.assign(this, options)
      }
    } as unknown as NonNullable<Host['ad'] & Host['share'] & Host['channel'] & Host['login']>
  class Broken {
    constructor() {
      throw new Error('The host has changed')
    }
  }
  const all = (answer: string) => ({ ad: make(answer), share: make(answer), channel: make(answer) })
  const own = { ad: make('own'), login: make('own'), share: Broken as unknown as Host['share'] }
  const hosts = { development: all('free'), fallback: all('fallback'), load: { toutiao: async () => ({ default: own }) } }
  const errors = vi.spyOn(console, 'error').mockImplementation(() => {})
  const services = async (platform: string, found = hosts) => {
    const { sdkMgrConfig } = await initPlatformConfig('dev', platform, 0, found)
    const { loginCtrler, shareCtrler, adCtrler, channelCtrler } = sdkMgrConfig
    return [loginCtrler, shareCtrler, adCtrler, channelCtrler].map(made => (made as { answer: string } | undefined)?.answer)
  }
  expect(await services('ZJTD')).toEqual(['own', 'fallback', 'own', 'fallback'])
  expect(errors).toHaveBeenCalledOnce()
  const offline = { ...hosts, load: { toutiao: () => Promise.reject(new LostCause('offline')) } }
  expect(await services('ZJTD', offline)).toEqual([undefined, 'fallback', 'fallback', 'fallback'])
  expect(await services('QQ_MINI')).toEqual([undefined, 'fallback', 'fallback', 'fallback'])
  expect(errors).toHaveBeenCalledTimes(3)
  expect(await services('H5_UC')).toEqual([undefined, 'fallback', 'fallback', 'fallback'])
  expect(await services('H5_4398')).toEqual([undefined, 'fallback', 'fallback', 'fallback'])
  expect(await services('H5_NO_ADS')).toEqual([undefined, undefined, undefined, undefined])
  expect(await services('BS_ANDROID')).toEqual([undefined, 'free', 'free', 'free'])
  vi.stubEnv('VITE_ADS_TOUTIAO', 'video=v1')
  const { sdkMgrConfig } = await initPlatformConfig('dev', 'ZJTD', 0, hosts)
  vi.unstubAllEnvs()
  expect(sdkMgrConfig.channelCtrler).toMatchObject({ argument: 'vapettt' })
  expect(sdkMgrConfig.adCtrler).toMatchObject({ argument: { default_vid: 'v1' } })
  errors.mockRestore()
})

test('ad units: one table a host, and each slot with a key of its own', () => {
  const { VideoADType, BannerADType, InsertADType, SplashADType, FeedADType, GameboxADType } = cst
  const slots = [VideoADType, BannerADType, InsertADType, SplashADType, FeedADType, GameboxADType].flatMap(kind =>
    Object.values(kind),
  )
  expect(new Set(slots).size).toBe(slots.length)
  expect(adUnits('XIAOMI', 'video=v1, insert=i1')).toEqual({
    default_vid: 'v1',
    [VideoADType.NORMAL]: 'v1',
    [InsertADType.NORMAL]: 'i1',
  })
  const sixK = adUnits('ANDROID_SIX_K', 'video=v1')
  expect(Object.values(VideoADType).every(slot => sixK[slot] === 'v1')).toBe(true)
  expect(adUnits('WX', '')).toEqual({})
})
