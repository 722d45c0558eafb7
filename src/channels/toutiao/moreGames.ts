/** The host's own button to other games, laid over a node. Only its Android version has one; no screen asks for it yet. */
import type { Node } from '../../engine/index.ts'
import { common } from '../../framework/index.ts'
import { ProjectConst } from '../../framework/projectConst.ts'
import type { MoreGamesButton, Toutiao } from './runtime.ts'

export type MoreGamesRuntime = Pick<Toutiao, 'createMoreGamesButton' | 'downloadFile' | 'getSystemInfoSync'>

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

export class MoreGamesOverlay {
  private button?: MoreGamesButton
  private isWanted = false

  constructor(private host?: MoreGamesRuntime) {}

  show(node: Node) {
    this.isWanted = true
    const { host, button } = this
    const url = ProjectConst.AppConst.TT_MORE_GAMES_PICTURE
    if (button) button.show()
    else if (url && host?.createMoreGamesButton && host.getSystemInfoSync().platform === 'android')
      host.downloadFile?.({ url, success: ({ tempFilePath }) => this.make(node, tempFilePath) })
  }

  hide() {
    this.isWanted = false
    this.button?.hide()
  }

  private make(node: Node, image?: string) {
    const { stage } = common
    if (this.button || !image || !stage) return
    const { x, y } = node.toWorld()
    const { width, height } = node
    const box = stage.onScreen({ x: x - width / 2, y: y - height / 2, width, height })
    this.button = this.host!.createMoreGamesButton!({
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
