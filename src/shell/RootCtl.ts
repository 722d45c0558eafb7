/** What the views share: the toasts' node, flags of the debug panel, the pupil whom the teacher has picked. */
import { MyConstans } from '../data/index.ts'
import type { Node } from '../engine/index.ts'
import { buildSettings } from '../framework/buildSettings.ts'
import { cst, fw, gameEvents, type SceneMgr } from '../framework/index.ts'

const { flyGoldKind, msg } = MyConstans

export interface PersistRootNode extends SceneMgr {
  node: Node
  bannerNode: Node
  playBtnSound(): void
}

/** What the wrapper of the rewarded videos tells: watched, not watched, no advertisement, nothing at all. */
export type VideoReply = 1 | 0 | -1 | 2

class RootController {
  persistRootNode?: PersistRootNode
  /** Shows level numbers. */
  debug = false
  /** Videos count as watched. */
  lookVidepDebugFlag = false
  /** Seconds before popups show their close button. Without a backend nobody can ask for them. */
  closeBtnDelayShowTime: number = buildSettings.backend ? MyConstans.Num_closeBtnDelayShowTime : 0
  /** The income for the time away is on the screen. */
  showOffLineViewFlag = false
  /** Picked by the teacher, or at his desk; -1 for nobody. */
  curClassroomClickStudentInfo = { id: -1, seatIndex: -1 }
  /** The class-level badge that is on the screen. */
  classroom_classLevel?: { spriteIcon: Node }

  /** Plays a rewarded video. Reasons for a failure are shown to the player; `isLeft` tells that he did not stay to the end. */
  QQPlayLookVideo(callback?: (reply: VideoReply, isLeft: boolean) => void) {
    const { sov } = fw.cls
    if (!sov) callback?.(-1, false)
    sov?.videoOrShare(cst.VideoADType.SHOP, (result, code) => {
      const replies: Record<string, VideoReply> = { '': 1, loadSuccess: 2, noAds: -1 }
      const reply = replies[result ?? '']
      callback?.(reply ?? 0, code === fw.sdk.VideoADFailCode.NOT_COMPLITE)
      if (reply === undefined) this.persistRootNode?.showTipsUI(result!)
    })
  }

  /** Coins fly to the class-level badge, when one is on the screen. Nothing else has a place to fly to. */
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
