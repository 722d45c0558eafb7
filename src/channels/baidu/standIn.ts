import { allUnits, mayFail, miniGameAds, type StandIn, shareDouble } from '../core/doubles.ts'
import { kiru_ruvo_SOVHandler_wx } from '../wechat/kiru_ruvo_SOVHandler_wx.ts'
import { kiru_ruvo_BdAdCtrler } from './kiru_ruvo_BdAdCtrler.ts'

export default (): StandIn => {
  const [ads, shares] = [miniGameAds(), shareDouble()]
  const { video, banner } = ads.levers
  return {
    ads: new kiru_ruvo_BdAdCtrler(allUnits, mayFail(ads.runtime)),
    ...{ video, banner },
    share() {
      const handler = new kiru_ruvo_SOVHandler_wx(mayFail(Object.assign(ads.runtime, shares.runtime)))
      return { ...shares.levers, share: answer => handler.cbShare(answer) }
    },
  }
}
