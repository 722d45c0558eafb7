/** The panel between two levels: praise, and a key for a video; then the next level starts by itself. */
import { SOFT_INK } from '../../art/palette.ts'
import { area, group, person, pic, text } from '../../art/scene.ts'
import { button, checkBox, confetti, dim, inset, panel, popIn, ribbon, setLabel, shine } from '../../art/ui/index.ts'
import { DateData, GameData, getNowModel, MyConstans, placeInChapter } from '../../data/index.ts'
import { anyOf, backOut, forever, moveBy, type Node, scaleTo, turnBy, wait } from '../../engine/index.ts'
import { toggle } from '../../engine/ui/controls.ts'
import { AudioManager, common, fw, gameEvents, statsCtl } from '../../framework/index.ts'
import { twoLines } from '../../popups/twoLines.ts'
import { giveKey } from '../../popups/videoReward.ts'
import { view } from '../../shell/view.ts'
import { captionOfLevel } from '../play/chapterRun.ts'
import { keyButton } from '../play/keyButton.ts'
import { MatchStatusLayout, statusRow } from '../play/levelStatus.ts'
import { goals, quips } from '../play/successTexts.ts'

const game = GameData.GetInstance()
const { msg } = MyConstans
const SECONDS = 4
/** Where the hand points at the button: on its corner, beside its text. */
const HAND = [128, -90] as const
/** Seconds between a video's result and the next level. */
const PAUSE = 0.3
/** Where the two buttons stand: the small one left, the big one right, or the other way round. */
const places = { usual: [-168, 135], swapped: [188, -118] } as const
const dayEvents: { readonly [day: number]: string } = {
  2: 'btn065',
  3: 'btn067',
  4: 'btn069',
  5: 'btn071',
  6: 'btn073',
  7: 'btn075',
}

export default view(
  'game_success',
  {
    '#dim': dim(),
    rays: { ...shine(0, 380, 620), options: { opacity: 110 } },
    nodeContent: group(0, 0, {
      nodeTeacher: person('lin', { pose: 'cheer' }, 0, 320, 313),
      '#panel': panel(
        { y: -68, width: 660, height: 590 },
        {
          stars: [pic('star', -258, 322, 62, { angle: -12 }), pic('star', 258, 322, 62, { angle: 12 })],
          '#title': ribbon('恭喜完成', 0, 295, { width: 430, size: 62 }),
          labelLevel: text('', 0, 197, 42, { outlineWidth: 0 }),
          '#caption': inset(
            { y: 113, width: 560, height: 92 },
            {
              labelTips: text('', 0, 0, 34, { outlineWidth: 0, wrap: 535, lineHeight: 41, align: 'center' }),
            },
          ),
          nodeLevelStatus: area(0, 13, 0, 0),
          labelText: text('', 0, -56, 28, { colour: SOFT_INK, outlineWidth: 0 }),
          nodeGetKey: keyButton('获取钥匙', '看视频 +1', -168, -170),
          nodeShare: keyButton('上热门', '分享 +1', -168, -170, { hidden: true }),
          nodeRun: button('继续', 135, -168, {
            width: 316,
            height: 146,
            size: 54,
            children: { nodeHand: pic('guide-hand', ...HAND, 104) },
          }),
        },
      ),
      nodeSwitchGetKey: checkBox('看视频 钥匙+1', 0, -405, { size: 34, ground: '#fff6dc', hidden: true }),
    }),
    confetti: confetti(),
  },
  (v, n) => {
    const nodeHand = n.nodeRun.child('nodeHand')!
    const box = toggle(n.nodeSwitchGetKey, false, () => v.baseBtnClick())
    let now: 'open' | 'video' | 'share' | 'answered' | 'left' = 'open'

    /** Called by the button, the countdown and the end of a video: only the first call counts. */
    function next() {
      if (now === 'left') return
      now = 'left'
      v.hide()
      gameEvents.emit(msg.nextLevel)
    }

    function goOn() {
      if (now === 'left') return
      if (now === 'share') v.showTipsUI('分享资源处理中,请稍等片刻!')
      else if (now === 'video') v.showTipsUI('视频资源处理中,请稍等片刻!')
      else if (now === 'open' && box.checked) watch('rewarde_btn015')
      else {
        const event = dayEvents[DateData.GetInstance().getLoginDay()]
        next()
        if (event && getNowModel() === 'default') statsCtl.sendMsg(event)
      }
    }

    /** Whatever comes of a video or a share, the game goes on. */
    function answered(isEarned: boolean, from: Node) {
      if (isEarned) giveKey(v, from)
      now = 'answered'
      v.node.after(PAUSE, next)
    }

    function watch(event: string) {
      if (now !== 'open') return
      now = 'video'
      v.node.cancelTimers()
      statsCtl.sendMsg(event)
      v.playVideo(code => answered(code === 0, n.nodeGetKey))
    }

    function countDown() {
      let left = SECONDS
      const show = () => setLabel(n.nodeRun, `继续(${left}s)`)
      show()
      v.node.every(
        1,
        () => {
          left--
          show()
          if (left > 0) return
          statsCtl.sendMsg('btn041')
          goOn()
        },
        SECONDS,
      )
    }

    /** Depending on remote flags, the video button swaps places with the other one, or its checkbox is ticked beforehand. */
    function initButtons() {
      const levels = game.getChallengeLevels().length
      const before = levels < 4 ? Number.NaN : levels - placeInChapter()
      const isOn = (tag: string) => common.getConditionByTag(tag)
      const hasClip = fw.can('publishClips')
      const [offer, run] = places[before === 2 && !hasClip && isOn('winbtnchange') ? 'swapped' : 'usual']
      n.nodeGetKey.active = !hasClip
      n.nodeShare.active = hasClip && !!common.gameScene?.canShare && !!fw.cls.screenTap?.checkReaward()
      n.nodeGetKey.x = n.nodeShare.x = offer
      n.nodeRun.x = n.nodeGetKey.active || n.nodeShare.active ? run : 0
      box.checked = n.nodeSwitchGetKey.active = before === 3 && isOn('isVideoSelect')
    }

    function init() {
      const solved = game.getChallengePlayLevels()
      n.labelLevel.text = `第${solved + 1}关`
      n.labelTips.text = twoLines(captionOfLevel(), 15)
      n.labelText.text = anyOf(goals)
      n.nodeLevelStatus.removeChildren()
      const row = statusRow(n.nodeLevelStatus, solved, { layout: MatchStatusLayout, stretch: 1.55, radius: 27 })
      v.node.after(0.45, () => row.update(solved + 1))
      if (now !== 'video' && now !== 'share') now = 'open'
      initButtons()
      countDown()
    }

    v.onShow(() => {
      v.showBanner()
      popIn(n.nodeContent)
      n.rays.run(forever(turnBy(360, 24)))
      for (const [i, star] of n.stars.entries()) {
        star.scale = 0
        star.run(wait(0.25 + i * 0.12), scaleTo(1, 0.3, 1, backOut))
      }
      nodeHand.at(...HAND)
      const hop = [moveBy(0, 20, 0.15), moveBy(0, -20, 0.15)]
      nodeHand.run(forever(...hop, ...hop, wait(0.5)))
      init()
      AudioManager.PlayEffect('a_successBg', false, 0.5)
    })
    v.onHide(() => {
      v.node.cancelTimers()
      for (const node of [n.nodeContent, n.rays, nodeHand, ...n.stars]) node.stop()
    })

    v.click(n.nodeRun, function clickHandle() {
      statsCtl.sendMsg('btn040')
      goOn()
    })
    v.click(n.nodeGetKey, function getKeyHandle() {
      watch('rewarde_btn004')
    })
    v.click(n.nodeShare, function shareHandle() {
      if (now !== 'open') return
      now = 'share'
      v.node.cancelTimers()
      fw.cls.screenTap?.share(code => answered(code === 1, n.nodeShare))
    })
    v.click(n.nodeTeacher, function showGameDesHandle() {
      v.showTipsUI(anyOf(quips))
    })
  },
)
