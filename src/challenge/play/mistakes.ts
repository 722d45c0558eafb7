/** Wrong answers: each costs a heart, and after several the solution is offered. */
import { GameData, getNowModel, MyConstans, pay } from '../../data/index.ts'
import { fadeIn, type Node, type Vec, wait } from '../../engine/index.ts'
import { ignoreEarlyTaps } from '../../engine/ui/controls.ts'
import { common, gameEvents, statsCtl } from '../../framework/index.ts'
import { sendLevelEvent } from '../../popups/levelEvent.ts'
import { showLostHeart } from '../../popups/lostHeart.ts'
import { UIManage } from '../../shell/UIManage.ts'
import { uiPath } from '../../shell/uiPath.ts'
import { hasAnswer, hasHint, isHintPicture } from './tips.ts'

const game = GameData.GetInstance()
const { msg } = MyConstans
const { gameFlyLove } = uiPath.uiName

/** The most hearts that one level can take. */
const MAX_LOSS = 10
/** With fewer hearts than this, each loss is shown. */
const FEW_HEARTS = 8
/** With as many or fewer, a balloon offers help. */
const NEARLY_NONE = 1
/** Seconds for which the last mistake is seen before the level grows dark. */
const VEIL_DELAY = 0.8
/** Seconds for which taps are still meant for the level: nobody has read what is on the veil. */
const VEIL_UNREAD = 1.3
/** The number of wrong answers after which the solution is offered. */
const MAX_TRIES = 4

export class Mistakes {
  lovePrice = 0
  failTime = 0
  lastTouchPoint?: Vec
  isFlyLoveShow = false

  constructor(
    private host: Node,
    private n: { nodeContainer: Node; nodeGetAnswer: Node; nodeTouchMask: Node },
  ) {}

  /** Called for each wrong answer; `level` is the number of the level being played. */
  fail(level: number) {
    if (this.lovePrice < MAX_LOSS) {
      this.lovePrice++
      this.takeHeart()
    }
    if (getNowModel() === 'default') statsCtl.sendMsg('other002')
    sendLevelEvent({ default: 'level_Die_', newYear: 'levelYear_Die_', gaoKao: 'levelGaoKao_Die_' })
    if (common.getConditionByTag('isAnswer')) this.countTry(level)
  }

  private takeHeart() {
    // The stroke that has cost the last heart may go on and err again.
    if (!pay({ hearts: 1 })) return
    gameEvents.emit(msg.loveBroken)
    if (game.getLoveCount() < FEW_HEARTS) this.showSubLove()
    if (game.getLoveCount() <= NEARLY_NONE) this.showFlyLove()
    if (game.getLoveCount() === 0) this.dropVeil()
    if (getNowModel() === 'default') statsCtl.sendMsg('other003')
  }

  /** After the last heart: new touches no longer reach the level, but it rests and grows dark only when the player has seen why. */
  private dropVeil() {
    const { nodeTouchMask } = this.n
    nodeTouchMask.stop()
    nodeTouchMask.opacity = 0
    nodeTouchMask.run(wait(VEIL_DELAY), fadeIn(0.25))
    ignoreEarlyTaps(nodeTouchMask, VEIL_UNREAD)
  }

  /** Counts a wrong answer; after enough of them the solution is offered, unless it would show the player nothing new. */
  private countTry(level: number) {
    if (this.failTime !== MAX_TRIES || hasAnswer()) this.failTime++
    else if (!(isHintPicture(level) && hasHint())) this.switchGetAnswerStatus(true)
  }

  switchGetAnswerStatus(on: boolean) {
    this.n.nodeGetAnswer.active = on
    if (!on) this.failTime = 0
  }

  /** Shows a lost heart where the finger was. */
  private showSubLove() {
    const { nodeContainer } = this.n
    showLostHeart(nodeContainer, this.lastTouchPoint ? nodeContainer.fromWorld(this.lastTouchPoint) : { x: 0, y: -100 })
  }

  /** Blocks the level's input while the player has no hearts. */
  updateTouchMask() {
    const isOut = game.getLoveCount() <= 0
    this.n.nodeTouchMask.active = isOut
    if (isOut && !game.getLowLove()) {
      if (getNowModel() === 'default') statsCtl.sendMsg('other001')
      sendLevelEvent({ default: 'level_VIT0page_', newYear: 'levelYear_VIT0page_', gaoKao: 'levelYGaoKao_VIT0page_' })
    }
    game.setLowLove(isOut)
  }

  helpWhenLow() {
    if (game.getLoveCount() <= NEARLY_NONE) this.showFlyLove()
  }
  showFlyLove() {
    if (this.isFlyLoveShow) return
    this.isFlyLoveShow = true
    UIManage.GetInstance().showUI(gameFlyLove, this.host, ({ node }) => {
      // It drifts below the racers' cards and the button for the answer.
      node.z = 0
      node.order = Math.min(node.order, this.n.nodeTouchMask.order)
    })
  }
  hideFlyLove() {
    this.isFlyLoveShow = false
    UIManage.GetInstance().hideUI(gameFlyLove)
  }
}
