/** Finds out where the game runs. */
import { Platform, type PlatformName } from './platform.ts'

/** What tells hosts apart: the names that they put into the page, and the system beneath. */
export interface Surroundings {
  globals: object
  system: PlatformName | 'ANDROID' | 'IPHONE' | 'IPAD' | 'BROWSER' | 'OTHER'
  isNative: boolean
}

/** Some hosts also bring the name of another, so the order counts. */
const ownNames: [global: string, platform: PlatformName][] = [
  ['tt', 'ZJTD'],
  ['qq', 'QQ_MINI'],
  ['hbs', 'HUAWEI_GAME'],
  ['mz_jsb', 'MEIZU_GAME'],
]

const systems: Partial<Record<Surroundings['system'], [native: PlatformName, web: PlatformName]>> = {
  ANDROID: ['NV_ANDROID_NORMAL', 'BS_ANDROID'],
  IPHONE: ['NV_IPHONE', 'BS_IPHONE'],
  IPAD: ['NV_IPHONE', 'UNKNOWN'],
  OTHER: ['UNKNOWN', 'UNKNOWN'],
}

/** `custom` names the platform of the build; `dev` means that it has to be found out. None at all in a plain browser. */
export function getPlatform(custom: string, { globals, system, isNative } = surroundings()): number | undefined {
  const found = () => {
    if (custom in Platform) return custom as PlatformName
    const host = ownNames.find(([name]) => name in globals)
    if (host) return host[1]
    if (system === 'BROWSER') return undefined
    return systems[system]?.[isNative ? 0 : 1] ?? (system as PlatformName)
  }
  const name = found()
  console.info('[StartUp][getPlatform] ', name ?? 'none')
  return name && Platform[name]
}

interface Hosts {
  swan?: unknown
  wx?: unknown
  GameSDK?: unknown
  qg?: { getProvider?(): string }
  nativeShell?: unknown
  webkit?: { messageHandlers?: { nativeShell?: unknown } }
}

const quickGames: Record<string, PlatformName> = { vivo: 'VIVO_GAME', oppo: 'OPPO_GAME', xiaomi: 'XIAOMI_GAME' }

function surroundings(): Surroundings {
  const { swan, wx, GameSDK, qg, nativeShell, webkit } = globalThis as Hosts
  const system = () => {
    if (nativeShell) return 'ANDROID'
    if (webkit?.messageHandlers?.nativeShell) return 'IPHONE'
    if (swan) return 'BAIDU_GAME'
    if (wx) return 'WECHAT_GAME'
    if (GameSDK) return 'JKW_GAME'
    if (qg) return quickGames[String(qg.getProvider?.()).toLowerCase()] ?? 'OTHER'
    return 'BROWSER'
  }
  return { globals: globalThis, system: system(), isNative: !!nativeShell || !!webkit?.messageHandlers?.nativeShell }
}
