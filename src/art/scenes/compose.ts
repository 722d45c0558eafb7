/** How a small scene is put together of a ground, people and things. Drawn by the build as one picture. */
import type { Art, SceneKind } from '../index.ts'
import { type Face, type PersonLook, type Pose, personArt, type Who } from '../people/names.ts'
import type { Place } from '../places/index.ts'

/** A person or thing in a scene, measured from the scene's upper left corner, y running down. */
export interface Part {
  art: Art
  x: number
  /** Height of a person's feet, or of a thing's middle. */
  y: number
  size: number
  turn?: number
  flip?: boolean
  opacity?: number
}

type Colour = `#${string}`
/** A backdrop, cut off at the height `top` in its own units if given; or a colour with rays; or nothing. */
export type Ground = Place | readonly [place: Place, top: number] | Colour | null

export interface Composition {
  kind: SceneKind
  ground: Ground
  /** From back to front. */
  parts: readonly Part[]
}

const scene =
  (kind: SceneKind) =>
  (ground: Ground, ...parts: Part[]): Composition => ({ kind, ground, parts })

/** A scene on the card of a chapter. */
export const cover = scene('cover')
/** A scene at the head of a popup. */
export const head = scene('head')
/** A scene on a button. */
export const bust = scene('bust')
/** A scene printed on homework. */
export const task = scene('task')

export type PersonOptions = Omit<PersonLook, 'pose' | 'face'> & Partial<Pick<Part, 'y' | 'size' | 'turn' | 'opacity'>>

/** A person, cut off at the hips on low scenes such as a chapter's card. The face may be left out: the pose brings one. */
export function who(name: Who, look: Pose | `${Pose} ${Face}`, x: number, options: PersonOptions = {}): Part {
  const [pose, face] = look.split(' ') as [Pose, Face?]
  const { size = 172, y = size + 32, turn, opacity, ...rest } = options
  return { art: personArt(name, { pose, face, ...rest }), x, y, size, turn, opacity }
}

/** `size` is the thing's longer side. */
export const thing = (
  art: Art,
  x: number,
  y: number,
  size: number,
  options: Pick<Part, 'turn' | 'flip' | 'opacity'> = {},
): Part => ({ art, x, y, size, ...options })
