/** The game's fonts with just the characters that the game can write. */
import { readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import subsetFont from 'subset-font'
import { fontFiles, hasGlyph } from './lettering.ts'

const source = join(import.meta.dirname, '../../src')
/** Their words only stand in pictures. */
const PICTURED = /questions[\\/]homework[\\/]|scenes[\\/]homework/
const always = `${Array.from({ length: 95 }, (_, i) => String.fromCharCode(32 + i)).join('')}，。！？、：；…—·“”‘’（）《》【】「」～￥％＋－×÷＝`

export function usedCharacters(): string {
  const files = readdirSync(source, { recursive: true, encoding: 'utf8' }).filter(
    name => /\.(ts|json)$/.test(name) && !name.endsWith('.test.ts') && !PICTURED.test(name),
  )
  const texts = files.map(name =>
    readFileSync(join(source, name), 'utf8').replace(/\\u([\da-f]{4})/gi, (_, code) =>
      String.fromCharCode(Number.parseInt(code, 16)),
    ),
  )
  return [...new Set([...always, ...texts.join('')])]
    .filter(character => character >= ' ')
    .sort()
    .join('')
}

/** These would show in whatever font the player's device has. */
export const missingCharacters = (): string[] => [...usedCharacters()].filter(character => !hasGlyph(character))

/** Files of a release, and of the development server, by the names that the page asks for. */
export const fonts = {
  'kuaile.woff2': { whole: () => readFileSync(fontFiles.print), signs: usedCharacters },
  'letters.woff2': { whole: () => readFileSync(fontFiles.letters), signs: () => always },
}
export type FontFileName = keyof typeof fonts
export const isFontFile = (name: string): name is FontFileName => name in fonts
export const smallFont = (name: FontFileName) => subsetFont(fonts[name].whole(), fonts[name].signs(), { targetFormat: 'woff2' })
