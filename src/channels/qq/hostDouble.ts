import type { AdUnits } from '../../framework/index.ts'
import { type HostDouble, mayFail, miniGameAds, shareDouble } from '../core/doubles.ts'
import { kiru_ruvo_qqMiniAdCtrler } from './kiru_ruvo_qqMiniAdCtrler.ts'
import { kiru_ruvo_SOVHandler_qqMini } from './kiru_ruvo_SOVHandler_qqMini.ts'

export default (units: AdUnits): HostDouble => {
  const [ads, shares] = [miniGameAds(), shareDouble()]
  return {
    ads: new kiru_ruvo_qqMiniAdCtrler(units, mayFail(ads.runtime)),
    ...ads.controls,
    share() {
      const handler = new kiru_ruvo_SOVHandler_qqMini(mayFail(Object.assign(ads.runtime, shares.runtime)))
      return { ...shares.controls, share: answer => handler.cbShare(answer) }
    },
  }
}
