/**
 * A desk and the pupil behind it. `pupilAt(n.desk)` brings it to life: `seat(3)` fills it, `seat(-1)` empties it.
 * The desk's point 0, 0 lies on the floor, between its legs.
 */
import { INK, PAPER } from '../art/palette.ts'
import { useFigure } from '../art/people/skeleton.ts'
import { arrival } from '../art/people/sparks.ts'
import { area, box, drawing, pic, text } from '../art/scene.ts'
import { ClassroomConstans } from '../data/index.ts'
import { moveTo, type Node, type NodeOptions, type Spec } from '../engine/index.ts'
import type { Skeleton } from '../engine/skeleton.ts'
import { loadSkeleton } from '../shell/loadSkeleton.ts'
import { characters } from './newCharacter.ts'

const { empty } = ClassroomConstans.studentSeatState

/** Height of a pupil. */
export const PUPIL = 254
/** How far a pupil rises when he stands up. */
export const RISE = 56
const ARRIVAL = 240
useFigure(arrival, ARRIVAL)

export interface DeskOptions extends NodeOptions {
  /** Shown on a plate at the desk's front. */
  number?: number
}

export const deskPupil = (x: number, y: number, { number, ...options }: DeskOptions = {}): Spec =>
  area(
    x,
    y,
    220,
    PUPIL + 30,
    { anchor: [0.5, 0], ...options },
    {
      '#light': drawing([{ oval: [0, 14, 122, 44], fill: '#ffe98a' }], 0, 0, [244, 88], {
        hidden: true,
      }),
      '#chair': pic('school-chair', 0, 74, 120),
      '#figure': area(0, PUPIL / 2 + 4, 166, PUPIL),
      '#desk': pic('school-desk', 0, 46, 190),
      ...(number !== undefined && {
        '#plate': box(
          0,
          66,
          50,
          40,
          { fill: PAPER, line: INK, lineWidth: 3, round: 10 },
          { '#label': text(String(number), 0, 0, 31) },
        ),
      }),
      '#arrival': area(0, 120, ARRIVAL, ARRIVAL),
    },
  ) as Spec

/** Fallback: seconds that each gesture takes while the figure is not loaded. */
const lasting = { stand: 1, jushou: 1.29, jushou02: 1, no: 1.875, oops: 1.875, yes: 1.708, win: 1.5 }
export type PupilGesture = keyof typeof lasting

export function pupilAt(desk: Node) {
  const place = desk.child('#figure')!
  const chair = desk.child('#chair')!
  const light = desk.child('#light')!
  const home = place.pos
  let id: number = empty
  let figure: Skeleton | undefined
  let gesture: PupilGesture = 'stand'
  let times = 0
  let forget = () => {}
  const move = (y: number) => {
    place.stop()
    place.run(moveTo(home.x, y, 0.3))
  }

  /** Plays a gesture: once, then calls `then`; without `then` in a loop. The next gesture also cancels a pending `then`. */
  function play(name: PupilGesture, then?: () => void) {
    forget()
    gesture = name
    times = then ? 1 : 0
    figure?.play(gesture, times)
    if (then) forget = desk.after(figure?.duration(name) ?? lasting[name], then)
  }

  function seat(next: number) {
    id = next
    figure = undefined
    place.stop()
    place.pos = home
    place.removeChildren()
    chair.active = id === empty
    play('stand')
    const data = characters.student.figures[id - 1]
    if (!data) return
    loadSkeleton(place, data).then(loaded => {
      if (id !== next || !loaded) return
      figure = loaded
      figure.play(gesture, times)
    })
  }
  seat(empty)

  return {
    seat,
    play,
    get id() {
      return id
    },
    standUp: () => move(home.y + RISE),
    sitDown: () => move(home.y),
    light(isOn: boolean) {
      light.active = isOn
    },
    /** A new pupil arrives in a cloud of stars. */
    arrive(next: number) {
      const stars = desk.child('#arrival')!
      loadSkeleton(stars, arrival).then(loaded => loaded?.play('idle', 1))
      desk.after(lasting.jushou, () => stars.removeChildren())
      desk.after(lasting.jushou - 0.5, () => seat(next))
    },
  }
}
export type Pupil = ReturnType<typeof pupilAt>
