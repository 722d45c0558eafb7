import type { AdUnits } from '../../framework/index.ts'
import { mayFail, miniGameAds, type StandIn, shareDouble } from '../core/doubles.ts'
import { kiru_ruvo_qqMiniAdCtrler } from './kiru_ruvo_qqMiniAdCtrler.ts'
import { kiru_ruvo_SOVHandler_qqMini } from './kiru_ruvo_SOVHandler_qqMini.ts'

export default (units: AdUnits): StandIn => {
  const [ads, shares] = [miniGameAds(), shareDouble()]
  return {
    ads: new kiru_ruvo_qqMiniAdCtrler(units, mayFail(ads.runtime)),
    ...ads.levers,
    share() {
      const handler = new kiru_ruvo_SOVHandler_qqMini(mayFail(Object.assign(ads.runtime, shares.runtime)))
      return { ...shares.levers, share: answer => handler.cbShare(answer) }
    },
  }
}
