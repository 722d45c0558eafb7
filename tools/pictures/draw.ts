/** The drawing behind each picture name, as SVG text with its measures. */
import { existsSync, readFileSync } from 'node:fs'
import { createRequire } from 'node:module'
import { join } from 'node:path'
import { type Art, artBox, isPerson, PLACE_SIZE } from '../../src/art/index.ts'
import { drawPerson } from '../../src/art/people/index.ts'
import { drawPlace, isPlace } from '../../src/art/places/index.ts'
import { scenes } from '../../src/art/scenes/index.ts'
import { lettering } from './lettering.ts'
import { drawQuestion } from './questions.ts'
import { drawScene } from './scenes.ts'

interface IconSet {
  icons: Record<string, { body: string; width?: number; height?: number }>
  aliases: Record<string, { parent: string; hFlip?: boolean }>
}
const { icons, aliases }: IconSet = createRequire(import.meta.url)('@iconify-json/fluent-emoji-flat/icons.json')
const things = join(import.meta.dirname, '../../src/art/things')

/**
 * An alias borrows its parent's drawing, mirrored if `hFlip` is set. Any other name is looked up
 * as it is, and an unknown one gives null.
 */
function drawIcon(name: string): string | null {
  const { parent = name, hFlip } = aliases[name] ?? {}
  const icon = icons[parent]
  if (!icon) return null
  const { body, width = 32, height = 32 } = icon
  // The matrix turns x into width − x: in an icon 32 wide, a point at 4 moves to 28.
  const flipped = hFlip ? `<g transform="matrix(-1 0 0 1 ${width} 0)">${body}</g>` : body
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}">${flipped}</svg>`
}

/** `<use href="icon:NAME" x y width height/>` puts an icon into a drawing. */
const withIcons = (svg: string): string =>
  svg.replace(/<use\b([^>]*)\shref="icon:([^"]+)"([^>]*)\/>/g, (_, before: string, name: string, after: string) => {
    const icon = drawIcon(name)
    if (!icon) throw new Error(`There is no icon "${name}"`)
    // The attributes around `href` move to the icon's own `<svg>`, so x, y, width and height place
    // it, and its viewBox scales it.
    return icon.replace('<svg ', `<svg${before}${after} `)
  })

/**
 * The name is tested before the file is read, so one with a slash or a dot never becomes a path.
 */
function drawThing(name: string): string | null {
  const file = join(things, `${name}.svg`)
  return /^[\w-]+$/.test(name) && existsSync(file) ? readFileSync(file, 'utf8') : null
}

/**
 * For `place/park` the name is `park`; without a slash, indexOf gives −1 and the whole text stays.
 * Questions and scenes receive `draw` itself, to draw the pictures within them.
 */
function drawAny(art: string): string | null {
  const name = art.slice(art.indexOf('/') + 1)
  if (isPerson(art)) return drawPerson(art).svg
  if (art.startsWith('place/')) return isPlace(name) ? drawPlace(name) : null
  if (art.startsWith('question/')) return drawQuestion(name, draw)
  if (Object.hasOwn(scenes, art)) return drawScene(scenes[art]!, draw)
  // A drawing in the things folder wins over an icon of the same name.
  return drawThing(art) ?? drawIcon(art)
}

/**
 * The helpers answer null for an unknown name; here that becomes an error. Icons go in before
 * `lettering` sees the drawing.
 */
export function draw(art: string): string {
  const svg = drawAny(art)
  if (!svg) throw new Error(`There is no picture "${art}"`)
  return lettering(withIcons(svg))
}

/** The width and height, in scene units, of a picture that a scene shows with this `size`. */
export function drawnSize(art: string, size: number): [width: number, height: number] {
  // For a place, `size` is its height, and the width follows from the proportions of PLACE_SIZE.
  // For anything else it multiplies the art's box, narrowed or widened by `extent`: width 1,
  // extent 0.5 and size 100 give 50.
  if (art.startsWith('place/')) return [(PLACE_SIZE[0] / PLACE_SIZE[1]) * size, size]
  const { width, height, extent } = artBox(art as Art)
  return [width * extent[2] * size, height * extent[3] * size]
}
