/** Advertisements on OPPO, which limits how often banners and interstitials may be shown. */
import type { AdUnits } from '../../framework/index.ts'
import type { BannerAd } from '../core/bannerSlot.ts'
import { noFill, QuickGameAds } from '../core/quickGameAds.ts'
import { type OppoBanner, oppo } from './runtime.ts'

export class kiru_vemo_OppoAdCtrler extends QuickGameAds {
  constructor(idDict?: AdUnits, host = oppo()) {
    super(idDict, {
      name: 'OppoAdCtrler',
      video: adUnitId => host?.createRewardedVideoAd?.({ adUnitId }),
      videoEvents: { reason: noFill },
      interstitial: adUnitId => host?.createInsertAd?.({ adUnitId }),
      interstitialCooldown: 60000,
      banner: adUnitId => loadedByShowing(host?.createBannerAd?.({ adUnitId })),
      bannerRest: 50000,
    })
  }
}

const loadedByShowing = (ad?: OppoBanner): BannerAd | undefined =>
  ad && {
    load: () => ad.show?.(),
    show: () => ad.show?.(),
    hide: () => ad.hide?.(),
    destroy: () => ad.destroy?.(),
    onLoad: listener => ad.onShow(listener),
    onError: listener => ad.onError?.(listener),
  }
