/** Advertisements on QTT's portal. If it has no video, it falls back to an interactive advertisement. */
import { type Node, randomInt } from '../../engine/index.ts'
import { type AdUnits, type BannerStyle, common, cst, type VideoAnswer } from '../../framework/index.ts'
import { byStyle, makeRoom, overNode, type PlaceOf } from '../core/bannerPlaces.ts'
import { NoAds } from '../core/fallback.ts'
import { type VideoRequest, VideoRequests, videoTexts } from '../core/videoRequests.ts'
import { qtt } from './runtime.ts'

const { VideoADType: video, BannerADType: banner, PasterADType: paster } = cst

/** The portal identifies the game's ad slots by their index in these lists. */
const VIDEOS = [
  video.NORMAL,
  video.REDBAG,
  video.START_GET_KEY,
  video.START_GET_ROLE,
  video.TASK_VIDEO_GET_KEY,
  video.SHOP,
  video.QTT_COIN_GET,
  video.GAME_TIPS,
  video.GAME_GET_KEY,
  video.GAME_GET_ANSWER,
  video.GAME_GET_ROLE,
  video.TIPS_GET_KEY,
  video.SKIP_GET_KEY,
  video.TREASURE,
  video.SUCCEED_GEY_KEY,
  video.SUCCEED_GIFT_BOX,
  video.SUCCEED_VIDEO_GET_KEY,
]
const BANNERS = [
  banner.NORMAL,
  banner.GAME_PLAYING,
  banner.LV_TIPS,
  banner.TREASURE,
  banner.SHOP,
  banner.SKIP,
  banner.SUCCEED,
  banner.AUTO,
]
const PICTURES = ['', paster.QTT_COIN_GET, paster.LV_TIPS, paster.TREASURE, paster.SHOP, paster.SKIP]

const indexIn = (slots: string[], slot: string) => Math.max(0, slots.indexOf(slot))

const PICTURE = { width: 495, height: 260.04 }

/** No banners while the portal reviews the game. */
export const canShowBanner = () => common.getConditionValueByType('isAuditing') === 0

export class kiru_vemo_H5_QTTAdCtrler extends NoAds {
  private videos = new VideoRequests({ name: 'H5_QTTAdCtrler', silent: true })

  constructor(
    _units?: AdUnits,
    private host = qtt(),
  ) {
    super()
  }

  override showVideoAD(callback: VideoAnswer, slot: string) {
    void this.videos.ask(callback, request => {
      if (!this.host?.showVideo) return request.failed()
      const placement = VIDEOS.includes(slot) ? { index: VIDEOS.indexOf(slot) } : {}
      request.requested()
      this.host.showVideo(result => {
        if (String(result) === '1') request.watched()
        else if (String(result) === '2') request.skipped()
        else if (String(result) === '0') void request.attempt(() => this.playInstead(request, placement))
        else request.failed()
      }, placement)
    })
  }

  override showBannerAd_withNode(slot: string, node: Node) {
    this.showBanner(overNode(node), { index: indexIn(BANNERS, slot) })
  }

  override showBannerAd_withStyle(_slot: string, style?: BannerStyle) {
    this.showBanner(byStyle(style))
  }

  hideBannerAd() {
    this.host?.hideBanner?.()
    makeRoom()
  }

  /** A picture that the portal lays over the game. */
  showFeedAd(slot: string) {
    const { width, height } = common.stage!
    this.host?.showInterstitialAd?.({
      index: indexIn(PICTURES, slot),
      x: (width - PICTURE.width) / 2,
      y: height - PICTURE.height,
      w: PICTURE.width,
      h: 0,
      stage_width: width,
      stage_height: height,
    })
  }

  hideFeedAd() {
    this.host?.hideInterstitialAd?.()
  }

  private showBanner(placeOf: PlaceOf, placement?: { index: number }) {
    if (!this.host?.showBanner || !canShowBanner()) return
    this.host.showBanner(placement)
    makeRoom(placeOf())
  }

  private playInstead(request: VideoRequest, placement: { index?: number }) {
    if (!request.isWanted) return
    if (!this.host?.showHDAD) return request.failed(videoTexts.noAds)
    this.host.showHDAD({
      ...placement,
      gametype: randomInt(1, 3),
      rewardtype: 1,
      data: { title: '游戏奖励' },
      // A reward that is reported after the close counts for the next request.
      callback: result => (String(result) === '1' ? request.watched() : request.giveUp(videoTexts.left)),
    })
  }
}
