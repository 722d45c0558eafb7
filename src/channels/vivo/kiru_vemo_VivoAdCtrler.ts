/** Advertisements on vivo. */
import type { AdUnits } from '../../framework/index.ts'
import { QuickGameAds } from '../core/quickGameAds.ts'
import { vivo } from './runtime.ts'

export class kiru_vemo_VivoAdCtrler extends QuickGameAds {
  constructor(idDict?: AdUnits, host = vivo()) {
    super(idDict, {
      name: 'VivoAdCtrler',
      video: posId => host?.createRewardedVideoAd?.({ posId }),
      interstitial: posId => host?.createInterstitialAd?.({ posId }),
      banner: posId => host?.createBannerAd?.({ posId, style: {} }),
      bannerOptions: { isLostByError: true, isLostByRefusal: true },
    })
  }

  destoryBannerAd() {
    this.hideBannerAd()
  }
}
