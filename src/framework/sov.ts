/** Rewarded videos, and sharing. The callback of every request runs exactly once. */
import { once } from '../engine/index.ts'
import { attempt } from './attempt.ts'
import { fw } from './fw.ts'
import type { ShareOrVideo } from './gameControllers.ts'
import type { ShareInfo, VideoAnswer } from './hostServices.ts'

/** A host's own way to ask for videos and shares, in place of the default one through its controllers. */
export interface SOVHandler {
  videoOrShare?(slot: string, answer: VideoAnswer): void
  /** Shares one of the host's own materials. */
  cbShare?(answer: (result?: unknown) => void): void
}

const NOT_SHARED = '没有分享成功'

export class SOVCtrler implements ShareOrVideo {
  constructor(private handler: SOVHandler = {}) {}

  videoOrShare(slot: string, callback: VideoAnswer) {
    const answer = once(callback)
    attempt(
      '[sov]',
      () => {
        if (this.handler.videoOrShare) this.handler.videoOrShare(slot, answer)
        else if (fw.sdk.adCtrler) fw.sdk.showVideoAD(answer, slot)
        else answer('noAds')
      },
      () => answer('内容正在加载中，请稍后再试！', fw.sdk.VideoADFailCode.AD_ERROR),
    )
  }

  /** The callback gets nothing if shared, else a text why not; or an object with `iSuccess` false if the player already knows. */
  share(callback?: (result?: unknown) => void, info?: ShareInfo) {
    const answer = once(callback)
    attempt(
      '[sov]',
      () => {
        if (this.handler.cbShare) this.handler.cbShare(answer)
        else if (fw.sdk.shareCtrler) fw.sdk.share(info, result => answer(isShared(result) ? undefined : result || NOT_SHARED))
        else answer(NOT_SHARED)
      },
      () => answer(NOT_SHARED),
    )
  }
}

const isShared = (result: unknown) => typeof result === 'object' && result !== null && 'iSuccess' in result && result.iSuccess
