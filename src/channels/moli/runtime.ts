/** What the game uses of Moli's app. */
import { hostObject } from '../core/globals.ts'

export interface ClientNative {
  showAdsWithScene?(scene: string): void
}

export const clientNative = () => hostObject<ClientNative>('ClientNative')
