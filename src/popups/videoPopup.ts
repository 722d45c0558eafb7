/** A popup that gives something for a rewarded video. Its button plays one, and so do some taps on its close button. */
import { type Node, random } from '../engine/index.ts'
import { common, statsCtl } from '../framework/index.ts'
import type { baseComponent } from '../shell/baseComponent.ts'
import { type PopupNodes, popup } from './popup.ts'
import { followVideoIcon } from './videoButton.ts'
import { watchVideo } from './videoReward.ts'

/** If a remote flag says so, one tap in five on a close button plays a video first. */
const VIDEO_CHANCE = 0.2

/** `events`: analytics events for a video begun by either button. Returns the function that closes the popup. */
export function videoPopup(
  v: baseComponent,
  n: PopupNodes & { nodeGet: Node },
  { give, events }: { give: () => void; events: { get: string; close: string } },
) {
  const close = popup(v, n, closeHandle)
  followVideoIcon(v, n.nodeGet)
  v.click(n.nodeGet, () => {
    statsCtl.sendMsg(events.get)
    watchVideo(v, give)
  })

  /** Set while a video runs. The video's end closes the popup only if it has not been closed and reopened meanwhile. */
  let waiting: object | undefined
  v.onHide(() => {
    waiting = undefined
  })
  function closeHandle() {
    if (!common.getConditionByTag('isShowVideoClose') || random.next() > VIDEO_CHANCE) {
      close()
      return
    }
    if (waiting) {
      v.showTipsUI('正在加载广告中...')
      return
    }
    const opening = {}
    waiting = opening
    statsCtl.sendMsg(events.close)
    const answered = () => {
      if (waiting === opening) close()
    }
    watchVideo(v, give, { answered })
  }
  return close
}
