/** Moli has rewarded videos. Its app calls back through global functions. */
import type { Node } from '../../engine/index.ts'
import { type AdUnits, type BannerStyle, isYes, type VideoAnswer } from '../../framework/index.ts'
import { NoAds } from '../core/fallback.ts'
import { installGlobals } from '../core/globals.ts'
import { VideoRequests } from '../core/videoRequests.ts'
import { isSwitchedOff } from '../core/videoSwitch.ts'
import { clientNative } from './runtime.ts'

const SCENE = 'money001'

export class kiru_vemo_H5_MoliAdCtrler extends NoAds {
  private videos = new VideoRequests({ name: 'H5_MoliAdCtrler' })
  /** One retry is left: it is used when the app reports that a video is now available. */
  private mayAskAgain = false

  constructor(
    _units?: AdUnits,
    private host = clientNative(),
  ) {
    super()
    installGlobals({
      callbackCanShowAds: can => {
        if (isYes(can)) this.askAgain()
        if (String(can) === '0') this.videos.latest?.failed()
      },
      callbackAdsWithScene: result => {
        if (result === 'REWARD') this.videos.latest?.watched()
        if (result === 'FAIL') this.videos.latest?.failed()
      },
    })
  }

  override showVideoAD(callback: VideoAnswer) {
    void this.videos.ask(callback, request => {
      if (isSwitchedOff(request)) return
      if (!this.host?.showAdsWithScene) return request.failed()
      this.mayAskAgain = true
      this.host.showAdsWithScene(SCENE)
      request.requested()
    })
  }

  override showBannerAd_withNode(_slot: string, _node: Node, onShown?: () => void) {
    onShown?.()
  }

  override showBannerAd_withStyle(_slot: string, _style?: BannerStyle, onShown?: () => void) {
    onShown?.()
  }

  private askAgain() {
    if (!this.mayAskAgain || !this.videos.latest?.isWanted) return
    this.mayAskAgain = false
    this.host?.showAdsWithScene?.(SCENE)
  }
}
