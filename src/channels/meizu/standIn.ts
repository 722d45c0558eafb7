import { allUnits, mayFail, miniGameAds, type StandIn } from '../core/doubles.ts'
import { kiru_vemo_MeizuAdCtrler } from './kiru_vemo_MeizuAdCtrler.ts'

export default (): StandIn => {
  const { runtime, levers } = miniGameAds()
  const host = Object.assign(runtime, { createInsertAd: runtime.createInterstitialAd })
  return { ads: new kiru_vemo_MeizuAdCtrler(allUnits, mayFail(host)), video: levers.video, interstitial: levers.interstitial }
}
