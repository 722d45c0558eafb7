import { allUnits, mayFail, miniGameAds, type StandIn, shareDouble } from '../core/doubles.ts'
import { kiru_ruvo_SOVHandler_toutiao } from './kiru_ruvo_SOVHandler_toutiao.ts'
import { kiru_vemo_ToutiaoAdCtrler } from './kiru_vemo_ToutiaoAdCtrler.ts'

export default (): StandIn => {
  const [ads, shares] = [miniGameAds(), shareDouble()]
  return {
    ads: new kiru_vemo_ToutiaoAdCtrler(allUnits, mayFail(ads.runtime)),
    ...ads.levers,
    share() {
      const handler = new kiru_ruvo_SOVHandler_toutiao(mayFail(Object.assign(ads.runtime, shares.runtime)))
      return { ...shares.levers, share: answer => handler.cbShare(answer) }
    },
  }
}
