/**
 * What the page prefetches before there is any code: the boot screen and the chapter list, in the order in which they are seen.
 */
import guide from '../../src/campus/views/guide_start.ts'
import { coversOfPage } from '../../src/challenge/levelItem.ts'
import list from '../../src/challenge/views/levelView.ts'
import { artOf } from '../../src/engine/index.ts'
import { bootScene } from '../../src/shell/bootScene.ts'

/** Placeholder in index.html, which the build replaces by the lists of files. */
const PLACE = '[code, first, forNewPlayers] = [[], [], []]'

const files = (arts: Iterable<string>) => [...arts].map(art => `art/${art}.webp`)

/** `code`: the code files of the chapter list. */
export function nameFirstFiles(page: string, code: readonly string[]) {
  if (!page.includes(PLACE)) throw new Error(`index.html has no place for what the page asks for first: ${PLACE}`)
  const covers = files(coversOfPage(1))
  const forAll = new Set([...files(artOf(bootScene)), ...files(list.art).filter(file => !covers.includes(file))])
  // The page itself shows the logo from the first moment.
  forAll.delete('art/logo.webp')
  const forNewPlayers = [...covers, ...files(guide.art)].filter(file => !forAll.has(file))
  return page.replace(PLACE, `[code, first, forNewPlayers] = ${JSON.stringify([code, [...forAll], forNewPlayers])}`)
}
