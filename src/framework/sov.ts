/** Rewards by video, and shares. Every request is answered once, to the one who asked. */
import { once } from '../engine/index.ts'
import { fw } from './fw.ts'
import type { ShareInfo } from './hostServices.ts'

/** Empty: the reward is earned. "noAds": there is no advertisement. "loadSuccess": nothing happens. Else a text for the player. */
export type VideoResult = string | undefined

/** What a host with ways of its own puts in place of the plain road through its controllers. */
export interface SOVHandler {
  videoOrShare?(slot: string, answer: (result?: VideoResult) => void): void
  share?(answer: (result?: unknown) => void, info?: ShareInfo): void
}

export class SOVCtrler {
  constructor(private handler: SOVHandler = {}) {}

  videoOrShare(slot: string, callback: (result?: VideoResult) => void) {
    const answer = once(callback)
    if (this.handler.videoOrShare) this.handler.videoOrShare(slot, answer)
    else if (fw.sdk.adCtrler) fw.sdk.showVideoAD(message => answer(message), slot)
    else answer('noAds')
  }

  /** An empty result means shared. */
  share(callback?: (result?: unknown) => void, info?: ShareInfo) {
    const answer = once(callback)
    if (this.handler.share) this.handler.share(answer, info)
    else if (fw.sdk.shareCtrler) {
      const isShared = (result: unknown) =>
        typeof result === 'object' && result !== null && 'iSuccess' in result && result.iSuccess
      fw.sdk.share(info, result => answer(isShared(result) ? undefined : result || '没有分享成功'))
    } else answer('没有分享成功')
  }
}
