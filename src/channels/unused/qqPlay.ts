/** Shares on QQ's older game platform, through the host's share controller. Nothing loads it. */
import { fw } from '../../framework/index.ts'
import { kiru_ruvo_SOVHandler } from '../core/shareHandler.ts'
import type { Sharer } from '../core/sharers.ts'

const sharer: Sharer = {
  share({ title, imageUrl, query }, answer) {
    const card = { title: String(title), imageUrl: String(imageUrl), query: String(query) }
    fw.sdk.share(card, result => {
      const isShared = typeof result === 'object' && result.iSuccess
      answer?.(isShared ? undefined : '要分享到好友聊天才有效哦')
    })
  },
  dispose() {},
}

export class kiru_ruvo_SOVHandler_qqPlay extends kiru_ruvo_SOVHandler {
  readonly _maxVideoCount = 999
  readonly isIpShield = true

  constructor() {
    super({ shareAppMessage() {} }, () => sharer)
  }

  /** Ignores the caller's title and picture, and shares one of the backend's materials. */
  override customShare(_title: string, _imageUrl: string, query?: Record<string, unknown>) {
    this.commonShare(query)
  }
}
