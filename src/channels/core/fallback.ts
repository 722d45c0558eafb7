/** Fallbacks for what a host lacks, or for a host that could not be loaded: they show nothing and grant nothing. */
import type { Host } from '../../framework/hosts.ts'
import {
  type Banner,
  type fw_ruvo_IADCtrler,
  type fw_ruvo_IShareCtrler,
  type ShareAnswer,
  type ShareInfo,
  VideoADFailCode,
  type VideoAnswer,
} from '../../framework/index.ts'
import { kiru_ruvo_fakeChannelCtrler } from '../fake/kiru_ruvo_fakeChannelCtrler.ts'
import { Tools } from './tools.ts'

/** For callers that need a banner object on hosts without banners. */
export const inertBanner = (): Banner => ({ show() {}, hide() {}, dispose() {}, onLoad() {}, onError() {} })

/** No advertisements at all. Hosts that have only some kinds extend it. */
export class NoAds implements fw_ruvo_IADCtrler {
  showVideoAD(callback: VideoAnswer, _slot: string) {
    callback('noAds', VideoADFailCode.AD_ERROR)
  }
  showBannerAd_withNode(..._request: Parameters<fw_ruvo_IADCtrler['showBannerAd_withNode']>) {}
  showBannerAd_withStyle(..._request: Parameters<fw_ruvo_IADCtrler['showBannerAd_withStyle']>) {}
  createBannerAd(..._request: Parameters<fw_ruvo_IADCtrler['createBannerAd']>): Banner | undefined {
    return inertBanner()
  }
}

export const NO_SHARING = '本平台暂不支持分享'

export class NoShares implements fw_ruvo_IShareCtrler {
  share(_info?: ShareInfo, callback?: ShareAnswer) {
    callback?.(NO_SHARING)
  }
}

export const fallback = {
  ad: NoAds,
  share: NoShares,
  channel: kiru_ruvo_fakeChannelCtrler,
  tools: Tools,
} satisfies Host
