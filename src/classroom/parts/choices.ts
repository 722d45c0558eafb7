/**
 * How the teacher answers: by one of three options, or by right or wrong; and the hint for a video.
 * The answer panel and the check popup share it.
 */
import { PAPER } from '../../art/palette.ts'
import { drawing, group, pic } from '../../art/scene.ts'
import { button, setLabel } from '../../art/ui/index.ts'
import { GameData, MyConstans, type QuestionRow } from '../../data/index.ts'
import {
  blink,
  forever,
  type Node,
  type NodesOf,
  randomInt,
  type Shape,
  type Spec,
  shuffled,
  type Touch,
} from '../../engine/index.ts'
import { ignoreEarlyTaps, takesTaps } from '../../engine/ui/controls.ts'
import { AudioManager, gameEvents } from '../../framework/index.ts'
import { followVideoIcon, videoButton } from '../../popups/videoButton.ts'
import { type VideoGuard, videoGuard } from '../../popups/videoReward.ts'
import type { baseComponent } from '../../shell/baseComponent.ts'
import { sendCourseEvent } from '../courseEvents.ts'
import { blockLeaving } from '../leaving.ts'

const { msg } = MyConstans
const OPTION = { width: 224, height: 100, size: 36 }
const JUDGE = { width: 280, height: 100 }

/** The ring that marks a right button. */
const ringShape = (width: number, height: number): Shape => ({
  box: [-width / 2 - 6, -height / 2 - 6, width + 12, height + 12],
  round: 40,
  stroke: '#2fc46a',
  width: 10,
})
const option = (i: number): Spec =>
  button('', (i - 1) * 236, 0, {
    ...OPTION,
    colour: 'restart',
    children: {
      '#prompt': drawing([ringShape(OPTION.width, OPTION.height)], 0, 2, [0, 0], { hidden: true }),
      '#wrong': pic('wrong-mark', 0, 6, 84, { hidden: true, z: 1 }),
    },
  })

const tick: Shape = { path: 'M-34,2 L-10,26 L36,-28', stroke: PAPER, width: 20 }
const cross: Shape = { path: 'M-26,-26 L26,26 M26,-26 L-26,26', stroke: PAPER, width: 20 }
const judge = (x: number, sign: Shape, colour: 'go' | 'skip'): Spec =>
  button('', x, 0, {
    ...JUDGE,
    colour,
    children: {
      '#sign': drawing([sign], 0, 4, [0, 0]),
      '#prompt': drawing([ringShape(JUDGE.width, JUDGE.height)], 0, 2, [0, 0], { hidden: true }),
      // Beside the sign, which still tells what the teacher has said.
      '#wrong': pic('wrong-mark', 92, 4, 80, { hidden: true, z: 1 }),
    },
  })

export const choiceButtons = (y: number, low: number) => ({
  judgeNode: group(0, y, { children: { btnRight: judge(-147, tick, 'go'), btnWrong: judge(147, cross, 'skip') } }),
  choiceNode: group(0, y, { children: { optionNodes: [option(0), option(1), option(2)] } }),
  hints: group(0, low, {
    children: {
      btnPrompt: button('提示', -185, 0, { colour: 'hint', width: 200, height: 84, size: 40, icon: 'light-bulb' }),
      btnGetAnswer: videoButton('查看答案', 105, 0, { width: 350, height: 84, size: 40 }),
    },
  }),
})

export interface ChoiceRules {
  /** Seconds after an answer until the lesson goes on: for the three options, and for right or wrong. */
  pause: { option: number; judge: number }
  /** Sends an analytics event for each hint video that was watched, instead of one for each tap on 提示. */
  reportsWatched?: boolean
  right(): void
  wrong(): void
}

type Buttons = NodesOf<ReturnType<typeof choiceButtons>>
const lostHeartOffset = { option: 50, judge: 90 }
/** Opacity of both hint buttons once either was used, as both give the same hint. */
const SPENT = 110

export class Choices {
  /** `hinted`: the right button was marked after a video. `answered`: the lesson has not gone on yet. */
  private phase: 'closed' | 'asked' | 'hinted' | 'answered' = 'closed'
  private buttons: readonly Node[]
  private rightButton?: Node
  private video: VideoGuard

  constructor(
    private v: baseComponent,
    private n: Buttons,
    private rules: ChoiceRules,
  ) {
    this.video = videoGuard(v)
    blockLeaving(v, () => this.phase === 'answered' || this.video.warnIfAdPending())
    this.buttons = [...n.optionNodes, n.btnRight, n.btnWrong]
    for (const node of this.buttons) v.click(node, touch => this.answer(node, touch))
    takesTaps(...this.buttons)
    followVideoIcon(v, n.btnGetAnswer)
    v.click(n.btnPrompt, () => this.offerHint(!rules.reportsWatched))
    v.click(n.btnGetAnswer, () => this.offerHint(false))
  }

  /** Asks whether the pupil is right. */
  judge(isPupilRight: boolean) {
    const { judgeNode, choiceNode, btnRight, btnWrong } = this.n
    judgeNode.active = true
    choiceNode.active = false
    this.ask(isPupilRight ? btnRight : btnWrong)
  }

  /** Asks for one of three options. */
  choose({ answer, otherAnswer }: QuestionRow) {
    const { judgeNode, choiceNode, optionNodes } = this.n
    const index = randomInt(0, 2)
    const words = shuffled(otherAnswer!)
    words.splice(index, 0, answer!)
    judgeNode.active = false
    choiceNode.active = true
    for (const [i, node] of optionNodes.entries()) setLabel(node, words[i]!)
    this.ask(optionNodes[index]!)
  }

  private ask(rightButton: Node) {
    this.phase = 'asked'
    this.rightButton = rightButton
    this.n.hints.opacity = 255
    for (const node of this.buttons) {
      ignoreEarlyTaps(node)
      showRing(node, false)
      node.part('#wrong').active = false
    }
  }

  private get isOpen() {
    return this.phase === 'asked' || this.phase === 'hinted'
  }

  /** The answer counts at once, whatever the player does next; only what follows is delayed. */
  private answer(node: Node, touch: Touch) {
    if (GameData.GetInstance().getLoveCount() <= 0) {
      gameEvents.emit(msg.showNotEnoughLoveView)
      return
    }
    if (!this.isOpen || this.video.warnIfAdPending()) return
    this.phase = 'answered'
    const by = this.n.choiceNode.active ? 'option' : 'judge'
    const isRight = node === this.rightButton
    AudioManager.PlayEffect(isRight ? 'a_cright' : 'a_cflower')
    const ring = showRing(this.rightButton!, isRight || by === 'option')
    if (!isRight) {
      gameEvents.emit(msg.showSubLoveEffect, { x: touch.x, y: touch.y + lostHeartOffset[by] })
      node.part('#wrong').active = true
      if (by === 'option') ring.run(blink(6, 2))
    }
    this.goOn(isRight, this.rules.pause[by])
  }

  private goOn(isRight: boolean, seconds: number) {
    const go = () => {
      this.phase = 'closed'
      if (isRight) this.rules.right()
      else this.rules.wrong()
    }
    if (seconds > 0) this.v.node.after(seconds, go)
    else go()
  }

  private offerHint(isReported: boolean) {
    if (this.phase !== 'asked') return
    if (isReported) sendCourseEvent('prompt')
    this.video.watch(() => {
      if (this.phase === 'asked') this.showHint()
      if (this.rules.reportsWatched) sendCourseEvent('prompt')
    })
  }

  /** Makes the right button blink; the player still has to tap it. */
  private showHint() {
    this.phase = 'hinted'
    this.n.hints.opacity = SPENT
    showRing(this.rightButton!, true).run(forever(blink(6, 2)))
  }
}

/** Shows or hides the ring around a button. Resets `visible`: a blink that was stopped may have left the ring invisible. */
function showRing(button: Node, isShown: boolean) {
  const ring = button.part('#prompt')
  ring.stop()
  return ring.set({ active: isShown, visible: true })
}
