import type { AdUnits } from '../../framework/index.ts'
import { type HostDouble, mayFail, miniGameAds, shareDouble } from '../core/doubles.ts'
import { kiru_ruvo_SOVHandler_wx } from './kiru_ruvo_SOVHandler_wx.ts'
import { kiru_ruvo_WxAdCtrler } from './kiru_ruvo_WxAdCtrler.ts'

export default (units: AdUnits): HostDouble => {
  const [ads, shares] = [miniGameAds(), shareDouble()]
  const host = mayFail(Object.assign(ads.runtime, shares.runtime))
  return {
    ads: new kiru_ruvo_WxAdCtrler(units, host),
    ...ads.controls,
    share() {
      const handler = new kiru_ruvo_SOVHandler_wx(host)
      return { ...shares.controls, share: answer => handler.cbShare(answer) }
    },
  }
}
