/** One desk of the class: its pupil raises a hand, stands up, speaks, is glad or sad; the teacher's tap picks him. */
import { speech, speechBubble } from '../../art/ui/index.ts'
import { ClassroomConstans, ClassroomData, GameData, MyConstans, type QuestionRow } from '../../data/index.ts'
import { anyOf, forever, type Node, randomInt, scaleTo, type Touch, wait } from '../../engine/index.ts'
import { ignoreEarlyTaps, lockButton, takesTaps } from '../../engine/ui/controls.ts'
import { AudioManager, gameEvents } from '../../framework/index.ts'
import { deskPupil, PUPIL, type Pupil, type PupilGesture, pupilAt, RISE } from '../../popups/deskPupil.ts'
import type { baseComponent } from '../../shell/baseComponent.ts'
import { RootCtl } from '../../shell/RootCtl.ts'
import { classroomState } from '../classroomState.ts'
import { flows } from '../flows.ts'
import { answersAtOnce, asksTeacher, currentKind, currentRow, isJudged, topicKind } from '../kinds.ts'

const { msg } = MyConstans
const { classroomSeatState, courseId, studentSeatState } = ClassroomConstans
const { await: idle, handsUp, selected } = classroomSeatState
const { state, setClassroomState, setStudentAnswerRight } = classroomState

export const seatDesk = (x: number, y: number) => deskPupil(x, y)
export const seatBubble = (x: number, y: number) => speechBubble(x, y + PUPIL + 8)

/** Font size of the bubbles in most courses: three lines of poems, of five characters each, fit side by side. */
const SIZE = 34
const fontSizes: Record<number, number> = { [courseId.shuXue]: 40 }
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

export class Seat {
  private state: number = idle
  /** Whether the answer that the pupil shows is right. */
  private isRight = false
  private pupil: Pupil
  private mouth: ReturnType<typeof speech>
  private bubbleY: number
  readonly bubble: Node
  private desk: Node
  private index: number

  constructor(
    private v: baseComponent,
    { desk, bubble, index }: { desk: Node; bubble: Node; index: number },
  ) {
    this.desk = desk
    this.bubble = bubble
    this.index = index
    this.pupil = pupilAt(desk)
    this.mouth = speech(bubble, { size: fontSizes[ClassroomData.GetInstance().getCurCourseId()] ?? SIZE })
    this.bubbleY = bubble.y
    // The bubble takes taps for its pupil, even where it lies over the desk behind him.
    for (const node of [desk, bubble]) node.button = { call: touch => this.pick(touch) }
    takesTaps(desk, bubble)
  }

  // Who sits here

  get pupilId() {
    return this.pupil.id
  }
  get isFree() {
    return this.pupilId === studentSeatState.empty
  }
  fill(id: number) {
    this.state = idle
    this.mouth.hide()
    this.pupil.seat(id)
  }
  welcome(id: number) {
    this.pupil.arrive(id)
  }

  // The pupil raises a hand, and may be picked

  get isIdle() {
    return this.state === idle
  }
  get hasHandUp() {
    return this.state === handsUp
  }
  get isPicked() {
    return this.state === selected
  }

  raiseHand() {
    this.state = handsUp
    const kind = currentKind()
    for (const node of [this.desk, this.bubble]) {
      ignoreEarlyTaps(node, 0)
      // Ignores taps for a moment, so that the player reads the pupil's answer before he picks him.
      if (answersAtOnce(kind)) lockButton(node, TO_READ)
    }
    this.mouth.hide()
    this.pupil.play('jushou', () => this.pupil.play('jushou02'))
    const words = callOf(kind)
    if (words) this.mouth.say(words)
  }

  showAnswer(words: string, isRight: boolean) {
    this.isRight = isRight
    this.mouth.say(words)
  }

  /** Pulses the bubble of a pupil who can be picked. There is no pointing hand: it would seem to recommend one of them. */
  invite() {
    if (this.hasHandUp) this.bubble.run(invitation)
  }

  private pick(touch: Touch) {
    if (this.isFree || !this.hasHandUp) return
    this.v.baseBtnClick(touch)
    const kind = currentKind()
    if (answersAtOnce(kind) && GameData.GetInstance().getLoveCount() <= 0) {
      gameEvents.emit(msg.showNotEnoughLoveView)
      return
    }
    this.mouth.hide()
    RootCtl.GetInstance().curClassroomClickStudentInfo = { id: this.pupilId, seatIndex: this.index }
    if (!currentRow()) return
    this.state = selected
    this.standUp()
    setClassroomState(state.selectStudent)
    if (answersAtOnce(kind)) this.answer(touch)
    const { afterPick } = flows[kind] ?? {}
    if (afterPick) this.desk.after(afterPick[0], () => setClassroomState(afterPick[1]))
  }

  private answer({ x, y }: Touch) {
    setStudentAnswerRight(this.isRight)
    if (!this.isRight) gameEvents.emit(msg.showSubLoveEffect, { x, y })
    setClassroomState(this.isRight ? state.answerRight : state.answerWrong)
  }

  private standUp() {
    this.pupil.play('stand')
    this.pupil.standUp()
    const kind = currentKind()
    const row = currentRow()!
    this.desk.after(0.3, () => {
      this.bubble.y = this.bubbleY + RISE
      const words = isJudged(kind) ? drawAnswer(row) : questionOf(kind, row)
      if (words) this.mouth.say(words, ALONE)
    })
  }

  /** Lowers the pupil's hand, and seats him if he stands. */
  rest() {
    if (this.isPicked) this.pupil.sitDown()
    this.bubble.y = this.bubbleY
    this.mouth.hide()
    this.state = idle
    this.pupil.play('stand')
  }

  // The pupil hears the verdict

  groan(words: string) {
    this.mouth.hold(words, 2)
  }

  react(name: string) {
    const expression = expressions[name]
    if (!expression) return this.rest()
    const { effect, gesture, words } = expression
    if (effect) AudioManager.PlayEffect(effect)
    this.mouth.hide()
    this.pupil.play(gesture, () => this.rest())
    if (words) this.mouth.hold(words, 1.5)
  }
}

/** What a pupil says as he raises his hand, unless he shows his answer. */
function callOf(kind: number) {
  if (kind === topicKind.choosePop) return anyOf(puzzled)
  if (asksTeacher(kind)) return '老师我有问题'
  return isJudged(kind) ? anyOf(willing) : undefined
}

/** What a pupil asks who has been picked. */
function questionOf(kind: number, row: QuestionRow) {
  if (kind === topicKind.choosePop) return row.title
  return asksTeacher(kind) ? '老师这道题怎么做' : undefined
}

/** A pupil answers, right or wrong, for the teacher to judge. */
function drawAnswer({ answer, otherAnswer }: QuestionRow) {
  const isRight = randomInt(1, 100) <= ARE_RIGHT
  setStudentAnswerRight(isRight)
  return isRight ? answer! : anyOf(otherAnswer!)
}
