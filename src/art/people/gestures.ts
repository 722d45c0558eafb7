/** How jointed figures move (keyframes). A curve reads "time:value ...", in seconds, degrees clockwise and units upward. */
import type { Animation, Track } from '../../engine/skeleton.ts'

type Curve = string
type Measure = 'angle' | 'x' | 'y' | 'scale' | 'opacity'
export type Moves = { readonly [part: string]: { readonly [measure in Measure]?: Curve } }

export interface Gesture extends Omit<Animation, 'tracks'> {
  moves: Moves
  /** The faces that the head shows, each with the time from which it shows. */
  faces: Curve
  /** Poses whose left and right arms are shown, each with the time from which it shows. */
  armLeft?: Curve
  armRight?: Curve
}

/** Swings `times` times to one side and the other. */
function swing(from: number, to: number, times: number, reach: number): Curve {
  const step = (to - from) / (times * 2)
  const turns = Array.from({ length: times * 2 - 1 }, (_, i) => `${from + step * (i + 1)}:${i % 2 ? reach : -reach}`)
  return [`${from}:0`, ...turns, `${to}:0`].join(' ')
}

function hops(from: number, to: number, times: number, height: number): Curve {
  const step = (to - from) / (times * 2)
  return Array.from({ length: times * 2 + 1 }, (_, i) => `${from + step * i}:${i % 2 ? height : 0}`).join(' ')
}

/** The time at which the raised arm replaces the hanging one: between two frames, so that nobody sees the swap. */
const SWAP = 0.209
const raising = (side: number): Curve => `0:0 0.208:${-70 * side} ${SWAP}:${62 * side} 0.42:${-7 * side} 0.56:0`
const LOWER = 1.391
const lowering = (side: number): Curve => `1.26:0 1.39:${50 * side} ${LOWER}:${-70 * side} 1.56:0`

const breathing = (duration: number): Moves => ({
  body: { y: `0:0 ${duration / 2}:-1.4 ${duration}:0` },
  head: {
    y: `0:0 ${duration * 0.55}:-0.8 ${duration}:0`,
    angle: `0:0 ${duration * 0.3}:1.2 ${duration * 0.75}:-1.2 ${duration}:0`,
  },
  armLeft: { angle: `0:0 ${duration / 2}:3 ${duration}:0` },
  armRight: { angle: `0:0 ${duration / 2}:-3 ${duration}:0` },
})
const standing: Gesture = { duration: 3, moves: breathing(3), faces: '0:smile 2.1:closed 2.24:smile' }

const rejoicing = (jumps: number, height: number): Gesture => ({
  duration: 1.708,
  times: 1,
  moves: {
    armLeft: { angle: `${raising(-1)} ${lowering(-1)}` },
    armRight: { angle: `${raising(1)} ${lowering(1)}` },
    root: { y: hops(0.2, 1.4, jumps, height) },
    head: { angle: swing(0.2, 1.5, 2, 5) },
  },
  faces: `0:happy ${SWAP}:laugh 1.5:smile`,
  armLeft: `0:stand ${SWAP}:cheer ${LOWER}:stand`,
  armRight: `0:stand ${SWAP}:cheer ${LOWER}:stand`,
})

const sagging = (shakes: number): Moves => ({
  body: { y: '0:0 0.3:-3 1.6:-3 1.875:0' },
  head: { angle: swing(0.2, 1.6, shakes, 7), x: swing(0.2, 1.6, shakes, 3), y: '0:0 0.3:-3 1.6:-3 1.875:0' },
  armLeft: { angle: '0:0 0.3:-8 1.6:-8 1.875:0' },
  armRight: { angle: '0:0 0.3:8 1.6:8 1.875:0' },
})

export const gestures = {
  stand: standing,
  yes: rejoicing(3, 13),
  no: { duration: 1.875, times: 1, moves: sagging(3), faces: '0:sad 0.6:cry 1.6:sad' },
  /** For a small mistake: hangs the head and blushes. */
  oops: { duration: 1.875, times: 1, moves: sagging(1), faces: '0:blush' },
  /** Raises a hand. */
  jushou: {
    duration: 1.29,
    times: 1,
    moves: {
      armRight: { angle: `${raising(1)} 0.8:-6 1.04:4 1.29:0` },
      root: { y: hops(0.1, 0.6, 1, 8) },
      head: { angle: '0:0 0.4:-4 1.29:-3' },
    },
    faces: '0:happy',
    armRight: `0:stand ${SWAP}:raise`,
  },
  /** Keeps the hand up, after `jushou`. */
  jushou02: {
    duration: 1.2,
    moves: {
      armRight: { angle: swing(0, 1.2, 2, 6) },
      body: { y: hops(0, 1.2, 2, 1.5) },
      head: { angle: '0:-3 0.6:-1 1.2:-3' },
    },
    faces: '0:happy',
    armRight: '0:raise',
  },
  x_stand: standing,
  x_yes: rejoicing(2, 7),
  x_no: {
    duration: 1.875,
    times: 1,
    moves: { head: { angle: swing(0.1, 1.5, 3, 5), x: swing(0.1, 1.5, 3, 3) }, body: { angle: '0:0 0.3:2 1.5:2 1.875:0' } },
    faces: '0:angry 1.6:neutral',
    armLeft: '0:hips 1.7:stand',
    armRight: '0:hips 1.7:stand',
  },
  win: {
    duration: 1.6,
    moves: {
      armLeft: { angle: swing(0, 1.6, 4, -8) },
      armRight: { angle: swing(0, 1.6, 4, 8) },
      root: { y: hops(0, 1.6, 4, 16) },
      head: { angle: swing(0, 1.6, 2, 4) },
    },
    faces: '0:laugh',
    armLeft: '0:cheer',
    armRight: '0:cheer',
  },
  idle: { duration: 1.2, moves: { ...breathing(1.2), root: { angle: swing(0, 1.2, 1, 2) } }, faces: '0:smirk' },
  /** One blow, which lands at the end. */
  attack: {
    duration: 0.5,
    times: 1,
    moves: { root: { x: '0:0 0.2:-9 0.42:22 0.5:0', angle: '0:0 0.2:-8 0.42:11 0.5:0' } },
    faces: '0:furious',
    armLeft: '0:fight',
    armRight: '0:fight',
  },
  attacked: {
    duration: 0.42,
    times: 1,
    moves: { root: { x: '0:0 0.08:-14 0.42:0', angle: '0:0 0.08:-9 0.24:4 0.42:0' }, head: { angle: '0:0 0.1:-12 0.42:0' } },
    faces: '0:pain',
    armLeft: '0:shrug',
    armRight: '0:shrug',
  },
  /** Topples over and sees stars. */
  die: {
    duration: 1,
    times: 1,
    moves: { root: { angle: '0:0 0.15:8 0.6:-84 0.72:-78 0.84:-84 1:-84', y: '0:0 0.3:26 0.6:37 1:37', x: '0:0 0.6:50 1:50' } },
    faces: '0:shock 0.6:dizzy',
    armLeft: '0:shrug',
    armRight: '0:shrug',
  },
} satisfies { [name: string]: Gesture }
export type GestureName = keyof typeof gestures

const keys = (curve: Curve) => curve.split(' ').map(key => [Number.parseFloat(key), key.slice(key.indexOf(':') + 1)] as const)

export function tracksOf(moves: Moves): { [part: string]: Track } {
  const tracks: { [part: string]: Track } = {}
  for (const [part, { scale, ...curves }] of Object.entries(moves)) {
    const all = scale ? { ...curves, scaleX: scale, scaleY: scale } : curves
    const numbers = (curve: Curve) => keys(curve).map(([time, value]) => [time, Number(value)] as const)
    tracks[part] = Object.fromEntries(Object.entries(all).map(([measure, curve]) => [measure, numbers(curve)]))
  }
  return tracks
}

/** Converts a gesture for the engine; `art` gives the name of a picture for a part and its look. */
export function animation(gesture: Gesture, art: (part: string, look: string) => string): Animation {
  const { moves, faces, armLeft, armRight, ...options } = gesture
  const tracks = tracksOf(moves)
  for (const [part, curve] of Object.entries({ head: faces, armLeft, armRight }))
    if (curve) tracks[part] = { ...tracks[part], art: keys(curve).map(([time, look]) => [time, art(part, look)]) }
  return { ...options, tracks }
}
