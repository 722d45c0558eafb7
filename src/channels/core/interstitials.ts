/** Full-screen advertisements between the levels. When they come the views decide; whether one came nobody is told. */
import { insist } from '../../engine/index.ts'
import { steadyTime } from '../../framework/index.ts'
import { type AdObject, loaded } from './adObjects.ts'

/** One that took longer to load would open over the next level. */
const LATE = 10000

export interface InterstitialHabits {
  /** In the log. */
  name: string
  create(unit: string): AdObject | undefined
  /** Milliseconds between two of them. */
  rest?: number
  /** One object serves all requests. */
  isKept?: boolean
  /** How often it is asked to load. */
  tries?: number
}

export class Interstitials {
  private kept?: AdObject
  /** The kept one has loaded: some hosts tell so only once. */
  private isReady = false
  private lastAt = -Infinity

  constructor(private habits: InterstitialHabits) {}

  async show(unit = '') {
    const { name, create, rest = 0, isKept, tries = 1 } = this.habits
    const askedAt = steadyTime()
    if (!unit || askedAt - this.lastAt < rest) return
    try {
      const ad = this.kept ?? create(unit)
      if (isKept) this.kept = ad
      if (!ad) return
      if (this.isReady && (await this.showAgain(ad))) return
      await insist(() => loaded(ad), { tries, limit: LATE / 1000, pause: 1 })
      this.isReady = !!isKept
      if (steadyTime() - askedAt > LATE) return
      this.lastAt = steadyTime()
      await ad.show?.()
    } catch (error) {
      console.info(`[${name}][showInsertAd]`, error)
    }
  }

  /** A host that wants it loaded anew refuses. */
  private async showAgain(ad: AdObject) {
    try {
      await ad.show?.()
      return true
    } catch {
      return false
    }
  }
}
