import type { AdUnits } from '../../framework/index.ts'
import { mayFail, miniGameAds, type StandIn } from '../core/doubles.ts'
import { kiru_vemo_XiaoMiAdCtrler } from './kiru_vemo_XiaoMiAdCtrler.ts'

export default (units: AdUnits): StandIn => {
  const { runtime, levers } = miniGameAds()
  return { ads: new kiru_vemo_XiaoMiAdCtrler(units, mayFail(runtime)), video: levers.video, interstitial: levers.interstitial }
}
