/** What each platform gets: the folder of its host, its ad units, and its name and version at the backend. */
import type { PlatformName } from './platform.ts'
import type { AdTable, AppName, AppVersion } from './projectConst.ts'

/** Folders of `src/channels`, and `quiet` for a host that has no services of its own yet. */
export type HostFolder =
  | ('wechat' | 'qq' | 'baidu' | 'toutiao' | 'sina' | 'oppo' | 'vivo' | 'xiaomi' | 'meizu' | 'huawei' | 'kuaishou')
  | ('android' | 'android-mediated' | 'ios' | 'h5-4399' | 'moli' | 'qtt' | 'zhangyu' | 'kkd' | 'jikewan' | 'quiet')

export interface PlatformRow {
  /** Without one there are no services at all. */
  folder?: HostFolder
  /** Given to the ad controller: its table, an empty one, or none. */
  units?: AdTable | 'empty'
  /** `edition`: the Android name of the build's package. */
  app: AppName | 'edition'
  version: AppVersion
}

type More = Partial<PlatformRow>
type Key<Name> = Name extends `BMS_APP_NAME_${infer Rest}` ? (`BMS_VERSION_${Rest}` extends AppVersion ? Rest : never) : never

const host = (folder: HostFolder | undefined, key: Key<AppName>, units?: PlatformRow['units']): PlatformRow => ({
  folder,
  units,
  app: `BMS_APP_NAME_${key}`,
  version: `BMS_VERSION_${key}`,
})

type AndroidVersion<Name = AppVersion> = Name extends `BMS_VERSION_ANDROID_${infer Rest}` ? Rest : never

const android = (version: AndroidVersion, more: More = {}): PlatformRow => ({
  folder: 'android',
  units: 'ANDROID',
  app: 'BMS_APP_NAME_ANDROID',
  version: `BMS_VERSION_ANDROID_${version}`,
  ...more,
})
/** Channels whose advertisements come through a mediator. */
const mediated = (version: AndroidVersion, app: PlatformRow['app'] = 'edition') =>
  android(version, { folder: 'android-mediated', app })

export const platformRows: Partial<Record<PlatformName, PlatformRow>> = {
  WECHAT_GAME: host('wechat', 'WX', 'WX'),
  ZJTD: host('toutiao', 'TOUTIAO', 'TOUTIAO'),
  BAIDU_GAME: host('baidu', 'BD', 'BD'),
  QQ_MINI: host('qq', 'QQ', 'QQ'),
  OPPO_GAME: host('oppo', 'OPPO', 'OPPO'),
  VIVO_GAME: host('vivo', 'VIVO', 'VIVO'),
  XIAOMI_GAME: host('xiaomi', 'XIAO_MI', 'XIAOMI'),
  JKW_GAME: host('jikewan', 'JKW_GAME', 'JKW'),
  HUAWEI_GAME: host('huawei', 'HUAWEI', 'HUAWEI'),
  MEIZU_GAME: host('meizu', 'MEIZU', 'MEIZU'),
  KS_GAME: host('kuaishou', 'KS', 'empty'),
  KKD_GAME: host('kkd', 'KKD'),
  H5_4399: host('h5-4399', 'H5_4399', 'empty'),
  H5_QTT: host('qtt', 'H5_QTT', 'empty'),
  APPLINK_QTT: host('qtt', 'APPLINK_QTT', 'empty'),
  H5_MOLI: host('moli', 'H5_MOLI', 'empty'),
  H5_UC: host('quiet', 'H5_UC', 'empty'),
  SINA: host('sina', 'SINA', 'SINA'),
  H5_ZHANG_YU: host('zhangyu', 'H5_ZHANG_YU', 'empty'),
  NV_IPHONE: host('ios', 'IOS'),
  H5_NO_ADS: { app: 'BMS_APP_NAME_H5_NO_ADS', version: 'BMS_VERSION_H5_NO_ADS' },

  NV_ANDROID_NORMAL: android('NORMAL'),
  NV_ANDROID_SIX_K_PLAY: android('SIX_K_PLAY', { units: 'ANDROID_SIX_K' }),
  NV_ANDROID_ORLIX_BOX: android('ORLIX_BOX', { units: 'ANDROID_BOX' }),
  NV_ANDROID_OPPO: android('OPPO'),
  NV_ANDROID_VIVO: android('VIVO'),
  NV_ANDROID_XIAOMI: android('XIAOMI'),
  NV_ANDROID_UC: android('UC'),
  NV_ANDROID_BAIDU: android('BD'),
  NV_ANDROID_KS: android('KS', { app: 'BMS_APP_NAME_ANDROID_KS' }),
  NV_ANDROID_TAPTAP: mediated('TAPTAP', 'BMS_APP_NAME_ANDROID'),
  NV_ANDROID_YLH: mediated('YLH', 'BMS_APP_NAME_ANDROID'),
  NV_ANDROID_JL: android('JL'),
  NV_ANDROID_JH: mediated('JH'),
  NV_ANDROID_HYKB: mediated('HYKB'),
  NV_ANDROID_4399: mediated('4399', 'BMS_APP_NAME_ANDROID_4399'),
  NV_ANDROID_WXTT: mediated('wxtt'),
  NV_ANDROID_WXKS: mediated('wxks'),
  NV_ANDROID_MTG: mediated('mtg'),
  NV_ANDROID_MTG_ROLM: mediated('mtg_rolm'),
  NV_ANDROID_KOVIA: android('KOVIA'),
  NV_ANDROID_SHUZHI: android('SHUZHI'),
  NV_ANDROID_233SHUZHI: android('233SHUZHI'),
  NV_ANDROID_233: android('233', { app: 'BMS_APP_NAME_ANDROID_4399' }),
  NV_ANDROID_QIY: android('QIY'),
  NV_ANDROID_MOLI: android('MOLI'),
  NV_ANDROID_HARBOUR: android('HARBOUR', { app: 'BMS_APP_NAME_ANDROID_HARBOUR' }),
}

/** A plain browser takes the backend names of whichever platform is being tried out. */
export const fallbackRows: Record<string, PlatformRow> = {
  dev: host(undefined, 'DEV'),
  wx: host(undefined, 'WX'),
  bd: host(undefined, 'BD'),
  qq: host(undefined, 'QQ'),
  ios: host(undefined, 'IOS'),
  android: { app: 'BMS_APP_NAME_ANDROID', version: 'BMS_VERSION_ANDROID_NORMAL' },
}
