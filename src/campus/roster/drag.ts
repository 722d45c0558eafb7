/** Drags a pupil from his card or desk to another desk or back to the roster. One at a time, however many fingers there are. */
import { ClassroomConstans, StudentData } from '../../data/index.ts'
import { call, moveTo, type Node, type Touch, type Vec } from '../../engine/index.ts'
import { characters } from '../../popups/characters.ts'
import { PUPIL, type Pupil } from '../../popups/deskPupil.ts'
import { loadSkeleton } from '../../shell/loadSkeleton.ts'

const { empty } = ClassroomConstans.studentSeatState

const students = StudentData.GetInstance()

interface Parts {
  /** The node that holds all desks and cards. */
  room: Node
  /** The node that shows the dragged figure, on top of everything. */
  ghost: Node
  desks: readonly Node[]
  pupils: readonly Pupil[]
  /** The roster, on which a seated pupil may be put back. */
  roster: Node
}

/** What the finger takes hold of. */
export interface Grip {
  pupil: number
  /** The node that shows the pupil, dimmed during the drag. */
  from: Node
  /** The dragged figure's height. */
  height: number
}

interface Drag extends Grip {
  finger: number
  /** If the pupil is dropped nowhere, he glides back here. */
  home: Vec
}

export class RosterDrag {
  private drag?: Drag

  constructor(private parts: Parts) {
    // A card is a button and stops its touch events: so the room listens in the capture phase.
    parts.room.on('move', touch => this.move(touch), 'capture')
    parts.room.on('up', touch => this.drop(touch), 'capture')
  }

  begin(touch: Touch, grip: Grip) {
    if (this.drag) return
    const { ghost } = this.parts
    const home = ghost.parent!.fromWorld(grip.from.toWorld())
    this.drag = { ...grip, finger: touch.id, home }
    ghost.stop()
    ghost.set({ active: false, scale: grip.height / PUPIL, pos: home })
    loadSkeleton(ghost, characters.student.figures[grip.pupil - 1]!).then(figure => figure?.play('stand'))
  }

  private move(touch: Touch) {
    if (this.drag?.finger !== touch.id) return
    const { ghost } = this.parts
    this.drag.from.opacity = 110
    ghost.active = true
    ghost.at(ghost.x + touch.dx, ghost.y + touch.dy)
    this.lightDesk(this.deskAt(touch))
  }

  private drop(touch: Touch) {
    if (this.drag?.finger !== touch.id) return
    const { ghost, desks } = this.parts
    const { pupil, from, home } = this.drag
    this.drag = undefined
    const isTap = !ghost.active
    if (isTap) return
    this.lightDesk(-1)
    // Another pupil may have taken the dragged pupil's desk meanwhile.
    const seat = students.checkInSeatByStudentId(pupil)
    const isCardOfSeated = seat !== empty && !desks.includes(from.parent!)
    from.opacity = isCardOfSeated ? 150 : 255
    const desk = this.deskAt(touch)
    if (desk >= 0 && desk !== seat) {
      ghost.active = false
      students.studentExchangeSeat(pupil, seat, students.getStudentSeatIndexArr()[desk] ?? empty, desk)
    } else if (desk < 0 && seat !== empty && this.isPutBack(touch, home) && students.studentLeaveSeat(pupil)) {
      ghost.active = false
    } else this.glideHome(home)
  }

  /** The desk under the finger, not under the figure; -1 if there is none. */
  private deskAt(finger: Vec) {
    return this.parts.desks.findIndex(desk => desk.contains(finger))
  }

  private lightDesk(seat: number) {
    for (const [i, pupil] of this.parts.pupils.entries()) pupil.light(i === seat)
  }

  /** Whether the pupil was dragged onto the roster from outside it. */
  private isPutBack(finger: Vec, home: Vec) {
    const { roster, ghost } = this.parts
    return roster.contains(finger) && !roster.contains(ghost.parent!.toWorld(home))
  }

  private glideHome({ x, y }: Vec) {
    const hide = call(ghost => ghost.set({ active: false }))
    this.parts.ghost.run(moveTo(x, y, 0.15), hide)
  }
}
