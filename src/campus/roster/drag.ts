/** Drags a pupil from his card or desk to another desk or back to the roster. One at a time, however many fingers there are. */
import { ClassroomConstans, StudentData } from '../../data/index.ts'
import { call, moveTo, type Node, type Touch, type Vec } from '../../engine/index.ts'
import { PUPIL, type Pupil } from '../../popups/deskPupil.ts'
import { characters } from '../../popups/newCharacter.ts'
import { loadSkeleton } from '../../shell/loadSkeleton.ts'

const { empty } = ClassroomConstans.studentSeatState

interface Stage {
  /** The node that holds all desks and cards. */
  room: Node
  /** The node that shows the dragged figure, on top of everything. */
  ghost: Node
  desks: readonly Node[]
  pupils: readonly Pupil[]
  /** The roster, on which a seated pupil may be put back. */
  roster: Node
}

interface Held {
  finger: number
  pupil: number
  /** Where the pupil was taken from. If he is dropped nowhere, he glides back there. */
  home: Vec
  /** The node that the pupil was taken from, dimmed during the drag. */
  from: Node
}

export function rosterDrag({ room, ghost, desks, pupils, roster }: Stage) {
  const students = StudentData.GetInstance()
  let held: Held | undefined

  /** The desk under the finger, not under the figure. */
  const targetDesk = (finger: Vec) => desks.findIndex(desk => desk.contains(finger))
  const light = (seat: number) => {
    for (const [i, pupil] of pupils.entries()) pupil.light(i === seat)
  }

  function begin(touch: Touch, pupil: number, from: Node, scale: number) {
    if (held) return
    const parent = ghost.parent!
    const home = parent.fromWorld(from.toWorld())
    held = { finger: touch.id, pupil, home, from }
    ghost.stop()
    ghost.set({ active: false, scale, pos: home })
    loadSkeleton(ghost, characters.student.figures[pupil - 1]!).then(figure => figure?.play('stand', 0))
  }

  function move(touch: Touch) {
    const { id, dx, dy } = touch
    if (held?.finger !== id) return
    held.from.opacity = 110
    ghost.active = true
    ghost.at(ghost.x + dx, ghost.y + dy)
    light(targetDesk(touch))
  }

  function drop(touch: Touch) {
    if (held?.finger !== touch.id) return
    const { pupil, home, from } = held
    held = undefined
    if (!ghost.active) return
    // Another pupil may have taken the dragged pupil's desk meanwhile.
    const seat = students.checkInSeatByStudentId(pupil)
    from.opacity = seat === empty || desks.includes(from.parent!) ? 255 : 150
    const desk = targetDesk(touch)
    const isOnRoster = desk < 0 && seat !== empty && roster.contains(touch)
    light(-1)
    if (desk >= 0 && desk !== seat) {
      ghost.active = false
      students.studentExchangeSeat(pupil, seat, students.getStudentSeatIndexArr()[desk] ?? empty, desk)
      return
    }
    if (isOnRoster && !roster.contains(ghost.parent!.toWorld(home)) && students.studentLeaveSeat(pupil)) {
      ghost.active = false
      return
    }
    ghost.run(
      moveTo(home.x, home.y, 0.15),
      call(node => {
        node.active = false
      }),
    )
  }

  // A card is a button and stops its touch events: so the room listens in the capture phase.
  room.on('move', move, 'capture')
  room.on('up', drop, 'capture')

  /** `height`: of the pupil's figure on the card or at the desk where the drag begins. */
  return (touch: Touch, pupil: number, from: Node, height: number) => begin(touch, pupil, from, height / PUPIL)
}
