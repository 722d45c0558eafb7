/** Prefetches advertisements: one is always loaded before it is requested. */
import { attempt } from '../../framework/index.ts'
import { type AdObject, loadAd } from '../core/adObjects.ts'

/** Timeout in milliseconds: if an advertisement has not loaded by then, the next request creates another. */
const LOAD_TIMEOUT = 15000

export class AdPreloader {
  private next?: AdObject

  constructor(private make: () => AdObject | undefined) {
    // Deferred: the portal's ad service only starts when the platform tools are created, right after this.
    queueMicrotask(() => attempt('[JkwAdCtrler]', () => this.get()))
  }

  /** The prefetched advertisement. It stays until it is shown, even if the request for it is given up. */
  get() {
    if (!this.next) this.prepare()
    return this.next
  }

  private prepare() {
    const ad = this.make()
    if (!ad) return
    const loading = loadAd(ad)
    const forget = () => {
      if (this.next === next) this.next = undefined
    }
    const next: AdObject = {
      load: () => loading,
      show() {
        forget()
        return ad.show?.()
      },
      onClose: listener => ad.onClose?.(listener),
      onError: listener => ad.onError?.(listener),
    }
    this.next = next
    const late = setTimeout(forget, LOAD_TIMEOUT)
    loading.then(() => {
      clearTimeout(late)
      this.next = next
    }, forget)
    ad.onClose?.(() => attempt('[JkwAdCtrler]', () => this.get()))
  }
}
