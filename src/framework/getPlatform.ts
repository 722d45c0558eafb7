/** Finds out where the game runs. */
import { attempt } from './attempt.ts'
import { isPlatform, Platform, type PlatformName, platformNames, platforms } from './platforms.ts'

/** What tells hosts apart: the globals that they define, and the operating system. */
export interface Surroundings {
  globals: object
  system: PlatformName | 'ANDROID' | 'IPHONE' | 'IPAD' | 'BROWSER' | 'OTHER'
  isNative: boolean
}

/** The platform in an app of our own, and in a browser. */
const systems: Partial<Record<Surroundings['system'], { native: PlatformName; web: PlatformName }>> = {
  ANDROID: { native: 'NV_ANDROID_NORMAL', web: 'BS_ANDROID' },
  IPHONE: { native: 'NV_IPHONE', web: 'BS_IPHONE' },
  IPAD: { native: 'NV_IPHONE', web: 'UNKNOWN' },
  OTHER: { native: 'UNKNOWN', web: 'UNKNOWN' },
}

/** Hosts may define the globals of others, too: Toutiao counts before all, and else the first row. */
const hostIn = (globals: object) =>
  (['ZJTD', ...platformNames] as const).find(name => {
    const hostGlobal = platforms[name]?.global
    return hostGlobal && hostGlobal in globals
  })

/** `custom`: the platform that the build names, or `dev` to detect it. Returns undefined in a plain browser. */
export function getPlatform(custom: string, known?: Surroundings): number | undefined {
  const found = () => {
    if (isPlatform(custom)) return custom
    const { globals, system, isNative } = known ?? surroundings()
    const host = hostIn(globals)
    if (host) return host
    if (system === 'BROWSER') return undefined
    return systems[system]?.[isNative ? 'native' : 'web'] ?? (system as PlatformName)
  }
  const name = found()
  console.info('[StartUp][getPlatform] ', name ?? 'none')
  return name && Platform[name]
}

interface HostGlobals {
  swan?: unknown
  wx?: unknown
  GameSDK?: unknown
  qg?: { getProvider?(): string }
  nativeShell?: unknown
  webkit?: { messageHandlers?: { nativeShell?: unknown } }
}

function surroundings(): Surroundings {
  const { swan, wx, GameSDK, qg, nativeShell, webkit } = globalThis as HostGlobals
  const iPhone = attempt('[StartUp][getPlatform]', () => webkit?.messageHandlers?.nativeShell)
  const quickGame = () => {
    const provider = attempt('[StartUp][getPlatform]', () => String(qg?.getProvider?.()).toLowerCase())
    return platformNames.find(name => provider && platforms[name]?.provider === provider)
  }
  const system = () => {
    if (nativeShell) return 'ANDROID'
    if (iPhone) return 'IPHONE'
    if (swan) return 'BAIDU_GAME'
    if (wx) return 'WECHAT_GAME'
    if (GameSDK) return 'JKW_GAME'
    if (qg) return quickGame() ?? 'OTHER'
    return 'BROWSER'
  }
  return { globals: globalThis, system: system(), isNative: !!nativeShell || !!iPhone }
}
