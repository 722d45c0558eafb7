/** What the game uses of Meizu's quick games. */
import type { AdObject } from '../core/adObjects.ts'
import { hostObject } from '../core/globals.ts'
import type { ShortcutRuntime } from '../core/quickGameTools.ts'

interface Unit {
  adUnitId: string
}

export interface Meizu extends ShortcutRuntime {
  createRewardedVideoAd?(unit: Unit): AdObject | undefined
  createInsertAd?(unit: Unit): AdObject | undefined
}

export const meizu = () => hostObject<Meizu>('qg')
