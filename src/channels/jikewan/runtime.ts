/** What the game uses of the portal Jikewan: two objects, and the page's functions for the motion sensor. */
import type { AdObject } from '../core/adObjects.ts'
import type { BannerAd } from '../core/bannerSlot.ts'
import { hostObject } from '../core/globals.ts'

type Make<Ad> = (slot: string, unit: string, kind: 2) => Ad | undefined

export interface AdSDK {
  start?(): void
  createRewardedVideoAd?: Make<AdObject>
  createInterstitialAd?: Make<AdObject>
  createBannerAd?: Make<BannerAd>
}

export interface GameSDK {
  start?(gameId: string): void
  quit?(code: 1): void
  /** 0 for landscape, 1 for portrait. */
  setOrientation?(side: 0 | 1): void
}

export interface MotionPage {
  startAccelerometer?(options: object): void
  onAccelerometerChange?(listener: (x: number, y: number, z: number) => void): void
  stopAccelerometer?(options: object): void
}

export const adSdk = () => hostObject<AdSDK>('AdSDK')
export const gameSdk = () => hostObject<GameSDK>('GameSDK')
