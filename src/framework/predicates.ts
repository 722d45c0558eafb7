/** Questions that other code asks of the framework object, and the platforms for which the answer is yes. */
import { type PlatformName, platformNames } from './platforms.ts'

const androidNames = platformNames.filter(name => name.startsWith('NV_ANDROID_'))
type ChannelOf<Name> = Name extends `NV_ANDROID_${infer Channel}` ? Channel : never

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

/** All questions with their platforms: those above, and one for each Android channel, such as `isANDROID_OPPO`. */
export const predicates: Record<string, readonly string[]> = {
  ...questions,
  ...Object.fromEntries(androidNames.map(name => [name.replace('NV_', 'is'), [name]])),
}
