/** The pupil who comes to the teacher's desk with a riddle or with homework. */
import { CREAM, INK } from '../../art/palette.ts'
import { area, box, group, pic, text } from '../../art/scene.ts'
import { speech, speechBubble } from '../../art/ui/index.ts'
import { Cfg, ClassroomConstans, MyConstans, StudentData } from '../../data/index.ts'
import { backOut, moveTo, type NodesOf } from '../../engine/index.ts'
import type { Skeleton } from '../../engine/skeleton.ts'
import { followHeight } from '../../engine/ui/column.ts'
import { AudioManager } from '../../framework/index.ts'
import { characters } from '../../popups/characters.ts'
import { type Pupil, pupilAt } from '../../popups/deskPupil.ts'
import type { baseComponent } from '../../shell/baseComponent.ts'
import { loadSkeleton } from '../../shell/loadSkeleton.ts'
import { RootCtl } from '../../shell/RootCtl.ts'
import { classroomState } from '../classroomState.ts'
import { currentKind, currentRow, topicKind } from '../kinds.ts'
import { FACE_OVER_LEVEL, part, withBackRow, withBoard, withFrontRow } from '../part.ts'
import { flyMedals } from './classroom_medalNode.ts'
import { seatDesk } from './classroom_seatItem.ts'
import { inRow } from './classroom_seatNode.ts'

const { msg } = MyConstans
const { empty } = ClassroomConstans.studentSeatState
const HEIGHT = 350
/** The y of a pupil who stands at the desk. */
const STANDS = 214
/** Fallback: seconds that each gesture takes while the figure is not loaded. */
const lasting = { yes: 1.5, no: 1.875, oops: 1.875 }

const scene = {
  '#back': group(0, 0, { setUp: withBackRow, children: { backRow: inRow('back', seatDesk) } }),
  '#front': group(0, 0, { setUp: withFrontRow, children: { frontRow: inRow('front', seatDesk) } }),
  pupil: group(0, 0, {
    setUp: withBoard,
    children: {
      studentNode: area(-150, STANDS, 230, HEIGHT),
      '#desk': pic('school-desk', -150, 56, 330),
      '#plate': box(...[-150, 70, 150, 48], {
        fill: CREAM,
        line: INK,
        round: 16,
        children: { lbName: text('', 0, 0, 30, { outlineWidth: 0 }) },
      }),
      imgDialogue: speechBubble(-24, 330),
    },
  }),
}

class Visitor {
  private mouth
  private id: number = empty
  /** Where the search for the next visitor begins. */
  private nextSeat = 0
  private figure?: Skeleton
  private stopGesture = () => {}
  /** A level's sheet lies over the teacher's desk. */
  private isCovered = false
  /** The other pupils watch from their desks. */
  private desks: readonly Pupil[]

  constructor(
    private v: baseComponent,
    private n: NodesOf<typeof scene>,
  ) {
    this.mouth = speech(n.imgDialogue, { size: 38, wrap: 320, beside: 'left' })
    this.desks = [...n.backRow, ...n.frontRow].map(desk => pupilAt(desk))
    followHeight(() => this.updateVisibility())(v.node)
    this.followLesson()
    this.callNext()
  }

  private followLesson() {
    const { v } = this
    v.listen(msg.classroomNextCheckLevel, () => this.callNext())
    v.listen(msg.classroomShowLevelGameView, () => {
      this.mouth.hide()
      this.cover(true)
    })
    v.listen(msg.classroomAnswerRight, medals => {
      flyMedals(this.n.studentNode, medals)
      this.hearRight()
    })
    v.listen(msg.classroomLevelWrong, () => this.hearWrong())
    v.listen(msg.classroomShowStudentExpression, name => {
      if (name !== 'good') return
      this.react('yes')
      this.mouth.hold('老师好棒', 1.5)
    })
  }

  // Who comes to the teacher's desk

  private callNext() {
    this.stopGesture()
    const seat = seatedIds().findIndex((id, i) => i >= this.nextSeat && id !== empty)
    if (seat >= 0) {
      this.id = seatedIds()[seat]!
      this.nextSeat = seat + 1
      this.come()
    }
    this.seatOthers()
    if (this.id === empty) return
    RootCtl.GetInstance().curClassroomClickStudentInfo = { id: this.id, seatIndex: this.nextSeat - 1 }
    this.n.lbName.text = Cfg.Student.get(this.id)?.name ?? ''
    if (currentRow()) this.mouth.say(isHomework() ? '老师请检查' : '老师这题怎么做')
  }

  private async come() {
    const { id } = this
    this.figure = undefined
    const loading = loadSkeleton(this.n.studentNode, characters.student.figures[id - 1]!)
    // Not after the wait: as a rule the figure is there at once, and would be drawn for a moment where the last one stood.
    this.stepUp()
    const figure = await loading
    if (id !== this.id) return
    this.figure = figure
    figure?.play('stand')
  }

  /** The pupil comes up from behind the desk; without this, one would turn into the next. */
  private stepUp() {
    const { studentNode } = this.n
    studentNode.stop()
    studentNode.y = STANDS - 56
    studentNode.run(moveTo(studentNode.x, STANDS, 0.3, backOut))
  }

  private seatOthers() {
    for (const [i, desk] of this.desks.entries()) {
      const seated = seatedIds()[i] ?? empty
      const id = seated === this.id ? empty : seated
      if (desk.id !== id) desk.seat(id)
    }
  }

  private cover(isCovered: boolean) {
    this.isCovered = isCovered
    this.updateVisibility()
  }
  /** On lower screens only the top of the pupil's head would show above the sheet. */
  private updateVisibility() {
    this.n.pupil.active = !this.isCovered || this.v.node.stage!.height > FACE_OVER_LEVEL
  }

  // How the visitor takes the verdict

  private hearRight() {
    if (!isHomework()) return this.react('yes')
    this.mouth.hide()
    this.react(classroomState.getStudentAnswerRight() ? 'yes' : 'oops')
  }

  private hearWrong() {
    if (!isHomework()) this.mouth.hold('老师这都不会', 2)
    else if (classroomState.getStudentAnswerRight()) this.mouth.hold('老师我答对了', 1.5)
    else this.mouth.hide()
    this.react('no')
  }

  private react(gesture: keyof typeof lasting) {
    AudioManager.PlayEffect(gesture === 'yes' ? 'a_xiao' : 'a_ku')
    this.cover(false)
    this.stopGesture()
    this.figure?.play(gesture, 1)
    const seconds = this.figure?.duration(gesture) ?? lasting[gesture]
    this.stopGesture = this.v.node.after(seconds, () => this.figure?.play('stand'))
  }
}

const seatedIds = () => StudentData.GetInstance().getStudentSeatIndexArr()
const isHomework = () => currentKind() === topicKind.checkJudgePicture

export const seatCheckNode = part(scene, (v, n) => void new Visitor(v, n))
