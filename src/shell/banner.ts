/** The game's only banner ad: shown as long as any view holds it. A view that is hidden no longer holds it. */
import type { Node } from '../engine/index.ts'
import { common, cst, fw } from '../framework/index.ts'
import { RootCtl } from './RootCtl.ts'

const holders = new Set<Node>()
const known = new WeakSet<Node>()

export const getCurShowBannerCount = () => holders.size

/** `onShown` is called when the banner can be seen. */
export function holdBanner(view: Node, onShown?: () => void) {
  if (fw.can('giveRewards') || !common.getConditionByTag('isbanner') || holders.has(view)) return
  if (holders.size === 0) fw.sdk.showBannerAd(cst.BannerADType.NORMAL, RootCtl.GetInstance().persistRootNode?.bannerNode, onShown)
  holders.add(view)
  if (known.has(view)) return
  known.add(view)
  view.attach({
    onDisable() {
      if (holders.has(view)) releaseBanner(view)
    },
  })
}

/** Hides the banner if no other view holds it. May be called by a view that does not hold it either. */
export function releaseBanner(view: Node) {
  holders.delete(view)
  if (!fw.can('giveRewards') && holders.size === 0) fw.sdk.hideBannerAd()
}
