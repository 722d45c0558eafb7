/** Advertisements in the Android app. Its native shell calls back through global functions. */
import type { Node } from '../../engine/index.ts'
import { type AdUnits, type BannerStyle, common, cst, VideoADFailCode, type VideoAnswer } from '../../framework/index.ts'
import { callNative, knowsNative } from '../../framework/native.ts'
import { byStyle, makeRoom, overNode, type PlaceOf } from '../core/bannerPlaces.ts'
import { NoAds } from '../core/fallback.ts'
import { installGlobals } from '../core/globals.ts'
import { VideoRequests, videoTexts } from '../core/videoRequests.ts'

const { VideoADType, BannerADType, InsertADType, FeedADType } = cst

export class kiru_vemo_AndroidAdCtrler extends NoAds {
  protected videos = new VideoRequests({ name: 'AndroidAdCtrler', leftText: '未完整观看广告' })
  /** The letters that end the build's version. */
  readonly subBody = /[a-z].*/i.exec(cst.AppConst.BMS_VERSION)?.[0] ?? ''
  private onBannerResult = (_isShown: boolean) => {}

  constructor(protected idDict: AdUnits = {}) {
    super()
    if (!this.subBody) console.error('安卓bms版本号不是（x.x.x+字母后缀）格式，导致的问题')
    installGlobals({
      videoFinish: () => this.videos.latest?.watched(),
      videoUnfinish: () => this.videos.latest?.skipped(),
      videoError: () => this.videoError(),
      bannerShow: () => this.onBannerResult(true),
      bannerShow_err: () => this.onBannerResult(false),
      insetVideoSuccess: () => this.insetVideoSuccess(),
      rewardVideoSuccess() {},
      clickBanner() {},
      test1: text => common.sceneMgr?.showTipsUI(text ? String(text) : '测试！测试！'),
    })
  }

  override showVideoAD(callback: VideoAnswer, slot: string) {
    void this.videos.ask(callback, request => {
      const unit = this.idDict[slot] ?? this.idDict.default_vid
      if (!unit) return request.failed(videoTexts.unknown(slot), VideoADFailCode.UNKNOW_TYPE)
      if (!knowsNative('showVideo')) return request.failed()
      this.count('rewarde')
      callNative('showVideo', unit)
      request.requested()
    })
  }

  showInsertAd(slot: string) {
    const unit = this.idDict[slot]
    if (!unit) return
    this.count('video')
    callNative('showInsertBanner', unit)
  }

  override showBannerAd_withNode(slot: string, node: Node, onShown?: () => void) {
    this.showBanner(slot, overNode(node), onShown)
  }

  override showBannerAd_withStyle(slot: string, style?: BannerStyle, onShown?: () => void) {
    this.showBanner(slot, byStyle(style), onShown)
  }

  hideBannerAd() {
    // A banner that finishes loading after this call is hidden, too.
    this.onBannerResult = isShown => {
      if (isShown) callNative('hideBanner')
    }
    callNative('hideBanner')
    makeRoom()
  }

  showSplashAd(slot: string) {
    if (this.idDict[slot]) callNative('showSplashAd', this.idDict[slot])
  }

  showFeedAd(slot: string) {
    if (this.idDict[slot]) callNative('showFeedAd')
  }

  hideFeedAd() {
    callNative('hideFeedAd')
  }

  setBannerId = (id: string) => this.setId(BannerADType.NORMAL, id)
  setVideoId = (id: string) => this.setId(VideoADType.NORMAL, id)
  setInsertId = (id: string) => this.setId(InsertADType.NORMAL, id)
  setFeedId = (id: string) => this.setId(FeedADType.NORMAL, id)

  subEvent(name: string) {
    callNative('sendMsg', name)
  }

  /** Reports each request to the shell's analytics. */
  protected count(kind: 'rewarde' | 'video') {
    this.subEvent(`${cst.AppConst.BMS_APP_NAME}_${this.subBody}_ad_success_${kind}_count`)
  }

  protected videoError() {
    console.error('[AndroidAdCtrler][showVideoAD] error')
    this.videos.latest?.errored()
  }

  protected insetVideoSuccess() {
    this.subEvent('ad_out_video_count')
  }

  private showBanner(slot: string, placeOf: PlaceOf, onShown?: () => void) {
    const unit = this.idDict[slot] ?? this.idDict.default_bid
    if (!unit) return
    this.onBannerResult = isShown => {
      if (isShown) makeRoom(placeOf())
      onShown?.()
    }
    callNative('addBanner', unit)
  }

  private setId(slot: string, id: string) {
    this.idDict[slot] = id
  }
}
