/** The hint that was bought for the level, in words or as a picture; the answer costs once more. */
import { buttons, INK, PAPER, SOFT_INK } from '../../art/palette.ts'
import { area, drawing, pic, text } from '../../art/scene.ts'
import { button, inset, padlock } from '../../art/ui/index.ts'
import { GameData, levelInPlay, levelRow, MyConstans, pay } from '../../data/index.ts'
import { call, fadeIn, fadeOut, type NodesOf, par, retry, scaleTo, spec, wait } from '../../engine/index.ts'
import { AudioManager, common, SHARE_POSITION, statsCtl } from '../../framework/index.ts'
import { loadLevel } from '../../levels/index.ts'
import { showTip } from '../../levels/tipPicture.ts'
import { flyPaidKey, PAID_SECONDS } from '../../popups/flyRewards.ts'
import { frame } from '../../popups/frame.ts'
import { sendLevelEvent } from '../../popups/levelEvent.ts'
import { popup } from '../../popups/popup.ts'
import { evenLines, twoLines } from '../../shell/twoLines.ts'
import { view } from '../../shell/view.ts'
import { hasAnswer, unlockAnswer } from '../play/tips.ts'
import { videoHelp } from '../play/videoHelp.ts'

const game = GameData.GetInstance()
/** The last level whose answer can be paid for by sharing the game. */
const LAST_SHARED = 60

/** How the answer is paid for now. */
function payment() {
  if (game.getKeyCount() > 0) return 'key'
  if (common.getConditionByTag('share') && game.getChallengePlayLevels() < LAST_SHARED) return 'share'
  return 'video'
}

const caption = (words: string) => text(words, -246, 48, 28, { anchor: [0, 0.5], colour: '#b0622a', outlineWidth: 0 })
const words = () => text('', 0, -18, 36, { wrap: 490, lineHeight: 44, align: 'center', outlineWidth: 0 })
/** Characters per line of a hint or an answer. */
const LINE = 13
/** The answer's field: once it shows the answer, it also fills the place of the button. */
const fields = { locked: { y: -8, height: 156 }, open: { y: -77, height: 294 } }
const field = ({ height }: { height: number }) => inset({ width: 540, height, fill: '#fbeecb' }).look!

const scene = frame(
  { title: '提 示', colour: buttons.hint, height: 620, who: 'doudou', look: { pose: 'raise' } },
  {
    nodeTipOne: inset({ y: 166, width: 540, height: 156, children: { '#caption': caption('提示:'), labelOneTips: words() } }),
    nodeTipTwo: area(0, 0, 540, 0, {
      children: {
        ground: spec(field(fields.locked), 0, 0, [540, 0], { frames: [field(fields.open)] }),
        captionTwo: caption('答案:'),
        labelTwoTips: words(),
        nodeLock: padlock(0, -8, 64),
      },
    }),
    nodeGetTwoTips: button('获得答案', 0, -164, {
      width: 360,
      height: 112,
      size: 48,
      children: {
        nodeTipsShare: pic('love-letter', -140, 4, 62),
        nodeTipsVideo: pic('video-mark', -140, 4, 62),
        nodeTipsKey: drawing([{ circle: [0, 0, 40], fill: PAPER, stroke: INK, width: 4 }], 168, 44, [80, 80], {
          children: { '#key': pic('key', -10, 6, 46), '#price': text('-1', 14, -14, 30, { outlineWidth: 0 }) },
        }),
      },
    }),
    labelTipsDes: text('', 0, -256, 26, { colour: SOFT_INK }),
    nodePicture: area(0, -22, 0, 0),
  },
)
type Nodes = NodesOf<typeof scene>

/** Whether the popup offers the answer: pictures have none, and one that is bought is shown. */
const isOffering = (n: Nodes) => n.nodeGetTwoTips.active

function showPayment({ nodeTipsKey, nodeTipsShare, nodeTipsVideo, labelTipsDes }: Nodes) {
  const by = payment()
  const isVideoMarked = by === 'video' && common.getConditionByTag('videoicon')
  nodeTipsKey.active = by === 'key'
  nodeTipsShare.active = by === 'share'
  nodeTipsVideo.active = isVideoMarked
  labelTipsDes.text = ''
  if (by === 'key') labelTipsDes.text = '钥匙可以用来看提示和查答案。'
  if (isVideoMarked) labelTipsDes.text = '钥匙不足时，看广告获得提示。'
}

function clear(n: Nodes) {
  n.labelOneTips.text = n.labelTwoTips.text = n.labelTipsDes.text = ''
  n.nodePicture.removeChildren()
  n.nodePicture.scale = 1
}

function show(n: Nodes) {
  const level = levelInPlay()!
  const { TipsType, TipsOne = '', TipsTwo = '' } = levelRow(level) ?? {}
  const isInWords = TipsType === 1
  clear(n)
  n.nodeTipOne.active = n.nodeTipTwo.active = isInWords
  n.nodeGetTwoTips.active = isInWords && !hasAnswer()
  if (!isInWords) {
    void showPicture(n, level)
    return
  }
  n.labelOneTips.text = twoLines(TipsOne, LINE)
  showAnswer(n, hasAnswer() ? TipsTwo : undefined)
  if (isOffering(n)) showPayment(n)
}

/** Without an answer, its field is locked. */
function showAnswer(n: Nodes, answer?: string) {
  const isOpen = answer !== undefined
  const { y, height } = fields[isOpen ? 'open' : 'locked']
  n.nodeTipTwo.y = y
  n.ground.frame(isOpen ? 1 : 0)
  n.captionTwo.y = height / 2 - 30
  n.nodeLock.stop()
  n.nodeLock.set({ active: !isOpen, scale: 1, opacity: 255 })
  n.labelTwoTips.stop()
  n.labelTwoTips.opacity = 255
  n.labelTwoTips.text = evenLines(answer ?? '', LINE)
}

/** The key that was paid opens the lock, and the answer appears in its place. */
function springOpen({ nodeLock, labelTwoTips }: Nodes) {
  nodeLock.active = true
  nodeLock.run(
    wait(PAID_SECONDS),
    call(() => AudioManager.PlayEffect('a_star')),
    par(scaleTo(1.4, 0.15), fadeOut(0.15)),
    call(() => nodeLock.set({ active: false })),
  )
  labelTwoTips.opacity = 0
  labelTwoTips.run(wait(PAID_SECONDS + 0.1), fadeIn(0.15))
  flyPaidKey(nodeLock)
}

/** Loads the level for its hint, which is a picture or else words of its own. */
async function showPicture({ nodePicture, nodeTipOne, labelOneTips }: Nodes, level: number) {
  try {
    const { tip, hint = '' } = await retry(() => loadLevel(level))
    if (!nodePicture.activeInTree || level !== levelInPlay() || nodePicture.children.length > 0) return
    if (tip) return showTip(nodePicture, tip)
    nodeTipOne.active = true
    labelOneTips.text = hint
  } catch (error) {
    console.warn('[popup_tips]', error)
  }
}

/** Gives the answer, unless the player has come to another level since he paid. */
function giveAnswer(n: Nodes, level: number) {
  if (level !== levelInPlay()) return
  common.gameScene?.switchGetAnswerStatus(false)
  unlockAnswer()
  show(n)
  statsCtl.sendMsg('btn044')
  sendLevelEvent({ default: 'leve_Answer_', newYear: 'leveYear_Answer_', gaoKao: 'leveGaoKao_Answer_' })
}

export default view('popup_tips', scene, (v, n) => {
  const close = popup(v, n)
  // Where no answer is left to buy, a tap beside the panel leads back to the level.
  v.node.part('#dim').on('end', () => {
    if (!isOffering(n)) close()
  })
  v.onShow(() => show(n))
  v.onHide(() => clear(n))
  // Paying for the hint may change how the answer can be paid for.
  v.listen(MyConstans.msg.updateAssets, () => {
    if (isOffering(n)) showPayment(n)
  })

  v.click(n.nodeGetTwoTips, function getTipHandle() {
    // A second finger may have solved the level under this popup.
    if (!common.gameScene?.needsHelp) return close()
    const level = levelInPlay()!
    const give = () => giveAnswer(n, level)
    const payBy = {
      key() {
        if (!pay({ keys: 1 })) return
        give()
        if (!isOffering(n)) springOpen(n)
      },
      share: () => v.share(SHARE_POSITION, failure => failure || give()),
      video: () =>
        videoHelp(v, () => {
          statsCtl.sendMsg('rewarde_btn006')
          give()
        }),
    }
    payBy[payment()]()
  })
  return {
    // The popup springs up first.
    hintPaid: () => void v.node.after(0.3, () => flyPaidKey(n.nodeTipOne)),
  }
})
