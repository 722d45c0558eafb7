/** Plays the chosen levels without a browser, and on request draws them in Chromium. */
import type { ViteDevServer } from 'vite'
import { Cfg } from '../../src/data/index.ts'
import { levelFiles, loadLevel } from '../../src/levels/index.ts'
import { layout, monkey, replay } from '../../src/levels/kit/check.ts'
import { drawSheet } from './sheet.ts'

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

export async function run(words: string[], server: ViteDevServer): Promise<number> {
  const sheet = words.indexOf('--sheet')
  const file = sheet >= 0 ? words.splice(sheet, 2)[1] : undefined
  const ids = choose(words.length > 0 ? words : ['all'])
  let failed = 0
  for (const id of ids) {
    let complaints: string[]
    let title = ''
    try {
      const level = await loadLevel(id)
      title = level.title.replaceAll('\n', ' ')
      complaints = [
        ...replay(level),
        ...layout(level),
        ...Array.from({ length: 100 }, (_, seed) => monkey(level, seed))
          .flat()
          .slice(0, 3),
      ]
    } catch (error) {
      complaints = [error instanceof Error ? error.message : String(error)]
    }
    if (complaints.length > 0) failed++
    console.log(
      `${complaints.length > 0 ? 'FAILED' : 'ok    '} ${id} ${title}${complaints.map(one => `\n         ${one}`).join('')}`,
    )
  }
  if (file)
    await drawSheet(
      ids.filter(id => levelFiles.has(id)),
      file,
      server,
    )
  console.log(`${ids.length - failed} passed, ${failed} failed`)
  return failed
}
