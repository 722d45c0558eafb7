/**
 * All platforms, a row each: the one place in which a host has to be entered.
 * New rows stand at the end, for the place of a row is its number.
 */
import type { Ability } from './abilities.ts'
import { ProjectConst } from './projectConst.ts'

export interface PlatformRow {
  /** The host's folder in `src/channels`; `fallback`: a host without services of its own yet; left out: no services at all. */
  folder?: string
  /** The setting `VITE_ADS_` + this word holds the host's ad units; `empty`: an empty table; left out: none. */
  units?: string
  /** The name of the game at the backend; `edition`: the name that belongs to the build's Android edition. */
  app: string
  version: string
  /** The global by which the host is recognised. Without one the build has to name the platform: `VITE_PLATFORM`. */
  global?: string
  /** Quick games of phone makers share one global, whose `getProvider` tells the maker. */
  provider?: string
  can?: readonly Ability[]
}

const { PlanfromConst } = ProjectConst
type Constant<Start extends string> = keyof typeof PlanfromConst extends infer Name
  ? Name extends `${Start}${infer Rest}`
    ? Rest
    : never
  : never
type Key = Constant<'BMS_APP_NAME_'> & Constant<'BMS_VERSION_'>

type RowOptions = Partial<PlatformRow>

const host = (folder: string | undefined, key: Key, options: RowOptions = {}): PlatformRow => ({
  folder,
  app: PlanfromConst[`BMS_APP_NAME_${key}`],
  version: PlanfromConst[`BMS_VERSION_${key}`],
  ...options,
})
const android = (version: Constant<'BMS_VERSION_ANDROID_'>, options: RowOptions = {}): PlatformRow => ({
  folder: 'android',
  units: 'ANDROID',
  can: ['bringFiles'],
  app: PlanfromConst.BMS_APP_NAME_ANDROID,
  version: PlanfromConst[`BMS_VERSION_ANDROID_${version}`],
  ...options,
})
/** Android channels whose advertisements come through an ad mediation service. */
const mediated = (version: Constant<'BMS_VERSION_ANDROID_'>, app = 'edition') =>
  android(version, { folder: 'android-mediated', app })

/** No host, or none that we know: the stubs for development take its place. */
const nobody = undefined

const empty = { units: 'empty' }

const rows = {
  UNKNOWN: nobody,
  WECHAT_GAME: host('wechat', 'WX', { units: 'WX', can: ['chat'] }),
  BAIDU_GAME: host('baidu', 'BD', { units: 'BD' }),
  QQ_MINI: host('qq', 'QQ', { units: 'QQ', global: 'qq', can: ['chat', 'rankFriends'] }),
  NV_ANDROID_NORMAL: android('NORMAL'),
  NV_ANDROID_SIX_K_PLAY: android('SIX_K_PLAY', { units: 'ANDROID_SIX_K' }),
  NV_ANDROID_ORLIX_BOX: android('ORLIX_BOX', { units: 'ANDROID_BOX' }),
  NV_ANDROID_OPPO: android('OPPO', { can: ['bringFiles', 'showMoreGames'] }),
  NV_ANDROID_VIVO: android('VIVO'),
  NV_ANDROID_XIAOMI: android('XIAOMI'),
  NV_ANDROID_UC: android('UC'),
  NV_ANDROID_BAIDU: android('BD'),
  NV_ANDROID_KS: android('KS', { app: PlanfromConst.BMS_APP_NAME_ANDROID_KS }),
  NV_ANDROID_TAPTAP: mediated('TAPTAP', PlanfromConst.BMS_APP_NAME_ANDROID),
  NV_ANDROID_YLH: mediated('YLH', PlanfromConst.BMS_APP_NAME_ANDROID),
  NV_ANDROID_JL: android('JL'),
  NV_ANDROID_JH: { ...mediated('JH'), can: ['bringFiles', 'hideBannerOnce'] },
  NV_ANDROID_HYKB: mediated('HYKB'),
  NV_ANDROID_4399: mediated('4399', PlanfromConst.BMS_APP_NAME_ANDROID_4399),
  NV_ANDROID_WXTT: mediated('wxtt'),
  NV_ANDROID_WXKS: mediated('wxks'),
  NV_ANDROID_MTG: mediated('mtg'),
  NV_ANDROID_MTG_ROLM: mediated('mtg_rolm'),
  NV_ANDROID_KOVIA: android('KOVIA'),
  NV_ANDROID_SHUZHI: android('SHUZHI'),
  NV_ANDROID_233SHUZHI: android('233SHUZHI'),
  NV_ANDROID_233: android('233', { app: PlanfromConst.BMS_APP_NAME_ANDROID_4399 }),
  NV_ANDROID_QIY: android('QIY'),
  NV_ANDROID_MOLI: android('MOLI'),
  NV_ANDROID_HARBOUR: android('HARBOUR', { app: PlanfromConst.BMS_APP_NAME_ANDROID_HARBOUR }),
  NV_IPHONE: host('ios', 'IOS', { can: ['bringFiles'] }),
  BS_ANDROID: nobody,
  BS_IPHONE: nobody,
  ZJTD: host('toutiao', 'TOUTIAO', {
    units: 'TOUTIAO',
    global: 'tt',
    can: ['publishClips', 'markVideos', 'askBeforeVideos', 'dressTeachers'],
  }),
  H5_4399: host('h5-4399', 'H5_4399', empty),
  OPPO_GAME: host('oppo', 'OPPO', { units: 'OPPO', provider: 'oppo', can: ['keepModes', 'celebrate', 'bringBars'] }),
  H5_QTT: host('qtt', 'H5_QTT', empty),
  APPLINK_QTT: host('qtt', 'APPLINK_QTT', empty),
  H5_MOLI: host('moli', 'H5_MOLI', empty),
  H5_UC: host('fallback', 'H5_UC', empty),
  SINA: host('sina', 'SINA', { units: 'SINA' }),
  H5_ZHANG_YU: host('zhangyu', 'H5_ZHANG_YU', empty),
  VIVO_GAME: host('vivo', 'VIVO', { units: 'VIVO', provider: 'vivo' }),
  XIAOMI_GAME: host('xiaomi', 'XIAO_MI', { units: 'XIAOMI', provider: 'xiaomi' }),
  JKW_GAME: host('jikewan', 'JKW_GAME', { units: 'JKW' }),
  KS_GAME: host('kuaishou', 'KS', { ...empty, can: ['publishClips', 'coverLeftEdge', 'bringBars'] }),
  HUAWEI_GAME: host('huawei', 'HUAWEI', { units: 'HUAWEI', global: 'hbs' }),
  MEIZU_GAME: host('meizu', 'MEIZU', { units: 'MEIZU', global: 'mz_jsb', can: ['bringBars'] }),
  KKD_GAME: host('kkd', 'KKD', { can: ['bringBars'] }),
  H5_NO_ADS: host(undefined, 'H5_NO_ADS', { can: ['giveRewards', 'bringBars'] }),
} satisfies Record<string, PlatformRow | undefined>

export type PlatformName = keyof typeof rows
export const platforms: Record<PlatformName, PlatformRow | undefined> = rows

export const platformNames = Object.keys(platforms) as PlatformName[]
export const isPlatform = (name: string): name is PlatformName => (platformNames as string[]).includes(name)
/** Undefined where there is no host, or none that we know. */
export const rowOf = (platform = 0) => platforms[platformNames[platform]!]
export const Platform = Object.fromEntries(platformNames.map((name, value) => [name, value])) as Record<PlatformName, number>

/** A plain browser takes the backend names of whichever platform is being tried out. */
export const browserRows: Record<string, PlatformRow | undefined> = {
  dev: host(undefined, 'DEV'),
  wx: host(undefined, 'WX'),
  bd: host(undefined, 'BD'),
  qq: host(undefined, 'QQ'),
  ios: host(undefined, 'IOS'),
  android: android('NORMAL', { folder: undefined, units: undefined }),
}
