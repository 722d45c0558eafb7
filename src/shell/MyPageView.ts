/** Cards in pages that lie side by side; arrows turn them. */
import { moveBy, Node } from '../engine/index.ts'
import type { Item, ItemFile } from './item.ts'

export interface PageRules {
  /** Where the cards of a page lie. */
  places: readonly (readonly [x: number, y: number])[]
  /** Seconds that turning a page takes. */
  rollTime?: number
}

export class MyPageView<Row> {
  private pages: Node[] = []
  private cards: { item: Item<Row>; row: Row }[] = []
  private current = 1
  private rolls = false

  /** `node` is the visible part, as wide as one page. */
  constructor(
    private node: Node,
    private file: ItemFile<Row>,
    private rules: PageRules,
  ) {
    node.mask ??= {}
  }

  /** Starts again on the first page. */
  setData(rows: readonly Row[], perPage = this.rules.places.length) {
    for (const page of this.pages) page.remove()
    const size = Math.max(1, perPage)
    this.cards = []
    this.current = 1
    this.pages = Array.from({ length: Math.ceil(rows.length / size) }, (_, p) => {
      const page = this.node.add(new Node(`page${p + 1}`)).at(p * this.node.width, 0)
      for (const [i, row] of rows.slice(p * size, (p + 1) * size).entries()) {
        const item = this.file.make(page)
        const [x, y] = this.rules.places[i] ?? [0, 0]
        item.node.at(x, y)
        item.updateItem(i, row)
        this.cards.push({ item, row })
      }
      return page
    })
  }

  /** Shows the same rows again, after a change in them. */
  updateView() {
    for (const { item, row } of this.cards) item.updateItem(item.itemID, row)
  }

  /** Where the cards of each page lie from now on, and how high they are. */
  place(places: PageRules['places'], height: number) {
    this.rules = { ...this.rules, places }
    for (const { item } of this.cards) {
      const [x, y] = places[item.itemID] ?? [0, 0]
      item.node.height = height
      item.node.at(x, y)
    }
  }

  /** The number of the page being shown, from 1. */
  getCurPage() {
    return this.current
  }
  getPageCount() {
    return this.pages.length
  }
  gotoNext() {
    this.turn(1)
  }
  gotoPrevious() {
    this.turn(-1)
  }

  private turn(direction: 1 | -1) {
    const page = this.current + direction
    if (this.rolls || page < 1 || page > this.pages.length) return
    const { rollTime = 0.3 } = this.rules
    this.current = page
    this.rolls = true
    for (const node of this.pages) node.run(moveBy(-direction * this.node.width, 0, rollTime))
    this.node.after(rollTime, () => {
      this.rolls = false
    })
  }
}
