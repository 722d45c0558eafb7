/** Writes into index.html what the first screens show: the boot screen and the chapter list. */
import guide from '../../src/campus/views/guide_start.ts'
import { coversOfPage } from '../../src/challenge/levelItem.ts'
import list from '../../src/challenge/views/levelView.ts'
import type { FirstFiles } from '../../src/engine/browser/page/firstFiles.ts'
import { artOf } from '../../src/engine/index.ts'
import { bootScene } from '../../src/shell/bootScene.ts'

const PLACE = 'name="first-files" content="{}"'

const files = (arts: Iterable<string>) => [...arts].map(art => `art/${art}.webp`)

function firstFiles(code: string[]): FirstFiles {
  const covers = files(coversOfPage(1))
  const forAll = new Set([...files(artOf(bootScene)), ...files(list.art).filter(file => !covers.includes(file))])
  // The page itself shows the logo from the first moment.
  forAll.delete('art/logo.webp')
  const forNewPlayers = [...covers, ...files(guide.art)].filter(file => !forAll.has(file))
  return { code, pictures: [...forAll], forNewPlayers }
}

/** `code`: the code files of the chapter list. */
export function writeFirstFiles(page: string, code: string[]) {
  if (!page.includes(PLACE)) throw new Error(`index.html has no place for what the page asks for first: ${PLACE}`)
  return page.replace(PLACE, `name="first-files" content='${JSON.stringify(firstFiles(code))}'`)
}
