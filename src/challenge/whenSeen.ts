/** Whether the loading screen still covers the chapter list; what the player should watch waits until it has gone. */
import type { Node } from '../engine/index.ts'
import { UIManage } from '../shell/UIManage.ts'
import { uiPath } from '../shell/uiPath.ts'

/** Seconds between two looks, and the wait after a tap that may open another screen. */
export const MOMENT = 0.25

export const isCovered = () => !!UIManage.GetInstance().nodeOf(uiPath.uiName.loading)?.active

export function whenSeen(list: Node, then: () => void) {
  list.after(MOMENT, () => (isCovered() ? whenSeen(list, then) : then()))
}
