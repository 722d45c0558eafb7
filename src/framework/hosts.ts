/** Hosts as the game gets them: a record of classes each, loaded only where it is the host. */
import { attempt } from './attempt.ts'
import type {
  AdUnits,
  fw_ruvo_IADCtrler,
  fw_ruvo_IChannelCtrler,
  fw_ruvo_ILoginCtrler,
  fw_ruvo_IPlatformToolsCtrler,
  fw_ruvo_IShareCtrler,
  SdkMgrConfig,
} from './hostServices.ts'
import type { ScreenRecorder } from './screenTap.ts'
import type { SOVHandler } from './sov.ts'

/** All are built before the framework starts: they read `fw` and `common` when they are used. */
export interface Host {
  /** Before anything of it is built. */
  prepare?(): void
  ad?: new (units?: AdUnits) => fw_ruvo_IADCtrler
  share?: new () => fw_ruvo_IShareCtrler
  login?: new () => fw_ruvo_ILoginCtrler
  /** Gets the game's own name: the way in where no other is known. */
  channel?: new (
    ownName: string,
  ) => fw_ruvo_IChannelCtrler
  tools?: new () => fw_ruvo_IPlatformToolsCtrler
  /** Shares in ways of its own, in place of `share`. */
  SOVHandler?: new () => SOVHandler
  ScreenRecorder?: new () => ScreenRecorder
}

export interface Hosts {
  /** Where there is no host at all: every video is granted, so that the game is whole. */
  development?: Host
  /** Answers for what a real host lacks: no advertisement, not shared. Nothing is granted. */
  quiet?: Host
  /** By folder. */
  load?: Partial<Record<string, () => Promise<{ default: Host }>>>
}

/** What one host lacks or cannot build comes from the next. */
export function makeControllers(hosts: (Host | undefined)[], units: AdUnits | undefined, ownName: string): SdkMgrConfig {
  const make = <Role extends Exclude<keyof Host, 'prepare'>>(role: Role, argument?: unknown) => {
    for (const host of hosts) {
      const Found = host?.[role] as (new (argument?: unknown) => InstanceType<NonNullable<Host[Role]>>) | undefined
      const made = Found && attempt(`[StartUp][${role}]`, () => new Found(argument))
      if (made) return made
    }
  }
  return {
    loginCtrler: make('login'),
    shareCtrler: make('share'),
    adCtrler: make('ad', units),
    channelCtrler: make('channel', ownName),
    platformToolsCtrler: make('tools'),
  }
}
