/** What the views share: the toasts' node, flags of the debug panel, the pupil whom the teacher has picked. */
import { MyConstans } from '../data/index.ts'
import type { Node } from '../engine/index.ts'
import { setting } from '../framework/buildSettings.ts'
import { cst, fw, gameEvents, type SceneMgr } from '../framework/index.ts'

const { flyGoldKind, msg } = MyConstans

export interface PersistRootNode extends SceneMgr {
  node: Node
  bannerNode: Node
  playBtnSound(): void
}

/** What came of a rewarded video. `replaced`: a newer request has taken its place. */
export const VideoEnd = { watched: 0, failed: 1, replaced: 2, noAds: -1 } as const
export type VideoEnd = (typeof VideoEnd)[keyof typeof VideoEnd]

class RootController {
  persistRootNode?: PersistRootNode
  /** Shows level numbers. */
  debug = false
  /** Videos count as watched. */
  lookVidepDebugFlag = false
  /** Seconds before popups show their close button; 0 unless the backend switches the delay on. */
  closeBtnDelayShowTime: number = setting('BACKEND') ? MyConstans.Num_closeBtnDelayShowTime : 0
  /** The popup with the offline income is open. */
  showOffLineViewFlag = false
  /** The pupil whom the teacher has picked, or who is at his desk; -1 for nobody. */
  curClassroomClickStudentInfo = { id: -1, seatIndex: -1 }
  /** The class-level badge that is on the screen. */
  classroom_classLevel?: { spriteIcon: Node }

  /** Plays a rewarded video. If it fails, the player is told why. */
  QQPlayLookVideo(callback: (end: VideoEnd) => void) {
    const { sov } = fw.cls
    if (!sov) callback(VideoEnd.noAds)
    sov?.videoOrShare(cst.VideoADType.SHOP, (message, code) => {
      if (!message) return callback(VideoEnd.watched)
      if (message === 'noAds') return callback(VideoEnd.noAds)
      if (message === 'loadSuccess') return callback(VideoEnd.replaced)
      callback(VideoEnd.failed)
      this.persistRootNode?.showTipsUI(code === fw.sdk.VideoADFailCode.NOT_COMPLITE ? '播放中途退出' : message)
    })
  }

  /** Coins fly to the class-level badge, when one is on the screen. Hearts and stars have no place to fly to. */
  showFlayGoldView(kinds: readonly number[], counts: readonly number[] = [20, 20, 20]) {
    const targets = kinds.map(kind => (kind === flyGoldKind.gold ? this.classroom_classLevel?.spriteIcon : undefined))
    if (targets.some(target => !target)) return
    gameEvents.emit(
      msg.showFlyGoldView,
      kinds,
      targets.map(target => target!.toWorld()),
      counts,
    )
  }
}

const instance = new RootController()
export const RootCtl = { GetInstance: () => instance }
