/** Advertisements on Xiaomi. */
import { type AdUnits, VideoADFailCode } from '../../framework/index.ts'
import { QuickGameAds } from '../core/quickGameAds.ts'
import { videoTexts } from '../core/videoRequests.ts'
import { xiaomi } from './runtime.ts'

export class kiru_vemo_XiaoMiAdCtrler extends QuickGameAds {
  constructor(idDict?: AdUnits, host = xiaomi()) {
    super(idDict, {
      name: 'XiaoMiAdCtrler',
      delay: 300,
      video: adUnitId => host?.createRewardedVideoAd?.({ adUnitId }),
      withoutVideo: { text: '不支持视频广告，请更新小米版本', code: VideoADFailCode.NOT_SUPPORT },
      videoEvents: { reason: () => videoTexts.noAds },
      interstitial: adUnitId => host?.createInterstitialAd?.({ adUnitId }),
    })
  }
}
