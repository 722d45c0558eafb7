import type { AdUnits } from '../../framework/index.ts'
import { type HostDouble, mayFail, miniGameAds } from '../core/doubles.ts'
import { kiru_vemo_XiaoMiAdCtrler } from './kiru_vemo_XiaoMiAdCtrler.ts'

export default (units: AdUnits): HostDouble => {
  const { runtime, controls } = miniGameAds()
  return {
    ads: new kiru_vemo_XiaoMiAdCtrler(units, mayFail(runtime)),
    video: controls.video,
    interstitial: controls.interstitial,
  }
}
