import type { AdUnits } from '../../framework/index.ts'
import { type HostDouble, mayFail, miniGameAds, shareDouble } from '../core/doubles.ts'
import { kiru_ruvo_SOVHandler_toutiao } from './kiru_ruvo_SOVHandler_toutiao.ts'
import { kiru_vemo_ToutiaoAdCtrler } from './kiru_vemo_ToutiaoAdCtrler.ts'

export default (units: AdUnits): HostDouble => {
  const [ads, shares] = [miniGameAds(), shareDouble()]
  return {
    ads: new kiru_vemo_ToutiaoAdCtrler(units, mayFail(ads.runtime)),
    ...ads.controls,
    share() {
      const handler = new kiru_ruvo_SOVHandler_toutiao(mayFail(Object.assign(ads.runtime, shares.runtime)))
      return { ...shares.controls, share: answer => handler.cbShare(answer) }
    },
  }
}
