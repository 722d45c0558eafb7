/**
 * How the teacher answers: by one of three options, or by right or wrong; and the hint for a video.
 * The answer panel and the check popup share it.
 */
import { PAPER } from '../../art/palette.ts'
import { drawing, group, pic } from '../../art/scene.ts'
import { button, setLabel } from '../../art/ui/index.ts'
import { GameData, MyConstans } from '../../data/index.ts'
import { blink, forever, type Node, type NodesOf, type Shape, type Spec, type Touch } from '../../engine/index.ts'
import { ignoreEarlyTaps, takesTaps } from '../../engine/ui/controls.ts'
import { AudioManager, gameEvents } from '../../framework/index.ts'
import { followVideoIcon, videoButton } from '../../popups/videoButton.ts'
import { videoGuard } from '../../popups/videoReward.ts'
import type { baseComponent } from '../../shell/baseComponent.ts'
import { classroomState } from '../classroomState.ts'
import { sendCourseEvent } from '../courseEvents.ts'
import { blockLeaving } from '../lesson.ts'

const { msg } = MyConstans
const OPTION = { width: 224, height: 100, size: 36 }
const JUDGE = { width: 280, height: 100 }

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
      '#wrong': pic('wrong-mark', 0, 6, 96, { hidden: true, z: 1 }),
    },
  })

export const choiceButtons = (y: number, low: number) => ({
  judgeNode: group(0, y, { btnRight: judge(-147, tick, 'go'), btnWrong: judge(147, cross, 'skip') }),
  choiceNode: group(0, y, { optionNodes: [option(0), option(1), option(2)] }),
  hints: group(0, low, {
    btnPrompt: button('提示', -185, 0, { colour: 'hint', width: 200, height: 84, size: 40, icon: 'light-bulb' }),
    btnGetAnswer: videoButton('查看答案', 105, 0, { width: 350, height: 84, size: 40 }),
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

export function choices(v: baseComponent, n: Buttons, { pause, reportsWatched, right, wrong }: ChoiceRules) {
  const video = videoGuard(v)
  let isArmed = false
  /** The answer was given, but the lesson has not gone on yet. */
  let isTelling = false
  blockLeaving(v, () => isTelling || video.warnIfAdPending())
  /** After a hint video: the right button is marked. */
  let isHinted = false
  let rightOption = 0
  const buttons = [...n.optionNodes, n.btnRight, n.btnWrong]
  const prompt = (node: Node) => node.child('#prompt')!
  /** Shows or hides the ring around a button. Resets `visible`: a blink that was stopped may have left the ring invisible. */
  function ring(node: Node, isShown: boolean) {
    const sign = prompt(node)
    sign.stop()
    return sign.set({ active: isShown, visible: true })
  }
  const isOption = () => n.choiceNode.active
  const rightButton = () =>
    isOption() ? n.optionNodes[rightOption]! : classroomState.getStudentAnswerRight() ? n.btnRight : n.btnWrong
  followVideoIcon(v, n.btnGetAnswer)

  function resetOption() {
    isArmed = true
    isHinted = false
    n.hints.opacity = 255
    for (const node of buttons) {
      ignoreEarlyTaps(node)
      ring(node, false)
      node.child('#wrong')!.active = false
    }
  }

  /** The answer counts at once, whatever the player does next; only what follows is delayed. */
  function answer(node: Node, touch: Touch) {
    if (GameData.GetInstance().getLoveCount() <= 0) {
      gameEvents.emit(msg.showNotEnoughLoveView)
      return
    }
    if (!isArmed || video.warnIfAdPending()) return
    isArmed = false
    const by = isOption() ? 'option' : 'judge'
    const isRight = node === rightButton()
    AudioManager.PlayEffect(isRight ? 'a_cright' : 'a_cflower')
    const sign = ring(rightButton(), isRight || by === 'option')
    if (!isRight) {
      gameEvents.emit(msg.showSubLoveEffect, { x: touch.x, y: touch.y + lostHeartOffset[by] })
      node.child('#wrong')!.active = true
      if (by === 'option') sign.run(blink(6, 2))
    }
    isTelling = true
    const go = () => {
      isTelling = false
      if (isRight) right()
      else wrong()
    }
    if (pause[by] > 0) v.node.after(pause[by], go)
    else go()
  }
  for (const node of buttons) v.click(node, touch => answer(node, touch))
  takesTaps(...buttons)

  /** Makes the right button blink; the player still has to tap it. */
  function showPrompt() {
    isHinted = true
    n.hints.opacity = SPENT
    ring(rightButton(), true).run(forever(blink(6, 2)))
  }
  const hint = (isReported: boolean) => () => {
    if (!isArmed || isHinted) return
    if (isReported) sendCourseEvent('prompt')
    video.watch(() => {
      if (isArmed) showPrompt()
      if (reportsWatched) sendCourseEvent('prompt')
    })
  }
  v.click(n.btnPrompt, hint(!reportsWatched))
  v.click(n.btnGetAnswer, hint(false))

  return {
    /** Asks for right or wrong. */
    judge() {
      resetOption()
      n.judgeNode.active = true
      n.choiceNode.active = false
    },
    /** Asks for one of three options; `place` is the index of the right one. */
    choose(words: readonly string[], place: number) {
      resetOption()
      rightOption = place
      n.judgeNode.active = false
      n.choiceNode.active = true
      for (const [i, node] of n.optionNodes.entries()) setLabel(node, words[i]!)
    },
  }
}
