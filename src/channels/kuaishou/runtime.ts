/** What the game uses of Kuaishou. */
import { hostObject } from '../core/globals.ts'
import type { ShareCard } from '../core/sharers.ts'

export interface KsVideo {
  onReward(listener: () => void): void
  onClose(listener: () => void): void
  show(callbacks: { fail(): void }): void
}

interface Callbacks {
  success(): void
  fail(): void
}

export interface KsRecorder {
  start(callbacks: Callbacks): void
  stop(callbacks: Callbacks): void
  /** Takes `success` and `fail`, like a shared card. */
  publishVideo(callbacks: ShareCard): void
}

export interface Kuaishou {
  createRewardedVideoAd?(unit: { adUnitId: string }): KsVideo | undefined
  getSystemInfo?(callbacks: { success(system?: { platform?: string }): void }): void
  createMediaRecorder?(): KsRecorder | undefined
}

export const kuaishou = () => hostObject<Kuaishou>('kwaigame')

/** Calls back on iPhones only, where some functions do not work. Asynchronous, like the host's system info. */
export const ifOnIphone = (host: Kuaishou | undefined, call: () => void) =>
  host?.getSystemInfo?.({ success: system => system?.platform === 'iOS' && call() })
