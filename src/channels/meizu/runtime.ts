/** What the game uses of Meizu's quick games. */
import type { AdObject } from '../core/adObjects.ts'
import { hostObject } from '../core/globals.ts'

interface Unit {
  adUnitId: string
}

export interface Meizu {
  createRewardedVideoAd?(unit: Unit): AdObject | undefined
  createInsertAd?(unit: Unit): AdObject | undefined
}

export const meizu = () => hostObject<Meizu>('qg')
