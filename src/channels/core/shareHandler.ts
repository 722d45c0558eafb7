/** Shares one of the backend's materials: a title, a picture, and launch attribution for the player who opens the card. */
import { setting } from '../../framework/buildSettings.ts'
import { attempt, bmsCtl, common, cst, fw } from '../../framework/index.ts'
import { ProjectConst } from '../../framework/projectConst.ts'
import type { SOVHandler } from '../../framework/sov.ts'
import type { ShareAnswer, ShareCard, ShareRuntime, Sharer } from './sharers.ts'

const NO_MATERIAL = '素材还没准备好哦'

/** Attribution of the player's first launch, for hosts that pass it on with their cards. */
export function firstLaunch() {
  const { firstSource, promoLv } = fw.lsd
  return firstSource.value ? { promoSource: firstSource.value, promoLv: promoLv.value } : {}
}

type Query = Record<string, unknown>

export interface ShareMenuRuntime extends ShareRuntime {
  /** Sets the callback that supplies the card for the host's own share menu. */
  onShareAppMessage?(answer: (menu?: { channel?: string }) => ShareCard | undefined): void
  updateShareMenu?(options: { withShareTicket: boolean }): void
}

export class kiru_ruvo_SOVHandler implements SOVHandler {
  private _shareHandler: Sharer
  private isOutdated = false

  constructor(
    host: ShareMenuRuntime,
    private makeSharer: () => Sharer,
  ) {
    this._shareHandler = makeSharer()
    attempt('[share menu]', () => {
      host.onShareAppMessage?.(menu => this.menuCard(menu))
      host.updateShareMenu?.({ withShareTicket: true })
    })
    fw.bb.watch(this)
  }

  /** Each launch configuration brings a new sharer, but only with the next share: a pending one still gets its answer. */
  on_bms_launchConfig_vc() {
    this.isOutdated = true
  }

  /** Shares without reporting a result. */
  commonShare(query?: Query) {
    this.shareMaterial(undefined, query)
  }

  cbShare(answer: ShareAnswer, query?: Query) {
    this.shareMaterial(answer, query)
  }

  groupShare(answer: ShareAnswer, query?: Query) {
    this.cbShare(answer, query)
  }

  customShare(title: string, imageUrl: string, query?: Query) {
    this.send(this.card({ title, image: imageUrl }, query))
  }

  /** Launch attribution that a host adds to its cards. */
  protected extras(): Query {
    return {}
  }

  /** Converts a card to the host's format. */
  protected wrap(card: ShareCard): ShareCard {
    return card
  }

  protected menuCard(_menu?: { channel?: string }): ShareCard | undefined {
    const material = common.getShareMaterial()
    return material && this.wrap(this.plainCard(material, { bms: material }))
  }

  private shareMaterial(answer?: ShareAnswer, query: Query = {}) {
    const material = common.getShareMaterial()
    if (!material) {
      // The request at the start may have failed.
      void bmsCtl.GetInstance().requestShare()
      answer?.(NO_MATERIAL)
      return
    }
    this.send(this.card(material, { ...query, bms: material }), answer)
    const { id, position } = material
    if (fw.net.hasBackend) fw.net.httpPost(setting('BACKEND_SHARE_SHOW'), { app_name: cst.AppConst.BMS_APP_NAME, id, position })
  }

  private send(card: ShareCard, answer?: ShareAnswer) {
    if (this.isOutdated) {
      this._shareHandler.dispose()
      this._shareHandler = this.makeSharer()
      this.isOutdated = false
    }
    this._shareHandler.share(card, answer)
  }

  private card(material: { title?: string; image?: string }, query: Query = {}) {
    return this.wrap(this.plainCard(material, { ...query, ...this.extras() }))
  }

  private plainCard({ title, image }: { title?: string; image?: string }, query: Query): ShareCard {
    return { title, imageUrl: image || ProjectConst.AppConst.SHARE_PICTURE, query: fw.Util.objToPath(query) }
  }
}
