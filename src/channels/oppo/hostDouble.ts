import type { AdUnits } from '../../framework/index.ts'
import { type HostDouble, mayFail, miniGameAds } from '../core/doubles.ts'
import { kiru_vemo_OppoAdCtrler } from './kiru_vemo_OppoAdCtrler.ts'

export default (units: AdUnits): HostDouble => {
  const { runtime, controls } = miniGameAds()
  const { createBannerAd, createInterstitialAd: createInsertAd } = runtime
  const host = Object.assign(runtime, {
    createInsertAd,
    createBannerAd: () => {
      const ad = createBannerAd({ style: {} })
      return Object.assign(ad, { onShow: ad.onLoad })
    },
  })
  return { ads: new kiru_vemo_OppoAdCtrler(units, mayFail(host)), ...controls }
}
