/** What the cards of the chapter list show: six to a page. */
import { type ChapterCfg, firstLevelOf, getChapterCfg, getLevelsLen, getNowChapter, getPassLevel } from '../data/index.ts'

const CARDS_PER_PAGE = 6

export interface ChapterCard {
  /** The chapter's number, counted from 1. */
  order: number
  row: ChapterCfg
  state: 'finished' | 'current' | 'locked'
  /** The numbers of the chapter's levels within its mode, such as "1-3". */
  levels: string
}

const rows = () => getChapterCfg().rows

/** Pages count from 1. */
export const pageCount = () => Math.ceil(rows().length / CARDS_PER_PAGE)
/** The number of finished chapters, which are always the first ones. */
export const wonChapterCount = () => (getPassLevel() < getLevelsLen() ? getNowChapter() : rows().length)

export const currentPage = () => Math.floor(getNowChapter() / CARDS_PER_PAGE) + 1

/** `passed`: how many levels are solved; `first` and `next` are the first levels of this chapter and of the next. */
function stateOf(passed: number, { first, next }: { first: number; next: number }): ChapterCard['state'] {
  if (passed >= next) return 'finished'
  return passed >= first ? 'current' : 'locked'
}

export function cardsOfPage(page: number): ChapterCard[] {
  const passed = getPassLevel()
  const start = (page - 1) * CARDS_PER_PAGE
  let first = firstLevelOf(start)
  return rows()
    .slice(start, start + CARDS_PER_PAGE)
    .map((row, i) => {
      const next = first + row.Levels.length
      const card = { order: start + i + 1, row, state: stateOf(passed, { first, next }), levels: `${first + 1}-${next}` }
      first = next
      return card
    })
}
