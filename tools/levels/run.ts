/** Plays the chosen levels without a browser, and on request draws them in Chromium. */
import type { ViteDevServer } from 'vite'
import { usedArt } from '../../src/art/index.ts'
import { Cfg, levelNumbers } from '../../src/data/index.ts'
import { levelFiles } from '../../src/levels/files.ts'
import { loadLevel } from '../../src/levels/index.ts'
import { tryGestures } from '../../src/levels/kit/test/byPlace.ts'
import { examine } from '../../src/levels/kit/test/check.ts'
import { monkey } from '../../src/levels/kit/test/monkey.ts'
import { reason } from '../../src/levels/kit/test/reason.ts'
import { texts } from '../../src/levels/texts.ts'
import { draw } from '../pictures/draw.ts'
import { installChromium } from '../setup.js'
import { drawSheets } from './sheet.ts'

const optionNames = ['sheet', 'starts', 'places', 'try', 'games'] as const
type Options = { [name in (typeof optionNames)[number]]?: string }
const help = `npm run levels -- 36 c5 plays levels by number or chapter; without any, all there are.
  --sheet FILE.png    draws each at its start and solved
  --starts FILE.png   draws the starts alone, for somebody who is to guess
  --places FILE.png   draws the starts under a grid of coordinates
  --try '0,0 90,0'    plays gestures by hand: see src/levels/kit/README.md
  --games 1000        lets a thousand aimless players try each`

/** Not by Node's `parseArgs`, which refuses values that begin with a minus: the numbers of some levels do, and some gestures. */
function readArguments(args: string[]) {
  const isOption = (arg = '') => arg.startsWith('--')
  const options = args.flatMap((arg, i) => (isOption(arg) ? [[arg.slice(2), args[i + 1]] as const] : []))
  return {
    chosen: args.filter((arg, i) => !isOption(arg) && !isOption(args[i - 1])),
    options: Object.fromEntries(options) as Options,
    areKnown: options.every(([name, value]) => value && (optionNames as readonly string[]).includes(name)),
  }
}

/** `c5` is chapter 5, `all` everything there is. */
function choose(words: string[]): number[] {
  const known = [...levelFiles.keys()]
  return words.flatMap(word => {
    if (word === 'all') return known.sort((a, b) => a - b)
    const chapter = /^c(\d+)$/.exec(word)?.[1]
    if (!chapter && Number.isNaN(Number(word))) throw new Error(`"${word}" is neither a level's number nor a chapter like c5`)
    if (!chapter) return [Number(word)]
    const row = Cfg.Chapter.get(Number(chapter))
    if (!row) throw new Error(`There is no chapter ${chapter}`)
    return levelNumbers(row)
  })
}

/** Returns how many levels failed. */
export async function run(args: string[], server: ViteDevServer): Promise<number> {
  const { chosen, options, areKnown } = readArguments(args)
  if (!areKnown) {
    console.log(help)
    return args.includes('--help') ? 0 : 1
  }
  const { sheet, starts, places, games } = options
  if ((sheet || starts || places) && !installChromium()) return 1
  const numbers = choose(chosen.length > 0 ? chosen : ['all'])
  const isShown = await show(numbers, options, server)
  if (games) return playAimlessly(numbers, Number(games))
  // With `--starts` no checks run: their results could give away the solutions that are to be guessed.
  if (isShown && !sheet) return 0
  const results = await examineAll(numbers)
  if (sheet) await drawSheets({ numbers: numbers.filter(number => levelFiles.has(number)), file: sheet }, server)
  return printSum(results)
}

/** Draws starts and plays gestures by hand; returns whether either was asked for. */
async function show(numbers: number[], { starts, places, try: gestures }: Options, server: ViteDevServer) {
  if (starts) await drawSheets({ numbers, file: starts, moments: 'starts' }, server)
  if (places) await drawSheets({ numbers, file: places, moments: 'places' }, server)
  if (gestures) for (const number of numbers) console.log(`${number} ${tryGestures(await loadLevel(number), gestures)}`)
  return !!(starts || places || gestures)
}

interface Result {
  title: string
  complaints: string[]
  /** How a human player fares who aims at what is drawn; missing if the level breaks. */
  hand?: ReturnType<typeof examine>['score']
}

/** Simulated games of a human player, for each level. */
const HANDS = 12
/** Games that grab what the solution never touches. */
const THOUGHTLESS = 20
/** Random games: fewer where many levels are played. */
const randomGames = (levels: number) => (levels > 100 ? 10 : 100)

/** Prints a line for each level. */
async function examineAll(numbers: number[]) {
  const random = randomGames(numbers.length)
  const results: Result[] = []
  for (const number of numbers) {
    const result = await examineOne(number, random)
    const { title, complaints } = result
    const verdict = complaints.length > 0 ? 'FAILED' : 'ok    '
    console.log([`${verdict} ${number} ${title}${describe(result)}`, ...complaints].join('\n         '))
    results.push(result)
  }
  return results
}

async function examineOne(number: number, random: number): Promise<Result> {
  let title = ''
  try {
    const level = await loadLevel(number)
    title = level.title.replaceAll('\n', ' ')
    const { score: hand, complaints } = examine(level, { hands: HANDS, random, thoughtless: THOUGHTLESS })
    return { title, hand, complaints: [...missingPictures(), ...texts(level), ...complaints] }
  } catch (error) {
    return { title, complaints: [reason(error)] }
  }
}

/** What the hand did not solve at once. */
function describe({ hand }: Result) {
  if (!hand || (hand.first === hand.games && hand.hearts === 0)) return ''
  return ` (by hand: ${hand.first} of ${hand.games} at the first try, ${hand.won} within three, hearts lost: ${hand.hearts})`
}

/** Returns how many levels failed. */
function printSum(results: Result[]) {
  const hands = results.flatMap(({ hand }) => hand ?? [])
  const games = hands.reduce((sum, hand) => sum + hand.games, 0)
  const first = hands.reduce((sum, hand) => sum + hand.first, 0)
  const resisted = hands.filter(hand => hand.resists).length
  const share = ((100 * first) / games).toFixed(1)
  if (games > 0) console.log(`By a player's hand: ${share} % solved at the first try, ${resisted} levels resist`)
  const failed = results.filter(({ complaints }) => complaints.length > 0).length
  console.log(`${results.length - failed} passed, ${failed} failed`)
  return failed
}

const drawn = new Set<string>()

/** Complaints about pictures that are used since the last call, but do not exist. */
function missingPictures() {
  const fresh = [...usedArt.keys()].filter(art => !drawn.has(art))
  for (const art of fresh) drawn.add(art)
  return fresh.flatMap(art => {
    try {
      draw(art)
      return []
    } catch (error) {
      return [(error as Error).message]
    }
  })
}

/** Plays each level `games` times at random, and prints the levels that break or get stuck. */
async function playAimlessly(numbers: number[], games: number) {
  let failed = 0
  for (const number of numbers) {
    const level = await loadLevel(number)
    const complaints = Array.from({ length: games }, (_, seed) => monkey(level, seed)).flat()
    if (complaints.length === 0) continue
    failed++
    console.log([`FAILED ${number}: ${complaints.length} of ${games} games`, ...complaints.slice(0, 5)].join('\n         '))
  }
  console.log(`${numbers.length - failed} passed, ${failed} failed`)
  return failed
}
