/** Questions about the platform that the framework asks itself, and the platforms for which the answer is yes. */
import { type PlatformName, platformNames } from './platforms.ts'

export const androidNames = platformNames.filter(name => name.startsWith('NV_ANDROID_'))

export const predicates = {
  isNative: [...androidNames, 'NV_IPHONE'],
  isANDROID: androidNames,
  isANDROID_ORLIX_BOX: ['NV_ANDROID_ORLIX_BOX'],
  isIOS: ['NV_IPHONE'],
  isZJTD: ['ZJTD'],
  /** Portals that keep a copy of the framework's stored values on the server; the player's progress is not among them. */
  isNeedSyncLocal2Server: ['H5_QTT', 'APPLINK_QTT'],
} satisfies Record<string, readonly PlatformName[]>

export type Predicates = Readonly<Record<keyof typeof predicates, boolean>>

export const isAmong = (platforms: readonly PlatformName[], pf?: number) =>
  pf !== undefined && platforms.includes(platformNames[pf]!)
