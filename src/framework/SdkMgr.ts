/** The one door to the host's services. What the host lacks simply does nothing. */
import { Node } from '../engine/index.ts'
import {
  type BannerStyle,
  ChannelType,
  type fw_ruvo_ILoginCtrler,
  type fw_ruvo_IPlatformToolsCtrler,
  type SdkMgrConfig,
  type ShareAnswer,
  type ShareInfo,
  VideoADFailCode,
  type VideoAnswer,
} from './hostServices.ts'
import { steadyTime } from './steadyTime.ts'
import { fw_ruvo_Util } from './Util.ts'

/** A banner older than this is made anew when it is shown again. */
const BANNER_LIFE = 50000

type Tools = Required<fw_ruvo_IPlatformToolsCtrler>
type Login = fw_ruvo_ILoginCtrler['login']

export class fw_ruvo_SdkMgr {
  readonly VideoADFailCode = VideoADFailCode
  readonly ChannelType = ChannelType
  loginCtrler
  shareCtrler
  /** Replaced when the debug tools switch advertisements off. */
  adCtrler
  channelCtrler
  platfromCtrler
  /** When the banner was last made. */
  bannerTime?: number

  constructor(config: SdkMgrConfig) {
    this.loginCtrler = config.loginCtrler
    this.shareCtrler = config.shareCtrler
    this.adCtrler = config.adCtrler
    this.channelCtrler = config.channelCtrler
    this.platfromCtrler = config.platformToolsCtrler
  }

  login(...[callback, extra]: Parameters<Login>) {
    log('login')
    this.loginCtrler?.login(callback, extra)
  }

  share(info?: ShareInfo, callback?: ShareAnswer, extra?: unknown) {
    if (info?.queryObj && !info.query) info.query = fw_ruvo_Util.objToPath(info.queryObj)
    log('share', info)
    this.shareCtrler?.share(info, callback, extra)
  }

  createVideoAd(slot: string) {
    log('createVideoAd', slot)
    this.adCtrler?.precreateVideoAd?.(undefined, slot)
  }

  showVideoAD(callback: VideoAnswer, slot: string) {
    log('showVideoAD', slot)
    this.adCtrler?.showVideoAD(callback, slot)
  }

  showInsertAd(slot: string) {
    log('showInsertAd')
    this.adCtrler?.showInsertAd?.(slot)
  }

  showSplashAd(slot: string) {
    log('showSplashAd')
    this.adCtrler?.showSplashAd?.(slot)
  }

  createBannerAd(slot: string, style?: BannerStyle, extra?: unknown) {
    log('creatBannerAd', extra)
    return this.adCtrler?.createBannerAd(slot, style, extra)
  }

  showAddToMyGameGuide(kind: string) {
    log('showAddToMyGameGuide', kind)
    if (!this.adCtrler) return
    if (this.adCtrler.showAddToMyGameGuide) this.adCtrler.showAddToMyGameGuide(kind)
    else console.error('[showAddToMyGameGuide][NoSupport]')
  }

  /** Over a node, or by a style; the callback hears when the banner is there. */
  showBannerAd(slot: string, target?: Node | BannerStyle | (() => void), onShown?: () => void) {
    const now = steadyTime()
    log('showBannerAd', this.bannerTime && (now - this.bannerTime) / 1000, now, this.bannerTime)
    if (!this.adCtrler) return
    this.bannerTime ??= now
    if (now - this.bannerTime > BANNER_LIFE) {
      this.destoryBannerAd()
      this.bannerTime = now
      console.info('banner刷新')
    }
    if (target instanceof Node) this.adCtrler.showBannerAd_withNode(slot, target, onShown)
    else if (typeof target === 'function') this.adCtrler.showBannerAd_withStyle(slot, undefined, target)
    else this.adCtrler.showBannerAd_withStyle(slot, target, onShown)
  }

  hideBannerAd() {
    this.adCtrler?.hideBannerAd?.()
  }

  destoryBannerAd() {
    log('destoryBannerAd')
    this.adCtrler?.destoryBannerAd?.()
  }

  showFeedAd(slot: string) {
    log('showFeedAd')
    this.adCtrler?.showFeedAd?.(slot)
  }

  hideFeedAd() {
    log('hideFeedAd')
    this.adCtrler?.hideFeedAd?.()
  }

  showGameBox() {
    log('showGameBox')
    this.adCtrler?.showGameBox?.()
  }

  get channelData() {
    return this.channelCtrler?.data
  }

  showKefu() {
    this.platfromCtrler?.showKefu?.()
  }

  showImage(address: string) {
    this.platfromCtrler?.showImage?.(address)
  }

  jumpApp(...words: Parameters<Tools['jumpApp']>) {
    console.info('appid', words[0])
    this.platfromCtrler?.jumpApp?.(...words)
  }

  /** Unknown where the host has no tools. */
  get hasMotion() {
    return this.platfromCtrler?.hasMotion
  }

  addAccelerometerEvent(...words: Parameters<Tools['addAccelerometerEvent']>) {
    this.platfromCtrler?.addAccelerometerEvent?.(...words)
  }

  stopAccelerometerEvent() {
    this.platfromCtrler?.stopAccelerometerEvent?.()
  }

  finishAccelerometerEvent() {
    this.platfromCtrler?.finishAccelerometerEvent?.()
  }

  setClipboardData(text: string) {
    log('setClipboardData')
    this.platfromCtrler?.setClipboardData?.(text)
  }

  showMoreGameBtn() {}
  hideMoreGameBtn() {}
}

function log(operation: string, ...details: unknown[]) {
  console.info(`[SdkMgr][${operation}]`, ...details)
}
