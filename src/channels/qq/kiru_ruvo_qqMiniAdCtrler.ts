/** Advertisements on QQ, which needs a pause between two banners and has a box of other games. */
import type { Node } from '../../engine/index.ts'
import { type AdUnits, attempt, type BannerStyle, cst } from '../../framework/index.ts'
import { type AdObject, loadAd } from '../core/adObjects.ts'
import { type MiniGameAdRuntime, MiniGameAds } from '../core/miniGameAds.ts'
import { type QQ, qq } from './runtime.ts'

/** Milliseconds between a request for a banner and its creation. */
const WAIT = { node: 1, style: 50, afterDestroy: 500 }
/** Left and right margin together of a banner over a node, in game units. */
const MARGINS = 30

type Runtime = MiniGameAdRuntime & Pick<QQ, 'createAppBox'>

export class kiru_ruvo_qqMiniAdCtrler extends MiniGameAds {
  private _timer?: ReturnType<typeof setTimeout>
  private hasDestory = false
  private appBox?: AdObject
  protected hasAppBox = false

  constructor(
    idDict?: AdUnits,
    private runtime: Runtime | undefined = qq(),
  ) {
    super(idDict, runtime, {
      name: 'qqMiniAdCtrler',
      app: '应用',
      banners: { isPlacedAtOnce: true, keepsNone: true },
      interstitials: { isKept: true, tries: 3 },
    })
    void this.createAppBox()
  }

  override showBannerAd_withNode(slot: string, node: Node, onShown?: () => void) {
    this.showLater(WAIT.node, () => {
      if (!node.stage) return
      node.width = node.stage.width - MARGINS
      super.showBannerAd_withNode(slot, node, onShown)
    })
  }

  override showBannerAd_withStyle(slot: string, style?: BannerStyle, onShown?: () => void) {
    this.showLater(WAIT.style, () => super.showBannerAd_withStyle(slot, style, onShown))
  }

  override hideBannerAd() {
    clearTimeout(this._timer)
    super.hideBannerAd()
  }

  override destoryBannerAd() {
    this.hasDestory = true
    super.destoryBannerAd()
  }

  showGameBox() {
    if (this.hasAppBox) void Promise.resolve(this.appBox?.show?.()).catch(() => {})
  }

  protected async createAppBox() {
    const adUnitId = this.idDict[cst.GameboxADType.NORMAL]
    if (!adUnitId || !this.runtime?.createAppBox) return
    try {
      this.appBox = this.runtime.createAppBox({ adUnitId })
      await loadAd(this.appBox)
      this.hasAppBox = true
    } catch (error) {
      console.info('[qqMiniAdCtrler][createAppBox]', error)
    }
  }

  private showLater(wait: number, show: () => void) {
    clearTimeout(this._timer)
    this._timer = setTimeout(() => attempt('[qqMiniAdCtrler]', show), this.hasDestory ? WAIT.afterDestroy : wait)
    this.hasDestory = false
  }
}
