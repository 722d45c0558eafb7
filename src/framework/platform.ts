/** The hosts, portals and shells on which the game can run. Their numbers are fixed. */
export const platformNames = [
  'UNKNOWN',
  'WECHAT_GAME',
  'BAIDU_GAME',
  'QQ_MINI',
  'NV_ANDROID_NORMAL',
  'NV_ANDROID_SIX_K_PLAY',
  'NV_ANDROID_ORLIX_BOX',
  'NV_ANDROID_OPPO',
  'NV_ANDROID_VIVO',
  'NV_ANDROID_XIAOMI',
  'NV_ANDROID_UC',
  'NV_ANDROID_BAIDU',
  'NV_ANDROID_KS',
  'NV_ANDROID_TAPTAP',
  'NV_ANDROID_YLH',
  'NV_ANDROID_JL',
  'NV_ANDROID_JH',
  'NV_ANDROID_HYKB',
  'NV_ANDROID_4399',
  'NV_ANDROID_WXTT',
  'NV_ANDROID_WXKS',
  'NV_ANDROID_MTG',
  'NV_ANDROID_MTG_ROLM',
  'NV_ANDROID_KOVIA',
  'NV_ANDROID_SHUZHI',
  'NV_ANDROID_233SHUZHI',
  'NV_ANDROID_233',
  'NV_ANDROID_QIY',
  'NV_ANDROID_MOLI',
  'NV_ANDROID_HARBOUR',
  'NV_IPHONE',
  'BS_ANDROID',
  'BS_IPHONE',
  'ZJTD',
  'H5_4399',
  'OPPO_GAME',
  'H5_QTT',
  'APPLINK_QTT',
  'H5_MOLI',
  'H5_UC',
  'SINA',
  'H5_ZHANG_YU',
  'VIVO_GAME',
  'XIAOMI_GAME',
  'JKW_GAME',
  'KS_GAME',
  'HUAWEI_GAME',
  'MEIZU_GAME',
  'KKD_GAME',
  'H5_NO_ADS',
] as const

export type PlatformName = (typeof platformNames)[number]

export const Platform = Object.fromEntries(platformNames.map((name, value) => [name, value])) as Record<PlatformName, number>

const androidNames = platformNames.filter(name => name.startsWith('NV_ANDROID_'))
type ChannelOf<Name> = Name extends `NV_ANDROID_${infer Channel}` ? Channel : never

/** Questions that other code asks of the framework object, and the platforms for which the answer is yes. */
const questions = {
  isWxLike: ['WECHAT_GAME', 'BAIDU_GAME', 'ZJTD', 'QQ_MINI'],
  isNative: [...androidNames, 'NV_IPHONE'],
  isANDROID: androidNames,
  isIOS: ['NV_IPHONE'],
  isWX: ['WECHAT_GAME'],
  isBD: ['BAIDU_GAME'],
  isQQ: ['QQ_MINI'],
  isZJTD: ['ZJTD'],
  isOPPO: ['OPPO_GAME'],
  isVIVO: ['VIVO_GAME'],
  isXIAOMI: ['XIAOMI_GAME'],
  isHUAWEI: ['HUAWEI_GAME'],
  isMEIZU: ['MEIZU_GAME'],
  isKS: ['KS_GAME'],
  isKKD_GAME: ['KKD_GAME'],
  isJKW: ['JKW_GAME'],
  isH5_4399: ['H5_4399'],
  isH5_QTT: ['H5_QTT'],
  isAppLink_QTT: ['APPLINK_QTT'],
  isH5_UC: ['H5_UC'],
  isH5_MOLI: ['H5_MOLI'],
  isSINA: ['SINA'],
  isZHANGYU: ['H5_ZHANG_YU'],
  isH5_NOADS: ['H5_NO_ADS'],
  /** Portals that keep a copy of the save on the server. */
  isNeedSyncLocal2Server: ['H5_QTT', 'APPLINK_QTT'],
  isDOUYIN_LITE: [],
} satisfies Record<string, readonly PlatformName[]>

export type Predicates = Readonly<Record<keyof typeof questions | `isANDROID_${ChannelOf<PlatformName>}`, boolean>>

/** Each question with its platforms, those of the single Android channels included. */
export const predicates: Record<string, readonly string[]> = {
  ...questions,
  ...Object.fromEntries(androidNames.map(name => [name.replace('NV_', 'is'), [name]])),
}
