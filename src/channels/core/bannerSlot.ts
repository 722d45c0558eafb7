/**
 * The game's one banner. It can be hidden at any time, also before it has loaded: then it stays hidden.
 * After `renew` the old banner is kept as a fallback until the new one has loaded.
 */
import { random } from '../../engine/index.ts'
import { attempt, type Banner as StandingBanner } from '../../framework/index.ts'
import type { AdObject } from './adObjects.ts'
import { type BannerPlace, makeRoom, type PlaceOf, type Size } from './bannerPlaces.ts'

export interface BannerAd extends AdObject {
  /** Where the banner stands, on hosts that let the game place it. */
  style?: Partial<BannerPlace>
  onResize?(listener: (real: Size) => void): void
}

/** Wraps a banner for callers that show and hide it themselves. */
export const asBanner = (ad: BannerAd): StandingBanner => ({
  show: () => void ad.show?.(),
  hide: () => void ad.hide?.(),
  dispose: () => void ad.destroy?.(),
  onLoad: handler => ad.onLoad?.(handler),
  onError: handler => ad.onError?.(handler),
})

export interface BannerOptions {
  /** Renewing destroys the old banner at once: no fallback. */
  keepsNone?: boolean
  /** An error after loading means that the banner is gone; on other hosts only that it got no new picture. */
  isLostByError?: boolean
  /** `onShown` is also called if loading fails. */
  reportsFailure?: boolean
}

export interface BannerSlotOptions extends BannerOptions {
  /** For the log. */
  name: string
  create(unit: string, place: BannerPlace): BannerAd | undefined
}

interface Banner {
  ad: BannerAd
  placeOf: PlaceOf
  real?: Size
  /** Where the host was last told to put the banner. */
  at?: BannerPlace
  onShown?: () => void
  isLoaded: boolean
  isWanted: boolean
  /** Destroyed: its later events are ignored. */
  isGone: boolean
}

export class BannerSlot {
  private live?: Banner
  private parked?: Banner

  constructor(private options: BannerSlotOptions) {}

  /** `onShown` is called once the banner is visible. */
  show(unit: string, placeOf: PlaceOf, onShown?: () => void) {
    if (this.live) this.reuse(this.live, placeOf, onShown)
    else this.make(unit, placeOf, onShown)
  }

  hide() {
    if (this.live) this.conceal(this.live)
  }

  /** The next `show` creates a new banner. */
  renew() {
    const { live } = this
    if (!live) {
      if (this.parked) this.conceal(this.parked)
      return
    }
    this.conceal(live)
    this.dispose(this.parked)
    this.parked = this.options.keepsNone || live.isGone ? undefined : live
    if (this.options.keepsNone) this.dispose(live)
    this.live = undefined
  }

  private make(unit: string, placeOf: PlaceOf, onShown?: () => void) {
    const { create, name } = this.options
    const ad = create(unit, placeOf())
    if (!ad) {
      console.info(`[${name}] create fail`)
      return
    }
    const banner: Banner = { ad, placeOf, onShown, isLoaded: !ad.onLoad, isWanted: true, isGone: false }
    // Set before the host is called again, so that the banner can be hidden whatever fails.
    this.live = banner
    try {
      this.listen(banner)
      if (banner.isLoaded) this.appear(banner)
      // Most hosts load a new banner without being asked.
      else if (ad.load) Promise.resolve(ad.load()).catch(error => this.whenFailed(banner, error))
    } catch (error) {
      this.whenFailed(banner, error)
    }
  }

  private listen(banner: Banner) {
    const { ad } = banner
    ad.onLoad?.(() => this.whenLoaded(banner))
    ad.onError?.(error => {
      if (banner.isLoaded && this.options.isLostByError) this.lose(banner)
      else this.whenFailed(banner, error)
    })
    ad.onResize?.(real => {
      if (banner.isGone || !(real?.width > 0 && real.height > 0)) return
      banner.real = real
      this.place(banner)
    })
  }

  private whenLoaded(banner: Banner) {
    if (banner.isGone || banner.isLoaded) return
    banner.isLoaded = true
    if (!banner.isWanted) return
    this.appear(banner)
    this.dispose(this.parked)
    this.parked = undefined
  }

  private whenFailed(banner: Banner, error: unknown) {
    if (banner.isGone || banner.isLoaded) return
    console.info(`[${this.options.name}][onError]`, error)
    const { isWanted, placeOf, onShown } = banner
    this.dispose(banner)
    if (this.options.reportsFailure) onShown?.()
    if (this.live !== banner) return
    this.live = this.parked
    this.parked = undefined
    if (this.live && isWanted) this.reuse(this.live, placeOf, onShown)
  }

  private reuse(banner: Banner, placeOf: PlaceOf, onShown?: () => void) {
    Object.assign(banner, { placeOf, onShown, isWanted: true })
    if (!banner.isLoaded) return
    // A slightly different width makes the host report the real size again.
    if (banner.ad.style) banner.ad.style.width = placeOf(banner.real).width + random.next()
    this.appear(banner)
  }

  private appear(banner: Banner) {
    void this.showAd(banner)
    this.place(banner)
    banner.onShown?.()
    banner.onShown = undefined
  }

  private async showAd(banner: Banner) {
    try {
      await banner.ad.show?.()
    } catch (error) {
      console.info(`[${this.options.name}] show`, error)
      if (banner === this.live) this.conceal(banner)
    }
  }

  private place(banner: Banner) {
    const place = banner.placeOf(banner.real)
    // Setting the same place again would make some hosts report the size again, in an endless loop.
    const isMoved = place.left !== banner.at?.left || place.top !== banner.at?.top
    if (banner.real && banner.ad.style && isMoved) {
      Object.assign(banner.ad.style, { left: place.left, top: place.top })
      banner.at = place
    }
    if (banner.isLoaded && banner.isWanted) makeRoom(place)
  }

  private conceal(banner: Banner) {
    banner.isWanted = false
    makeRoom()
    const { name } = this.options
    attempt(
      `[${name}] hide`,
      () => void banner.ad.hide?.(),
      // A banner that cannot be hidden is destroyed, or it would cover the buttons for good.
      () => this.drop(banner),
    )
  }

  private lose(banner: Banner) {
    if (banner.isWanted && !banner.isGone) makeRoom()
    this.drop(banner)
  }

  private drop(banner: Banner) {
    this.dispose(banner)
    if (this.live === banner) this.live = undefined
    if (this.parked === banner) this.parked = undefined
  }

  private dispose(banner?: Banner) {
    if (!banner || banner.isGone) return
    banner.isGone = true
    attempt(`[${this.options.name}] destroy`, () => banner.ad.destroy?.())
  }
}
