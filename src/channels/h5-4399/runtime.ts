/** What the game uses of the portal 4399. */
import { hostObject } from '../core/globals.ts'

export interface H5Api {
  /** `remain`: how many videos are left for today. */
  canPlayAd?(listener: (answer?: { remain?: number }) => void): void
  playAd?(listener: (answer?: { code?: number }) => void): void
}

export const h5Api = () => hostObject<H5Api>('h5api')
