/** The controller classes that hosts bring. What a host does not bring is answered by the fallback ones. */
import type { SdkMgrConfig } from './controllers.ts'

// biome-ignore lint/suspicious/noExplicitAny: they take different arguments and have no common base
type ControllerClass = new (argument?: any) => any
export type HostClasses = Record<string, ControllerClass>

export type Role = 'login' | 'share' | 'ad' | 'channel' | 'tools'
export const roles: Record<Role, { word: string; field: keyof SdkMgrConfig }> = {
  login: { word: 'Login', field: 'loginCtrler' },
  share: { word: 'Share', field: 'shareCtrler' },
  ad: { word: 'Ad', field: 'adCtrler' },
  channel: { word: 'Channel', field: 'channelCtrler' },
  tools: { word: 'PlatformTools', field: 'platformToolsCtrler' },
}

const prefixes: Record<string, string> = {
  Wx: 'kiru_ruvo_',
  Bd: 'kiru_ruvo_',
  qqMini: 'kiru_ruvo_',
  Fake: 'kiru_ruvo_',
  Ios: 'kiru_tamo_',
}
const irregular: Record<string, string> = {
  kiru_ruvo_FakeChannelCtrler: 'kiru_ruvo_fakeChannelCtrler',
  kiru_vemo_XiaoMiPlatformToolsCtrler: 'kiru_vemo_PlatformToolsCtrle',
}

export function className(family: string, role: Role) {
  const name = `${prefixes[family] ?? 'kiru_vemo_'}${family}${roles[role].word}Ctrler`
  return irregular[name] ?? name
}

const known: HostClasses = {}
export const addHostClasses = (classes: HostClasses) => Object.assign(known, classes)

/** Nothing only where even the fallback lacks that kind. */
export function makeController(family: string, role: Role, argument?: unknown) {
  const Found = known[className(family, role)] ?? known[className('Fake', role)]
  return Found && new Found(argument)
}
