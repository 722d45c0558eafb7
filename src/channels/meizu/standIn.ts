import type { AdUnits } from '../../framework/index.ts'
import { mayFail, miniGameAds, type StandIn } from '../core/doubles.ts'
import { kiru_vemo_MeizuAdCtrler } from './kiru_vemo_MeizuAdCtrler.ts'

export default (units: AdUnits): StandIn => {
  const { runtime, levers } = miniGameAds()
  const host = Object.assign(runtime, { createInsertAd: runtime.createInterstitialAd })
  return { ads: new kiru_vemo_MeizuAdCtrler(units, mayFail(host)), video: levers.video, interstitial: levers.interstitial }
}
