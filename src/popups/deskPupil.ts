/**
 * A desk and the pupil behind it. `pupilAt(n.desk)` brings it to life: `seat(3)` fills it, `seat(-1)` empties it.
 * The desk's point 0, 0 lies on the floor, between its legs.
 */
import { INK, PAPER } from '../art/palette.ts'
import { arrival } from '../art/people/animatedEffects.ts'
import { artOfFigure, useFigure } from '../art/people/skeleton.ts'
import { area, box, drawing, pic, text } from '../art/scene.ts'
import { ClassroomConstans } from '../data/index.ts'
import { moveTo, type Node, type NodeOptions, par, pictures, type Spec, scaleTo, type Vec } from '../engine/index.ts'
import type { Skeleton } from '../engine/skeleton.ts'
import { loadSkeleton } from '../shell/loadSkeleton.ts'
import { characters } from './characters.ts'

const { empty } = ClassroomConstans.studentSeatState

/** Height of a pupil. */
export const PUPIL = 254
/** How much taller a pupil is when he stands: his head rises, his feet stay on the floor. */
export const RISE = 32
const ARRIVAL = 240
useFigure(arrival, ARRIVAL)

export interface DeskOptions extends NodeOptions {
  /** Shown on a plate at the desk's front. */
  number?: number
}

export const deskPupil = (x: number, y: number, { number, ...options }: DeskOptions = {}): Spec =>
  area(x, y, 220, PUPIL + 30, {
    anchor: [0.5, 0],
    ...options,
    children: {
      '#light': drawing([{ oval: [0, 14, 122, 44], fill: '#ffe98a' }], 0, 0, [244, 88], {
        hidden: true,
      }),
      '#chair': pic('school-chair', 0, 74, 120),
      '#figure': area(0, PUPIL / 2 + 4, 166, PUPIL),
      '#desk': pic('school-desk', 0, 46, 190),
      ...(number !== undefined && {
        '#plate': box(0, 66, 50, 40, {
          fill: PAPER,
          line: INK,
          lineWidth: 3,
          round: 10,
          children: { '#label': text(String(number), 0, 0, 31) },
        }),
      }),
      '#arrival': area(0, 120, ARRIVAL, ARRIVAL),
    },
  })

/** Fallback: seconds that each gesture takes while the figure is not loaded. */
const lasting = { stand: 1, jushou: 1.29, jushou02: 1, no: 1.875, oops: 1.875, yes: 1.708, win: 1.5 }
export type PupilGesture = keyof typeof lasting

export class Pupil {
  id: number = empty
  private holder: Node
  private home: Vec
  private figure?: Skeleton
  private gesture: PupilGesture = 'stand'
  private times = Infinity
  private forget = () => {}

  constructor(private desk: Node) {
    this.holder = this.part('#figure')
    this.home = this.holder.pos
    this.seat(empty)
  }

  private part(name: string) {
    return this.desk.part(name)
  }

  seat(id: number) {
    const { holder } = this
    this.id = id
    this.figure = undefined
    holder.stop()
    holder.pos = this.home
    holder.scale = 1
    holder.removeChildren()
    this.play('stand')
    const data = characters.student.figures[id - 1]
    const chair = this.part('#chair')
    // The chair stays until the pupil's pictures have come: without both, the desk would seem broken.
    chair.active = !data || !pictures.has(artOfFigure(data))
    if (!data) return
    loadSkeleton(holder, data).then(figure => {
      if (this.id !== id || !figure) return
      chair.active = false
      this.figure = figure
      figure.play(this.gesture, this.times)
    })
  }

  /** A new pupil arrives in a cloud of stars. */
  arrive(id: number) {
    this.showStars()
    this.desk.after(lasting.jushou - 0.5, () => this.seat(id))
  }

  /** The pupil who sits here was just won. */
  celebrate() {
    this.showStars()
    this.play('yes', () => this.play('stand'))
  }

  private showStars() {
    const stars = this.part('#arrival')
    loadSkeleton(stars, arrival).then(loaded => loaded?.play('idle', 1))
    this.desk.after(lasting.jushou, () => stars.removeChildren())
  }

  /** Plays a gesture: once, then calls `then`; without `then` in a loop. The next gesture also cancels a pending `then`. */
  play(gesture: PupilGesture, then?: () => void) {
    this.forget()
    this.gesture = gesture
    this.times = then ? 1 : Infinity
    this.figure?.play(gesture, this.times)
    if (then) this.forget = this.desk.after(this.figure?.duration(gesture) ?? lasting[gesture], then)
  }

  standUp() {
    this.rise(RISE)
  }
  sitDown() {
    this.rise(0)
  }
  private rise(height: number) {
    this.holder.stop()
    this.holder.run(par(moveTo(this.home.x, this.home.y + height / 2, 0.3), scaleTo(1 + height / PUPIL, 0.3)))
  }

  light(isOn: boolean) {
    this.part('#light').active = isOn
  }
}

export const pupilAt = (desk: Node) => new Pupil(desk)
