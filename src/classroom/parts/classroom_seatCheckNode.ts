/** The pupil who comes to the teacher's desk with a riddle or with homework. */
import { CREAM, INK } from '../../art/palette.ts'
import { area, box, group, pic, text } from '../../art/scene.ts'
import { speech, speechBubble } from '../../art/ui/index.ts'
import { Cfg, ClassroomConstans, MyConstans, StudentData } from '../../data/index.ts'
import { followHeight } from '../../engine/ui/column.ts'
import { AudioManager } from '../../framework/index.ts'
import { pupilAt } from '../../popups/deskPupil.ts'
import { characters } from '../../popups/newCharacter.ts'
import { loadSkeleton } from '../../shell/loadSkeleton.ts'
import { RootCtl } from '../../shell/RootCtl.ts'
import { classroomState } from '../classroomState.ts'
import { currentKind, currentRow, topicKind } from '../kinds.ts'
import { FACE_OVER_LEVEL, part, withBackRow, withBoard, withFrontRow } from '../part.ts'
import { seatDesk } from './classroom_seatItem.ts'
import { inRow } from './classroom_seatNode.ts'

const { msg } = MyConstans
const { empty } = ClassroomConstans.studentSeatState
const HEIGHT = 350
const lasting = { yes: 1.5, no: 1.875, oops: 1.875 }

export const seatCheckNode = part(
  {
    '#back': group(0, 0, { backRow: inRow('back', seatDesk) }, { setUp: withBackRow }),
    '#front': group(0, 0, { frontRow: inRow('front', seatDesk) }, { setUp: withFrontRow }),
    pupil: group(
      0,
      0,
      {
        studentNode: area(-150, 214, 230, HEIGHT),
        '#desk': pic('school-desk', -150, 56, 330),
        '#plate': box(
          ...[-150, 70, 150, 48],
          { fill: CREAM, line: INK, round: 16 },
          { lbName: text('', 0, 0, 30, { outlineWidth: 0 }) },
        ),
        imgDialogue: speechBubble(-24, 330),
      },
      { setUp: withBoard },
    ),
  },
  (v, n) => {
    const mouth = speech(n.imgDialogue, { size: 38, wrap: 320, beside: 'left' })
    const seats = StudentData.GetInstance().getStudentSeatIndexArr()
    let curStudentId: number = empty
    let curSeatIndex = 0
    let figure: Awaited<ReturnType<typeof loadSkeleton>>
    let forget = () => {}
    /** A level's sheet lies over the teacher's desk. */
    let isCovered = false
    /** On lower screens only the top of the pupil's head would show above the sheet. */
    const showPupil = () => {
      n.pupil.active = !isCovered || v.node.stage!.height > FACE_OVER_LEVEL
    }
    followHeight(showPupil)(v.node)

    /** The other pupils watch from their desks. */
    const desks = [...n.backRow, ...n.frontRow].map(desk => pupilAt(desk))
    const seatOthers = () => {
      for (const [i, desk] of desks.entries()) {
        const id = seats[i] === curStudentId ? empty : (seats[i] ?? empty)
        if (desk.id !== id) desk.seat(id)
      }
    }

    function show(id: number) {
      figure = undefined
      loadSkeleton(n.studentNode, characters.student.figures[id - 1]!).then(loaded => {
        if (id !== curStudentId) return
        seatOthers()
        if (!loaded) return
        figure = loaded
        figure.play('stand', 0)
      })
    }

    /** Brings the next seated pupil to the teacher's desk. */
    function initData() {
      forget()
      const seat = seats.findIndex((id, i) => i >= curSeatIndex && id !== empty)
      if (seat >= 0) {
        curStudentId = seats[seat]!
        curSeatIndex = seat + 1
        show(curStudentId)
      }
      if (curStudentId === empty) return
      RootCtl.GetInstance().curClassroomClickStudentInfo = { id: curStudentId, seatIndex: curSeatIndex - 1 }
      n.lbName.text = Cfg.Student.get(curStudentId)?.name ?? ''
      if (currentRow()) mouth.say(currentKind() === topicKind.checkJudgePicture ? '老师请检查' : '老师这题怎么做')
    }

    function react(gesture: keyof typeof lasting) {
      AudioManager.PlayEffect(gesture === 'yes' ? 'a_xiao' : 'a_ku')
      isCovered = false
      showPupil()
      forget()
      figure?.play(gesture, 1)
      forget = v.node.after(figure?.duration(gesture) ?? lasting[gesture], () => figure?.play('stand', 0))
    }
    const isHomework = () => currentKind() === topicKind.checkJudgePicture

    v.listen(msg.classroomNextCheckLevel, initData)
    v.listen(msg.classroomAnswerRight, () => {
      if (!isHomework()) return react('yes')
      mouth.hide()
      react(classroomState.getStudentAnswerRight() ? 'yes' : 'oops')
    })
    v.listen(msg.classroomLevelWrong, () => {
      if (!isHomework()) mouth.hold('老师这都不会', 2)
      else if (classroomState.getStudentAnswerRight()) mouth.hold('老师我答对了', 1.5)
      else mouth.hide()
      react('no')
    })
    v.listen(msg.classroomShowLevelGameView, () => {
      mouth.hide()
      isCovered = true
      showPupil()
    })
    v.listen(msg.classroomShowStudentExpression, (name: string) => {
      if (name !== 'good') return
      react('yes')
      mouth.hold('老师好棒', 1.5)
    })
    initData()
    seatOthers()
  },
)
