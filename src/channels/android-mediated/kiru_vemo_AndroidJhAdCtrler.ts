/** Advertisements in the Android app where a mediation SDK picks them. It calls back through a global object. */
import type { AdUnits } from '../../framework/index.ts'
import { kiru_vemo_AndroidAdCtrler } from '../android/kiru_vemo_AndroidAdCtrler.ts'
import { guarded } from '../core/globals.ts'

/** Callbacks that the SDK expects and the game has no use for. */
const ignored = [
  'onRequestPermissionsSuccess',
  'onRequestPermissionsFail',
  'onRequestFailAndNeverAsk',
  'onPrivacyAccept',
  'onPrivacyReject',
  'onInterstitialClose',
  'onFeedRenderSuccess',
  'onFeedRenderFail',
  'onSplashShow',
  'onSplashClose',
  'onUnionSdkInitSuccess',
]

export class kiru_vemo_AndroidJhAdCtrler extends kiru_vemo_AndroidAdCtrler {
  constructor(idDict?: AdUnits) {
    super(idDict)
    const unionSdkCallback = guarded({
      ...Object.fromEntries(ignored.map(name => [name, () => {}])),
      onRewardVideoComplete: () => this.videos.latest?.earned(),
      onRewardVideoClose: () => this.videos.latest?.closed(),
      onRewardVideoFail: () => this.videoError(),
      onInterstitialShow: () => this.insetVideoSuccess(),
    })
    Object.assign(globalThis, { unionSdkCallback })
  }

  /** The SDK counts the requests itself. */
  protected override count() {}
}
