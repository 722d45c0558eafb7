/** The pages of the chapter list: six cards each. The next one slides in from its side. */
import { text } from '../art/scene.ts'
import { getChapterCfg } from '../data/index.ts'
import { build, call, moveTo, Node, removeSelf, sineInOut, wait } from '../engine/index.ts'
import { followHeight, type Heights } from '../engine/ui/column.ts'
import { showPageArrow } from '../popups/pageArrow.ts'
import type { Item } from '../shell/item.ts'
import { type ChapterCard, cardsOfPage, currentPage, pageCount } from './chapterCards.ts'
import type { CardShown } from './chapterWon.ts'
import { levelItem } from './levelItem.ts'
import { listRows } from './listRows.ts'

export const PAGE_WIDTH = 750
/** The y at which a page rests. */
const PAGE_Y = 45
/** From a page's middle to the middle of a card, and the gap between two cards. */
const COLUMN_X = 180
const CARD_GAP = 18

const CARD = 'Node Level'

/** Spreads the cards over the available height. */
function layOut(page: Node, heights: Heights) {
  const { cards, pager } = listRows.at(heights)
  const pitch = cards.height / 3
  for (const [i, card] of page.children.filter(({ name }) => name === CARD).entries()) {
    card.height = pitch - CARD_GAP
    card.at(i % 2 ? COLUMN_X : -COLUMN_X, cards.top - (Math.floor(i / 2) + 0.5) * pitch - PAGE_Y)
  }
  page.part('Label Page').y = pager.y - PAGE_Y
}

const slideTo = (x: number) => [wait(0.05), moveTo(x, PAGE_Y, 0.4, sineInOut)]

type PagerNodes = Record<'nodeContainer' | 'spritePrevBtn' | 'spriteNextBtn' | 'pageNumber' | 'labelNumberPage', Node>

export class ChapterPages {
  private page = 1
  private isSliding = false
  private items: Item<ChapterCard>[] = []
  /** The table of the chapters that are shown. */
  private chapters = getChapterCfg()

  constructor(private n: PagerNodes) {
    followHeight((container, heights) => {
      container.height = 2 * listRows.at(heights).cards.top
      for (const page of container.children) layOut(page, heights)
    })(n.nodeContainer)
  }

  /** Whether audit mode has changed the chapters since the cards were built. */
  get isOutdated() {
    return this.chapters !== getChapterCfg()
  }

  /** Builds the cards anew, on the page of the current chapter. */
  refresh() {
    this.isSliding = false
    this.chapters = getChapterCfg()
    this.n.nodeContainer.removeChildren()
    this.show(currentPage())
  }

  /** Slides to the next page (1) or to the one before (-1). Says whether it does. */
  turn(direction: 1 | -1) {
    const page = this.page + direction
    if (this.isSliding || page < 1 || page > pageCount()) return false
    this.isSliding = true
    const land = call(() => {
      this.isSliding = false
    })
    this.n.nodeContainer.children[0]!.run(...slideTo(-direction * PAGE_WIDTH), land, removeSelf)
    this.show(page)
      .at(direction * PAGE_WIDTH, PAGE_Y)
      .run(...slideTo(0))
    return true
  }

  /** The card of a chapter, if it is on the page. */
  cardOf(order: number): CardShown | undefined {
    const cards = cardsOfPage(this.page)
    const i = cards.findIndex(card => card.order === order)
    const item = this.items[i]
    return item && { node: item.node, show: state => item.updateItem(i, { ...cards[i]!, state }) }
  }

  private show(page: number) {
    const { nodeContainer } = this.n
    const node = nodeContainer.add(new Node('Node Levels')).at(0, PAGE_Y)
    this.page = page
    this.items = cardsOfPage(page).map((card, i) => {
      const item = levelItem.make(node)
      item.node.name = CARD
      item.updateItem(i, card)
      return item
    })
    // With several pages, the pager shows the page number instead of this label.
    build({ 'Label Page': text(`- ${page} -`, 0, 0, 30, { outlineWidth: 0, hidden: pageCount() > 1 }) }, node)
    layOut(node, node.stage!)
    this.showNumber()
    return node
  }

  private showNumber() {
    const { spritePrevBtn, spriteNextBtn, pageNumber, labelNumberPage } = this.n
    const count = pageCount()
    for (const node of [spritePrevBtn, spriteNextBtn, pageNumber]) node.active = count > 1
    labelNumberPage.text = `${this.page}/${count}`
    showPageArrow(spritePrevBtn, this.page > 1)
    showPageArrow(spriteNextBtn, this.page < count)
  }
}
