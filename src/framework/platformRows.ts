/** What each platform gets: the families of its five controllers, its ad units, and its name and version at the backend. */
import type { PlatformName } from './platform.ts'
import type { AdTable, AppName, AppVersion } from './projectConst.ts'

export interface PlatformRow {
  login?: string
  share?: string
  ad?: string
  channel?: string
  tools?: string
  /** Given to the ad controller: its table, an empty one, or none. */
  units?: AdTable | 'empty'
  /** `edition`: the Android name of the build's package. */
  app: AppName | 'edition'
  version: AppVersion
}

type More = Partial<PlatformRow>
type Key<Name> = Name extends `BMS_APP_NAME_${infer Rest}` ? (`BMS_VERSION_${Rest}` extends AppVersion ? Rest : never) : never

/** Most hosts have controllers of one family, and the fallback one for the way into the game. */
const host = (family: string, key: Key<AppName>, more: More = {}): PlatformRow => ({
  share: family,
  ad: family,
  channel: 'Fake',
  tools: family,
  app: `BMS_APP_NAME_${key}`,
  version: `BMS_VERSION_${key}`,
  ...more,
})

type AndroidVersion<Name = AppVersion> = Name extends `BMS_VERSION_ANDROID_${infer Rest}` ? Rest : never

const android = (version: AndroidVersion, more: More = {}): PlatformRow => ({
  share: 'Android',
  ad: 'Android',
  channel: 'Fake',
  tools: 'Android',
  units: 'ANDROID',
  app: 'BMS_APP_NAME_ANDROID',
  version: `BMS_VERSION_ANDROID_${version}`,
  ...more,
})
/** Channels whose advertisements come through a mediator. */
const mediated = (version: AndroidVersion, app: PlatformRow['app'] = 'edition') => android(version, { ad: 'AndroidJh', app })

export const platformRows: Partial<Record<PlatformName, PlatformRow>> = {
  WECHAT_GAME: host('Wx', 'WX', { units: 'WX', channel: 'Wx' }),
  ZJTD: host('Toutiao', 'TOUTIAO', { units: 'TOUTIAO', channel: 'Toutiao', login: 'Toutiao' }),
  BAIDU_GAME: host('Bd', 'BD', { units: 'BD', channel: 'Wx', share: 'Wx' }),
  QQ_MINI: host('qqMini', 'QQ', { units: 'QQ', channel: 'Wx', share: 'Wx' }),
  OPPO_GAME: host('Oppo', 'OPPO', { units: 'OPPO' }),
  VIVO_GAME: host('Vivo', 'VIVO', { units: 'VIVO' }),
  XIAOMI_GAME: host('XiaoMi', 'XIAO_MI', { units: 'XIAOMI' }),
  JKW_GAME: host('Jkw', 'JKW_GAME', { units: 'JKW' }),
  HUAWEI_GAME: host('HuaWei', 'HUAWEI', { units: 'HUAWEI', login: 'HuaWei' }),
  MEIZU_GAME: host('Meizu', 'MEIZU', { units: 'MEIZU' }),
  KS_GAME: host('Ks', 'KS', { units: 'empty', login: 'Ks' }),
  KKD_GAME: host('Kkd', 'KKD'),
  H5_4399: host('H5_4399', 'H5_4399', { units: 'empty' }),
  H5_QTT: host('H5_QTT', 'H5_QTT', { units: 'empty', login: 'H5_QTT' }),
  APPLINK_QTT: host('H5_QTT', 'APPLINK_QTT', { units: 'empty', login: 'H5_QTT' }),
  H5_MOLI: host('H5_Moli', 'H5_MOLI', { units: 'empty' }),
  H5_UC: host('UC', 'H5_UC', { units: 'empty' }),
  SINA: host('Sina', 'SINA', { units: 'SINA' }),
  H5_ZHANG_YU: host('H5_ZY', 'H5_ZHANG_YU', { units: 'empty' }),
  NV_IPHONE: host('Ios', 'IOS'),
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
  dev: host('Fake', 'DEV'),
  wx: host('Fake', 'WX'),
  bd: host('Fake', 'BD'),
  qq: host('Fake', 'QQ'),
  ios: host('Fake', 'IOS'),
  android: host('Fake', 'DEV', { app: 'BMS_APP_NAME_ANDROID', version: 'BMS_VERSION_ANDROID_NORMAL' }),
}
