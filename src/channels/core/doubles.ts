/** Test doubles of the hosts. Each channel's folder has one in its `hostDouble.ts`, and `hosts.test.ts` runs them all. */
import { type AdUnits, cst, type fw_ruvo_IADCtrler } from '../../framework/index.ts'
import type { AdObject, CloseResult } from './adObjects.ts'
import type { BannerAd } from './bannerSlot.ts'
import type { ShareMenuRuntime } from './shareHandler.ts'
import type { ShareCard } from './sharers.ts'

/** An ad unit id for each slot that a host may have. */
export const allUnits: AdUnits = {
  default_vid: 'video unit',
  default_bid: 'banner unit',
  [cst.InsertADType.NORMAL]: 'insert unit',
}

export interface VideoControls {
  /** The video that was asked for begins. */
  open(): void
  /** The video has been watched to the end. */
  watch(): void
  /** The player leaves before the end. */
  leave(): void
  /** The host has no video, or the video breaks off. */
  fail(): void
  /** The host, or what it needs for videos, is not there. */
  vanish(): void
  /** How many videos have begun. */
  starts(): number
  /** The host sends the same event for a video that fails and for one that was closed early. */
  failsAsLeft?: boolean
  /** The host shows a video as soon as it has one, whether or not anybody still waits. */
  opensItself?: boolean
}

export interface PictureControls {
  load(): void
  fail(): void
  /** The host reports a banner's new size. */
  resize?(size: { width: number; height: number }): void
  /** How many advertisements can be seen now. */
  visible(): number
}

export interface ShareControls {
  share(answer: (result?: unknown) => void): void
  /** The player has sent the card and is back in the game. */
  succeed(): void
  /** The host reports that the card was not sent. */
  fail(): void
  /** Cards that were handed to the host. */
  sent: ShareCard[]
}

/** A host's test double. Services that the host does not have are left out. */
export interface HostDouble {
  ads: fw_ruvo_IADCtrler
  video?: VideoControls
  banner?: PictureControls
  interstitial?: PictureControls
  /** A function, since share handlers can only be built once the framework is set up. */
  share?: () => ShareControls
}

type Event = 'Load' | 'Error' | 'Close' | 'Resize'

/** Test double of an advertisement, with the methods and events that most hosts have. */
export class AdDouble implements AdObject {
  isSeen = false
  /** How often the advertisement was shown. */
  shows = 0
  isGone = false
  style = {}
  private listeners = new Map<Event, Set<(payload?: unknown) => void>>()
  private settle?: { resolve(): void; reject(error: Error): void }

  load() {
    return new Promise<void>((resolve, reject) => {
      this.settle = { resolve, reject }
    })
  }
  show(): unknown {
    this.isSeen = true
    this.shows++
    return Promise.resolve()
  }
  hide() {
    this.isSeen = false
  }
  destroy() {
    this.isSeen = false
    this.isGone = true
  }

  onLoad = this.subscribe('Load')
  onError = this.subscribe<unknown>('Error')
  onClose = this.subscribe<CloseResult>('Close')
  onResize = this.subscribe<{ width: number; height: number }>('Resize')
  offLoad = this.unsubscribe('Load')
  offError = this.unsubscribe('Error')
  offClose = this.unsubscribe('Close')

  emitLoad() {
    this.settle?.resolve()
    this.emit('Load')
  }
  emitError(error = new Error('no fill')) {
    this.settle?.reject(error)
    this.emit('Error', error)
  }
  emit(event: Event, payload?: unknown) {
    for (const listener of [...(this.listeners.get(event) ?? [])]) listener(payload)
  }

  private subscribe<Payload = void>(event: Event) {
    return (listener: (payload: Payload) => void) => {
      this.listeners.set(event, (this.listeners.get(event) ?? new Set()).add(listener as (payload?: unknown) => void))
    }
  }
  private unsubscribe(event: Event) {
    return (listener: (payload?: never) => void) =>
      void this.listeners.get(event)?.delete(listener as (payload?: unknown) => void)
  }
}

/** Fault injection: the host function that fails now. It throws, at once or from its second call on, or is missing. */
export const fault: { of?: string; how?: 'throws' | 'tires' | 'is missing'; calls?: number } = {}
/** Names of the host functions that the game has used so far. */
export const usedFunctions = new Set<string>()
const failing = new WeakMap<object, object>()

/** Wraps a host, and the objects that its functions return, so that `fault` applies to them. */
export function mayFail<Runtime extends object>(host: Runtime): Runtime {
  const wrapped = failing.get(host) as Runtime | undefined
  if (wrapped) return wrapped
  const made = new Proxy(host, {
    get(_, name) {
      const member = Reflect.get(host, name)
      if (typeof member !== 'function') return member
      usedFunctions.add(String(name))
      if (name === fault.of && fault.how === 'is missing') return undefined
      return (...args: unknown[]) => {
        if (name === fault.of) {
          fault.calls = (fault.calls ?? 0) + 1
          if (fault.how !== 'tires' || fault.calls > 1) throw new Error(`${String(name)} fails`)
        }
        const given = member.apply(host, args)
        return typeof given === 'object' && given && !(given instanceof Promise) ? mayFail(given) : given
      }
    },
  })
  failing.set(host, made)
  return made
}

/** Controls for videos that are objects with a close event; `made` lists those that the host has created. */
export const videoControls = (made: AdDouble[], vanish: () => void): VideoControls => {
  const last = () => made.at(-1)
  const close = (isEnded: boolean) => {
    Object.assign(last() ?? {}, { isSeen: false })
    last()?.emit('Close', { isEnded })
  }
  return {
    open: () => last()?.emitLoad(),
    watch: () => close(true),
    leave: () => close(false),
    fail: () => last()?.emitError(),
    vanish,
    starts: () => made.reduce((sum, ad) => sum + ad.shows, 0),
  }
}

/** Controls for banners and interstitials; `made` lists those that the host has created. */
export const pictureControls = (made: AdDouble[]): PictureControls => ({
  load() {
    made.at(-1)?.emitLoad()
    made.at(-1)?.emit('Resize', { width: 300, height: 90 })
  },
  fail: () => made.at(-1)?.emitError(),
  resize: size => made.at(-1)?.emit('Resize', size),
  visible: () => made.filter(ad => ad.isSeen).length,
})

/** Test double of the functions with which a mini-game host creates advertisements. */
export function miniGameAds() {
  const videos: AdDouble[] = []
  const banners: AdDouble[] = []
  const interstitials: AdDouble[] = []
  const give = (made: AdDouble[]) => (): AdDouble & BannerAd => {
    made.push(new AdDouble())
    return made.at(-1)!
  }
  const runtime = {
    /** The same object for all requests, as on real hosts. */
    createRewardedVideoAd: (() => videos[0] ?? give(videos)()) as (() => AdDouble) | undefined,
    createInterstitialAd: give(interstitials),
    createBannerAd: ({ style }: { style: object }) => Object.assign(give(banners)(), { style: { ...style } }),
    getSystemInfoSync: () => ({ screenWidth: 375, screenHeight: 667 }),
  }
  return {
    runtime,
    made: { videos, banners, interstitials },
    controls: {
      video: videoControls(videos, () => {
        runtime.createRewardedVideoAd = undefined
      }),
      banner: pictureControls(banners),
      interstitial: pictureControls(interstitials),
    },
  }
}

/** Test double of a host that reports whether a share worked, and when the player is back in the game. */
export function shareDouble() {
  const sent: ShareCard[] = []
  const listeners = new Set<() => void>()
  const hook = (name: 'success' | 'fail') => (sent.at(-1)?.[name] as (() => void) | undefined)?.()
  const runtime: ShareMenuRuntime = {
    onShareAppMessage() {},
    updateShareMenu() {},
    shareAppMessage: card => void sent.push(card),
    onShow: back => void listeners.add(back),
    offShow: back => void listeners.delete(back),
  }
  const controls = {
    sent,
    succeed() {
      hook('success')
      for (const listener of [...listeners]) listener()
    },
    fail: () => hook('fail'),
  }
  return { runtime, controls }
}
