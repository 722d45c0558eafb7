/** Measures of the bodies. Feet stand at 0,0; y runs down, so heights are negative. */
import type { Point } from '../svg.ts'

export interface Build {
  height: number
  hip: number
  shoulder: number
  /** Height of the neck, where the torso starts. */
  neck: number
  head: number
  halfWidth: number
  headScale: Point
  eyeSize: number
  /** Factor on the length of hanging arms, which grow with the torso. */
  armLength: number
}

export const builds = {
  child: {
    height: 179,
    hip: -33,
    shoulder: -73,
    neck: -83,
    head: -121,
    halfWidth: 25,
    headScale: [1, 1],
    eyeSize: 1,
    armLength: 1,
  },
  adult: {
    height: 202,
    hip: -48,
    shoulder: -97,
    neck: -110,
    head: -146,
    halfWidth: 29,
    headScale: [0.93, 0.97],
    eyeSize: 0.88,
    armLength: 1.38,
  },
  baby: {
    height: 155,
    hip: -14,
    shoulder: -43,
    neck: -50,
    head: -84,
    halfWidth: 22,
    headScale: [0.95, 0.95],
    eyeSize: 1.05,
    armLength: 0.7,
  },
} as const satisfies Record<string, Build>
export type BuildName = keyof typeof builds
