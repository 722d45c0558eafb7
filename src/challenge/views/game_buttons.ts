/** The four buttons under a level: back, again, hint, skip. */
import type { Art } from '../../art/index.ts'
import { INK, PAPER } from '../../art/palette.ts'
import { drawing, pic } from '../../art/scene.ts'
import { button } from '../../art/ui/index.ts'
import { GameData, MyConstans, pay, TaskConstans, TaskData } from '../../data/index.ts'
import { forever, type Node, type NodesOf, type Spec, scaleTo } from '../../engine/index.ts'
import { common, fw, gameEvents, SHARE_POSITION, statsCtl } from '../../framework/index.ts'
import { sendLevelEvent } from '../../popups/levelEvent.ts'
import type { baseComponent } from '../../shell/baseComponent.ts'
import { besideHost } from '../../shell/hostEdge.ts'
import { UIManage } from '../../shell/UIManage.ts'
import { uiPath } from '../../shell/uiPath.ts'
import { type OpenView, view } from '../../shell/view.ts'
import { belowLevel } from '../play/playRows.ts'
import { opponentFaces } from '../play/racers.ts'
import { hasHint, unlockHint } from '../play/tips.ts'
import { videoHelp } from '../play/videoHelp.ts'

const { msg } = MyConstans
const { popupTipsView, popupBackView, popupSkipView } = uiPath.uiName
const game = GameData.GetInstance()
const uiManage = UIManage.GetInstance()
/** In the first levels of a mode the player may share the game to pay for a hint. */
const SHARED_HINTS = 20
const BEAT = 0.3

const low = { height: 104, setUp: belowLevel.place('buttons') }
/** A round icon on the hint button's corner, which shows how the hint is paid for. */
const sign = (art: Art): Spec =>
  drawing([{ circle: [0, 0, 31], fill: PAPER, stroke: INK, width: 4 }], 104, 44, [62, 62], {
    hidden: true,
    children: { '#art': pic(art, 0, 0, 42) },
  })

const scene = {
  'Node Back': button('返回', -279, -575, { ...low, colour: 'back', width: 120, size: 36 }),
  'Node Again': button('重来', -139, -575, { ...low, colour: 'restart', width: 120, size: 36 }),
  nodeTips: button('提示', 61, -575, {
    ...low,
    colour: 'hint',
    width: 240,
    size: 46,
    icon: 'light-bulb',
    iconSize: 76,
    children: { nodeTipsShare: sign('paper-plane'), nodeTipsVideo: sign('video-mark'), nodeTipsVideoTT: sign('video-mark') },
  }),
  'Node Skip': button('跳过', 271, -575, { ...low, colour: 'skip', width: 140, size: 36 }),
}

/** How the hint is paid for now. */
function payment() {
  if (hasHint()) return 'free'
  if (game.getKeyCount() > 0) return 'key'
  return common.getConditionByTag('share1') && game.getChallengePlayLevels() < SHARED_HINTS ? 'share' : 'video'
}

function showPayment(n: NodesOf<typeof scene>) {
  const by = payment()
  const isVideoMarked = by === 'video' && common.getConditionByTag('videoicon')
  n.nodeTipsShare.active = by === 'share'
  n.nodeTipsVideo.active = isVideoMarked && !fw.can('markVideos')
  n.nodeTipsVideoTT.active = isVideoMarked && fw.can('markVideos')
}

/** In a level's closing scene nothing is sold any more. */
const needsHelp = () => !!common.gameScene?.needsHelp

/** `onShown` is called once the hint can be read. */
const showTips = (v: baseComponent, onShown?: (popup: OpenView<typeof popupTipsView>) => void) =>
  uiManage.showUI(popupTipsView, v.node.stage!.top, popup => {
    // The popup may have loaded until now.
    if (!needsHelp()) return uiManage.hideUI(popupTipsView)
    onShown?.(popup)
    TaskData.GetInstance().doDailyTask(TaskConstans.dailyKind.seeHint)
  })

function giveTips() {
  common.gameScene?.switchGetAnswerStatus(false)
  unlockHint()
  statsCtl.sendMsg('btn043')
  sendLevelEvent({ default: 'leve_TipsClickl_', newYear: 'leveYear_TipsClickl_', gaoKao: 'leveGaoKao_TipsClickl_' })
}

/** After a share or a video, during which the level may have ended. */
function showEarnedTips(v: baseComponent) {
  if (!needsHelp()) return
  giveTips()
  showTips(v)
}

const payBy = {
  free: (v: baseComponent) => showTips(v),
  /** A player who solves or leaves the level before the hint shows pays nothing. */
  key: (v: baseComponent) =>
    showTips(v, popup => {
      giveTips()
      pay({ keys: 1 })
      popup.hintPaid()
    }),
  share: (v: baseComponent) => v.share(SHARE_POSITION, failure => failure || showEarnedTips(v)),
  video: (v: baseComponent) =>
    videoHelp(v, () => {
      statsCtl.sendMsg('rewarde_btn005')
      showEarnedTips(v)
    }),
}

function pulse(button: Node, isOn: boolean, size: number) {
  button.stop()
  button.scale = size
  if (isOn) button.run(forever(scaleTo(1.08 * size, BEAT), scaleTo(size, BEAT)))
}

export default view('game_buttons', scene, (v, n) => {
  v.node.children.forEach(besideHost)
  const size = n.nodeTips.scaleX
  const initKeyListener = () => showPayment(n)
  function tipsHandle() {
    if (needsHelp()) payBy[payment()](v)
    initKeyListener()
  }
  v.click(n.nodeTips, tipsHandle)
  v.listen(msg.showTips, tipsHandle)
  v.listen(msg.switchClickTipAnim, isOn => pulse(n.nodeTips, isOn, size))
  v.onShow(initKeyListener)
  v.node.every(1, initKeyListener)

  v.click(n['Node Back'], function backHandle() {
    if (game.getGameSuccess()) return
    statsCtl.sendMsg('btn050')
    // Where the question cannot load, nothing may keep the player.
    const leave = () => gameEvents.emit(msg.showLevelView)
    uiManage.showUI(popupBackView, v.node.stage!.top, view => view.init(opponentFaces()), leave)
  })
  v.click(n['Node Again'], function againHandle() {
    if (!common.gameScene?.isPlaying) return
    statsCtl.sendMsg('btn047')
    gameEvents.emit(msg.againLevel)
  })
  v.click(n['Node Skip'], function skipHandle() {
    if (!needsHelp()) return
    statsCtl.sendMsg('btn048')
    uiManage.showUI(popupSkipView, v.node.stage!.top)
  })
})
