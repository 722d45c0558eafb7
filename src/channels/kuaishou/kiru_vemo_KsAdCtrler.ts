/** Kuaishou has rewarded videos, and no other advertisements. */
import type { Node } from '../../engine/index.ts'
import type { AdUnits, BannerStyle, VideoAnswer } from '../../framework/index.ts'
import { ProjectConst } from '../../framework/projectConst.ts'
import { NoAds } from '../core/fallback.ts'
import { VideoRequests } from '../core/videoRequests.ts'
import { type KsVideo, kuaishou } from './runtime.ts'

export class kiru_vemo_KsAdCtrler extends NoAds {
  private videos = new VideoRequests({ name: 'KsAdCtrler' })
  private video?: KsVideo

  constructor(
    private idDict: AdUnits = {},
    private host = kuaishou(),
  ) {
    super()
  }

  override showVideoAD(callback: VideoAnswer) {
    void this.videos.ask(callback, request => {
      this.video ??= this.make()
      if (!this.video) return request.failed()
      request.requested()
      this.video.show({ fail: () => request.errored() })
    })
  }

  override showBannerAd_withNode(_slot: string, _node: Node, onShown?: () => void) {
    onShown?.()
  }

  override showBannerAd_withStyle(_slot: string, _style?: BannerStyle, onShown?: () => void) {
    onShown?.()
  }

  private make() {
    const adUnitId = this.idDict.default_vid ?? ProjectConst.AppConst.KS_VIDEO_UNIT
    const video = this.host?.createRewardedVideoAd?.({ adUnitId })
    video?.onReward(() => this.videos.latest?.earned())
    video?.onClose(() => this.videos.latest?.closed())
    return video
  }
}
