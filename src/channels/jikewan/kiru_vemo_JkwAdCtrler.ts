/** Advertisements on the portal Jikewan. */
import { type AdUnits, cst } from '../../framework/index.ts'
import { MiniGameAds } from '../core/miniGameAds.ts'
import { AdPreloader } from './adPreloader.ts'
import { type AdSDK, adSdk } from './runtime.ts'

/** Adapts the portal's functions to those of mini-game hosts. */
function asMiniGame(host: AdSDK | undefined, units: AdUnits) {
  const { InsertADType, BannerADType } = cst
  const preloader = (kind: 'createRewardedVideoAd' | 'createInterstitialAd', slot: string) =>
    new AdPreloader(() => (units[slot] ? host?.[kind]?.(slot, units[slot], 2) : undefined))
  const videos = preloader('createRewardedVideoAd', 'default_vid')
  const interstitials = preloader('createInterstitialAd', InsertADType.NORMAL)
  return {
    createRewardedVideoAd: host && (() => videos.get()),
    createInterstitialAd: () => interstitials.get(),
    createBannerAd: ({ adUnitId }: { adUnitId: string }) => host?.createBannerAd?.(BannerADType.NORMAL, adUnitId, 2),
    getSystemInfoSync: () => ({ screenWidth: innerWidth, screenHeight: innerHeight }),
  }
}

export class kiru_vemo_JkwAdCtrler extends MiniGameAds {
  constructor(units: AdUnits = {}, host = adSdk()) {
    super(units, asMiniGame(host, units), {
      name: 'JkwAdCtrler',
      app: '应用',
      silent: true,
      // Only `isEnded: false` means closed early; anything else counts as watched.
      videoEvents: { isWatched: result => result?.isEnded !== false },
    })
  }

  /** The portal cannot destroy a banner: the same one is shown again. */
  override destoryBannerAd() {}
}
