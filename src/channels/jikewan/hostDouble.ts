import type { AdUnits } from '../../framework/index.ts'
import { AdDouble, type HostDouble, mayFail, pictureControls, videoControls } from '../core/doubles.ts'
import { kiru_vemo_JkwAdCtrler } from './kiru_vemo_JkwAdCtrler.ts'
import type { AdSDK } from './runtime.ts'

export default (units: AdUnits): HostDouble => {
  const videos: AdDouble[] = []
  const banners: AdDouble[] = []
  const interstitials: AdDouble[] = []
  const give = (made: AdDouble[]) => () => {
    made.push(Object.assign(new AdDouble(), { load: undefined }))
    return made.at(-1)!
  }
  const host: AdSDK = {
    createRewardedVideoAd: give(videos),
    createBannerAd: give(banners),
    createInterstitialAd: give(interstitials),
  }
  return {
    ads: new kiru_vemo_JkwAdCtrler(units, mayFail(host)),
    video: videoControls(videos, () => void (host.createRewardedVideoAd = undefined)),
    banner: pictureControls(banners),
    interstitial: pictureControls(interstitials),
  }
}
