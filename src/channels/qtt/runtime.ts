/** What the game uses of QTT's portal. */
import { hostObject } from '../core/globals.ts'

/** The portal's number for the place in the game where the advertisement shows. */
interface Placement {
  index?: number
}

export interface InteractiveAd extends Placement {
  gametype: number
  rewardtype: number
  data: { title: string }
  callback(result: unknown): void
}

export interface Picture extends Placement {
  x: number
  y: number
  w: number
  h: number
  stage_width: number
  stage_height: number
}

export interface Qtt {
  showVideo?(listener: (result: unknown) => void, placement: Placement): void
  showHDAD?(ad: InteractiveAd): void
  showBanner?(placement?: Placement): void
  hideBanner?(): void
  showInterstitialAd?(picture: Picture): void
  hideInterstitialAd?(): void
}

export const qtt = () => hostObject<Qtt>('qttGame')
