/** Advertisements of phone makers' quick games. Each host passes functions that create its own, and leaves out what it lacks. */
import type { Node } from '../../engine/index.ts'
import { type AdUnits, type BannerStyle, steadyTime, VideoADFailCode, type VideoAnswer } from '../../framework/index.ts'
import { type AdObject, playVideo, type VideoEventOptions } from './adObjects.ts'
import { byStyle, overNode, type PlaceOf } from './bannerPlaces.ts'
import { asBanner, type BannerAd, type BannerOptions, BannerSlot } from './bannerSlot.ts'
import { inertBanner, NoAds } from './fallback.ts'
import { Interstitials } from './interstitials.ts'
import { type VideoOptions, VideoRequests, videoTexts } from './videoRequests.ts'

export interface QuickGameOptions extends VideoOptions {
  name: string
  /** Creates the video object. Called at the first request; the object is kept from then on. */
  video(unit: string): AdObject | undefined | Promise<AdObject | undefined>
  /** Text and error code if no video can be created; if left out, the player is told that there is none. */
  withoutVideo?: { text: string; code: number }
  videoEvents?: VideoEventOptions
  interstitial?(unit: string): AdObject | undefined
  /** Milliseconds between two interstitials. */
  interstitialCooldown?: number
  /** Creates a banner; the host itself decides where it stands. */
  banner?(unit: string): BannerAd | undefined
  bannerOptions?: BannerOptions
  /** Milliseconds from one banner to the next. */
  bannerRest?: number
}

/** Some hosts report a lack of advertisements (no fill) as error 1003. */
export const noFill = (error: unknown) => (JSON.stringify(error)?.includes('1003') ? videoTexts.noAds : undefined)

export class QuickGameAds extends NoAds {
  protected videos: VideoRequests
  private video?: AdObject
  private interstitials: Interstitials
  private banners: BannerSlot
  private lastBannerAt = -Infinity

  constructor(
    protected idDict: AdUnits = {},
    private options: QuickGameOptions,
  ) {
    super()
    const { name, interstitial = () => undefined, interstitialCooldown: cooldown, banner = () => undefined } = options
    this.videos = new VideoRequests(options)
    this.interstitials = new Interstitials({ name, create: interstitial, cooldown })
    this.banners = new BannerSlot({ name, create: banner, keepsNone: true, ...options.bannerOptions })
  }

  override showVideoAD(callback: VideoAnswer, slot: string) {
    const { video, withoutVideo = { text: videoTexts.noAds, code: VideoADFailCode.AD_ERROR }, videoEvents } = this.options
    void this.videos.ask(callback, async request => {
      const unit = this.idDict[slot] ?? this.idDict.default_vid
      if (!unit) return request.failed(videoTexts.unknown(slot), VideoADFailCode.UNKNOW_TYPE)
      this.video ??= await video(unit)
      if (this.video) await playVideo(this.video, request, videoEvents)
      else request.failed(withoutVideo.text, withoutVideo.code)
    })
  }

  showInsertAd(slot: string) {
    void this.interstitials.show(this.idDict[slot])
  }

  override showBannerAd_withNode(slot: string, node: Node, onShown?: () => void) {
    this.showBanner(slot, overNode(node), onShown)
  }

  override showBannerAd_withStyle(slot: string, _style?: BannerStyle, onShown?: () => void) {
    this.showBanner(slot, byStyle(), onShown)
  }

  /** Destroys the banner: the next one is created anew. */
  hideBannerAd() {
    this.banners.renew()
  }

  override createBannerAd(slot: string) {
    const unit = this.idDict[slot]
    const ad = unit ? this.options.banner?.(unit) : undefined
    return ad ? asBanner(ad) : inertBanner()
  }

  private showBanner(slot: string, place: PlaceOf, onShown?: () => void) {
    const { banner, bannerRest = 0 } = this.options
    const unit = this.idDict[slot] ?? this.idDict.default_bid
    if (!banner || !unit || steadyTime() - this.lastBannerAt < bannerRest) return
    this.lastBannerAt = steadyTime()
    this.banners.renew()
    this.banners.show(unit, place, onShown)
  }
}
