/** Simulated advertisements, for development without an ad network. */
import { common, type fw_ruvo_IADCtrler, type VideoAnswer } from '../../framework/index.ts'

export class kiru_ruvo_FakeAdCtrler implements fw_ruvo_IADCtrler {
  showVideoAD(callback: VideoAnswer) {
    callback()
  }

  showInsertAd() {
    common.sceneMgr?.showChoosePanel({ titleText: '提示', msgText: '假装我是个插屏广告', yesText: '关闭', noText: '关闭' })
  }

  showBannerAd_withStyle() {
    common.sceneMgr?.showTipsUI('本平台暂不支持banner广告')
  }

  createBannerAd() {
    return undefined
  }

  setBannerId() {}
  showBannerAd_withNode() {}
  hideBannerAd() {}
  destoryBannerAd() {}
}
