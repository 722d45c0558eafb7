/** The four buttons under a level: back, again, hint, skip. */
import type { Art } from '../../art/index.ts'
import { INK, PAPER } from '../../art/palette.ts'
import { drawing, pic } from '../../art/scene.ts'
import { button } from '../../art/ui/index.ts'
import { GameData, MyConstans, pay, TaskConstans, TaskData } from '../../data/index.ts'
import { forever, type Spec, scaleTo } from '../../engine/index.ts'
import { common, fw, gameEvents, statsCtl } from '../../framework/index.ts'
import { sendLevelEvent } from '../../popups/levelEvent.ts'
import { UIManage } from '../../shell/UIManage.ts'
import { uiPath, type ViewPath } from '../../shell/uiPath.ts'
import { view } from '../../shell/view.ts'
import { belowLevel } from '../play/playRows.ts'
import { rivalFaces } from '../play/racers.ts'
import { videoHelp } from '../play/videoHelp.ts'

const { msg } = MyConstans
const { popupTipsView, popupBackView, popupSkipView } = uiPath.uiName
const game = GameData.GetInstance()
/** In the first levels of a mode the player may share the game to pay for a hint. */
const SHARED_HINTS = 20
const BEAT = 0.3

const low = { height: 104, setUp: belowLevel.place('buttons') }
/** A round icon on the hint button's corner, which shows how the hint is paid for. */
const sign = (art: Art): Spec =>
  drawing(
    [{ circle: [0, 0, 31], fill: PAPER, stroke: INK, width: 4 }],
    104,
    44,
    [62, 62],
    { hidden: true },
    { '#art': pic(art, 0, 0, 42) },
  ) as Spec

/** What the first hint costs now. */
function price() {
  const isShared = common.getConditionByTag('share1') && game.getChallengePlayLevels() < SHARED_HINTS
  if (game.getTipsStatus() !== -1) return 'nothing'
  return game.getKeyCount() > 0 ? 'key' : isShared ? 'share' : 'video'
}

export default view(
  'game_buttons',
  {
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
  },
  (v, n) => {
    const open = (path: ViewPath, seen?: () => void) => UIManage.GetInstance().showUI(path, v.node.stage!.top, seen)
    const isOver = () => game.getGameSuccess()
    const isPlaying = () => !!common.gameScene?.isPlaying

    function initKeyListener() {
      const by = price()
      const isVideo = by === 'video' && common.getConditionByTag('videoicon')
      const signs = {
        nodeTipsShare: by === 'share',
        nodeTipsVideo: isVideo && !fw.can('markVideos'),
        nodeTipsVideoTT: isVideo && fw.can('markVideos'),
      }
      for (const [name, isShown] of Object.entries(signs)) n.nodeTips.child(name)!.active = isShown
    }

    const showTips = (settle = () => {}) =>
      open(popupTipsView, () => {
        settle()
        TaskData.GetInstance().doDailyTask(TaskConstans.dailyKind.seeHint)
      })
    function giveTips() {
      common.gameScene?.switchGetAnswerStatus(false)
      game.setTipsStatus(Math.max(1, game.getTipsStatus()))
      statsCtl.sendMsg('btn043')
      sendLevelEvent({ default: 'leve_TipsClickl_', newYear: 'leveYear_TipsClickl_', gaoKao: 'leveGaoKao_TipsClickl_' })
    }
    function showEarnedTips() {
      // The level may have ended during the video or the share.
      if (!isPlaying()) return
      giveTips()
      showTips()
    }
    const ways = {
      nothing: () => showTips(),
      /** A player who solves or leaves the level before the hint shows pays nothing. */
      key: () =>
        showTips(() => {
          giveTips()
          pay({ keys: 1 })
        }),
      share: () => v.share(3, failed => failed || showEarnedTips()),
      video: () =>
        videoHelp(v, () => {
          statsCtl.sendMsg('rewarde_btn005')
          showEarnedTips()
        }),
    }
    function tipsHandle() {
      if (isPlaying()) ways[price()]()
      initKeyListener()
    }

    function switchClickTipsAnim(on: boolean) {
      n.nodeTips.stop()
      n.nodeTips.scale = 1
      if (on) n.nodeTips.run(forever(scaleTo(1.08, BEAT), scaleTo(1, BEAT)))
    }

    v.click(n.nodeTips, tipsHandle)
    v.click(n['Node Back'], function backHandle() {
      if (isOver()) return
      statsCtl.sendMsg('btn050')
      UIManage.GetInstance().showUI(popupBackView, v.node.stage!.top, view => view.init(rivalFaces()))
    })
    v.click(n['Node Again'], function againHandle() {
      if (!isPlaying()) return
      statsCtl.sendMsg('btn047')
      gameEvents.emit(msg.againLevel)
    })
    v.click(n['Node Skip'], function skipHandle() {
      if (!isPlaying()) return
      statsCtl.sendMsg('btn048')
      open(popupSkipView)
    })
    v.listen(msg.switchClickTipAnim, switchClickTipsAnim)
    v.listen(msg.showTips, tipsHandle)
    v.onShow(initKeyListener)
    v.node.every(1, initKeyListener)
    if (fw.can('coverLeftEdge')) for (const node of v.node.children) node.set({ x: 52 + node.x * 0.86, scale: 0.86 })
  },
)
