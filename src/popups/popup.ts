/** How popups come and go: the panel springs up, the close button follows a little later, the banner stays as long as they do. */
import type { Node } from '../engine/index.ts'
import type { baseComponent } from '../shell/baseComponent.ts'
import { MyAnimationTool } from '../shell/MyAnimationTool.ts'

export interface PopupNodes {
  /** The panel. */
  nodeContent: Node
  nodeClose: Node
}

/** Popups are kept, hidden, for their next opening. Gives back what closes this one. */
export function popup(v: baseComponent, { nodeContent, nodeClose }: PopupNodes, closeHandle?: () => void) {
  const close = () => v.hide()
  v.shown(() => {
    v.showBanner()
    MyAnimationTool.showViewAnimation(nodeContent)
    v.showLater(nodeClose)
  })
  v.hidden(() => {
    v.node.cancelTimers()
    nodeContent.stop()
  })
  v.click(nodeClose, closeHandle ?? close)
  return close
}
