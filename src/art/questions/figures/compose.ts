/** Composes the pictures of well-known figures: a backdrop, a person dressed as the figure, and things around. */
import { builds } from '../../people/builds.ts'
import { cast, type Person } from '../../people/cast.ts'
import type { Outfit } from '../../people/clothes/cloth.ts'
import { clothes } from '../../people/clothes/index.ts'
import type { Figure } from '../../people/figure.ts'
import type { WearShape } from '../../people/hats.ts'
import type { Clothes, Face, Hold, Pose, Wear, Who } from '../../people/names.ts'
import { drawFigure } from '../../people/posedFigure.ts'
import { wears } from '../../people/wears.ts'
import { drawPlace, type Place } from '../../places/index.ts'
import { area, put } from '../../svg.ts'
import type { Picture } from '../homework/sheet.ts'

/** The drawings that make up a picture of 580 x 356, from the farthest to the nearest. */
export type Scene = (picture: Picture) => string[]
export type Scenes = { readonly [name: string]: Scene }

const [WIDTH, HEIGHT] = [580, 356]

/** A section of a backdrop; `top` is its upper edge in the backdrop's own units, whose floor begins near 262. */
export const place = (name: Place, top = 110): string => {
  const width = 337.6
  const cut = `viewBox="1.2 ${top} ${width} ${((width * HEIGHT) / WIDTH).toFixed(1)}" width="${WIDTH}" height="${HEIGHT}"`
  return drawPlace(name).replace(/viewBox="[^"]*"/, cut)
}

export const mirrored = (svg: string): string => put(svg, WIDTH, 0, { scale: [-1, 1] })

/** Colours of a sky, and of four rows of hills from the farthest to the nearest. */
type HillColours = Record<'sky' | 'far' | 'middle' | 'near' | 'front', string>

export const hills = ({ sky, far, middle, near, front }: HillColours): string =>
  area('M0,0 H580 V356 H0Z', sky) +
  area('M0,190 L90,92 L170,170 L270,70 L380,180 L470,110 L580,200 V356 H0Z', far) +
  area('M0,214 Q120,150 290,206 T580,190 V356 H0Z', middle) +
  area('M0,262 Q160,214 320,254 T580,240 V356 H0Z', near) +
  area('M0,306 Q150,286 300,302 T580,292 V356 H0Z', front)

interface Costume extends Partial<Omit<Person, 'clothes' | 'wear' | 'build'>> {
  /** The person of the cast whose looks are used for all that is left out here. */
  who?: Who
  build?: keyof typeof builds
  clothes?: Clothes | Outfit
  /** Replaces what `who` wears. */
  wear?: readonly (Wear | WearShape)[]
  pose?: Pose
  face?: Face
  /** A thing of the game, or SVG text whose zero point lies in the hand. */
  hold?: Hold | `<${string}`
}

export interface Stand {
  x: number
  /** Height of the feet. */
  y?: number
  size?: number
  turn?: number
  flip?: boolean
}

const FEET = 338
const SIZE = 1.4

export function actor(costume: Costume, { x, y = FEET, size = SIZE, turn, flip }: Stand): string {
  const { who = 'xiaoming', build, clothes: dressed, wear, pose = 'stand', face = 'smile', hold, ...looks } = costume
  const model: Person = cast[who]
  const worn: WearShape[] = (wear ?? model.wear ?? []).map(one => (typeof one === 'string' ? wears[one] : one))
  const figure: Figure = {
    person: { ...model, ...looks },
    build: builds[build ?? model.build],
    outfit: typeof dressed === 'object' ? dressed : clothes[dressed ?? model.clothes],
    worn,
    hat: worn.some(one => one.hat),
    face,
  }
  return put(drawFigure(figure, pose, { hold }), x, y, { turn, scale: [flip ? -size : size, size] })
}

/** The same drawing in other colours: "#from #to #from #to …". */
export function dyed(svg: string, colours: string): string {
  const list = colours.toLowerCase().split(/\s+/)
  return svg.replace(/#[0-9a-f]{6}/gi, one => {
    const index = list.indexOf(one.toLowerCase())
    return index >= 0 && index % 2 === 0 ? list[index + 1]! : one
  })
}
