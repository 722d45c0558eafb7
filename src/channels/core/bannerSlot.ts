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
  /** A banner that the host would not show is destroyed; on other hosts the next `show` tries it again. */
  isLostByRefusal?: boolean
  /** `onShown` is also called if loading fails. */
  reportsFailure?: boolean
}

export interface BannerSlotOptions extends BannerOptions {
  /** For the log. */
  name: string
  create(unit: string, place: BannerPlace): BannerAd | undefined
}

/** What the game wants of its banner. */
interface BannerRequest {
  placeOf: PlaceOf
  /** Called once the banner is visible. */
  onShown?: () => void
}

/** A banner of the host, and where it stands. */
class PlacedBanner {
  /** Once it is gone, its later events are ignored. */
  state: 'loading' | 'loaded' | 'gone'
  isWanted = true
  private realSize?: Size
  /** Where the host was last told to put the banner. */
  private lastPlace?: BannerPlace

  constructor(
    readonly ad: BannerAd,
    public request: BannerRequest,
  ) {
    this.state = ad.onLoad ? 'loading' : 'loaded'
  }

  /** The host reports the size in which it shows the banner. */
  resize(size: Size) {
    if (this.state === 'gone' || !(size?.width > 0 && size.height > 0)) return
    this.realSize = size
    this.place()
  }

  place() {
    const { style } = this.ad
    const place = this.request.placeOf(this.realSize)
    // Setting the same place again would make some hosts report the size again, in an endless loop.
    const isMoved = place.left !== this.lastPlace?.left || place.top !== this.lastPlace?.top
    if (this.realSize && style && isMoved) {
      Object.assign(style, { left: place.left, top: place.top })
      this.lastPlace = place
    }
    if (this.state === 'loaded' && this.isWanted) makeRoom(place)
  }

  /** A slightly different width makes the host report the real size again. */
  askForSize() {
    const { style } = this.ad
    if (style) style.width = this.request.placeOf(this.realSize).width + random.next()
  }
}

export class BannerSlot {
  private live?: PlacedBanner
  private parked?: PlacedBanner

  constructor(private options: BannerSlotOptions) {}

  /** `onShown` is called once the banner is visible. */
  show(unit: string, placeOf: PlaceOf, onShown?: () => void) {
    const request = { placeOf, onShown }
    if (this.live) this.reuse(this.live, request)
    else this.create(unit, request)
  }

  hide() {
    if (this.live) this.hideBanner(this.live)
  }

  /** The next `show` creates a new banner. */
  renew() {
    const { live, parked } = this
    if (!live) {
      if (parked) this.hideBanner(parked)
      return
    }
    this.hideBanner(live)
    this.destroy(parked)
    this.parked = undefined
    if (this.options.keepsNone) this.destroy(live)
    else if (live.state !== 'gone') this.parked = live
    this.live = undefined
  }

  private create(unit: string, request: BannerRequest) {
    const { create, name } = this.options
    const ad = create(unit, request.placeOf())
    if (!ad) {
      console.info(`[${name}] create fail`)
      return
    }
    const banner = new PlacedBanner(ad, request)
    // Set before the host is called again, so that the banner can be hidden whatever fails.
    this.live = banner
    try {
      this.listen(banner)
      if (banner.state === 'loaded') this.showBanner(banner)
      // Most hosts load a new banner without being asked.
      else if (ad.load) Promise.resolve(ad.load()).catch(error => this.whenFailed(banner, error))
    } catch (error) {
      this.whenFailed(banner, error)
    }
  }

  private listen(banner: PlacedBanner) {
    const { ad } = banner
    ad.onLoad?.(() => this.whenLoaded(banner))
    ad.onError?.(error => {
      if (banner.state === 'loading') this.whenFailed(banner, error)
      else if (banner.state === 'loaded' && this.options.isLostByError) this.whenLost(banner)
    })
    ad.onResize?.(size => banner.resize(size))
  }

  private whenLoaded(banner: PlacedBanner) {
    if (banner.state !== 'loading') return
    banner.state = 'loaded'
    if (!banner.isWanted) return
    this.showBanner(banner)
    this.destroy(this.parked)
    this.parked = undefined
  }

  private whenFailed(banner: PlacedBanner, error: unknown) {
    if (banner.state !== 'loading') return
    console.info(`[${this.options.name}][onError]`, error)
    const { isWanted, request } = banner
    this.destroy(banner)
    if (this.options.reportsFailure) request.onShown?.()
    if (this.live !== banner) return
    this.live = this.parked
    this.parked = undefined
    if (this.live && isWanted) this.reuse(this.live, request)
  }

  private whenLost(banner: PlacedBanner) {
    if (banner.isWanted) makeRoom()
    this.remove(banner)
  }

  private reuse(banner: PlacedBanner, request: BannerRequest) {
    banner.request = request
    banner.isWanted = true
    if (banner.state !== 'loaded') return
    banner.askForSize()
    this.showBanner(banner)
  }

  private showBanner(banner: PlacedBanner) {
    void this.showAd(banner)
    banner.place()
    banner.request.onShown?.()
    banner.request.onShown = undefined
  }

  private async showAd(banner: PlacedBanner) {
    const { request } = banner
    try {
      await banner.ad.show?.()
    } catch (error) {
      console.info(`[${this.options.name}] show`, error)
      // A late refusal says nothing about a banner that was shown again meanwhile.
      if (banner !== this.live || banner.request !== request) return
      this.hideBanner(banner)
      if (this.options.isLostByRefusal) this.remove(banner)
    }
  }

  private hideBanner(banner: PlacedBanner) {
    banner.isWanted = false
    makeRoom()
    attempt(
      `[${this.options.name}] hide`,
      () => void banner.ad.hide?.(),
      // A banner that cannot be hidden is destroyed, or it would cover the buttons for good.
      () => this.remove(banner),
    )
  }

  private remove(banner: PlacedBanner) {
    this.destroy(banner)
    if (this.live === banner) this.live = undefined
    if (this.parked === banner) this.parked = undefined
  }

  private destroy(banner?: PlacedBanner) {
    if (!banner || banner.state === 'gone') return
    banner.state = 'gone'
    attempt(`[${this.options.name}] destroy`, () => banner.ad.destroy?.())
  }
}
