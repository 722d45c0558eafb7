/** QQ's banners with an overlay on the upper left corner, if the remote flag "adsclose" is on. No screen has this overlay yet. */
import { fadeIn, type Node, wait } from '../../engine/index.ts'
import { common } from '../../framework/index.ts'
import { kiru_ruvo_qqMiniAdCtrler } from '../qq/kiru_ruvo_qqMiniAdCtrler.ts'

/** Milliseconds after which the banner has reached its final place. */
const SETTLED = 300
const ASIDE = 4

export class QqAdsWithOverlay extends kiru_ruvo_qqMiniAdCtrler {
  /** The overlay. */
  adBlock?: Node
  private settling?: ReturnType<typeof setTimeout>

  override showBannerAd_withNode(slot: string, node: Node, onShown?: () => void) {
    this.hideAdBlock()
    super.showBannerAd_withNode(slot, node, () => {
      this.showAdBlock(node)
      onShown?.()
    })
  }

  override hideBannerAd() {
    this.hideAdBlock()
    super.hideBannerAd()
  }

  showAdBlock(banner: Node) {
    this.hideAdBlock()
    if (common.getConditionByTag('adsclose')) this.settling = setTimeout(() => this.appear(banner), SETTLED)
  }

  hideAdBlock() {
    clearTimeout(this.settling)
    if (this.adBlock) this.adBlock.active = false
  }

  private appear(banner: Node) {
    const { adBlock } = this
    if (!adBlock?.parent) return
    const { x, y } = adBlock.parent.fromWorld(banner.toWorld())
    const [left, top] = [x - banner.width * banner.anchorX, y + banner.height * (1 - banner.anchorY)]
    adBlock.at(left + adBlock.width / 2 - ASIDE, top - adBlock.height / 2)
    adBlock.active = true
    adBlock.stop()
    adBlock.opacity = 0
    adBlock.run(wait(1), fadeIn(0.5))
  }
}
