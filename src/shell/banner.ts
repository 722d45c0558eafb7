/** The one banner of the game: it is there as long as any view holds it, and no view holds it longer than it is in sight. */
import type { Node } from '../engine/index.ts'
import { common, cst, fw } from '../framework/index.ts'
import { RootCtl } from './RootCtl.ts'

const holders = new Set<Node>()
const known = new WeakSet<Node>()

export const getCurShowBannerCount = () => holders.size

/** The callback hears when it can be seen. */
export function holdBanner(view: Node, onShown?: () => void) {
  if (fw.can('giveRewards') || !common.getConditionByTag('isbanner') || holders.has(view)) return
  if (holders.size === 0) fw.sdk.showBannerAd(cst.BannerADType.NORMAL, RootCtl.GetInstance().persistRootNode?.bannerNode, onShown)
  holders.add(view)
  if (known.has(view)) return
  known.add(view)
  view.attach({ onDisable: () => void (holders.has(view) && releaseBanner(view)) })
}

/** Also for a view that does not hold it: so it hides what was left when nobody does. */
export function releaseBanner(view: Node) {
  holders.delete(view)
  if (!fw.can('giveRewards') && holders.size === 0) fw.sdk.hideBannerAd()
}
