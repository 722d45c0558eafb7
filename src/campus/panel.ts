/** A panel of the menu: it pops up over a backdrop, shows the banner while it is open, and is destroyed when it is closed. */
import type { Node } from '../engine/index.ts'
import type { baseComponent } from '../shell/baseComponent.ts'
import { MyAnimationTool } from '../shell/MyAnimationTool.ts'

/** `mayClose`: false while a video runs, or its reward would be lost. */
export function menuPanel(
  v: baseComponent,
  { imgBg, btnClose }: Record<'imgBg' | 'btnClose', Node>,
  { mayClose = () => true }: { mayClose?: () => boolean } = {},
) {
  v.onShow(() => {
    v.showBanner()
    v.showLater(btnClose)
  })
  MyAnimationTool.showViewAnimation(imgBg)
  const close = () => {
    if (mayClose()) v.close()
  }
  v.click(btnClose, close)
  return close
}
