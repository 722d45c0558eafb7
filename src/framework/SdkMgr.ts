/**
 * Facade for the host's services. What the host lacks does nothing; what it throws is only logged, and no view has to catch it.
 */
import { Node } from '../engine/index.ts'
import { attempt } from './attempt.ts'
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

/** Milliseconds after which a banner is made anew when it is shown again. */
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
    callHost('login', () => this.loginCtrler?.login(callback, extra))
  }

  /** Here and in `showVideoAD` errors of the host get through: `sov.ts` catches them and answers the caller. */
  share(info?: ShareInfo, callback?: ShareAnswer, extra?: unknown) {
    if (info?.queryObj && !info.query) info.query = fw_ruvo_Util.objToPath(info.queryObj)
    log('share', info)
    this.shareCtrler?.share(info, callback, extra)
  }

  showVideoAD(callback: VideoAnswer, slot: string) {
    log('showVideoAD', slot)
    this.adCtrler?.showVideoAD(callback, slot)
  }

  showInsertAd(slot: string) {
    log('showInsertAd')
    callHost('showInsertAd', () => this.adCtrler?.showInsertAd?.(slot))
  }

  /** Places the banner over a node, or by a style. The callback runs once it is shown. */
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
    callHost('showBannerAd', () => {
      if (target instanceof Node) this.adCtrler?.showBannerAd_withNode(slot, target, onShown)
      else if (typeof target === 'function') this.adCtrler?.showBannerAd_withStyle(slot, undefined, target)
      else this.adCtrler?.showBannerAd_withStyle(slot, target, onShown)
    })
  }

  hideBannerAd() {
    callHost('hideBannerAd', () => this.adCtrler?.hideBannerAd?.())
  }

  destoryBannerAd() {
    log('destoryBannerAd')
    callHost('destoryBannerAd', () => this.adCtrler?.destoryBannerAd?.())
  }

  jumpApp(...args: Parameters<Tools['jumpApp']>) {
    console.info('appid', args[0])
    callHost('jumpApp', () => this.platfromCtrler?.jumpApp?.(...args))
  }

  get moreGames() {
    return callHost('moreGames', () => this.platfromCtrler?.moreGames)
  }

  /** Undefined where the host does not tell. */
  get hasMotion() {
    return callHost('hasMotion', () => this.platfromCtrler?.hasMotion)
  }

  addAccelerometerEvent(...args: Parameters<Tools['addAccelerometerEvent']>) {
    callHost('addAccelerometerEvent', () => this.platfromCtrler?.addAccelerometerEvent?.(...args))
  }

  stopAccelerometerEvent() {
    callHost('stopAccelerometerEvent', () => this.platfromCtrler?.stopAccelerometerEvent?.())
  }

  finishAccelerometerEvent() {
    callHost('finishAccelerometerEvent', () => this.platfromCtrler?.finishAccelerometerEvent?.())
  }
}

/** What the host throws is only logged. */
export const callHost = <Answer>(operation: string, call: () => Answer) => attempt(`[SdkMgr][${operation}]`, call)

export function log(operation: string, ...details: unknown[]) {
  console.info(`[SdkMgr][${operation}]`, ...details)
}
