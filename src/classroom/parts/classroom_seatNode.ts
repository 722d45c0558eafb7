/** The six desks of the class. */
import { group } from '../../art/scene.ts'
import { ClassroomConstans, MyConstans, StudentData } from '../../data/index.ts'
import { randomInt, shuffled } from '../../engine/index.ts'
import { RootCtl } from '../../shell/RootCtl.ts'
import { answersAtOnce, comesToDesk, currentKind, currentRow } from '../kinds.ts'
import { part, withBackRow, withFrontRow } from '../part.ts'
import { flyMedals } from './classroom_medalNode.ts'
import { Seat, seatBubble, seatDesk } from './classroom_seatItem.ts'

const { msg } = MyConstans
const { studentSeatState } = ClassroomConstans

const columns = [-243, 0, 243]
const rows = { back: -297, front: -605 }
/** Makes the three nodes of a row, from the left. */
export const inRow = <Made>(row: keyof typeof rows, make: (x: number, y: number) => Made) => columns.map(x => make(x, rows[row]))
const MAX_VOICES = 3
/** Seconds without a tap after which the game shows which pupils can be picked. */
const HESITATES = 3

export const seatNode = part(
  {
    back: group(0, 0, {
      setUp: withBackRow,
      children: { backDesks: inRow('back', seatDesk), backBubbles: inRow('back', seatBubble) },
    }),
    front: group(0, 0, {
      setUp: withFrontRow,
      children: { frontDesks: inRow('front', seatDesk), frontBubbles: inRow('front', seatBubble) },
    }),
  },
  (v, n) => {
    const bubbles = [...n.backBubbles, ...n.frontBubbles]
    const seats = [...n.backDesks, ...n.frontDesks].map((desk, i) => new Seat(v, { desk, bubble: bubbles[i]!, index: i }))
    for (const [i, seat] of seats.entries()) seat.fill(seatedIds()[i] ?? studentSeatState.empty)
    v.listen(msg.getStudent, () => welcomeNewcomer(seats))
    v.listen(msg.updateClassroomSeat, () => {
      for (const [i, seat] of seats.entries()) if (seat.pupilId !== seatedIds()[i]) seat.fill(seatedIds()[i]!)
    })

    v.listen(msg.classroomStudentHandsUp, () => raiseHands(seats))
    v.listen(msg.classroomStudentAnswer, () => showAnswers(seats))
    for (const event of [msg.classroomSelectStudent, msg.classroomWaitAnswer, msg.classroomWaitJudge])
      v.listen(event, () => {
        for (const seat of seats) if (!seat.isPicked) seat.rest()
      })

    v.listen(msg.classroomAnswerRight, medals => {
      const picked = seats.find(seat => seat.isPicked)
      if (picked) flyMedals(picked.bubble, medals)
    })
    v.listen(msg.classroomShowStudentExpression, name => {
      for (const seat of seats) if (seat.isPicked) seat.react(name)
    })
    v.listen(msg.classroomShowStudentDialogue, words => groan(seats, words))

    let stopWaiting = () => {}
    v.listen(msg.showClasroomSelectStudentTips, () => {
      stopWaiting()
      stopWaiting = v.node.after(HESITATES, () => {
        for (const seat of seats) seat.invite()
      })
    })
    v.listen(msg.hideClasroomSelectStudentTips, () => stopWaiting())
  },
)

const seatedIds = () => StudentData.GetInstance().getStudentSeatIndexArr()

function welcomeNewcomer(seats: readonly Seat[]) {
  const index = seats.findIndex(seat => seat.isFree)
  const id = seatedIds()[index]
  if (id !== undefined && id !== studentSeatState.empty) seats[index]!.welcome(id)
}

function raiseHands(seats: readonly Seat[]) {
  if (!currentRow() || comesToDesk(currentKind())) return
  const idle = seats.filter(seat => !seat.isFree && seat.isIdle)
  for (const seat of shuffled(idle).slice(0, randomInt(2, 3))) seat.raiseHand()
}

/** One of the pupils with raised hands is right. The others say different wrong answers, as far as there are enough. */
function showAnswers(seats: readonly Seat[]) {
  const row = currentRow()
  if (!row || !answersAtOnce(currentKind())) return
  const wrong = shuffled(row.otherAnswer!)
  for (const [i, seat] of shuffled(seats.filter(seat => seat.hasHandUp)).entries())
    seat.showAnswer(i === 0 ? row.answer! : wrong[i % wrong.length]!, i === 0)
}

/** Up to three pupils complain; those in front of the picked one keep silent. */
function groan(seats: readonly Seat[], words: string) {
  const { seatIndex } = RootCtl.GetInstance().curClassroomClickStudentInfo
  const speakers = []
  for (const [i, seat] of seats.entries()) {
    if (seat.isFree) continue
    if ((i === 4 && seatIndex === 2) || (i === 5 && seatIndex === 3)) break
    speakers.push(seat)
  }
  for (const seat of shuffled(speakers).slice(0, MAX_VOICES)) seat.groan(words)
}
