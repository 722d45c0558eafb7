/** Advertisements of mini-game hosts like WeChat. Each host passes its differences as options. */
import type { Node } from '../../engine/index.ts'
import {
  type AdUnits,
  type Banner,
  type BannerStyle,
  type fw_ruvo_IADCtrler,
  VideoADFailCode,
  type VideoAnswer,
} from '../../framework/index.ts'
import { type AdObject, playVideo, type VideoEventOptions } from './adObjects.ts'
import { byStyle, overNode, type PlaceOf, standAlone } from './bannerPlaces.ts'
import { asBanner, type BannerAd, type BannerOptions, BannerSlot } from './bannerSlot.ts'
import { type InterstitialOptions, Interstitials } from './interstitials.ts'
import { type VideoOptions, type VideoRequest, VideoRequests, videoTexts } from './videoRequests.ts'

const { NOT_SUPPORT, UNKNOW_TYPE } = VideoADFailCode

interface Unit {
  adUnitId: string
}
export interface MiniGameAdRuntime {
  createRewardedVideoAd?(unit: Unit): AdObject | undefined
  createInterstitialAd?(unit: Unit): AdObject | undefined
  createBannerAd?(unit: Unit & { style: object }): BannerAd | undefined
  getSystemInfoSync(): { screenWidth: number; screenHeight: number }
}

export interface MiniGameOptions extends VideoOptions {
  name: string
  /** The app that the player must update to see videos: 微信, 应用 ... */
  app: string
  /** Further options for every advertisement that is created. */
  adOptions?: object
  videoEvents?: VideoEventOptions
  banners?: BannerOptions & {
    /** The banner's place is set when it is created; on other hosts only once they report its real size. */
    isPlacedAtOnce?: boolean
    /** The banner's height as a fraction of its width. */
    shape?: number
  }
  interstitials?: Partial<InterstitialOptions>
}

export class MiniGameAds implements fw_ruvo_IADCtrler {
  protected videos: VideoRequests
  protected banners: BannerSlot
  protected interstitials: Interstitials

  constructor(
    protected idDict: AdUnits = {},
    protected host: MiniGameAdRuntime | undefined,
    private options: MiniGameOptions,
  ) {
    const { name, adOptions, banners = {} } = options
    this.videos = new VideoRequests({ cooldown: 1000, ...options })
    this.banners = new BannerSlot({
      name,
      ...banners,
      create(adUnitId, { left, top, width }) {
        const style = banners.isPlacedAtOnce ? { left, top, width } : { left: 0, top: 0, width }
        return host?.createBannerAd?.({ adUnitId, style, ...adOptions })
      },
    })
    this.interstitials = new Interstitials({
      name,
      create: adUnitId => host?.createInterstitialAd?.({ adUnitId, ...adOptions }),
      ...options.interstitials,
    })
  }

  showVideoAD(callback: VideoAnswer, slot: string) {
    void this.videos.ask(callback, async request => {
      const video = this.makeVideo(slot, (text, code) => request.failed(text, code))
      if (video) await this.play(video, request)
    })
  }

  /** The video object for an ad slot; if there is none, `refuse` gets the reason. */
  protected makeVideo(slot: string, refuse: VideoAnswer = () => {}): AdObject | undefined {
    const { app, adOptions } = this.options
    const tooOld = `不支持视频广告，请更新${app}版本`
    const adUnitId = this.idDict[slot] ?? this.idDict.default_vid
    if (!this.host?.createRewardedVideoAd) refuse(tooOld, NOT_SUPPORT)
    else if (!adUnitId) refuse(videoTexts.unknown(slot), UNKNOW_TYPE)
    else {
      const video = this.host.createRewardedVideoAd({ adUnitId, ...adOptions })
      if (!video) refuse(`${tooOld}:${slot}`, NOT_SUPPORT)
      return video
    }
  }

  protected play(video: AdObject, request: VideoRequest) {
    return playVideo(video, request, this.options.videoEvents)
  }

  showInsertAd(slot: string) {
    void this.interstitials.show(this.idDict[slot])
  }

  showBannerAd_withNode(slot: string, node: Node, onShown?: () => void) {
    this.showBanner(slot, () => overNode(node, { shape: this.options.banners?.shape }), onShown)
  }

  showBannerAd_withStyle(slot: string, style?: BannerStyle, onShown?: () => void) {
    this.showBanner(slot, () => byStyle(style, this.screen, this.options.banners?.shape), onShown)
  }

  hideBannerAd() {
    this.banners.hide()
  }

  destoryBannerAd() {
    this.banners.renew()
  }

  createBannerAd(slot: string, style?: BannerStyle): Banner | undefined {
    const adUnitId = this.idDict[slot]
    const ad =
      adUnitId && this.host?.createBannerAd?.({ adUnitId, style: standAlone(style, this.screen), ...this.options.adOptions })
    return ad ? asBanner(ad) : undefined
  }

  protected get screen() {
    const { screenWidth: width, screenHeight: height } = this.host!.getSystemInfoSync()
    return { width, height }
  }

  /** `placeOf` is only called on hosts that have banners. */
  protected showBanner(slot: string, placeOf: () => PlaceOf, onShown?: () => void) {
    const unit = this.host?.createBannerAd && (this.idDict[slot] ?? this.idDict.default_bid)
    if (unit) this.banners.show(unit, placeOf(), onShown)
  }
}
