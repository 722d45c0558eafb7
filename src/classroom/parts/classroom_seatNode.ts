/** The six desks of the class. */
import { group } from '../../art/scene.ts'
import { ClassroomConstans, MyConstans, StudentData } from '../../data/index.ts'
import { randomInt, shuffled } from '../../engine/index.ts'
import { RootCtl } from '../../shell/RootCtl.ts'
import { answersAtOnce, currentKind, currentRow, isCheck } from '../kinds.ts'
import { part, withBackRow, withFrontRow } from '../part.ts'
import { seatBubble, seatDesk, seatItem } from './classroom_seatItem.ts'

const { msg } = MyConstans
const { classroomSeatState, studentSeatState } = ClassroomConstans

const columns = [-243, 0, 243]
const rows = { back: -297, front: -605 }
/** Makes the three nodes of a row, from the left. */
export const inRow = <Made>(row: keyof typeof rows, make: (x: number, y: number) => Made) => columns.map(x => make(x, rows[row]))
const MOST_VOICES = 3
/** Seconds without a tap after which the game shows which pupils can be picked. */
const HESITATES = 3

export const seatNode = part(
  {
    back: group(0, 0, { backDesks: inRow('back', seatDesk), backBubbles: inRow('back', seatBubble) }, { setUp: withBackRow }),
    front: group(
      0,
      0,
      { frontDesks: inRow('front', seatDesk), frontBubbles: inRow('front', seatBubble) },
      { setUp: withFrontRow },
    ),
  },
  (v, n) => {
    const seats = () => StudentData.GetInstance().getStudentSeatIndexArr()
    const bubbles = [...n.backBubbles, ...n.frontBubbles]
    const desks = [...n.backDesks, ...n.frontDesks]
    const items = desks.map((desk, i) => seatItem(v, desk, bubbles[i]!, i))
    const seated = () => items.filter(item => item.getStudentId() !== studentSeatState.empty)
    for (const [i, seat] of items.entries()) seat.initItem(seats()[i] ?? studentSeatState.empty)

    v.listen(msg.classroomStudentHandsUp, () => {
      if (!currentRow() || isCheck(currentKind())) return
      const idle = seated().filter(item => item.getItemState() === classroomSeatState.await)
      for (const item of shuffled(idle).slice(0, randomInt(2, 3))) item.raiseHand()
    })

    v.listen(msg.classroomStudentAnswer, () => {
      const row = currentRow()
      const kind = currentKind()
      if (!row || !answersAtOnce(kind)) return
      const raised = items.filter(item => item.getItemState() === classroomSeatState.handsUp)
      // Different wrong answers, as far as there are enough, so that the player has a choice.
      const wrong = shuffled(row.otherAnswer!)
      for (const [i, item] of shuffled(raised).entries())
        item.showDialogueWithAnswer(i === 0 ? row.answer! : wrong[i % wrong.length]!, i === 0)
    })

    const setStudentNoSelected = () => {
      for (const seat of items) if (!seat.isPicked()) seat.noSelected()
    }
    for (const event of [msg.classroomSelectStudent, msg.classroomWaitAnswer, msg.classroomWaitJudge])
      v.listen(event, setStudentNoSelected)

    v.listen(msg.classroomShowStudentExpression, (name: string) => {
      for (const seat of items) if (seat.isPicked()) seat.showExpression(name)
    })

    let stopWaiting = () => {}
    v.listen(msg.showClasroomSelectStudentTips, () => {
      stopWaiting()
      stopWaiting = v.node.after(HESITATES, () => {
        for (const seat of items) seat.invite()
      })
    })
    v.listen(msg.hideClasroomSelectStudentTips, () => stopWaiting())

    /** Up to three pupils complain; those in front of the picked one keep silent. */
    function onClassroomShowStudentDialogue(words: string) {
      const { seatIndex } = RootCtl.GetInstance().curClassroomClickStudentInfo
      const speakers = []
      for (const [i, item] of items.entries()) {
        if (item.getStudentId() === studentSeatState.empty) continue
        if ((i === 4 && seatIndex === 2) || (i === 5 && seatIndex === 3)) break
        speakers.push(item)
      }
      for (const seat of shuffled(speakers).slice(0, MOST_VOICES)) seat.showDialogueByWrong(words)
    }
    v.listen(msg.classroomShowStudentDialogue, onClassroomShowStudentDialogue)

    v.listen(msg.getStudent, () => {
      const free = items.findIndex(seat => seat.getStudentId() === studentSeatState.empty)
      const id = seats()[free]
      if (id !== undefined && id !== studentSeatState.empty) items[free]!.playAppearEffectNode(id)
    })
    v.listen(msg.updateClassroomSeat, () => {
      for (const [i, seat] of items.entries()) if (seat.getStudentId() !== seats()[i]) seat.initItem(seats()[i]!)
    })
  },
)
