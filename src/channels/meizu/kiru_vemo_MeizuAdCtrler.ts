/** Advertisements on Meizu. */
import type { AdUnits } from '../../framework/index.ts'
import { noFill, QuickGameAds } from '../core/quickGameAds.ts'
import { meizu } from './runtime.ts'

export class kiru_vemo_MeizuAdCtrler extends QuickGameAds {
  constructor(idDict?: AdUnits, host = meizu()) {
    super(idDict, {
      name: 'MeizuAdCtrler',
      delay: 500,
      video: adUnitId => host?.createRewardedVideoAd?.({ adUnitId }),
      // Only `isEnded: false` means closed early; anything else counts as watched.
      videoEvents: { reason: noFill, isWatched: result => result?.isEnded !== false },
      interstitial: adUnitId => host?.createInsertAd?.({ adUnitId }),
      interstitialCooldown: 60000,
    })
  }
}
