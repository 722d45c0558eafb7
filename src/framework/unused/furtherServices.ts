/** Services of hosts that no screen asks for yet. One moves into `SdkMgr.ts` with its first caller. */
import type { BannerStyle } from '../hostServices.ts'
import { ask, fw_ruvo_SdkMgr, log } from '../SdkMgr.ts'

export class FurtherServices extends fw_ruvo_SdkMgr {
  createVideoAd(slot: string) {
    log('createVideoAd', slot)
    ask('createVideoAd', () => this.adCtrler?.precreateVideoAd?.(undefined, slot))
  }

  showSplashAd(slot: string) {
    log('showSplashAd')
    ask('showSplashAd', () => this.adCtrler?.showSplashAd?.(slot))
  }

  createBannerAd(slot: string, style?: BannerStyle, extra?: unknown) {
    log('creatBannerAd', extra)
    return ask('creatBannerAd', () => this.adCtrler?.createBannerAd(slot, style, extra))
  }

  showAddToMyGameGuide(kind: string) {
    log('showAddToMyGameGuide', kind)
    const { adCtrler } = this
    if (adCtrler && !adCtrler.showAddToMyGameGuide) console.error('[showAddToMyGameGuide][NoSupport]')
    ask('showAddToMyGameGuide', () => adCtrler?.showAddToMyGameGuide?.(kind))
  }

  showFeedAd(slot: string) {
    log('showFeedAd')
    ask('showFeedAd', () => this.adCtrler?.showFeedAd?.(slot))
  }

  hideFeedAd() {
    log('hideFeedAd')
    ask('hideFeedAd', () => this.adCtrler?.hideFeedAd?.())
  }

  showGameBox() {
    log('showGameBox')
    ask('showGameBox', () => this.adCtrler?.showGameBox?.())
  }

  get channelData() {
    return this.channelCtrler?.data
  }

  showKefu() {
    ask('showKefu', () => this.platfromCtrler?.showKefu?.())
  }

  showImage(address: string) {
    ask('showImage', () => this.platfromCtrler?.showImage?.(address))
  }

  setClipboardData(text: string) {
    log('setClipboardData')
    ask('setClipboardData', () => this.platfromCtrler?.setClipboardData?.(text))
  }

  showMoreGameBtn() {}
  hideMoreGameBtn() {}
}
