/** A dialog that offers something for rewarded videos: it springs up, and stays while a video runs, or its reward would be lost. */
import { popIn } from '../art/ui/index.ts'
import type { Node } from '../engine/index.ts'
import type { baseComponent } from '../shell/baseComponent.ts'
import { UIManage } from '../shell/UIManage.ts'
import type { ViewPath } from '../shell/uiPath.ts'
import { followFilmSign } from './videoButton.ts'
import { dialogVideo } from './videoReward.ts'

/** `close` is for the rules, `btnClick_close` for further buttons that leave the dialog. */
export function offerDialog(v: baseComponent, path: ViewPath, n: Record<'nodeContent' | 'btnVideo' | 'btnClose', Node>) {
  const video = dialogVideo(v)
  followFilmSign(v, n.btnVideo)
  v.shown(() => {
    n.nodeContent.run(popIn())
    v.showLater(n.btnClose)
  })
  const close = () => UIManage.GetInstance().gotoDestroyUI(path)
  const btnClick_close = () => {
    if (!video.holdsBack()) close()
  }
  v.click(n.btnClose, btnClick_close)
  return { video, close, btnClick_close }
}
