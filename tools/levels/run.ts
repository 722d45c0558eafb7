/** Plays the chosen levels without a browser, and on request draws them in Chromium. */
import type { ViteDevServer } from 'vite'
import { usedArt } from '../../src/art/index.ts'
import { Cfg, levelNumbers } from '../../src/data/index.ts'
import { levelFiles } from '../../src/levels/files.ts'
import { loadLevel } from '../../src/levels/index.ts'
import { tryGestures } from '../../src/levels/kit/test/byPlace.ts'
import { examine, monkey } from '../../src/levels/kit/test/check.ts'
import { reason } from '../../src/levels/kit/test/reason.ts'
import { texts } from '../../src/levels/texts.ts'
import { draw } from '../pictures/draw.ts'
import { installChromium } from '../setup.js'
import { drawSheets } from './sheet.ts'

const ways = ['sheet', 'starts', 'places', 'try', 'games']
const help = `npm run levels -- 36 c5 plays levels by number or chapter; without any, all there are.
  --sheet FILE.png    draws each at its start and solved
  --starts FILE.png   draws the starts alone, for somebody who is to guess
  --places FILE.png   draws the starts under a grid of coordinates
  --try '0,0 90,0'    plays gestures by hand: see src/levels/README.md
  --games 1000        lets so many aimless players try each`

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

/**
 * For each level: simulated games of a human player, and games that grab what the solution never touches. With more levels than
 * `MANY`, each gets 10 random games instead of 100.
 */
const HANDS = 12
const THOUGHTLESS = 20
const MANY = 100

export async function run(words: string[], server: ViteDevServer): Promise<number> {
  const isOption = (word = '') => word.startsWith('--')
  const options = new Map(words.flatMap((word, i) => (isOption(word) ? [[word.slice(2), words[i + 1] ?? '']] : [])))
  if ([...options].some(([option, value]) => !ways.includes(option) || !value)) {
    console.log(help)
    return options.has('help') ? 0 : 1
  }
  if (['sheet', 'starts', 'places'].some(option => options.has(option)) && !installChromium()) return 1
  const chosen = words.filter((word, i) => !isOption(word) && !isOption(words[i - 1]))
  const numbers = choose(chosen.length > 0 ? chosen : ['all'])
  for (const option of ['starts', 'places'] as const)
    if (options.has(option)) await drawSheets(numbers, options.get(option)!, server, option)
  if (options.has('try'))
    for (const number of numbers) console.log(`${number} ${tryGestures(await loadLevel(number), options.get('try')!)}`)
  if (options.has('games')) return playAimlessly(numbers, Number(options.get('games')))
  const file = options.get('sheet')
  // With `--starts` no checks run: their results could give away the solutions that are to be guessed.
  if (options.size > 0 && !file) return 0
  let failed = 0
  const hand = { games: 0, first: 0, resisted: 0 }
  const random = numbers.length > MANY ? 10 : 100
  for (const number of numbers) {
    let complaints: string[]
    let title = ''
    try {
      const level = await loadLevel(number)
      title = level.title.replaceAll('\n', ' ')
      const { luck, ...told } = examine(level, { hands: HANDS, random, thoughtless: THOUGHTLESS })
      complaints = [...missingPictures(), ...texts(level), ...told.complaints]
      hand.games += luck.games
      hand.first += luck.first
      if (luck.resists) hand.resisted++
      if (luck.first < luck.games || luck.hearts > 0)
        title += ` (by hand: ${luck.first} of ${luck.games} at the first try, ${luck.won} within three, hearts lost: ${luck.hearts})`
    } catch (error) {
      complaints = [reason(error)]
    }
    if (complaints.length > 0) failed++
    console.log(
      `${complaints.length > 0 ? 'FAILED' : 'ok    '} ${number} ${title}${complaints.map(one => `\n         ${one}`).join('')}`,
    )
  }
  if (file)
    await drawSheets(
      numbers.filter(number => levelFiles.has(number)),
      file,
      server,
    )
  const share = ((100 * hand.first) / hand.games).toFixed(1)
  if (hand.games > 0) console.log(`By a player's hand: ${share} % solved at the first try, ${hand.resisted} levels resist`)
  console.log(`${numbers.length - failed} passed, ${failed} failed`)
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
