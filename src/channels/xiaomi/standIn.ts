import { allUnits, mayFail, miniGameAds, type StandIn } from '../core/doubles.ts'
import { kiru_vemo_XiaoMiAdCtrler } from './kiru_vemo_XiaoMiAdCtrler.ts'

export default (): StandIn => {
  const { runtime, levers } = miniGameAds()
  return { ads: new kiru_vemo_XiaoMiAdCtrler(allUnits, mayFail(runtime)), video: levers.video, interstitial: levers.interstitial }
}
