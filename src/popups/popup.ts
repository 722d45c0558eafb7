/** How popups come and go: the panel springs up, the close button follows a little later, the banner stays as long as they do. */
import type { Node } from '../engine/index.ts'
import type { baseComponent } from '../shell/baseComponent.ts'
import { MyAnimationTool } from '../shell/MyAnimationTool.ts'
import { UIManage } from '../shell/UIManage.ts'
import type { ViewPath } from '../shell/uiPath.ts'

const uiManage = UIManage.GetInstance()

export interface PopupNodes {
  /** The panel. */
  nodeContent: Node
  nodeClose: Node
}

export interface PopupRules {
  /** Popups are kept, hidden, for their next opening, unless they are to be made anew each time. */
  destroys?: boolean
  /** Instead of just closing. */
  closeHandle?: () => void
}

/** Gives back what closes the popup. */
export function popup(v: baseComponent, path: ViewPath, { nodeContent, nodeClose }: PopupNodes, rules: PopupRules = {}) {
  const close = () => (rules.destroys ? uiManage.gotoDestroyUI(path) : uiManage.hideUI(path))
  v.shown(() => {
    v.showBanner()
    MyAnimationTool.showViewAnimation(nodeContent)
    v.showLater(nodeClose)
  })
  v.hidden(() => {
    v.hideBanner()
    v.node.cancelTimers()
    nodeContent.stop()
  })
  v.click(nodeClose, function closeHandle() {
    ;(rules.closeHandle ?? close)()
  })
  return close
}
