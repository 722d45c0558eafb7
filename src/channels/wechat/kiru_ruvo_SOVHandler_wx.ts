/** Shares on WeChat, which does not report whether a card was sent: staying away long enough counts as a share. */
import { kiru_ruvo_SOVHandler } from '../core/shareHandler.ts'
import { ReturnSharer } from '../core/sharers.ts'
import { weChat } from './runtime.ts'

export class kiru_ruvo_SOVHandler_wx extends kiru_ruvo_SOVHandler {
  constructor(host = weChat()!) {
    super(host, () => new ReturnSharer(host, { minAway: 2000, delay: 200 }))
  }
}
