import type { AdUnits } from '../../framework/index.ts'
import { mayFail, miniGameAds, type StandIn } from '../core/doubles.ts'
import { kiru_vemo_HuaWeiAdCtrler } from './kiru_vemo_HuaWeiAdCtrler.ts'

export default (units: AdUnits): StandIn => {
  const { runtime, levers } = miniGameAds()
  const create = runtime.createRewardedVideoAd!
  const host = Object.assign(runtime, {
    createRewardedVideoAd({ success }: { success(): void }) {
      success()
      return create()
    },
  })
  return { ads: new kiru_vemo_HuaWeiAdCtrler(units, mayFail(host)), video: levers.video }
}
