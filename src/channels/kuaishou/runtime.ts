/** What the game uses of Kuaishou. */
import { hostObject } from '../core/globals.ts'
import type { ShareCard } from '../core/sharers.ts'

export interface KsVideo {
  onReward(heard: () => void): void
  onClose(heard: () => void): void
  show(answers: { fail(): void }): void
}

interface Answers {
  success(): void
  fail(): void
}

export interface KsRecorder {
  start(answers: Answers): void
  stop(answers: Answers): void
  /** Takes `success` and `fail`, like a shared card. */
  publishVideo(answers: ShareCard): void
}

export interface Kuaishou {
  createRewardedVideoAd?(unit: { adUnitId: string }): KsVideo | undefined
  getSystemInfo?(answers: { success(system?: { platform?: string }): void }): void
  createMediaRecorder?(): KsRecorder | undefined
}

export const kuaishou = () => hostObject<Kuaishou>('kwaigame')

/** Calls back on iPhones only, where some functions do not work. Asynchronous, like the host's system info. */
export const ifOnIphone = (host: Kuaishou | undefined, call: () => void) =>
  host?.getSystemInfo?.({ success: system => system?.platform === 'iOS' && call() })
