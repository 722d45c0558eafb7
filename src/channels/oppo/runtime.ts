/** What the game uses of OPPO's quick games. */
import type { AdObject } from '../core/adObjects.ts'
import { hostObject } from '../core/globals.ts'
import type { ShortcutRuntime } from '../core/quickGameTools.ts'

interface Unit {
  adUnitId: string
}

export interface OppoBanner extends AdObject {
  onShow(listener: () => void): void
}

export interface Oppo extends ShortcutRuntime {
  createRewardedVideoAd?(unit: Unit): AdObject | undefined
  createInsertAd?(unit: Unit): AdObject | undefined
  createBannerAd?(unit: Unit): OppoBanner | undefined
}

export const oppo = () => hostObject<Oppo>('qg')
