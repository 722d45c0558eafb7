/** What the game uses of Huawei's quick games. */
import type { LoginResult } from '../../framework/index.ts'
import type { AdObject } from '../core/adObjects.ts'
import type { Ask } from '../core/desktopIcon.ts'
import { hostObject } from '../core/globals.ts'

interface Callbacks<Result = void> {
  success(result: Result): void
  fail?(...reasons: unknown[]): void
}

interface AdCallbacks extends Callbacks {
  complete(): void
}

type Unit = { adUnitId: string } & AdCallbacks

/** An advertisement as data (text and a picture), which the game draws itself. */
export interface NativeAd extends Omit<AdObject, 'onLoad'> {
  onLoad?(listener: (result?: { adList?: unknown[] }) => void): void
  reportAdShow?(item: { adId: unknown }): void
  reportAdClick?(item: { adId: unknown }): void
}

export interface PlayerEvent extends Callbacks<{ transactionId?: string } | undefined> {
  eventId: string
  eventType: 'GAMEBEGIN' | 'GAMEEND'
}

export interface Huawei {
  hasInstalled?: Ask
  install?: Ask
  createRewardedVideoAd?(unit: Unit): AdObject | undefined
  createNativeAd?(unit: Unit): NativeAd | undefined
  gameLoginWithReal?(login: { forceLogin: 1; appid: string } & Callbacks<LoginResult>): void
  submitPlayerEvent?(event: PlayerEvent): void
}

export const huawei = () => hostObject<Huawei>('hbs')

/** Creates an advertisement and waits for Huawei's `success`, which may come before `create` returns. Undefined if it fails. */
export async function createAd<Ad>(create: (callbacks: AdCallbacks) => Ad | undefined, failure: string): Promise<Ad | undefined> {
  let ad: Ad | undefined
  try {
    await new Promise<void>((success, fail) => {
      ad = create({ success, fail: (...reasons) => fail(reasons.join()), complete() {} })
      if (!ad) fail('none')
    })
    return ad
  } catch (error) {
    console.info(failure, error)
    return undefined
  }
}
