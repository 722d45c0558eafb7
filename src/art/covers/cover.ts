/** How a chapter's cover is written down: a place, and who and what stands in it. Drawn by the build. */
import type { Art } from '../index.ts'
import { type Face, type PersonLook, type Pose, personArt, type Who } from '../people/names.ts'
import type { Place } from '../places/index.ts'

/** Measured in units of the card, from the cover's upper left corner, y running down. */
export interface CoverPart {
  art: Art
  x: number
  /** Of a person the feet, of a thing the middle. */
  y: number
  size: number
  turn?: number
  flip?: boolean
  opacity?: number
}

export interface Cover {
  place: Place
  /** Which part of the place shows: its upper edge, in the place's own measure, and how much nearer it is. */
  top: number
  near: number
  parts: readonly CoverPart[]
}

type Ground = Place | readonly [place: Place, top: number, near?: number]

/** What stands behind comes first. */
export function cover(ground: Ground, ...parts: CoverPart[]): Cover {
  const [place, top = 96, near = 1] = typeof ground === 'string' ? [ground] : ground
  return { place, top, near, parts }
}

export type PersonMore = Omit<PersonLook, 'pose' | 'face'> & Partial<Pick<CoverPart, 'y' | 'size' | 'turn' | 'opacity'>>

/** Usually seen down to the hips. The face may be left out: the pose brings one. */
export function who(name: Who, look: Pose | `${Pose} ${Face}`, x: number, more: PersonMore = {}): CoverPart {
  const [pose, face] = look.split(' ') as [Pose, Face?]
  const { size = 172, y = size + 32, turn, opacity, ...rest } = more
  return { art: personArt(name, { pose, face, ...rest }), x, y, size, turn, opacity }
}

/** `size` is its longer side. */
export const thing = (
  art: Art,
  x: number,
  y: number,
  size: number,
  more: Pick<CoverPart, 'turn' | 'flip' | 'opacity'> = {},
): CoverPart => ({ art, x, y, size, ...more })
