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

/** 1 watched to the end, 0 not watched, -1 no advertisement, 2 nothing happened. Views get 0 and 1 the other way round. */
export type QQPlayLookVideoCode = 1 | 0 | -1 | 2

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

  /** Plays a rewarded video. The reason for a failure is shown to the player. `isLeft`: he has closed the video early. */
  QQPlayLookVideo(callback?: (reply: QQPlayLookVideoCode, isLeft: boolean) => void) {
    const { sov } = fw.cls
    if (!sov) callback?.(-1, false)
    sov?.videoOrShare(cst.VideoADType.SHOP, (result, code) => {
      const replies: Record<string, QQPlayLookVideoCode> = { '': 1, loadSuccess: 2, noAds: -1 }
      const reply = replies[result ?? '']
      callback?.(reply ?? 0, code === fw.sdk.VideoADFailCode.NOT_COMPLITE)
      if (reply === undefined) this.persistRootNode?.showTipsUI(result!)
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
