/** A host is a record of classes, loaded only where the game runs on that host. */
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

/**
 * `ad`, `share`, `login`, `channel` and `tools` are built before the framework starts: they may read `fw` and `common` only once
 * they are used.
 */
export interface Host {
  /** Called before any of its classes is built. */
  prepare?(): void
  ad?: new (units?: AdUnits) => fw_ruvo_IADCtrler
  share?: new () => fw_ruvo_IShareCtrler
  login?: new () => fw_ruvo_ILoginCtrler
  /** Gets the game's own name, to report as launch source (`enterSource`) where the host tells none. */
  channel?: new (
    ownName: string,
  ) => fw_ruvo_IChannelCtrler
  tools?: new () => fw_ruvo_IPlatformToolsCtrler
  /** The host's own way to ask for videos and shares, in place of the default one through `ad` and `share`. */
  SOVHandler?: new () => SOVHandler
  ScreenRecorder?: new () => ScreenRecorder
}

export interface Hosts {
  /** Stub for development, without any host: every video counts as watched, so that all of the game can be played. */
  development?: Host
  /** For what a real host lacks: no advertisement, not shared, and so no rewards. */
  fallback?: Host
  /** Loads a host by its folder in `src/channels`. */
  load?: Partial<Record<string, () => Promise<{ default: Host }>>>
}

/** Builds each controller from the first of the hosts that has it and can build it. */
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
