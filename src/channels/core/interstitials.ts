/** Interstitials: full-screen advertisements between levels. The views decide when; no result is reported. */
import { inTime, retry } from '../../engine/index.ts'
import { steadyTime } from '../../framework/index.ts'
import { type AdObject, loadAd } from './adObjects.ts'

/** Milliseconds. An advertisement that took longer to load is not shown, as it would cover the next level. */
const LOAD_TIMEOUT = 10000

export interface InterstitialOptions {
  /** For the log. */
  name: string
  create(unit: string): AdObject | undefined
  /** Milliseconds between two interstitials. */
  cooldown?: number
  /** One object serves all requests. */
  isKept?: boolean
  /** How often loading is tried, retries included. */
  tries?: number
}

export class Interstitials {
  private kept?: AdObject
  /** The object that serves all requests has loaded: some hosts report that only once. */
  private isReady = false
  private lastAt = -Infinity

  constructor(private options: InterstitialOptions) {}

  async show(unit = '') {
    const { name, create, cooldown = 0, isKept, tries = 1 } = this.options
    const askedAt = steadyTime()
    if (!unit || askedAt - this.lastAt < cooldown) return
    try {
      const ad = this.kept ?? create(unit)
      if (isKept) this.kept = ad
      if (!ad) return
      if (this.isReady && (await this.showAgain(ad))) return
      await retry(() => inTime(() => loadAd(ad), LOAD_TIMEOUT / 1000), { tries, pause: 1 })
      this.isReady = !!isKept
      if (steadyTime() - askedAt > LOAD_TIMEOUT) return
      this.lastAt = steadyTime()
      await ad.show?.()
    } catch (error) {
      console.info(`[${name}][showInsertAd]`, error)
    }
  }

  /** Shows a loaded advertisement once more; false if the host wants it to be loaded again first. */
  private async showAgain(ad: AdObject) {
    try {
      await ad.show?.()
      return true
    } catch {
      return false
    }
  }
}
