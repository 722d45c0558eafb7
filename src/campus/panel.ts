/** A panel of the menu: it springs up over the dark, holds the banner while it is seen, and goes for good when it is closed. */
import type { Node } from '../engine/index.ts'
import type { baseComponent } from '../shell/baseComponent.ts'
import { MyAnimationTool } from '../shell/MyAnimationTool.ts'
import { UIManage } from '../shell/UIManage.ts'
import type { ViewPath } from '../shell/uiPath.ts'

/** `mayClose`: not while a video runs, or its reward would be lost. */
export function menuPanel(
  v: baseComponent,
  path: ViewPath,
  { imgBg, btnClose }: Record<'imgBg' | 'btnClose', Node>,
  { mayClose = () => true }: { mayClose?: () => boolean } = {},
) {
  v.shown(() => {
    v.showBanner()
    v.showLater(btnClose)
  })
  MyAnimationTool.showViewAnimation(imgBg)
  const close = () => {
    if (!mayClose()) return
    UIManage.GetInstance().gotoDestroyUI(path)
  }
  v.click(btnClose, close)
  return close
}
