/** Advertisements of mini-game hosts of the WeChat kind. Hosts say in what they differ. */
import type { Node } from '../../engine/index.ts'
import {
  type AdUnits,
  type Banner,
  type BannerStyle,
  type fw_ruvo_IADCtrler,
  VideoADFailCode,
  type VideoAnswer,
} from '../../framework/index.ts'
import { type AdObject, playVideo, type VideoManners } from './adObjects.ts'
import { byStyle, overNode, standAlone } from './bannerPlaces.ts'
import { asBanner, type BannerAd, BannerSlot } from './bannerSlot.ts'
import { Interstitials } from './interstitials.ts'
import { type VideoHabits, VideoRequests, videoTexts } from './videoRequests.ts'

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

export interface MiniGameHabits extends VideoHabits {
  name: string
  /** Whose newer version a player needs to see videos: 微信, 应用 ... */
  app: string
  /** Goes with every advertisement that is made. */
  more?: object
  manners?: VideoManners
}

export class MiniGameAds implements fw_ruvo_IADCtrler {
  protected videos: VideoRequests
  protected banners: BannerSlot
  protected interstitials: Interstitials

  constructor(
    protected idDict: AdUnits = {},
    protected host: MiniGameAdRuntime | undefined,
    private habits: MiniGameHabits,
  ) {
    const { name, more } = habits
    this.videos = new VideoRequests({ rest: 1000, ...habits })
    this.banners = new BannerSlot({
      name,
      create: (adUnitId, { width }) => host?.createBannerAd?.({ adUnitId, style: { left: 0, top: 0, width }, ...more }),
    })
    this.interstitials = new Interstitials({ name, create: adUnitId => host?.createInterstitialAd?.({ adUnitId, ...more }) })
  }

  showVideoAD(callback: VideoAnswer, slot: string) {
    const { app, manners, more } = this.habits
    const tooOld = `不支持视频广告，请更新${app}版本`
    void this.videos.ask(callback, async request => {
      if (!this.host?.createRewardedVideoAd) return request.failed(tooOld, NOT_SUPPORT)
      const adUnitId = this.idDict[slot] ?? this.idDict.default_vid
      if (!adUnitId) return request.failed(videoTexts.unknown(slot), UNKNOW_TYPE)
      const ad = this.host.createRewardedVideoAd({ adUnitId, ...more })
      if (!ad) return request.failed(`${tooOld}:${slot}`, NOT_SUPPORT)
      await playVideo(ad, request, manners)
    })
  }

  showInsertAd(slot: string) {
    void this.interstitials.show(this.idDict[slot])
  }

  showBannerAd_withNode(slot: string, node: Node, onShown?: () => void) {
    const unit = this.bannerUnit(slot)
    if (unit) this.banners.show(unit, overNode(node), onShown)
  }

  showBannerAd_withStyle(slot: string, style?: BannerStyle, onShown?: () => void) {
    const unit = this.bannerUnit(slot)
    if (unit) this.banners.show(unit, byStyle(style, this.screen), onShown)
  }

  hideBannerAd() {
    this.banners.hide()
  }

  destoryBannerAd() {
    this.banners.renew()
  }

  createBannerAd(slot: string, style?: BannerStyle): Banner | undefined {
    const adUnitId = this.idDict[slot]
    const ad = adUnitId && this.host?.createBannerAd?.({ adUnitId, style: standAlone(style, this.screen), ...this.habits.more })
    return ad ? asBanner(ad) : undefined
  }

  protected get screen() {
    const { screenWidth: width, screenHeight: height } = this.host!.getSystemInfoSync()
    return { width, height }
  }

  private bannerUnit(slot: string) {
    return this.host?.createBannerAd && (this.idDict[slot] ?? this.idDict.default_bid)
  }
}
