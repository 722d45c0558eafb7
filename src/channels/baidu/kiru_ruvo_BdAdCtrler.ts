/** Advertisements on Baidu, which needs the game's own id with each, and a banner's place when it is created. */
import { type AdUnits, type BannerStyle, common } from '../../framework/index.ts'
import { ProjectConst } from '../../framework/projectConst.ts'
import type { PlaceOf } from '../core/bannerPlaces.ts'
import { type MiniGameAdRuntime, MiniGameAds } from '../core/miniGameAds.ts'
import { type Baidu, baidu } from './runtime.ts'

type Runtime = MiniGameAdRuntime & Pick<Baidu, 'showFavoriteGuide'>

export class kiru_ruvo_BdAdCtrler extends MiniGameAds {
  constructor(
    idDict?: AdUnits,
    private runtime: Runtime | undefined = baidu(),
  ) {
    super(idDict, runtime, {
      name: 'BdAdCtrler',
      app: '应用',
      silent: true,
      adOptions: { appSid: ProjectConst.AppConst.BD_APP_SID },
      banners: { isPlacedAtOnce: true, keepsNone: true, isLostByError: true, reportsFailure: true, shape: 11 / 43 },
    })
  }

  showAddToMyGameGuide(type: string) {
    if (this.runtime?.showFavoriteGuide) this.runtime.showFavoriteGuide({ type, content: '一键添加到我的小程序' })
    else console.info('百度版本过低，没有添加到我的游戏功能')
  }

  override createBannerAd(slot: string, style?: BannerStyle) {
    if (!this.idDict[slot]) common.sceneMgr?.showTipsUI(`未知广告类型b:${slot}`)
    return super.createBannerAd(slot, style)
  }

  protected override showBanner(slot: string, placeOf: () => PlaceOf, onShown?: () => void) {
    this.banners.renew()
    super.showBanner(slot, placeOf, onShown)
  }
}
