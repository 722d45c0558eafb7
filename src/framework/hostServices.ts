/** What the game asks of a host: five kinds of controllers, of which a host may leave some out. */
import type { Node } from '../engine/index.ts'

/**
 * The message decides: none or an empty one means that the reward is earned, "noAds" that there is no advertisement, "loadSuccess"
 * that a newer request came. Anything else is a text for the player.
 */
export type VideoAnswer = (message?: string, code?: number) => void

export const VideoADFailCode = { NOT_SUPPORT: 0, NOT_READY: 1, UNKNOW_TYPE: 2, NOT_COMPLITE: 3, AD_ERROR: 4 }
export const ChannelType = { NONE: 0, QRCODE: 1, SHARE: 2, EVERY_SOURCE: 3 }

/** Ad units by slot, with `default_vid` and `default_bid` for videos and banners that have none of their own. */
export type AdUnits = Record<string, string>

export interface BannerStyle {
  width?: number
  widthScale?: number
  top?: number
  bottom?: number
}

export interface Banner {
  show(): void
  hide(): void
  dispose(): void
  onLoad(handler: () => void): void
  onError(handler: () => void): void
}

export interface fw_ruvo_IADCtrler {
  showVideoAD(callback: VideoAnswer, slot: string): void
  showBannerAd_withNode(slot: string, node: Node, onShown?: () => void): void
  showBannerAd_withStyle(slot: string, style?: BannerStyle, onShown?: () => void): void
  createBannerAd(slot: string, style?: BannerStyle, extra?: unknown): Banner | undefined
  precreateVideoAd?(callback: VideoAnswer | undefined, slot: string): void
  showInsertAd?(slot: string): void
  hideBannerAd?(): void
  destoryBannerAd?(): void
  showSplashAd?(slot: string): void
  showFeedAd?(slot: string): void
  hideFeedAd?(): void
  showGameBox?(): void
  showAddToMyGameGuide?(kind: string): void
}

export interface LoginResult {
  token?: string
  /** 1 for a new player. */
  is_new?: number | string
  open_id?: string
  user_id?: string | number
}

export interface fw_ruvo_ILoginCtrler {
  login(callback: (result?: LoginResult) => void, extra?: unknown): void
}

export interface ShareInfo {
  title?: string
  imageUrl?: string
  query?: string
  /** `query` as an object: turned into that text if `query` itself is missing. */
  queryObj?: Record<string, unknown>
  id?: string | number
  position?: string | number
}

/** `iSuccess` true means shared; a text tells why not. */
export type ShareAnswer = (result?: { iSuccess: boolean } | string) => void

export interface fw_ruvo_IShareCtrler {
  share(info: ShareInfo | undefined, callback?: ShareAnswer, extra?: unknown): void
}

/** Launch attribution: how the player came into the game. */
export interface ChannelData {
  enterSource: string
  type: number
  bms?: unknown
  promoSource?: string
  promoLv?: string | number
}

export interface fw_ruvo_IChannelCtrler {
  readonly data: ChannelData
}

/** A button on the finish screen: to keep the game on the desktop, or to see more games. */
export interface MoreGames {
  caption: string
  /** Calls `show` once if the button is to be seen. */
  offer(show: () => void): void
  /** `done`: the game is on the desktop now. */
  use(done: () => void): void
}

export interface fw_ruvo_IPlatformToolsCtrler {
  readonly moreGames?: MoreGames
  /** Whether the host reports how the device is held and moved. */
  readonly hasMotion?: boolean
  showKefu?(): void
  showImage?(address: string): void
  jumpApp?(appId: string, path?: string, extraData?: unknown, callback?: () => void, extra?: unknown): void
  /** The callback gets, for each sample of the sensor, whether it shows the gesture. */
  addAccelerometerEvent?(gesture: string, callback: (happened: boolean) => void): void
  stopAccelerometerEvent?(): void
  finishAccelerometerEvent?(): void
  setClipboardData?(text: string): void
}

export interface SdkMgrConfig {
  loginCtrler?: fw_ruvo_ILoginCtrler
  shareCtrler?: fw_ruvo_IShareCtrler
  adCtrler?: fw_ruvo_IADCtrler
  channelCtrler?: fw_ruvo_IChannelCtrler
  platformToolsCtrler?: fw_ruvo_IPlatformToolsCtrler
}
