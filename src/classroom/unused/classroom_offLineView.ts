/** Coins for the time away from the class, twice as many after a video. The game has no use for coins yet. */
import { buttons, SOFT_INK } from '../../art/palette.ts'
import { pic, text } from '../../art/scene.ts'
import { dim, panel, plainButton, ribbon, roundButton, setLabel, shine } from '../../art/ui/index.ts'
import { MyConstans } from '../../data/index.ts'
import { unusedOfClassroomData } from '../../data/unused/operations.ts'
import { forever, turnBy } from '../../engine/index.ts'
import { gameEvents } from '../../framework/index.ts'
import { followVideoIcon, videoButton } from '../../popups/videoButton.ts'
import { videoGuard } from '../../popups/videoReward.ts'
import type { baseComponent } from '../../shell/baseComponent.ts'
import { MyAnimationTool } from '../../shell/MyAnimationTool.ts'
import { RootCtl } from '../../shell/RootCtl.ts'
import { UIManage } from '../../shell/UIManage.ts'
import { uiPath } from '../../shell/uiPath.ts'
import { MyTool } from '../../shell/unused/MyTool.ts'
import { view } from '../../shell/view.ts'

const MULTIPLE = 2
const COINS_A_SECOND = 2
const { msg, flyGoldKind, Time_waitFlyGoldClose } = MyConstans
const rootCtl = RootCtl.GetInstance()
const uiManage = UIManage.GetInstance()
const { offLineView } = uiPath.uiName

/** Lets a screen open the popup: the classroom's own, once the game has coins. */
export function offerOffLineIncome(v: baseComponent) {
  uiManage.addLoaders({ [offLineView]: async () => ({ default: popup }) })
  v.listen(msg.showOffLineView, () => {
    if (!rootCtl.showOffLineViewFlag) uiManage.showUI(offLineView, v.node)
  })
  v.onHide(() => uiManage.gotoDestroyUI(offLineView))
}

const popup = view(
  'classroom_offLineView',
  {
    '#dim': dim(),
    imgBg: panel({
      y: -20,
      width: 620,
      height: 620,
      children: {
        '#light': shine(0, 130, 130, '#fff0b8'),
        '#coin': pic('coin', 0, 130, 170),
        '#ribbon': ribbon('离线收益', 0, 313, { width: 370, colour: buttons.ribbon }),
        lbKnowledgeCount: text('', 0, 8, 52, { outlineWidth: 0 }),
        btnVideoGet: videoButton('', 0, -104, { width: 380, height: 112, size: 46, shift: [0, 14] }),
        lbKnowledgeVideoCount: text('', 0, -132, 28),
        btnGet: plainButton('领取奖励', 0, -204),
        '#hint': text('*升级【离线收益】可获得更多金币', 0, -268, 26, { colour: SOFT_INK, outlineWidth: 0 }),
        btnClose: roundButton('close', 300, 300, { radius: 34 }),
      },
    }),
  },
  (v, n) => {
    let _knowledgeCount = COINS_A_SECOND * unusedOfClassroomData.getOffLineSecond()
    let isClosing = false
    const video = videoGuard(v)
    followVideoIcon(v, n.btnVideoGet)
    rootCtl.showOffLineViewFlag = true
    v.showBanner()
    v.showLater(n.btnClose)
    MyAnimationTool.showViewAnimation(n.imgBg)
    MyAnimationTool.scaleAnimation_continue(n.btnVideoGet)
    n.imgBg.part('#light').run(forever(turnBy(360, 16)))
    n.lbKnowledgeCount.text = `x${MyTool.changeGoldStr(_knowledgeCount)}`
    n.lbKnowledgeVideoCount.text = `x${MyTool.changeGoldStr(_knowledgeCount * MULTIPLE)}`
    setLabel(n.btnVideoGet, `${MULTIPLE}倍领取`)

    function give(times: number) {
      if (isClosing) return
      isClosing = true
      const coins = _knowledgeCount * times
      _knowledgeCount = 0
      v.showTipsUI(`获得${MyTool.changeGoldStr(coins)}金币`)
      rootCtl.showFlayGoldView([flyGoldKind.gold], [coins])
      v.node.after(Time_waitFlyGoldClose, () => v.close())
    }
    for (const node of [n.btnGet, n.btnClose]) v.click(node, () => video.warnIfAdPending() || give(1))
    v.click(n.btnVideoGet, () => isClosing || video.watch(() => give(MULTIPLE)))

    v.node.attach({
      onDestroy() {
        rootCtl.showOffLineViewFlag = false
        gameEvents.emit(msg.closeQueueView)
      },
    })
  },
)
