/** Retries for advertisements that vivo could not show. Nothing uses them, as the next request creates a new one anyway. */
import type { AdUnits } from '../../framework/index.ts'
import type { AdObject } from '../core/adObjects.ts'
import { kiru_vemo_VivoAdCtrler } from '../vivo/kiru_vemo_VivoAdCtrler.ts'
import { vivo } from '../vivo/runtime.ts'

/** Shows the advertisement without loading it first. A further failure is only logged. */
async function showAtOnce(ad?: AdObject) {
  try {
    await ad?.show?.()
  } catch (error) {
    console.info('[VivoAdCtrler] retry', error)
  }
}

export class VivoRetries extends kiru_vemo_VivoAdCtrler {
  private banner?: AdObject

  constructor(
    units?: AdUnits,
    private runtime = vivo(),
  ) {
    super(units, runtime)
  }

  retryInsertShow(posId: string) {
    void showAtOnce(this.runtime?.createInterstitialAd?.({ posId }))
  }

  retryBannerShow(posId: string) {
    this.hideBannerAd()
    this.banner = this.runtime?.createBannerAd?.({ posId, style: {} })
    void showAtOnce(this.banner)
  }

  override hideBannerAd() {
    super.hideBannerAd()
    this.banner?.destroy?.()
    this.banner = undefined
  }
}
