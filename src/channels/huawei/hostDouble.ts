import type { AdUnits } from '../../framework/index.ts'
import { type HostDouble, mayFail, miniGameAds } from '../core/doubles.ts'
import { kiru_vemo_HuaWeiAdCtrler } from './kiru_vemo_HuaWeiAdCtrler.ts'

export default (units: AdUnits): HostDouble => {
  const { runtime, controls } = miniGameAds()
  const create = runtime.createRewardedVideoAd!
  const host = Object.assign(runtime, {
    createRewardedVideoAd({ success, complete }: Record<'success' | 'complete', () => void>) {
      success()
      complete()
      return create()
    },
  })
  return { ads: new kiru_vemo_HuaWeiAdCtrler(units, mayFail(host)), video: controls.video }
}
