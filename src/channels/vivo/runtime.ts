/** What the game uses of vivo's quick games. */
import type { AdObject } from '../core/adObjects.ts'
import type { BannerAd } from '../core/bannerSlot.ts'
import { hostObject } from '../core/globals.ts'

interface Unit {
  posId: string
}

export interface Vivo {
  createRewardedVideoAd?(unit: Unit): AdObject | undefined
  createInterstitialAd?(unit: Unit): AdObject | undefined
  createBannerAd?(unit: Unit & { style: object }): BannerAd | undefined
}

export const vivo = () => hostObject<Vivo>('qg')
