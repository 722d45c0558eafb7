/** Turns the texts of a drawing into outlines of the game's fonts, whatever fonts the building machine has. */
import { readFileSync } from 'node:fs'
import { createRequire } from 'node:module'
import opentype, { type Font } from 'opentype.js'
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

const plain = (words: string) =>
  words.replace(/&(lt|gt|amp|quot);/g, (_, name: string) => ({ lt: '<', gt: '>', amp: '&', quot: '"' })[name] ?? '')

/** Replaces opentype.js's own `toPathData`, which turns some coordinates into "NaN". */
const pathData = (path: ReturnType<Font['getPath']>, move?: Move) =>
  path.commands
    .map(({ type, ...command }) => {
      const points = ['1', '2', ''].filter(suffix => `x${suffix}` in command)
      const at = points.map(suffix => [Number(command[`x${suffix}`]), Number(command[`y${suffix}`])] as const)
      return (
        type +
        at
          .flatMap(([x, y]) => move?.(x, y) ?? [x, y])
          .map(value => value.toFixed(2))
          .join(' ')
      )
    })
    .join('')

/** Splits a text into parts that are each written in one font. */
function runs(words: string, hand: boolean) {
  const found: { font: FontName; words: string }[] = []
  for (const character of words) {
    const font = hand ? 'hand' : printFont(character)
    if (!hasGlyph(character, font)) throw new Error(`The font "${font}" lacks "${character}" of "${words}"`)
    const last = found.at(-1)
    if (last && (last.font === font || character === ' ')) last.words += character
    else found.push({ font, words: character })
  }
  return found
}

export const textWidth = (words: string, size: number, hand = false): number =>
  runs(words, hand).reduce((sum, run) => sum + fontOf(run.font).getAdvanceWidth(run.words, size), 0)

/** The outline of one line, its left end on the base line at x, y. */
function textPath(words: string, x: number, y: number, size: number, hand = false): string {
  let at = x
  return runs(words, hand)
    .flatMap(({ font, words }) => (hand ? [...words].map(one => ({ font, words: one })) : { font, words }))
    .map(({ font: name, words }) => {
      const font = fontOf(name)
      const width = font.getAdvanceWidth(words, size)
      const path = font.getPath(words, at, y, size)
      const data = pathData(path, hand ? scrawl(words, at + width / 2, y, size) : undefined)
      at += width
      return data
    })
    .join('')
}

/** `<text x y font-size text-anchor font="hand" …>words</text>`: one line each; every other attribute is kept. */
export const lettering = (svg: string): string =>
  svg.replace(/<text\b([^>]*)>([^<]*)<\/text>/g, (_, attributes: string, content: string) => {
    const words = plain(content)
    const rest = attributes.replace(/\s(x|y|font|font-size|text-anchor)="([^"]*)"/g, '')
    const value = (name: string) => new RegExp(`\\s${name}="([^"]*)"`).exec(attributes)?.[1]
    const size = Number(value('font-size') ?? 16)
    const isHand = value('font') === 'hand'
    const width = textWidth(words, size, isHand)
    const shift = { start: 0, middle: width / 2, end: width }[value('text-anchor') ?? 'start'] ?? 0
    return `<path${rest} d="${textPath(words, Number(value('x') ?? 0) - shift, Number(value('y') ?? 0), size, isHand)}"/>`
  })
