/** Advertisements on Huawei. */
import type { Node } from '../../engine/index.ts'
import { type AdUnits, cst } from '../../framework/index.ts'
import { QuickGameAds } from '../core/quickGameAds.ts'
import { videoTexts } from '../core/videoRequests.ts'
import { NativeBanner } from './nativeBanner.ts'
import { createAd, huawei } from './runtime.ts'

export class kiru_vemo_HuaWeiAdCtrler extends QuickGameAds {
  private banner: NativeBanner

  constructor(idDict?: AdUnits, host = huawei()) {
    super(idDict, {
      name: 'HuaWeiAdCtrler',
      delay: 500,
      video: adUnitId =>
        createAd(callbacks => host?.createRewardedVideoAd?.({ adUnitId, ...callbacks }), '[HuaWeiAdCtrler] create fail'),
      videoEvents: { reason },
    })
    this.banner = new NativeBanner(host)
  }

  override showBannerAd_withNode(_slot: string, node: Node) {
    const unit = this.idDict[cst.BannerADType.NORMAL]
    if (unit) void this.banner.show(unit, node)
  }

  override hideBannerAd() {
    this.banner.hide()
  }
}

function reason(error: unknown) {
  console.info('load ad error:', JSON.stringify(error))
  return videoTexts.noAds
}
