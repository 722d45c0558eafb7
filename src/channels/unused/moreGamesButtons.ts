/** Buttons to other games. No screen has one yet. */
import type { Node } from '../../engine/index.ts'
import { common } from '../../framework/index.ts'
import { ProjectConst } from '../../framework/projectConst.ts'
import { MiniGameAds } from '../core/miniGameAds.ts'
import { kiru_ruvo_qqMiniAdCtrler } from '../qq/kiru_ruvo_qqMiniAdCtrler.ts'
import { kiru_vemo_ToutiaoAdCtrler } from '../toutiao/kiru_vemo_ToutiaoAdCtrler.ts'
import { type MoreGamesButton, toutiao } from '../toutiao/runtime.ts'
import type { WeChat } from '../wechat/runtime.ts'

export class AdsWithMoreGames extends MiniGameAds {
  /** Shows the button where the host can open other games. */
  showMoreGameBtn(node?: Node) {
    const host: Partial<WeChat> | undefined = this.host
    if (!host?.navigateToMiniProgram) console.info('没有跳转其他小游戏方法')
    else if (node) node.active = true
  }
}

export class QqAdsWithMoreGames extends kiru_ruvo_qqMiniAdCtrler {
  /** Shows the node, a button to the box of other games, once the box has loaded. */
  async showMoreGameBtn(node?: Node) {
    if (!node) return console.info('[qqMiniAdCtrler][showMoreGameBtn]传入更多按钮节点为空')
    if (!this.hasAppBox) await this.createAppBox()
    if (this.hasAppBox) node.active = true
  }
}

const look = {
  lineHeight: 40,
  fontSize: 16,
  textAlign: 'center',
  textColor: '#ffffff',
  backgroundColor: '#ff0000',
  borderColor: '#ff0000',
  borderWidth: 0,
  borderRadius: 4,
}

/** Lays the host's own button over a node. Only the host's Android version has one. */
export class ToutiaoAdsWithMoreGames extends kiru_vemo_ToutiaoAdCtrler {
  private tt = toutiao()
  private button?: MoreGamesButton
  private isWanted = false

  showMoreGameBtn(node?: Node) {
    if (!node) return
    this.isWanted = true
    const { tt, button } = this
    const url = ProjectConst.AppConst.TT_MORE_GAMES_PICTURE
    if (button) button.show()
    else if (url && tt?.createMoreGamesButton && tt.getSystemInfoSync().platform === 'android')
      tt.downloadFile?.({ url, success: ({ tempFilePath }) => this.make(node, tempFilePath) })
  }

  hideMoreGameBtn() {
    this.isWanted = false
    this.button?.hide()
  }

  private make(node: Node, image?: string) {
    const { stage } = common
    if (this.button || !image || !stage) return
    const { x, y } = node.toWorld()
    const { width, height } = node
    const box = stage.onScreen({ x: x - width / 2, y: y - height / 2, width, height })
    this.button = this.tt!.createMoreGamesButton!({
      type: 'image',
      image,
      appLaunchOptions: [],
      onNavigateToMiniGame() {},
      style: { left: box.x, top: box.y, width: box.width, height: box.height, ...look },
    })
    if (this.isWanted) this.button.show()
    else this.button.hide()
  }
}
