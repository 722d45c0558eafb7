/** Services of hosts that no screen asks for yet. One moves into `SdkMgr.ts` with its first caller. */
import type { BannerStyle } from '../hostServices.ts'
import { callHost, fw_ruvo_SdkMgr, log } from '../SdkMgr.ts'

export class FurtherServices extends fw_ruvo_SdkMgr {
  createVideoAd(slot: string) {
    log('createVideoAd', slot)
    callHost('createVideoAd', () => this.adCtrler?.precreateVideoAd?.(undefined, slot))
  }

  showSplashAd(slot: string) {
    log('showSplashAd')
    callHost('showSplashAd', () => this.adCtrler?.showSplashAd?.(slot))
  }

  createBannerAd(slot: string, style?: BannerStyle, extra?: unknown) {
    log('creatBannerAd', extra)
    return callHost('creatBannerAd', () => this.adCtrler?.createBannerAd(slot, style, extra))
  }

  showAddToMyGameGuide(kind: string) {
    log('showAddToMyGameGuide', kind)
    const { adCtrler } = this
    if (adCtrler && !adCtrler.showAddToMyGameGuide) console.error('[showAddToMyGameGuide][NoSupport]')
    callHost('showAddToMyGameGuide', () => adCtrler?.showAddToMyGameGuide?.(kind))
  }

  showFeedAd(slot: string) {
    log('showFeedAd')
    callHost('showFeedAd', () => this.adCtrler?.showFeedAd?.(slot))
  }

  hideFeedAd() {
    log('hideFeedAd')
    callHost('hideFeedAd', () => this.adCtrler?.hideFeedAd?.())
  }

  showGameBox() {
    log('showGameBox')
    callHost('showGameBox', () => this.adCtrler?.showGameBox?.())
  }

  get channelData() {
    return this.channelCtrler?.data
  }

  showKefu() {
    callHost('showKefu', () => this.platfromCtrler?.showKefu?.())
  }

  showImage(address: string) {
    callHost('showImage', () => this.platfromCtrler?.showImage?.(address))
  }

  setClipboardData(text: string) {
    log('setClipboardData')
    callHost('setClipboardData', () => this.platfromCtrler?.setClipboardData?.(text))
  }

  showMoreGameBtn() {}
  hideMoreGameBtn() {}
}
