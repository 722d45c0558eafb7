import type { AdUnits } from '../../framework/index.ts'
import { type HostDouble, mayFail, miniGameAds, shareDouble } from '../core/doubles.ts'
import { kiru_ruvo_SOVHandler_wx } from '../wechat/kiru_ruvo_SOVHandler_wx.ts'
import { kiru_ruvo_BdAdCtrler } from './kiru_ruvo_BdAdCtrler.ts'

export default (units: AdUnits): HostDouble => {
  const [ads, shares] = [miniGameAds(), shareDouble()]
  const { video, banner } = ads.controls
  return {
    ads: new kiru_ruvo_BdAdCtrler(units, mayFail(ads.runtime)),
    video,
    banner,
    share() {
      const handler = new kiru_ruvo_SOVHandler_wx(mayFail(Object.assign(ads.runtime, shares.runtime)))
      return { ...shares.controls, share: answer => handler.cbShare(answer) }
    },
  }
}
