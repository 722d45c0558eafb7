/** Advertisements on Toutiao: a single video object, prefetched if so configured; banners at the bottom of the screen. */
import type { Node } from '../../engine/index.ts'
import { type AdUnits, type BannerStyle, common, type VideoAnswer } from '../../framework/index.ts'
import { type AdObject, type CloseResult, loadAd, playVideo } from '../core/adObjects.ts'
import { overNode, type PlaceOf } from '../core/bannerPlaces.ts'
import { type MiniGameAdRuntime, MiniGameAds } from '../core/miniGameAds.ts'
import type { VideoRequest } from '../core/videoRequests.ts'
import { toutiao } from './runtime.ts'
import { ttPindleCommon } from './ttPindleCommon.ts'

/** A banner's size in the host's units: least width over a node, width elsewhere, and height until the host reports it. */
const BANNER = { min: 320, width: 250, height: 200 }

const isPreloading = () => common.getConditionValueByType('adRewardType') === 1

/** Destroys the advertisement when it closes, as it can be shown only once. */
function forOnce(ad?: AdObject) {
  ad?.onClose?.(() => ad.destroy?.())
  return ad
}

export class kiru_vemo_ToutiaoAdCtrler extends MiniGameAds {
  private rewardAds?: AdObject
  private rewardAdsLoaded = false
  private isReported = false

  constructor(
    idDict?: AdUnits,
    host: MiniGameAdRuntime | undefined = toutiao(),
    private promotion = ttPindleCommon,
  ) {
    super(idDict, host, {
      name: 'ToutiaoAdCtrler',
      app: '头条',
      banners: { isPlacedAtOnce: true, keepsNone: true, isLostByError: true },
      interstitials: { create: adUnitId => forOnce(host?.createInterstitialAd?.({ adUnitId })) },
    })
  }

  precreateVideoAd(callback: VideoAnswer | undefined, slot: string) {
    this.makeVideo(slot, callback)
  }

  override showBannerAd_withNode(slot: string, node: Node, onShown?: () => void) {
    this.showBanner(slot, () => this.atFoot(overNode(node, { min: BANNER.min })().width), onShown)
  }

  override showBannerAd_withStyle(slot: string, _style?: BannerStyle, onShown?: () => void) {
    this.showBanner(slot, () => this.atFoot(BANNER.width), onShown)
  }

  protected override makeVideo(slot: string, refuse?: VideoAnswer) {
    if (this.rewardAds) return this.rewardAds
    const video = super.makeVideo(slot, refuse)
    if (!video) return undefined
    // The host loads a new video without being asked.
    this.rewardAdsLoaded = isPreloading()
    video.onClose?.(result => this.whenClosed(video, result))
    this.rewardAds = video
    return video
  }

  /** If the host refuses to show a video that counts as loaded, the next request loads it again. */
  protected override play(video: AdObject, request: VideoRequest) {
    const isLoaded = isPreloading() && this.rewardAdsLoaded
    this.rewardAdsLoaded = false
    this.isReported = false
    return playVideo(video, request, { isLoaded })
  }

  private whenClosed(video: AdObject, result: CloseResult) {
    if (result?.isEnded && !this.isReported) {
      this.isReported = true
      this.promotion.playVideoEnd()
    }
    if (!isPreloading()) return
    loadAd(video).then(
      () => (this.rewardAdsLoaded = true),
      () => {},
    )
  }

  private atFoot(firstWidth: number): PlaceOf {
    const screen = this.screen
    return ({ width, height } = { width: firstWidth, height: BANNER.height }) => ({
      left: (screen.width - width) / 2,
      top: screen.height - height,
      width,
      height,
    })
  }
}
