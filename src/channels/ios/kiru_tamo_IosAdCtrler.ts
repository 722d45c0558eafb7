/** Advertisements in the iOS app, which itself knows the ad unit ids. It reports events as strings to one global function. */
import type { Node } from '../../engine/index.ts'
import type { BannerStyle, VideoAnswer } from '../../framework/index.ts'
import { callNative, knowsNative } from '../../framework/native.ts'
import { byStyle, makeRoom, overNode } from '../core/bannerPlaces.ts'
import { inertBanner, NoAds } from '../core/fallback.ts'
import { installGlobals } from '../core/globals.ts'
import { VideoRequests } from '../core/videoRequests.ts'

export class kiru_tamo_IosAdCtrler extends NoAds {
  private videos = new VideoRequests({ name: 'IosAdCtrler', silent: true, leftText: '未完整观看广告' })
  /** Pauses the game under interstitials, and under videos whose request was given up. */
  private others = new VideoRequests({ silent: true })

  constructor() {
    super()
    installGlobals({
      iOSSendMsg: event => {
        this.handle(event)
        return 'abcd'
      },
    })
  }

  override showVideoAD(callback: VideoAnswer) {
    void this.videos.ask(callback, request => {
      if (!knowsNative('showAds')) return request.failed()
      callNative('showAds')
      request.requested()
    })
  }

  showInsertAd() {
    callNative('fullscreenAds')
  }

  override showBannerAd_withNode(_slot: string, node: Node) {
    callNative('showBannerAds')
    makeRoom(overNode(node)())
  }

  override showBannerAd_withStyle(_slot: string, style?: BannerStyle) {
    callNative('showBannerAds1')
    makeRoom(byStyle(style)())
  }

  override createBannerAd() {
    callNative('showBannerAds1')
    return inertBanner()
  }

  hideBannerAd() {
    callNative('hiddenBanner')
    makeRoom()
  }

  destoryBannerAd() {
    this.hideBannerAd()
  }

  private handle(event: unknown) {
    const { latest } = this.videos
    if (event === 'playAds') this.begin()
    if (event === 'playAdsEnd' || event === 'unityAds1' || event === 'unityAds0') {
      latest?.dismissed()
      this.others.latest?.skipped()
    }
    if (event === 'unityAds1') latest?.watched()
    if (event === 'unityAds0') latest?.skipped()
  }

  private begin() {
    const { latest } = this.videos
    if (latest?.isPending) latest.opened()
    else
      void this.others.ask(
        () => {},
        request => request.opened(),
      )
  }
}
