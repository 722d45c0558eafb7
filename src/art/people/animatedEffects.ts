/** Small animations around people: a breaking heart, stars for a right answer, a newcomer's arrival, the light behind a prize. */
import type { Part, SkeletonData } from '../../engine/skeleton.ts'
import { type Art, artBox } from '../index.ts'
import { type Moves, tracksOf } from './gestures.ts'

/** Height of the square in which all animations of this file lie. */
const HEIGHT = 100

/**
 * artBox gives the sides as fractions of the longer one, so art twice as wide as high at size 20
 * becomes 20 by 10. Only y is shifted: 30 becomes 80, 0 becomes 50.
 */
function part(name: string, art: Art, size: number, x = 0, y = 0): Part {
  const { width, height } = artBox(art)
  return { name, art, x, y: HEIGHT / 2 + y, width: width * size, height: height * size }
}

/** Stars that fly out of the middle, one after the other. */
function starburst(count: number, reach: number, duration: number): { parts: Part[]; moves: Moves } {
  const names = Array.from({ length: count }, (_, i) => `star${i}`)
  // Keys are written `seconds:value`. They stay in time order only while duration is above 0.71,
  // as the latest start is 0.16.
  const flight = (i: number): Moves[string] => {
    const angle = (i / count) * Math.PI * 2 + 0.3
    // Starts are staggered in threes: 0, 0.08, 0.16 seconds, then 0 again.
    const from = (i % 3) * 0.08
    const to = duration - 0.1
    // Odd stars fly 70% as far, 43.4 instead of 62, which makes two rings.
    const far = i % 2 ? reach * 0.7 : reach
    // Covers 85% of the way in half the time, so stars shoot out and then slow down.
    const ray = (fraction: number) => `${from}:0 ${from + (to - from) * 0.5}:${fraction * far * 0.85} ${to}:${fraction * far}`
    return {
      x: ray(Math.cos(angle)),
      y: ray(Math.sin(angle)),
      scale: `${from}:0.2 ${from + 0.2}:1 ${to - 0.25}:1 ${to}:0.2`,
      opacity: `${from}:0 ${from + 0.05}:255 ${to - 0.2}:255 ${to}:0`,
      angle: `${from}:0 ${to}:${i % 2 ? 200 : -200}`,
    }
  }
  // The same names go to parts and moves, since a track finds its part by name.
  return {
    parts: names.map(name => part(name, 'star', 20)),
    moves: Object.fromEntries(names.map((name, i) => [name, flight(i)])),
  }
}

/**
 * Both halves shake alike until 0.3, as one whole heart, then part in mirror image.
 */
const heartMoves: Moves = {
  left: {
    x: '0:0 0.1:-3 0.2:3 0.3:0 0.45:-9 0.9:-24',
    y: '0.3:0 0.5:6 0.9:-34',
    angle: '0.3:0 0.9:-50',
    opacity: '0.6:255 0.9:0',
  },
  right: { x: '0:0 0.1:-3 0.2:3 0.3:0 0.45:9 0.9:24', y: '0.3:0 0.5:6 0.9:-34', angle: '0.3:0 0.9:50', opacity: '0.6:255 0.9:0' },
}
export const breakingHeart: SkeletonData = {
  height: HEIGHT,
  parts: [part('left', 'heart-half-left', HEIGHT), part('right', 'heart-half-right', HEIGHT)],
  animations: { aixin: { duration: 0.9, times: 1, tracks: tracksOf(heartMoves) } },
}

/**
 * The duration must equal that of the animation below, because the stars end 0.1 before it.
 */
const largeBurst = starburst(10, 62, 1.2)
export const winningStars: SkeletonData = {
  height: HEIGHT,
  parts: largeBurst.parts,
  animations: { win: { duration: 1.2, times: 1, tracks: tracksOf(largeBurst.moves) } },
}

const smallBurst = starburst(8, 48, 1.29)
const puffMoves: Moves = {
  puff: { scale: '0:0.2 0.4:1 0.8:1.15 1.2:1.3', opacity: '0:0 0.1:255 0.75:255 1.2:0' },
}
/**
 * The names puff and star0 to star7 differ, so merging the moves loses none.
 */
export const arrival: SkeletonData = {
  height: HEIGHT,
  parts: [part('puff', 'smoke-puff', 80), ...smallBurst.parts],
  animations: { idle: { duration: 1.29, times: 1, tracks: tracksOf({ ...puffMoves, ...smallBurst.moves }) } },
}

/**
 * `name` becomes the animation's key, by which it is played.
 */
const glow = (name: string): SkeletonData => ({
  height: HEIGHT,
  parts: [part('rays', 'light-rays', HEIGHT)],
  animations: {
    [name]: {
      duration: 0.6,
      times: 1,
      tracks: tracksOf({ rays: { scale: '0:0.2 0.4:1.1 0.6:1', angle: '0:-60 0.6:0', opacity: '0:0 0.2:255' } }),
    },
  },
})
const twinkle = (name: string): SkeletonData => {
  const spots = [
    [-38, 30],
    [36, 36],
    [-44, -14],
    [42, -8],
    [0, 46],
  ] as const
  // Neighbours shine in opposite phase. First and last values are equal, so repeating shows no
  // jump.
  const shine = (i: number) => (i % 2 ? '0:0.4 0.4:1 0.8:0.4 1.2:1 1.6:0.4' : '0:1 0.4:0.4 0.8:1 1.2:0.4 1.6:1')
  return {
    height: HEIGHT,
    parts: spots.map(([x, y], i) => part(`spark${i}`, 'sparkles', 22, x, y)),
    animations: {
      [name]: { duration: 1.6, tracks: tracksOf(Object.fromEntries(spots.map((_, i) => [`spark${i}`, { scale: shine(i) }]))) },
    },
  }
}

/** Shown behind a newly won student or teacher: light that spreads out once, and glitter that goes on. */
export const prizeLight = { student: glow('tx02'), teacher: glow('tx01') }
export const prizeGlitter = { student: twinkle('xx02'), teacher: twinkle('xx01') }
