/** The game's fonts with just the characters that it writes. Those of a new player's first screens have a file of their own. */
import { readFileSync } from 'node:fs'
import subsetFont from 'subset-font'
import { Cfg, levelNumbers } from '../../src/data/index.ts'
import { setting } from '../../src/framework/buildSettings.ts'
import { fontFiles, hasGlyph } from './lettering.ts'
import { sourceTexts } from './sources.ts'

const letters = Array.from({ length: 94 }, (_, i) => String.fromCharCode(33 + i)).join('')
const always = ' ，。！？、：；…—·“”‘’（）《》【】「」～￥％＋－×÷＝'

/** Files whose words are drawn into pictures, and need no font. */
const isDrawn = (file: string) => /^(art\/questions|art\/scenes\/homework|data\/questions\/homework\/)/.test(file)

/** Where the texts stand that a new player sees first: boot, chapter list, match, play, and what opens over them. */
const firstPlaces = [
  'engine/',
  'framework/',
  'shell/',
  'popups/',
  'challenge/',
  'levels/kit/',
  'campus/guides/',
  'campus/views/guide_start',
  'campus/views/menuView',
  'data/matchTexts',
]
/** Within these, what can load later: debug tools, and texts of a chapter's end. */
const laterParts = ['unused/', 'demo/', 'puzzles/', 'devTools', 'levelJumps', 'debug', 'teaser']

function isFirst(file: string) {
  if (laterParts.some(part => file.includes(part))) return false
  const firstLevels = levelNumbers(Cfg.Chapter.rows[0]!)
  return firstPlaces.some(place => file.startsWith(place)) || firstLevels.some(level => file.endsWith(`/${level}.ts`))
}

function charactersOf(isWanted: (file: string) => boolean): string {
  const texts = sourceTexts(file => !isDrawn(file) && isWanted(file)).map(text =>
    text.replace(/\\u([\da-f]{4})/gi, (_, code) => String.fromCharCode(Number.parseInt(code, 16))),
  )
  return [...new Set([...always, ...texts.join('')])]
    .filter(character => character >= ' ')
    .sort()
    .join('')
}

const without = (all: string, some: string) => [...all].filter(character => !some.includes(character)).join('')
const whole = () => charactersOf(() => true) + setting('REGISTRATION_NOTICE')
/** Characters that are seen first, also in the chapter names of the list's first two pages and in this build's notice. */
const first = () => {
  const titles = Cfg.Chapter.rows.slice(0, 12).map(({ Title }) => Title)
  return [...new Set(charactersOf(isFirst) + titles.join('') + setting('REGISTRATION_NOTICE'))].join('')
}

/** Characters that our fonts lack: they would show in whatever font the player's device has. */
export const missingCharacters = (): string[] => [...whole()].filter(character => !hasGlyph(character))

const print = () => readFileSync(fontFiles.print)
/** Font files of a release and of the development server, by the names that the page asks for. */
export const fonts = {
  'kuaile.woff2': { whole: print, signs: () => without(first(), letters) },
  'rest.woff2': { whole: print, signs: () => without(whole(), first() + letters) },
  'letters.woff2': { whole: () => readFileSync(fontFiles.letters), signs: () => letters },
}
export type FontFileName = keyof typeof fonts
export const isFontFile = (name: string): name is FontFileName => name in fonts
export const smallFont = (name: FontFileName) => subsetFont(fonts[name].whole(), fonts[name].signs(), { targetFormat: 'woff2' })

/** Fonts for hosts without a page: in a format that all of them read, the Chinese one in a single file. */
export const hostFonts = async (): Promise<[name: string, font: Buffer][]> => [
  ['kuaile.ttf', await subsetFont(print(), without(whole(), letters), { targetFormat: 'truetype' })],
  ['letters.ttf', await subsetFont(fonts['letters.woff2'].whole(), letters, { targetFormat: 'truetype' })],
]
