/** Turns the texts of a drawing into outlines in the game's font, whatever fonts the building machine has. */
import { readFileSync } from 'node:fs'
import { createRequire } from 'node:module'
import opentype, { type Font } from 'opentype.js'

export const fontFile = createRequire(import.meta.url).resolve(
  '@expo-google-fonts/zcool-kuaile/400Regular/ZCOOLKuaiLe_400Regular.ttf',
)

let loaded: Font | undefined
function font(): Font {
  if (loaded) return loaded
  const bytes = readFileSync(fontFile)
  loaded = opentype.parse(bytes.buffer.slice(bytes.byteOffset, bytes.byteOffset + bytes.byteLength))
  return loaded
}

export const hasGlyph = (character: string): boolean => font().charToGlyphIndex(character) > 0

const plain = (words: string) =>
  words.replace(/&(lt|gt|amp|quot);/g, (_, name: string) => ({ lt: '<', gt: '>', amp: '&', quot: '"' })[name] ?? '')

/** The package's own writer turns some coordinates into "NaN". */
const pathData = (path: ReturnType<Font['getPath']>) =>
  path.commands
    .map(({ type, ...command }) => {
      const points = ['x1', 'y1', 'x2', 'y2', 'x', 'y'].filter(name => name in command)
      return type + points.map(name => Number(command[name]).toFixed(2)).join(' ')
    })
    .join('')

/** `<text x y font-size text-anchor …>words</text>`: one line each; every other attribute is kept. */
export const lettering = (svg: string): string =>
  svg.replace(/<text\b([^>]*)>([^<]*)<\/text>/g, (_, attributes: string, content: string) => {
    const words = plain(content)
    const rest = attributes.replace(/\s(x|y|font-size|text-anchor)="([^"]*)"/g, '')
    const value = (name: string) => new RegExp(`\\s${name}="([^"]*)"`).exec(attributes)?.[1]
    const size = Number(value('font-size') ?? 16)
    const width = font().getAdvanceWidth(words, size)
    const shift = { start: 0, middle: width / 2, end: width }[value('text-anchor') ?? 'start'] ?? 0
    const path = font().getPath(words, Number(value('x') ?? 0) - shift, Number(value('y') ?? 0), size)
    return `<path${rest} d="${pathData(path)}"/>`
  })
