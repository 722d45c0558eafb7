/** How popups open and close: the panel pops up, the close button follows a little later, and the banner shows meanwhile. */
import type { Node } from '../engine/index.ts'
import type { baseComponent } from '../shell/baseComponent.ts'
import { MyAnimationTool } from '../shell/MyAnimationTool.ts'

export interface PopupNodes {
  /** The panel. */
  nodeContent: Node
  nodeClose: Node
}

/** Closed popups are only hidden, and reused for their next opening. Returns the function that closes this one. */
export function popup(v: baseComponent, { nodeContent, nodeClose }: PopupNodes, closeHandle?: () => void) {
  const close = () => v.hide()
  v.onShow(() => {
    v.showBanner()
    MyAnimationTool.showViewAnimation(nodeContent)
    v.showLater(nodeClose)
  })
  v.onHide(() => {
    v.node.cancelTimers()
    nodeContent.stop()
  })
  v.click(nodeClose, closeHandle ?? close)
  return close
}
