/** Douyin as a host of its own. Nothing loads it: its players get Toutiao's host. */
import type { AdUnits } from '../../framework/index.ts'
import { type MiniGameAdRuntime, MiniGameAds } from '../core/miniGameAds.ts'
import { firstLaunch, kiru_ruvo_SOVHandler } from '../core/shareHandler.ts'
import { CallbackSharer } from '../core/sharers.ts'
import { kiru_ruvo_WxChannelCtrler } from '../wechat/kiru_ruvo_WxChannelCtrler.ts'
import { weChat } from '../wechat/runtime.ts'

/** Videos and interstitials only. */
export class kiru_vemo_DouyinAdCtrler extends MiniGameAds {
  constructor({ defaultv, ...units }: AdUnits = {}, host: MiniGameAdRuntime | undefined = weChat()) {
    super(defaultv ? { ...units, default_vid: defaultv } : units, host, { name: 'DouyinAdCtrler', app: '应用', silent: true })
  }
  override showBannerAd_withNode() {}
  override showBannerAd_withStyle() {}
}

export class kiru_ruvo_SOVHandler_douyin extends kiru_ruvo_SOVHandler {
  constructor(host = weChat()!) {
    super(host, () => new CallbackSharer(host))
  }
  protected override extras() {
    return firstLaunch()
  }
}

export class kiru_vemo_DouyinChannelCtrler extends kiru_ruvo_WxChannelCtrler {}
