/** Pictures by name: icons, things, places, people and composed scenes. Only names and sizes; the build draws them. */
import { type Icon, proportions, type Thing } from './names.generated.ts'
import { type PersonArt, personBox } from './people/names.ts'
import type { Place } from './places/index.ts'

export type Art = Icon | Thing | `place/${Place}` | SceneArt | PersonArt | QuestionArt

export interface ArtBox {
  /** Width and height relative to the picture's size: a thing's or place's longer side, or a person's height. */
  width: number
  height: number
  /** What the drawn picture covers, as fractions of the box, from its lower left corner. */
  extent: readonly [x: number, y: number, width: number, height: number]
}

const WHOLE = [0, 0, 1, 1] as const
/** Size of a place: it fills a level's card. */
export const PLACE_SIZE = [702, 790] as const
/** Sizes of scenes: on a chapter's card, at the head of a mode's popup, on the classroom's button, printed on homework. */
export const SCENE_SIZES = { cover: [314, 262], head: [610, 350], bust: [220, 170], task: [518, 190] } as const
export type SceneKind = keyof typeof SCENE_SIZES
export type SceneArt = `scene/${SceneKind}/${string}`
/** Size of the pictures that lessons ask about. The question banks give their names. */
export const QUESTION_SIZE = [580, 356] as const
export type QuestionArt = `question/${string}`

export const isPerson = (art: string): art is PersonArt => /^(person|head|part)\//.test(art)

export function artBox(art: Art): ArtBox {
  if (isPerson(art)) return personBox(art)
  const proportion = proportionOf(art)
  return { width: Math.min(1, proportion), height: Math.min(1, 1 / proportion), extent: WHOLE }
}

function proportionOf(art: Art) {
  const [width, height] = sizeOf(art)
  return width / height
}

function sizeOf(art: Art): readonly [width: number, height: number] {
  const [kind, scene] = art.split('/')
  if (kind === 'place') return PLACE_SIZE
  if (kind === 'question') return QUESTION_SIZE
  if (kind === 'scene') return SCENE_SIZES[scene as SceneKind]
  return [proportions[art] ?? 1, 1]
}

const used = new Map<string, number>()

/** Every picture that any scene mentions, with the largest size it is shown at: the build draws these and no others. */
export const usedArt: ReadonlyMap<string, number> = used

/** Registers a picture for the build, which finds it by importing all scenes: so call this at import time. */
export function useArt<const A extends Art>(art: A, size: number): A {
  used.set(art, Math.max(size, used.get(art) ?? 0))
  return art
}

/** The parts of a jointed figure are needed together, so a release bundles them in one file. */
const partOfFigure = /^(part\/[^/]+)\/(.+)$/
/** The bundle that holds a picture, and the picture's name in it. */
export const bundledIn = (art: string) => partOfFigure.exec(art)?.slice(1) as [file: string, name: string] | undefined

/** Address relative to the page. The development server draws on demand and must be told the size. */
export function artUrl(art: string): string {
  if (import.meta.env?.DEV) return `art/${art}.webp?size=${Math.ceil(used.get(art) ?? 200)}`
  const [file, name] = bundledIn(art) ?? []
  return file ? `art/${file}.bin#${name}` : `art/${art}.webp`
}
