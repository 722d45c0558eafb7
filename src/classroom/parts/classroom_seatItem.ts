/** One desk of the class: its pupil raises a hand, stands up, speaks, is glad or sad; the teacher's tap picks him. */
import { speech, speechBubble } from '../../art/ui/index.ts'
import { ClassroomConstans, ClassroomData, GameData, MyConstans } from '../../data/index.ts'
import { anyOf, forever, type Node, randomInt, scaleTo, type Touch, wait } from '../../engine/index.ts'
import { ignoreEarlyTaps, lockButton, takesTaps } from '../../engine/ui/controls.ts'
import { AudioManager, gameEvents } from '../../framework/index.ts'
import { deskPupil, PUPIL, type PupilGesture, pupilAt, RISE } from '../../popups/deskPupil.ts'
import type { baseComponent } from '../../shell/baseComponent.ts'
import { RootCtl } from '../../shell/RootCtl.ts'
import { classroomState } from '../classroomState.ts'
import { answersAtOnce, asksTeacher, currentKind, currentRow, isJudged, topicKind } from '../kinds.ts'

const { msg } = MyConstans
const { classroomSeatState, courseId, studentSeatState } = ClassroomConstans
const { await: idle, handsUp, selected, selectedNoStandUp } = classroomSeatState
const { state, setClassroomState, setStudentAnswerRight } = classroomState

export const seatDesk = (x: number, y: number) => deskPupil(x, y)
export const seatBubble = (x: number, y: number) => speechBubble(x, y + PUPIL + 8)

const willing = ['选我', '我会', '老师', '我来', '我来答']
const puzzled = ['我有问题', '我不会了', '这道题咋做']

/** Percentage of pupils who are right when they stand up to answer. */
const ARE_RIGHT = 40
const TO_READ = 0.5
/** A standing pupil speaks alone: his bubble may be this wide, and so low that it does not hide the face behind him. */
const ALONE = 330

const invitation = forever(scaleTo(1.1, 0.3), scaleTo(1, 0.3), wait(0.4))

const expressions: Record<string, { effect?: 'a_ku' | 'a_xiao'; gesture: PupilGesture; words?: string }> = {
  sad: { effect: 'a_ku', gesture: 'no' },
  happy: { effect: 'a_xiao', gesture: 'yes' },
  good: { effect: 'a_xiao', gesture: 'yes', words: '老师好棒' },
  ImRight: { effect: 'a_xiao', gesture: 'yes', words: '我是对的' },
  ImRightNoEffect: { gesture: 'yes', words: '我是对的' },
  ImWrong: { effect: 'a_ku', gesture: 'oops', words: '我错了' },
}

/** The state that follows when a pupil was picked, and after how many seconds. */
const next: Record<number, readonly [seconds: number, state: (typeof state)[keyof typeof state]] | undefined> = {
  [topicKind.chooseWord2]: [1, state.showQuestion],
  [topicKind.choosePicture2]: [1, state.showQuestionView],
  [topicKind.judgeWord]: [1, state.waitJudge],
  [topicKind.judgePicture]: [1, state.waitJudge],
  [topicKind.choosePop]: [0.3, state.showQuestion],
}

export function seatItem(v: baseComponent, desk: Node, bubble: Node, seatIndex: number) {
  const pupil = pupilAt(desk)
  const sizes: Record<number, number> = { [courseId.yuWen]: 28, [courseId.shuXue]: 40 }
  const mouth = speech(bubble, { size: sizes[ClassroomData.GetInstance().getCurCourseId()] ?? 34 })
  const seated = bubble.pos
  let itemState: number = idle
  let isAnswerRight = false

  const isPicked = () => itemState === selected || itemState === selectedNoStandUp

  function standUp() {
    pupil.play('stand')
    pupil.standUp()
    const kind = currentKind()
    const row = currentRow()
    if (!row) return
    desk.after(0.3, () => {
      bubble.y = seated.y + RISE
      if (isJudged(kind)) {
        const isRight = randomInt(1, 100) <= ARE_RIGHT
        setStudentAnswerRight(isRight)
        mouth.say(isRight ? row.answer! : anyOf(row.otherAnswer!), ALONE)
      } else if (kind === topicKind.choosePop) mouth.say(row.title, ALONE)
      else if (asksTeacher(kind)) mouth.say('老师这道题怎么做', ALONE)
    })
  }

  /** Sits the pupil down again, with his hand lowered and without a bubble. */
  function noSelected() {
    if (isPicked()) pupil.sitDown()
    bubble.y = seated.y
    mouth.hide()
    itemState = idle
    pupil.play('stand')
  }

  function raiseHand() {
    itemState = handsUp
    const kind = currentKind()
    for (const own of [desk, bubble]) {
      ignoreEarlyTaps(own, 0)
      // Ignores taps for a moment, so that the player reads the pupil's answer before he picks him.
      if (answersAtOnce(kind)) lockButton(own, TO_READ)
    }
    mouth.hide()
    pupil.play('jushou', () => pupil.play('jushou02'))
    if (kind === topicKind.choosePop) mouth.say(anyOf(puzzled))
    else if (asksTeacher(kind)) mouth.say('老师我有问题')
    else if (isJudged(kind)) mouth.say(anyOf(willing))
  }

  function pick() {
    itemState = selected
    standUp()
    setClassroomState(state.selectStudent)
  }

  function btnTouch(touch: Touch) {
    if (pupil.id === studentSeatState.empty || itemState !== handsUp) return
    v.baseBtnClick(touch)
    const kind = currentKind()
    if (answersAtOnce(kind) && GameData.GetInstance().getLoveCount() <= 0) {
      gameEvents.emit(msg.showNotEnoughLoveView)
      return
    }
    mouth.hide()
    RootCtl.GetInstance().curClassroomClickStudentInfo = { id: pupil.id, seatIndex: seatIndex }
    if (!currentRow()) return
    pick()
    if (answersAtOnce(kind)) {
      setStudentAnswerRight(isAnswerRight)
      if (!isAnswerRight) gameEvents.emit(msg.showSubLoveEffect, { x: touch.x, y: touch.y })
      setClassroomState(isAnswerRight ? state.answerRight : state.answerWrong)
    }
    const then = next[kind]
    if (then) desk.after(then[0], () => setClassroomState(then[1]))
  }
  // The bubble takes taps for its pupil, even where it lies over the desk behind him.
  for (const own of [desk, bubble]) own.button = { call: btnTouch }
  takesTaps(desk, bubble)

  return {
    initItem(id: number) {
      itemState = idle
      mouth.hide()
      pupil.seat(id)
    },
    playAppearEffectNode: (id: number) => pupil.arrive(id),
    getStudentId: () => pupil.id,
    getItemState: () => itemState,
    isPicked,
    raiseHand,
    /** Pulses the bubble of a pupil who can be picked. There is no pointing hand: it would seem to recommend one of them. */
    invite() {
      if (itemState === handsUp) bubble.run(invitation)
    },
    noSelected,
    showDialogueWithAnswer(words: string, isRight: boolean) {
      isAnswerRight = isRight
      mouth.say(words)
    },
    showDialogueByWrong: (words: string) => mouth.hold(words, 2),
    showExpression(name: string) {
      const expression = expressions[name]
      if (!expression) return noSelected()
      const { effect, gesture, words } = expression
      if (effect) AudioManager.PlayEffect(effect)
      mouth.hide()
      pupil.play(gesture, noSelected)
      if (words) mouth.hold(words, 1.5)
    },
  }
}
