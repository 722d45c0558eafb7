/** Shares on Toutiao, which reports whether they worked. Its share menu can also publish a video of the game. */
import { kiru_ruvo_SOVHandler } from '../core/shareHandler.ts'
import { CallbackSharer, type ShareCard } from '../core/sharers.ts'
import { toutiao } from './runtime.ts'
import { ttPindleCommon } from './ttPindleCommon.ts'
import { videoCard } from './videoCard.ts'

export class kiru_ruvo_SOVHandler_toutiao extends kiru_ruvo_SOVHandler {
  constructor(
    host = toutiao()!,
    private promotion = ttPindleCommon,
  ) {
    super(host, () => new CallbackSharer(host))
  }

  protected override menuCard(menu?: { channel?: string }): ShareCard | undefined {
    return menu?.channel === 'video' ? videoCard(this.promotion) : super.menuCard()
  }
}
