/** The parts of a person as drawn: head, hair, torso, with what is worn on them. */

import { area, each, oval, type Point } from '../svg.ts'
import { blend, darker } from '../ui/shade.ts'
import { type Build, builds } from './builds.ts'
import { cast, type Person } from './cast.ts'
import { type Outfit, TORSO } from './clothes/cloth.ts'
import { clothes } from './clothes/index.ts'
import { drawFace } from './faces.ts'
import { earsShow, hairBehind, hairFromBehind, hairInFront } from './hair.ts'
import type { WearShape } from './hats.ts'
import type { Clothes, Face, Wear, Who } from './names.ts'
import { wears } from './wears.ts'

export interface FigureLook {
  who: Who
  face: Face
  wear?: readonly (Wear | 'nothing')[]
  clothes?: Clothes
  hair?: string
}

export interface Figure {
  person: Person
  build: Build
  outfit: Outfit
  worn: readonly WearShape[]
  hat: boolean
  face: Face
}

const SKULL = 'M0,-46 C29,-46 49,-27 50,0 C51.5,29 30,45 0,45 C-30,45 -51.5,29 -50,0 C-49,-27 -29,-46 0,-46Z'

/** All that the person wears: the added things, and those of his own that they do not replace. */
function allWorn(person: Person, added: readonly (Wear | 'nothing')[]): WearShape[] {
  const fresh: WearShape[] = added.flatMap(name => (name === 'nothing' ? [] : [wears[name]]))
  const own: WearShape[] = added.includes('nothing') ? [] : (person.wear ?? []).map(name => wears[name])
  return [...own.filter(({ covers }) => !covers || !fresh.some(one => one.covers === covers)), ...fresh]
}

export const wornAt = ({ worn }: Figure, ...layers: WearShape['layer'][]) =>
  worn
    .filter(({ layer }) => layers.includes(layer))
    .map(({ svg }) => svg)
    .join('')

export function makeFigure(look: FigureLook): Figure {
  const original = cast[look.who] as Person
  const person = look.hair ? { ...original, hair: { ...original.hair, colour: look.hair } } : original
  const worn = allWorn(person, look.wear ?? [])
  return {
    person,
    build: builds[person.build],
    outfit: clothes[look.clothes ?? person.clothes],
    worn,
    hat: worn.some(one => one.hat),
    face: look.face,
  }
}

function browColour({ hair }: Person): string {
  const light = Number.parseInt(hair.colour.slice(3, 5), 16) > 190
  return light ? darker(hair.colour, 0.25) : blend(hair.colour, '#2b1a20', 0.15)
}

/** Drawn around the middle of the head. */
export function drawHead(figure: Figure): string {
  const { person, hat, build, face } = figure
  const { light, dark } = person.skin
  const ears = earsShow(person.hair)
    ? each([-1, 1], side => oval(side * 50, 13, 8, 9.5, light) + oval(side * 51, 13, 4.5, 6, dark, 0.75))
    : ''
  const glasses = figure.worn.some(one => one.covers === 'eyes')
  const drawn = drawFace(face, {
    brow: browColour(person),
    nose: dark,
    lashes: !!person.girl && !glasses,
    beard: figure.worn.some(one => one.covers === 'cheeks'),
    eyeSize: build.eyeSize,
  })
  return [
    ears,
    area(SKULL, light),
    wornAt(figure, 'skin'),
    drawn,
    hairInFront(person.hair, hat),
    wornAt(figure, 'face', 'head'),
  ].join('')
}

export function drawHeadFromBehind(figure: Figure): string {
  const { person, hat } = figure
  const { light, dark } = person.skin
  const ears = each([-1, 1], side => oval(side * 50, 13, 8, 9.5, dark))
  return [ears, area(SKULL, light), hairFromBehind(person.hair, hat), hairBehind(person.hair, hat), wornAt(figure, 'head')].join(
    '',
  )
}

export const drawHeadBack = (figure: Figure): string => wornAt(figure, 'behindHead') + hairBehind(figure.person.hair, figure.hat)

/** Drawn in a child's measures, with its hem at y 0; the caller scales it and puts it in place. */
export function drawTorso(figure: Figure, fromBehind: boolean, ground: number): string {
  const { outfit } = figure
  return [
    area(TORSO, outfit.torso),
    outfit.around,
    !fromBehind && outfit.front,
    area('M25,-38 L27,-5 Q27,0 22,0 H18 L16.5,-48 C21,-47 24,-44 25,-38Z', '#321b41', 0.07),
    oval(0, -47, 20, 9, '#321b41', 0.13),
    outfit.skirt?.(ground),
    !fromBehind && wornAt(figure, 'torso'),
  ]
    .filter(Boolean)
    .join('')
}

export const torsoScale = ({ build, person }: Figure): Point => [
  (build.halfWidth / 25) * (person.girth ?? 1),
  (build.hip - build.neck) / 50,
]

export const drawCape = (colour: string, ground: number) => {
  const low = Math.min(24, ground - 4)
  return area(
    `M-18,-48 C-34,-30 -42,${low - 20} -44,${low} Q-22,${low - 8} 0,${low} Q22,${low - 8} 44,${low} C42,${low - 20} 34,-30 18,-48Z`,
    colour,
  )
}
