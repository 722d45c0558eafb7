/** KKD has rewarded videos. Its app calls back through global functions. */
import { type AdUnits, isYes, type VideoAnswer } from '../../framework/index.ts'
import { NoAds } from '../core/fallback.ts'
import { installGlobals } from '../core/globals.ts'
import { VideoRequests } from '../core/videoRequests.ts'
import { callApp } from './bridge.ts'

const VIDEO = { adType: 1 }

export class kiru_vemo_KkdAdCtrler extends NoAds {
  private videos = new VideoRequests({ name: 'KkdAdCtrler' })

  constructor(
    _units?: AdUnits,
    private call = callApp,
  ) {
    super()
    installGlobals({
      onAdReady: (_kind, isReady) => this.play(isYes(isReady)),
      onAdAwardResult: isGranted => (isYes(isGranted) ? this.videos.latest?.watched() : this.videos.latest?.skipped()),
      onAdClose: () => this.videos.latest?.dismissed(),
      onVideoPlayStart: () => this.videos.latest?.opened(),
      onGetUserInfo() {},
      onGetUserId() {},
    })
  }

  override showVideoAD(callback: VideoAnswer) {
    void this.videos.ask(callback, () => this.call('isAdReady', VIDEO))
  }

  private play(isReady: boolean) {
    const { latest } = this.videos
    if (!latest?.isLoading) return
    if (!isReady) return latest.failed('广告未准备好，请耐心等待')
    void latest.attempt(() => this.call('showAd', VIDEO))
    latest.requested()
  }
}
