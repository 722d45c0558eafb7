/** Questions about the platform that no code asks. One moves into `predicates.ts` with its first caller. */
import { fw } from '../fw.ts'
import type { PlatformName } from '../platforms.ts'
import { androidNames } from '../predicates.ts'

/** Whether no platform was found, which is not the same as `UNKNOWN`. */
export const isUnkown = () => fw.pf === undefined

export const furtherPredicates: Record<string, readonly PlatformName[]> = {
  isWxLike: ['WECHAT_GAME', 'BAIDU_GAME', 'ZJTD', 'QQ_MINI'],
  isWX: ['WECHAT_GAME'],
  isBD: ['BAIDU_GAME'],
  isQQ: ['QQ_MINI'],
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
  isDOUYIN_LITE: [],
  // One for each Android channel, such as `isANDROID_OPPO`.
  ...Object.fromEntries(androidNames.map(name => [name.replace('NV_', 'is'), [name]])),
}
