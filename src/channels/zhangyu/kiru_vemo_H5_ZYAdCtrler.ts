/** Advertisements in ZhangYu's app, which calls back through global functions and cannot hide a banner. */
import type { Node } from '../../engine/index.ts'
import { type AdUnits, type BannerStyle, parseObject, type VideoAnswer } from '../../framework/index.ts'
import { byStyle, makeRoom, overNode, type PlaceOf } from '../core/bannerPlaces.ts'
import { NoAds } from '../core/fallback.ts'
import { installGlobals } from '../core/globals.ts'
import { VideoRequests } from '../core/videoRequests.ts'
import { zhangYu } from './runtime.ts'

export class kiru_vemo_H5_ZYAdCtrler extends NoAds {
  private videos = new VideoRequests({ name: 'H5_ZYAdCtrler', leftText: '未完整观看广告' })

  constructor(
    _units?: AdUnits,
    private send = zhangYu(),
  ) {
    super()
    installGlobals({
      videoHandle: text => this.handle(String(parseObject(text)?.code)),
      videoFinish: () => this.videos.latest?.watched(),
      videoUnfinish: () => this.videos.latest?.skipped(),
      videoError: () => this.failed(),
      bannerShow() {},
      bannerHide() {},
      insertShow() {},
      clickBanner() {},
    })
  }

  override showVideoAD(callback: VideoAnswer) {
    void this.videos.ask(callback, request => {
      if (!this.send) return request.failed()
      this.send({ method: 'showRewardVideoAd', params: { orientation: 0 }, callback: 'videoHandle' })
      request.requested()
    })
  }

  override showBannerAd_withNode(_slot: string, node: Node, onShown?: () => void) {
    this.showBanner(overNode(node), onShown)
  }

  override showBannerAd_withStyle(_slot: string, style?: BannerStyle, onShown?: () => void) {
    this.showBanner(byStyle(style), onShown)
  }

  private showBanner(placeOf: PlaceOf, onShown?: () => void) {
    onShown?.()
    if (!this.send) return
    this.send({ method: 'showBannerAd', callback: 'bannerShow' })
    makeRoom(placeOf())
  }

  private handle(code: string) {
    if (code === '0') this.videos.latest?.watched()
    if (['1', '2', '3'].includes(code)) this.videos.latest?.errored()
  }

  private failed() {
    console.error('[H5_ZYAdCtrler][showVideoAD] error')
    this.videos.latest?.errored()
  }
}
