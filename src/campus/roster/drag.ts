/** A pupil under the finger: from his card or his desk to another desk or back to the roster. One at a time, whatever the fingers do. */
import { ClassroomConstans, StudentData } from '../../data/index.ts'
import { call, moveTo, type Node, type Touch, type Vec } from '../../engine/index.ts'
import { PUPIL, type Pupil } from '../../popups/deskPupil.ts'
import { characters } from '../../popups/newCharacter.ts'
import { loadSkeleton } from '../../shell/loadSkeleton.ts'

const { empty } = ClassroomConstans.studentSeatState

interface Stage {
  /** What holds all desks and cards. */
  room: Node
  /** Shows the dragged figure; lies over everything. */
  ghost: Node
  desks: readonly Node[]
  pupils: readonly Pupil[]
  /** The roster, on which a seated pupil may be put back. */
  roster: Node
}

interface Held {
  finger: number
  pupil: number
  /** Where he was taken from: he glides back there when nothing takes him. */
  home: Vec
  /** Pale while its pupil is under way. */
  from: Node
}

export function rosterDrag({ room, ghost, desks, pupils, roster }: Stage) {
  const students = StudentData.GetInstance()
  let held: Held | undefined

  /** Where the finger is, and not where he hangs from it. */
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
    Object.assign(ghost, { active: false, scale, pos: home })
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
    // Somebody who has joined meanwhile may have taken his desk.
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

  // A card is a button and keeps its touches to itself: the room hears them first.
  room.on('move', move, 'capture')
  room.on('up', drop, 'capture')

  /** `height` of the figure as it stands where it is taken from. */
  return (touch: Touch, pupil: number, from: Node, height: number) => begin(touch, pupil, from, height / PUPIL)
}
