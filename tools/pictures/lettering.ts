/** Turns the texts of a drawing into outlines of the game's fonts, whatever fonts the building machine has. */
import { readFileSync } from 'node:fs'
import { createRequire } from 'node:module'
import opentype, { type Font, type PathCommand } from 'opentype.js'
import { type Move, scrawl } from './handwriting.ts'

const { resolve } = createRequire(import.meta.url)

/** Fonts for printed Chinese, for digits and Latin letters, and for a pupil's handwriting. */
export const fontFiles = {
  print: resolve('@expo-google-fonts/zcool-kuaile/400Regular/ZCOOLKuaiLe_400Regular.ttf'),
  letters: resolve('@expo-google-fonts/fredoka/500Medium/Fredoka_500Medium.ttf'),
  hand: resolve('@fontsource/lxgw-wenkai/files/lxgw-wenkai-latin-500-normal.woff'),
}
export type FontName = keyof typeof fontFiles

const loaded = new Map<FontName, Font>()
export function fontOf(name: FontName): Font {
  const cached = loaded.get(name)
  if (cached) return cached
  const bytes = readFileSync(fontFiles[name])
  const font = opentype.parse(bytes.buffer.slice(bytes.byteOffset, bytes.byteOffset + bytes.byteLength))
  loaded.set(name, font)
  return font
}

/** Characters from "!" to "~" are written in the font for letters, as the browser does it. */
const isLetter = (character: string) => character > ' ' && character <= '~'
const printFont = (character: string): FontName => (isLetter(character) ? 'letters' : 'print')

export const hasGlyph = (character: string, font = printFont(character)): boolean =>
  character === ' ' || fontOf(font).charToGlyphIndex(character) > 0

const entities: Record<string, string> = { '&lt;': '<', '&gt;': '>', '&amp;': '&', '&quot;': '"' }
const unescaped = (words: string) => words.replace(/&\w+;/g, entity => entities[entity] ?? entity)

/** The end of a line or curve, after the control points that a curve has. */
const pointsOf = (command: PathCommand) =>
  ['1', '2', '']
    .filter(suffix => `x${suffix}` in command)
    .map(suffix => [Number(command[`x${suffix}`]), Number(command[`y${suffix}`])] as const)

/** Replaces opentype.js's own `toPathData`, which turns some coordinates into "NaN". */
function pathData(commands: PathCommand[], move: Move = (x, y) => [x, y]) {
  const written = commands.map(command => {
    const coordinates = pointsOf(command).flatMap(([x, y]) => move(x, y))
    return command.type + coordinates.map(value => value.toFixed(2)).join(' ')
  })
  return written.join('')
}

interface Writing {
  words: string
  size: number
  isHand: boolean
}

/** Splits a text into parts that are each written in one font. */
function runs({ words, isHand }: Writing) {
  const found: { font: FontName; words: string }[] = []
  for (const character of words) {
    const font = isHand ? 'hand' : printFont(character)
    if (!hasGlyph(character, font)) throw new Error(`The font "${font}" lacks "${character}" of "${words}"`)
    const last = found.at(-1)
    if (last && (last.font === font || character === ' ')) last.words += character
    else found.push({ font, words: character })
  }
  return found
}

const widthOf = (writing: Writing) =>
  runs(writing).reduce((sum, run) => sum + fontOf(run.font).getAdvanceWidth(run.words, writing.size), 0)

/** `x`, `y`: the left end of the base line. */
function textPath(writing: Writing, x: number, y: number): string {
  const { size, isHand } = writing
  // Handwritten characters are each bent in their own way.
  const parts = runs(writing).flatMap(run => (isHand ? [...run.words].map(one => ({ ...run, words: one })) : run))
  let left = x
  let data = ''
  for (const part of parts) {
    const font = fontOf(part.font)
    const width = font.getAdvanceWidth(part.words, size)
    const move = isHand ? scrawl(part.words, { middle: left + width / 2, base: y, size }) : undefined
    data += pathData(font.getPath(part.words, left, y, size).commands, move)
    left += width
  }
  return data
}

/** Attributes that place a text, or choose its font: an outline has no use for them. */
const OWN = ['x', 'y', 'font', 'font-size', 'text-anchor']
/** How much of a text stands left of its x. */
const anchors: Record<string, number> = { start: 0, middle: 0.5, end: 1 }

const attributesOf = (tag: string) =>
  new Map([...tag.matchAll(/([\w-]+)="([^"]*)"/g)].map(([, name = '', value = '']) => [name, value]))

function outline(attributes: Map<string, string>, words: string) {
  const numberOf = (name: string, otherwise: number) => Number(attributes.get(name) ?? otherwise)
  const writing = { words, size: numberOf('font-size', 16), isHand: attributes.get('font') === 'hand' }
  const anchor = anchors[attributes.get('text-anchor') ?? 'start'] ?? 0
  const x = numberOf('x', 0) - anchor * widthOf(writing)
  const kept = [...attributes].filter(([name]) => !OWN.includes(name)).map(([name, value]) => ` ${name}="${value}"`)
  return `<path${kept.join('')} d="${textPath(writing, x, numberOf('y', 0))}"/>`
}

/** `<text x y font-size text-anchor font="hand" …>words</text>`: one line each; every other attribute is kept. */
export const lettering = (svg: string): string =>
  svg.replace(/<text\b([^>]*)>([^<]*)<\/text>/g, (_, tag: string, words: string) => outline(attributesOf(tag), unescaped(words)))
