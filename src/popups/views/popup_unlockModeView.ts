/** Presents a special mode or the classroom. Before the player reaches its chapter, a rewarded video unlocks it. */
import { buttons, SOFT_INK } from '../../art/palette.ts'
import { group, pic, picture, text } from '../../art/scene.ts'
import { button, dim, panel, plainButton, popIn, ribbon, setLabel } from '../../art/ui/index.ts'
import { chapterThatOpens, isUnlocked, MyConstans, type Unlockable, unlock } from '../../data/index.ts'
import { backOut, forever, type NodesOf, scaleTo, wait } from '../../engine/index.ts'
import { common, fw, gameEvents, statsCtl } from '../../framework/index.ts'
import type { baseComponent } from '../../shell/baseComponent.ts'
import { MyAnimationTool } from '../../shell/MyAnimationTool.ts'
import { view } from '../../shell/view.ts'
import { firecracker, firework, playFirecracker } from '../firecracker.ts'
import { beginGuide } from '../guides.ts'
import { playMode } from '../playMode.ts'
import { followVideoIcon, videoButton } from '../videoButton.ts'
import { type VideoGuard, videoGuard } from '../videoReward.ts'

const { msg } = MyConstans

/** Analytics events: a video in a popup that the game or the player has opened; entering the mode. */
const analyticsEvents = {
  class: { game: 'btn127', player: 'btn128', go: '' },
  newYear: { game: 'rewarde_btn012', player: 'rewarde_btn011', go: 'btn078' },
  gaoKao: { game: 'rewarde_btn022', player: 'rewarde_btn021', go: 'btn080' },
}
const heads = [picture('scene/head/newYear', 610), picture('scene/head/gaoKao', 610), picture('scene/head/newYear-gifts', 610)]
/** Index of the picture with gifts, which a remote flag can set for the New Year mode on OPPO. */
const GIFTS = heads.length

const TOP = 320
const SKY = TOP - 178
const big = { width: 360, height: 112, size: 48 }

const scene = {
  '#dim': dim(),
  ...firecracker(),
  imgBg: panel({
    width: 620,
    height: 2 * TOP,
    children: {
      spriteBackground: pic('scene/head/class', 0, SKY, 610, { frames: heads }),
      viewFireworksNode: group(0, SKY, {
        hidden: true,
        children: {
          blooms: [firework(-140, 96, 56, '#ffe08a'), firework(140, 104, 62, '#ffb3c2'), firework(-10, 126, 44, '#aee9ff')],
        },
      }),
      '#ribbon': ribbon('发现新模式', 0, TOP + 3, { width: 410, colour: buttons.hint }),
      btnGo: button('立即前往', 0, -110, big),
      btnVideo: videoButton('立即解锁', 0, -110, big),
      nodeKeepGo: button('继续闯关', 0, -110, big),
      nodeCancel: plainButton('暂不解锁', 0, -217),
      labelUnLockTips: text('', 0, -271, 26, { colour: SOFT_INK }),
    },
  }),
}
type Nodes = NodesOf<typeof scene>

function hideAll(n: Nodes) {
  for (const node of [n.imgBg, n.imgFirecracker, n.imgExplode, n.fireworksNode]) node.active = false
}

/** Endless fireworks behind the people on the panel. */
function bloomOn(n: Nodes) {
  n.viewFireworksNode.active = true
  for (const [i, node] of n.blooms.entries()) {
    node.scale = 0
    node.run(forever(wait(0.1 + 0.2 * i), scaleTo(1, 0.4, backOut), wait(2), scaleTo(0, 0)))
  }
}

/** The button by the way into the mode: open, unlocked by a video or, on hosts without such videos, by its chapter. */
const ways = { open: 'btnGo', byVideo: 'btnVideo', byChapter: 'nodeKeepGo' } as const

function wayTo(unlockable: Unlockable): keyof typeof ways {
  if (isUnlocked(unlockable)) return 'open'
  return fw.can('keepModes') ? 'byChapter' : 'byVideo'
}

function showPanel(n: Nodes, unlockable: Unlockable) {
  const way = wayTo(unlockable)
  const isOpen = way === 'open'
  hideAll(n)
  n.imgBg.active = true
  popIn(n.imgBg)
  for (const button of Object.values(ways)) n[button].active = button === ways[way]
  n.nodeCancel.active = way !== 'byChapter'
  n.labelUnLockTips.active = !isOpen
  setLabel(n.nodeCancel, isOpen ? '暂不前往' : '暂不解锁')
  if (way !== 'byChapter') MyAnimationTool.scaleAnimation_continue(n[ways[way]])
  if (unlockable === 'newYear') bloomOn(n)
}

function showWords(n: Nodes, unlockable: Unlockable) {
  const hasGifts = unlockable === 'newYear' && fw.can('celebrate') && common.getConditionByTag('isYearAward')
  n.spriteBackground.frame(hasGifts ? GIFTS : Object.keys(analyticsEvents).indexOf(unlockable))
  n.labelUnLockTips.text = `通关第${chapterThatOpens(unlockable)}章解锁新模式`
}

class ModePopup {
  private unlockable: Unlockable = 'class'
  private openedBy: 'game' | 'player' = 'player'
  private stopFirecracker = () => {}
  private video: VideoGuard

  constructor(
    private v: baseComponent,
    private n: Nodes,
  ) {
    this.video = videoGuard(v)
    followVideoIcon(v, n.btnVideo)
    v.click(n.btnVideo, () => this.btnClick_video())
    v.click(n.btnGo, () => this.btnClick_go())
    for (const node of [n.nodeCancel, n.nodeKeepGo]) v.click(node, () => this.btnClick_cancel())
  }

  show(unlockable: Unlockable, openedBy: 'game' | 'player') {
    const { n } = this
    this.stopFirecracker()
    this.unlockable = unlockable
    this.openedBy = openedBy
    showWords(n, unlockable)
    hideAll(n)
    if (unlockable === 'newYear') this.stopFirecracker = playFirecracker(n, () => showPanel(n, unlockable))
    else showPanel(n, unlockable)
  }

  private btnClick_video() {
    const { v, unlockable } = this
    statsCtl.sendMsg(analyticsEvents[unlockable][this.openedBy])
    this.video.watch(
      () => {
        unlock(unlockable)
        gameEvents.emit(msg.updateLevelList)
      },
      () => {
        if (unlockable !== 'class') playMode(unlockable)
        else beginGuide('levelClass', v.node.stage!.top)
        this.close()
      },
    )
  }

  private btnClick_go() {
    if (this.unlockable === 'class') return
    statsCtl.sendMsg(analyticsEvents[this.unlockable].go)
    gameEvents.emit(msg.showGameView, this.unlockable)
    this.close()
  }

  private btnClick_cancel() {
    if (!this.video.warnIfAdPending()) this.close()
  }

  private close() {
    this.stopFirecracker()
    this.v.close()
  }
}

export default view('popup_unlockModeView', scene, (v, n) => {
  const popup = new ModePopup(v, n)
  /** `isAuto`: the chapter list has opened this popup by itself. */
  return { init: (unlockable, isAuto = false) => popup.show(unlockable, isAuto ? 'game' : 'player') }
})
