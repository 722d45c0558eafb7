/** Shares the title and picture that the caller gives, and passes on the host's result. */
import type { fw_ruvo_IShareCtrler, ShareAnswer, ShareInfo } from '../../framework/index.ts'
import { CallbackSharer } from '../core/sharers.ts'
import { weChat } from './runtime.ts'

export class kiru_ruvo_WxShareCtrler implements fw_ruvo_IShareCtrler {
  private sharer
  constructor(host = weChat()!) {
    this.sharer = new CallbackSharer(host)
  }

  share({ title, imageUrl, query }: ShareInfo = {}, callback?: ShareAnswer) {
    this.sharer.share({ title, imageUrl, query }, result => callback?.(result || { iSuccess: true }))
  }
}
