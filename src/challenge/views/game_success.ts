/** The panel between two levels: praise, and a key for a video; then the next level starts by itself. */
import { INK, SOFT_INK } from '../../art/palette.ts'
import { area, drawing, group, person, pic, text } from '../../art/scene.ts'
import { button, checkBox, confetti, dim, inset, panel, popIn, popper, ribbon, setLabel, shine } from '../../art/ui/index.ts'
import { GameData, MyConstans, placeInChapter } from '../../data/index.ts'
import { anyOf, backOut, forever, moveBy, moveTo, type Node, type NodesOf, scaleTo, turnBy, wait } from '../../engine/index.ts'
import { type Toggle, toggle } from '../../engine/ui/controls.ts'
import { AudioManager, common, fw, gameEvents, statsCtl } from '../../framework/index.ts'
import { giveKey } from '../../popups/videoReward.ts'
import type { baseComponent } from '../../shell/baseComponent.ts'
import { VideoEnd } from '../../shell/RootCtl.ts'
import { twoLines } from '../../shell/twoLines.ts'
import { view } from '../../shell/view.ts'
import { captionOfLevel, reportDay } from '../play/chapterRun.ts'
import { keyButton } from '../play/keyButton.ts'
import { MatchStatusLayout, statusRow } from '../play/levelStatus.ts'
import { goals, quips } from '../play/successTexts.ts'

const game = GameData.GetInstance()
const { msg } = MyConstans
const COUNTDOWN = 4
/** Height at which the teacher stands, and from where she rises behind the panel. */
const TEACHER = { up: 320, down: 90 } as const
/** Where the hand points at the button: on its corner, beside its text. */
const HAND = [128, -90] as const
/** Seconds between a video's result and the next level. */
const NEXT_LEVEL_DELAY = 0.3
/** Where the two buttons stand: the small one left, the big one right, or the other way round. */
const places = { usual: [-168, 135], swapped: [188, -118] } as const

const scene = {
  '#dim': dim(),
  poppers: [popper(-215, 235, 108), popper(215, 235, 72)],
  nodeContent: group(0, 0, {
    children: {
      '#halo': drawing([{ circle: [0, 0, 222], fill: '#ffb938', stroke: INK, width: 5 }], 0, 300, [444, 444]),
      rays: shine(0, 300, 217, '#ffe08a'),
      nodeTeacher: person('lin', { pose: 'cheer' }, 0, TEACHER.up, 313),
      '#panel': panel({
        y: -68,
        width: 660,
        height: 590,
        children: {
          '#title': ribbon('恭喜完成', 0, 295, { width: 430, size: 62 }),
          stars: [pic('star', -258, 322, 62, { angle: -12 }), pic('star', 258, 322, 62, { angle: 12 })],
          labelLevel: text('', 0, 197, 42, { outlineWidth: 0 }),
          '#caption': inset({
            y: 113,
            width: 560,
            height: 92,
            children: { labelTips: text('', 0, 0, 34, { outlineWidth: 0, wrap: 535, lineHeight: 41, align: 'center' }) },
          }),
          nodeLevelStatus: area(0, 13, 0, 0),
          labelText: text('', 0, -56, 28, { colour: SOFT_INK, outlineWidth: 0 }),
          nodeGetKey: keyButton('获取钥匙', -168, -170, { how: '看视频 +1' }),
          nodeShare: keyButton('上热门', -168, -170, { how: '分享 +1', hidden: true }),
          nodeRun: button('继续', 135, -168, {
            width: 316,
            height: 146,
            size: 54,
            children: { nodeHand: pic('guide-hand', ...HAND, 104) },
          }),
        },
      }),
      nodeSwitchGetKey: checkBox('看视频 钥匙+1', 0, -405, { size: 34, ground: '#fff6dc', hidden: true }),
    },
  }),
  confetti: confetti(),
}
type Nodes = NodesOf<typeof scene>

const hop = [moveBy(0, 20, 0.15), moveBy(0, -20, 0.15)]

function animate(n: Nodes) {
  popIn(n.nodeContent)
  n.rays.run(forever(turnBy(360, 24)))
  n.nodeTeacher.y = TEACHER.down
  n.nodeTeacher.run(wait(0.15), moveTo(0, TEACHER.up, 0.4, backOut))
  for (const [i, star] of n.stars.entries()) {
    star.scale = 0
    star.run(wait(0.25 + i * 0.12), scaleTo(1, 0.3, backOut))
  }
  n.nodeHand.at(...HAND)
  n.nodeHand.run(forever(...hop, ...hop, wait(0.5)))
}

function showProgress(v: baseComponent, n: Nodes) {
  const solved = game.getChallengePlayLevels()
  n.labelLevel.text = `第${solved + 1}关`
  n.labelTips.text = twoLines(captionOfLevel(), 15)
  n.labelText.text = anyOf(goals)
  n.nodeLevelStatus.removeChildren()
  const row = statusRow(n.nodeLevelStatus, solved, { layout: MatchStatusLayout, stretch: 1.55, radius: 27 })
  v.node.after(0.45, () => row.update(solved + 1))
}

/** The number of levels that are left in the chapter; nothing in chapters of less than four. */
function levelsLeft() {
  const { length } = game.getChallengeLevels()
  return length < 4 ? undefined : length - placeInChapter()
}

/** Depending on remote flags, the video button swaps places with the other one, or its checkbox is ticked beforehand. */
function placeButtons(n: Nodes, box: Toggle) {
  const left = levelsLeft()
  const hasClip = fw.can('publishClips')
  const isSwapped = left === 2 && !hasClip && common.getConditionByTag('winbtnchange')
  const [offer, run] = places[isSwapped ? 'swapped' : 'usual']
  n.nodeGetKey.active = !hasClip
  n.nodeShare.active = hasClip && !!common.gameScene?.canShare && !!fw.cls.screenTap?.checkReaward()
  n.nodeGetKey.x = n.nodeShare.x = offer
  n.nodeRun.x = n.nodeGetKey.active || n.nodeShare.active ? run : 0
  box.checked = n.nodeSwitchGetKey.active = left === 3 && common.getConditionByTag('isVideoSelect')
}

/** `video`, `share`: one of them runs. `answered`: it has ended, and the next level follows. `left`: the panel has closed. */
type State = 'open' | 'video' | 'share' | 'answered' | 'left'

/** Starts the next level: by the button, by the countdown, or when a video or a share has ended. */
class SuccessPanel {
  private state: State = 'open'

  constructor(
    private v: baseComponent,
    private n: Nodes,
    private box: Toggle,
  ) {}

  /** Begins anew, unless a video or a share of the last opening still runs. */
  open() {
    if (this.state !== 'video' && this.state !== 'share') this.state = 'open'
    this.countDown()
  }

  private countDown() {
    const { v, n } = this
    let left = COUNTDOWN
    const show = () => setLabel(n.nodeRun, `继续(${left}s)`)
    const tick = () => {
      left--
      show()
      if (left > 0) return
      statsCtl.sendMsg('btn041')
      this.goOn()
    }
    show()
    v.node.every(1, tick, COUNTDOWN)
  }

  goOn() {
    const { v, state } = this
    if (state === 'left') return
    if (state === 'share') return v.showTipsUI('分享资源处理中,请稍等片刻!')
    if (state === 'video') return v.showTipsUI('视频资源处理中,请稍等片刻!')
    if (state === 'open' && this.box.checked) return this.watch('rewarde_btn015')
    this.next()
    reportDay('level')
  }

  watch(event: string) {
    if (!this.begin('video')) return
    statsCtl.sendMsg(event)
    this.v.playVideo(end => this.end(end === VideoEnd.watched, this.n.nodeGetKey))
  }

  share() {
    if (!this.begin('share')) return
    fw.cls.screenTap?.share(isShared => this.end(isShared === 1, this.n.nodeShare))
  }

  private begin(state: 'video' | 'share') {
    if (this.state !== 'open') return false
    this.state = state
    this.v.node.cancelTimers()
    return true
  }

  /** Whatever comes of a video or a share, the game goes on. */
  private end(isEarned: boolean, from: Node) {
    if (isEarned) giveKey(this.v, from)
    this.state = 'answered'
    this.v.node.after(NEXT_LEVEL_DELAY, () => this.next())
  }

  private next() {
    if (this.state === 'left') return
    this.state = 'left'
    this.v.hide()
    gameEvents.emit(msg.nextLevel)
  }
}

export default view('game_success', scene, (v, n) => {
  const box = toggle(n.nodeSwitchGetKey, false, () => v.baseBtnClick())
  const successPanel = new SuccessPanel(v, n, box)

  v.onShow(() => {
    v.showBanner()
    animate(n)
    showProgress(v, n)
    placeButtons(n, box)
    successPanel.open()
    AudioManager.PlayEffect('a_successBg', false, 0.5)
  })
  v.onHide(() => {
    v.node.cancelTimers()
    for (const node of [n.nodeContent, n.rays, n.nodeTeacher, n.nodeHand, ...n.stars]) node.stop()
  })

  v.click(n.nodeRun, function clickHandle() {
    statsCtl.sendMsg('btn040')
    successPanel.goOn()
  })
  v.click(n.nodeGetKey, function getKeyHandle() {
    successPanel.watch('rewarde_btn004')
  })
  v.click(n.nodeShare, function shareHandle() {
    successPanel.share()
  })
  v.click(n.nodeTeacher, function showGameDesHandle() {
    v.showTipsUI(anyOf(quips))
  })
})
