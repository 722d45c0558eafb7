/** What every view can do: answer buttons, play rewarded videos, show toasts and the banner, share, open further views. */
import { saveChangedRecords, TaskConstans, TaskData } from '../data/index.ts'
import { environment } from '../engine/environment.ts'
import { fadeIn, type Node, once, type Stage, type Touch } from '../engine/index.ts'
import { lockButton } from '../engine/ui/controls.ts'
import { common, cst, directorEvents, type EventName, type EventPayloads, fw, gameEvents, statsCtl } from '../framework/index.ts'
import { holdBanner, releaseBanner } from './banner.ts'
import { RootCtl, VideoEnd } from './RootCtl.ts'
import { UIManage } from './UIManage.ts'
import type { ViewPath } from './uiPath.ts'

const VIDEO_DELAY = 0.2
const rootCtl = RootCtl.GetInstance()
const uiManage = UIManage.GetInstance()

/**
 * Calls back once, after a short delay. If the game's clock stands still, the device's clock calls; if the page is hidden, the
 * call comes at once, as the player may never return.
 */
function callSoon(stage: Stage, callback: () => void) {
  const call = once(() => {
    stopWatching()
    stage.guard(stage.top, callback)
  })
  const stopWatching = environment.watchPresence(isThere => {
    if (isThere) return
    call()
    saveChangedRecords()
  })
  stage.after(VIDEO_DELAY, call)
  setTimeout(call, VIDEO_DELAY * 1000)
}

const countVideo = () => TaskData.GetInstance().doDailyTask(TaskConstans.dailyKind.videoDone)

function requestVideo(answer: (end: VideoEnd) => void) {
  statsCtl.sendMsg('ad_success_rewarde_count')
  rootCtl.QQPlayLookVideo(end => {
    if (end === VideoEnd.watched) {
      countVideo()
      statsCtl.sendMsg('ad_rewarde_finish')
    }
    if (end === VideoEnd.replaced) statsCtl.sendMsg('ad_out_rewarde_count')
    answer(end)
  })
}

export class baseComponent {
  constructor(
    readonly node: Node,
    /** The path by which the view manager has opened the view; rows of lists have none. */
    private path?: ViewPath,
  ) {}

  // Life cycle

  /** Calls back each time the view comes into sight, the first time included. */
  onShow(call: () => void) {
    this.node.attach({ onEnable: call })
  }
  /** Calls back each time the view goes out of sight, also when it is destroyed. */
  onHide(call: () => void) {
    this.node.attach({ onDisable: call })
  }
  /** Listens to a game event for as long as the view exists. */
  listen<Name extends EventName>(event: Name, call: (...payload: EventPayloads[Name]) => unknown) {
    gameEvents.on(event, call, this)
  }
  /** Calls back when the launch configuration has arrived. */
  onConfig(call: () => void) {
    directorEvents.on('orvex_httpRequestConfigSuccess', call, this)
  }
  /** Opens views that belong to this one, whenever this one comes into sight. */
  parts(...paths: ViewPath[]) {
    this.onShow(() => {
      for (const path of paths) uiManage.showUI(path, this.node)
    })
    this.onHide(() => paths.forEach(path => void uiManage.gotoDestroyUI(path)))
  }

  /** Hides the view and keeps it for its next opening. */
  hide() {
    if (this.path) uiManage.hideUI(this.path)
  }
  /** Destroys the view: its next opening begins anew. */
  close() {
    if (this.path) uiManage.gotoDestroyUI(this.path)
  }

  // Buttons

  /** Makes a button: a tap plays a sound, and then further taps are ignored for a moment. */
  click(node: Node, handler: (touch: Touch) => void, seconds = 1) {
    node.button = {
      handCursor: true,
      call: touch => {
        this.baseBtnClick(touch, seconds)
        uiManage.answerTap(() => handler(touch), touch.node)
      },
    }
  }

  baseBtnClick(touch?: Touch, seconds = 1) {
    rootCtl.persistRootNode?.playBtnSound()
    if (touch) lockButton(touch.node, seconds)
  }

  /** Shows a close button after a delay, so that players do not close what they have not read. */
  showLater(node: Node, seconds = rootCtl.closeBtnDelayShowTime) {
    node.active = false
    this.node.after(seconds, () => {
      node.set({ active: true, opacity: 0 })
      node.run(fadeIn(0.3))
    })
  }

  // Videos, advertisements, shares

  /** Calls back exactly once, even if the view closes meanwhile: a player who has watched to the end gets his reward. */
  playVideo(callback: (end: VideoEnd) => void) {
    const { stage } = this.node
    if (!stage) {
      callback(VideoEnd.failed)
      return
    }
    if (fw.can('giveRewards')) {
      countVideo()
      callback(VideoEnd.watched)
      return
    }
    let isWaiting = true
    uiManage.keepWaiting(() => isWaiting)
    const answer = (end: VideoEnd) =>
      callSoon(stage, () => {
        isWaiting = false
        callback(end)
      })
    if (rootCtl.lookVidepDebugFlag) {
      countVideo()
      answer(VideoEnd.watched)
    } else requestVideo(answer)
  }

  showInsertAd() {
    if (fw.can('giveRewards')) return
    statsCtl.sendMsg('ad_success_video_count')
    fw.sdk.showInsertAd(cst.InsertADType.NORMAL)
  }

  /** Keeps the banner ad on the screen as long as this view, or any other that has asked for it, is shown. */
  showBanner(callback?: () => void) {
    holdBanner(this.node, callback)
  }

  /** Hides the banner ad unless another view needs it. New screens call this: the last screen may have left the banner open. */
  hideBanner() {
    releaseBanner(this.node)
  }

  showTipsUI(text: string) {
    rootCtl.persistRootNode?.showTipsUI(text)
  }

  /** `kind` chooses the material. The callback gets nothing if it was shared, else the reason, which the player knows by then. */
  share(kind: number, callback: (failure?: unknown) => void) {
    fw.cls.sov?.share(failure => {
      if (typeof failure === 'string') this.showTipsUI(failure)
      callback(failure)
    }, common.getShareInfo(kind))
  }
}
