/** Shares on QQ's older platform for games, which nothing loads: they go through the host's share controller. */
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
    super({ shareAppMessage() {} }, sharer)
  }

  /** The words of the caller do not count: one of the materials goes. */
  override customShare(_title: string, _imageUrl: string, query?: Record<string, unknown>) {
    this.commonShare(query)
  }
}
