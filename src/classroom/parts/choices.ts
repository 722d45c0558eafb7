/**
 * How the teacher answers: one of three options, or right and wrong; and the hint that a video buys.
 * The answer panel and the check popup share it.
 */
import { PAPER } from '../../art/palette.ts'
import { drawing, group, pic } from '../../art/scene.ts'
import { button, setLabel } from '../../art/ui/index.ts'
import { GameData, MyConstans } from '../../data/index.ts'
import { blink, forever, type Node, type NodesOf, type Shape, type Spec, type Touch } from '../../engine/index.ts'
import { AudioManager, gameEvents } from '../../framework/index.ts'
import { followFilmSign, videoButton } from '../../popups/videoButton.ts'
import { dialogVideo } from '../../popups/videoReward.ts'
import type { baseComponent } from '../../shell/baseComponent.ts'
import { classroomState } from '../classroomState.ts'
import { sendCourseEvent } from '../courseEvents.ts'

const { msg } = MyConstans
const OPTION = { width: 224, height: 104, size: 36 }
const JUDGE = { width: 304, height: 104 }

const ring = (width: number, height: number): Shape => ({
  box: [-width / 2 - 6, -height / 2 - 6, width + 12, height + 12],
  round: 40,
  stroke: '#2fc46a',
  width: 10,
})
const option = (i: number): Spec =>
  button('', (i - 1) * 236, 0, {
    ...{ ...OPTION, colour: 'restart' },
    kids: {
      '#prompt': drawing([ring(OPTION.width, OPTION.height)], 0, 2, [0, 0], { hidden: true }),
      '#wrong': pic('wrong-mark', 0, 6, 84, { hidden: true, z: 1 }),
    },
  })

const tick: Shape = { path: 'M-34,2 L-10,26 L36,-28', stroke: PAPER, width: 20 }
const cross: Shape = { path: 'M-26,-26 L26,26 M26,-26 L-26,26', stroke: PAPER, width: 20 }
const judge = (x: number, sign: Shape, colour: 'go' | 'skip'): Spec =>
  button('', x, 0, {
    ...{ ...JUDGE, colour },
    kids: {
      '#sign': drawing([sign], 0, 4, [0, 0]),
      '#prompt': drawing([ring(JUDGE.width, JUDGE.height)], 0, 2, [0, 0], { hidden: true }),
      '#wrong': pic('wrong-mark', 0, 6, 96, { hidden: true, z: 1 }),
    },
  })

export const choiceButtons = (y: number, low: number) => ({
  judgeNode: group(0, y, { btnRight: judge(-164, tick, 'go'), btnWrong: judge(164, cross, 'skip') }),
  choiceNode: group(0, y, { optionNodes: [option(0), option(1), option(2)] }),
  btnPrompt: button('提示', -190, low, { colour: 'hint', width: 230, height: 84, size: 40, icon: 'light-bulb' }),
  btnGetAnswer: videoButton('查看答案', 126, low, { width: 368, height: 84, size: 40 }),
})

export interface ChoiceRules {
  /** Seconds until a right answer, and until a wrong one, leads on: for options, and for right and wrong. */
  pause: { option: number; judge: number }
  right(): void
  wrong(): void
}

type Buttons = NodesOf<ReturnType<typeof choiceButtons>>
const attempt = { option: 50, judge: 90 }

export function choices(v: baseComponent, n: Buttons, { pause, right, wrong }: ChoiceRules) {
  const video = dialogVideo(v)
  let isArmed = false
  let rightOption = 0
  const buttons = [...n.optionNodes, n.btnRight, n.btnWrong]
  const prompt = (node: Node) => node.child('#prompt')!
  const isOption = () => n.choiceNode.active
  const rightButton = () =>
    isOption() ? n.optionNodes[rightOption]! : classroomState.getStudentAnswerRight() ? n.btnRight : n.btnWrong
  followFilmSign(v, n.btnGetAnswer)

  function resetOption() {
    isArmed = true
    for (const node of buttons) {
      prompt(node).stop()
      Object.assign(prompt(node), { active: false, opacity: 255 })
      node.child('#wrong')!.active = false
    }
  }

  /** The answer is booked at once, whatever the player does next; only what follows waits. */
  function answer(node: Node, touch: Touch) {
    if (GameData.GetInstance().getLoveCount() <= 0) {
      gameEvents.emit(msg.showNotEnoughLoveView)
      return
    }
    if (!isArmed || video.isRunning()) return
    isArmed = false
    const by = isOption() ? 'option' : 'judge'
    const isRight = node === rightButton()
    AudioManager.PlayEffect(isRight ? 'a_cright' : 'a_cflower')
    const sign = prompt(rightButton())
    sign.stop()
    Object.assign(sign, { active: isRight || by === 'option', opacity: 255 })
    if (!isRight) {
      gameEvents.emit(msg.showSubLoveEffect, { x: touch.x, y: touch.y + attempt[by] })
      node.child('#wrong')!.active = true
      if (by === 'option') sign.run(blink(6, 2))
    }
    const go = isRight ? right : wrong
    if (pause[by] > 0) v.node.after(pause[by], go)
    else go()
  }
  for (const node of buttons) v.click(node, touch => answer(node, touch))

  /** The right button blinks; the player still presses it himself. */
  function showPrompt() {
    const sign = prompt(rightButton())
    sign.stop()
    Object.assign(sign, { active: true, opacity: 255 })
    sign.run(forever(blink(6, 2)))
  }
  const hint = (isCounted: boolean) => () => {
    if (!isArmed) return
    if (isCounted) sendCourseEvent('prompt')
    video.watch(() => {
      if (isArmed) showPrompt()
    })
  }
  v.click(n.btnPrompt, hint(true))
  v.click(n.btnGetAnswer, hint(false))

  return {
    /** While a video runs nothing may close. */
    isBusy: () => video.isRunning(),
    disarm() {
      isArmed = false
    },
    /** Right and wrong. */
    judge() {
      resetOption()
      n.judgeNode.active = true
      n.choiceNode.active = false
    },
    /** Three options: the right one at a place of its own, the others as they come. */
    choose(words: readonly string[], place: number) {
      resetOption()
      rightOption = place
      n.judgeNode.active = false
      n.choiceNode.active = true
      for (const [i, node] of n.optionNodes.entries()) setLabel(node, words[i]!)
    },
  }
}
