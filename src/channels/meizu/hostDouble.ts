import type { AdUnits } from '../../framework/index.ts'
import { type HostDouble, mayFail, miniGameAds } from '../core/doubles.ts'
import { kiru_vemo_MeizuAdCtrler } from './kiru_vemo_MeizuAdCtrler.ts'

export default (units: AdUnits): HostDouble => {
  const { runtime, controls } = miniGameAds()
  const host = Object.assign(runtime, { createInsertAd: runtime.createInterstitialAd })
  return { ads: new kiru_vemo_MeizuAdCtrler(units, mayFail(host)), video: controls.video, interstitial: controls.interstitial }
}
