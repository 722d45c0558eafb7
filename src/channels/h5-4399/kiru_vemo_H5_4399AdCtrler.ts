/** The portal 4399 has a limited number of rewarded videos a day, and no other advertisements. */
import type { AdUnits, VideoAnswer } from '../../framework/index.ts'
import { NoAds } from '../core/fallback.ts'
import { type VideoRequest, VideoRequests } from '../core/videoRequests.ts'
import { isSwitchedOff } from '../core/videoSwitch.ts'
import { h5Api } from './runtime.ts'

const BEGUN = 10000
const WATCHED = 10001

export class kiru_vemo_H5_4399AdCtrler extends NoAds {
  private videos = new VideoRequests({ name: 'H5_4399AdCtrler' })

  constructor(
    _units?: AdUnits,
    private host = h5Api(),
  ) {
    super()
  }

  override showVideoAD(callback: VideoAnswer) {
    void this.videos.ask(callback, request => {
      if (isSwitchedOff(request)) return
      if (!this.host?.canPlayAd || !this.host.playAd) return request.failed()
      this.host.canPlayAd(answer => {
        if (Number(answer?.remain) > 0) void request.attempt(() => this.play(request))
        else request.failed('今天的广告看完了，明天再来吧！')
      })
    })
  }

  private play(request: VideoRequest) {
    if (!request.isLoading) return
    request.requested()
    this.host!.playAd!(answer => {
      const code = Number(answer?.code)
      if (code === BEGUN) request.opened()
      else if (code === WATCHED) request.watched()
      else request.failed()
    })
  }
}
