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
  /** With `success` and `fail`, as a card is shared. */
  publishVideo(answers: ShareCard): void
}

export interface Kuaishou {
  createRewardedVideoAd?(unit: { adUnitId: string }): KsVideo | undefined
  getSystemInfo?(answers: { success(system?: { platform?: string }): void }): void
  createMediaRecorder?(): KsRecorder | undefined
}

export const kuaishou = () => hostObject<Kuaishou>('kwaigame')

/** Some of it does not work on iPhones. The host takes a moment to say on what it runs. */
export const ifOnIphone = (host: Kuaishou | undefined, call: () => void) =>
  host?.getSystemInfo?.({ success: system => system?.platform === 'iOS' && call() })
