/** Plays the chosen levels without a browser, and on request draws them in Chromium. */
import type { ViteDevServer } from 'vite'
import { usedArt } from '../../src/art/index.ts'
import { Cfg } from '../../src/data/index.ts'
import { levelFiles } from '../../src/levels/files.ts'
import { loadLevel } from '../../src/levels/index.ts'
import { tryGestures } from '../../src/levels/kit/test/byPlace.ts'
import { examine, monkey } from '../../src/levels/kit/test/check.ts'
import { texts } from '../../src/levels/texts.ts'
import { draw } from '../pictures/draw.ts'
import { drawSheets } from './sheet.ts'

/** `c5` is chapter 5, `all` everything there is. */
function choose(words: string[]): number[] {
  const known = [...levelFiles.keys()]
  return words.flatMap(word => {
    if (word === 'all') return known.sort((a, b) => a - b)
    const chapter = /^c(\d+)$/.exec(word)?.[1]
    if (!chapter) return [Number(word)]
    const row = Cfg.Chapter.get(Number(chapter))
    if (!row) throw new Error(`There is no chapter ${chapter}`)
    return row.Levels.map(id => Cfg.Level.get(id)!.BaseID)
  })
}

/** Games of a player's hand with each level, and of how many levels on random fingers play less with each. */
const HANDS = 12
const THOUGHTLESS = 20
const MANY = 100

export async function run(words: string[], server: ViteDevServer): Promise<number> {
  const option = words.findIndex(word => word.startsWith('--'))
  const [way, file] = option >= 0 ? words.splice(option, 2) : []
  // Who guesses must not read the complaints either.
  if ((way === '--starts' || way === '--places') && file)
    return drawSheets(choose(words), file, server, way === '--starts' ? 'starts' : 'places').then(() => 0)
  if (way === '--try' && file) {
    for (const id of choose(words)) console.log(`${id} ${tryGestures(await loadLevel(id), file)}`)
    return 0
  }
  const ids = choose(words.length > 0 ? words : ['all'])
  if (way === '--games' && file) return playAimlessly(ids, Number(file))
  let failed = 0
  const hand = { games: 0, first: 0, resisted: 0 }
  const random = ids.length > MANY ? 10 : 100
  for (const id of ids) {
    let complaints: string[]
    let title = ''
    try {
      const level = await loadLevel(id)
      title = level.title.replaceAll('\n', ' ')
      const { luck, ...told } = examine(level, { hands: HANDS, random, thoughtless: THOUGHTLESS })
      complaints = [...missingPictures(), ...texts(level), ...told.complaints]
      hand.games += luck.games
      hand.first += luck.first
      if (luck.resists) hand.resisted++
      if (luck.first < luck.games || luck.hearts > 0)
        title += ` (by hand: ${luck.first} of ${luck.games} at the first try, ${luck.won} within three, hearts lost: ${luck.hearts})`
    } catch (error) {
      complaints = [error instanceof Error ? error.message : String(error)]
    }
    if (complaints.length > 0) failed++
    console.log(
      `${complaints.length > 0 ? 'FAILED' : 'ok    '} ${id} ${title}${complaints.map(one => `\n         ${one}`).join('')}`,
    )
  }
  if (file)
    await drawSheets(
      ids.filter(id => levelFiles.has(id)),
      file,
      server,
    )
  const share = ((100 * hand.first) / hand.games).toFixed(1)
  console.log(`By a player's hand: ${share} % solved at the first try, ${hand.resisted} levels resist`)
  console.log(`${ids.length - failed} passed, ${failed} failed`)
  return failed
}

const drawn = new Set<string>()

/** Names in what has been loaded since that nobody has drawn. */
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

/** So many random games with each level; tells of those that break it or get stuck. */
async function playAimlessly(ids: number[], games: number) {
  let failed = 0
  for (const id of ids) {
    const level = await loadLevel(id)
    const complaints = Array.from({ length: games }, (_, seed) => monkey(level, seed)).flat()
    if (complaints.length === 0) continue
    failed++
    console.log([`FAILED ${id}: ${complaints.length} of ${games} games`, ...complaints.slice(0, 5)].join('\n         '))
  }
  console.log(`${ids.length - failed} passed, ${failed} failed`)
  return failed
}
