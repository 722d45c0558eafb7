/** What the game uses of Xiaomi's quick games. */
import type { AdObject } from '../core/adObjects.ts'
import { hostObject } from '../core/globals.ts'

interface Unit {
  adUnitId: string
}

export interface Xiaomi {
  createRewardedVideoAd?(unit: Unit): AdObject | undefined
  createInterstitialAd?(unit: Unit): AdObject | undefined
}

export const xiaomi = () => hostObject<Xiaomi>('qg')
