/** A virtual list: few nodes show many rows. A node that scrolls out of sight comes back at the other end with another row. */
import { type Component, Node } from '../engine/index.ts'
import { type ScrollOptions, ScrollView } from '../engine/ui/scroll.ts'
import type { Item, ItemFile } from './item.ts'

export class DataAdapter<Row> {
  dataSet: readonly Row[] = []

  setDataSet(rows: readonly Row[]) {
    this.dataSet = rows
  }
  getCount() {
    return this.dataSet.length
  }
  getItem(index: number) {
    return this.dataSet[index]
  }
}

export interface ListRules extends ScrollOptions {
  /** The gap before each row and after the last. */
  spacing?: number
  /** Shifts all rows down. */
  topSpacing?: number
}

/** Milliseconds of a frame that may go into making rows. */
const BUDGET = 0.5

export class ListView<Row> implements Component {
  readonly scrollView: ScrollView
  private items: Item<Row>[] = []
  private adapter = new DataAdapter<Row>()
  private spawnCount = 0

  /** `node` is the visible part of the list. */
  constructor(
    private node: Node,
    private file: ItemFile<Row>,
    private rules: ListRules = {},
  ) {
    const content = node.add(new Node('content'), 0)
    this.scrollView = node.attach(new ScrollView(node, rules))
    const { vertical } = this.scrollView
    content.set(vertical ? { width: node.width, anchorY: 1 } : { height: node.height, anchorX: 0 })
    this.scrollView.on('scrolling', () => this.follow())
    node.attach(this)
  }

  /** Shows the adapter's rows from the first one on. */
  setAdapter(adapter: DataAdapter<Row>, framed = true) {
    const { content, vertical } = this.scrollView
    const { spacing = 0 } = this.rules
    this.adapter = adapter
    for (const { node } of this.items) node.remove()
    this.items = []
    content[vertical ? 'height' : 'width'] = adapter.getCount() * this.pitch + spacing
    this.scrollView.offset = 0
    const fits = Math.ceil((vertical ? this.node.height : this.node.width) / this.pitch) + 1
    this.spawnCount = Math.min(fits, adapter.getCount())
    this.scrollView.enabled = false
    if (!framed) this.fill(Infinity)
  }

  update() {
    if (this.items.length < this.spawnCount) this.fill(BUDGET)
    else this.scrollView.enabled = true
  }

  /** Scrolls a row into the middle, as far as the list's ends allow. Call it only when all rows are made. */
  reveal(row: number) {
    const { scrollView, node } = this
    const middle = this.pitch * (row + 0.5) - (scrollView.vertical ? node.height : node.width) / 2
    scrollView.offset = Math.min(scrollView.range, Math.max(0, middle))
    this.follow()
  }

  /** Redraws all rows that have a node, or only the row of the node with this index. */
  updateView(slot = -1) {
    const items = slot < 0 ? this.items : this.items.slice(slot, slot + 1)
    for (const item of items) this.showRow(item, item.itemID)
  }

  private get pitch() {
    const { spacing = 0 } = this.rules
    return (this.scrollView.vertical ? this.file.height : this.file.width) + spacing
  }

  private fill(budget: number) {
    const begin = performance.now()
    do {
      if (this.items.length >= this.spawnCount) return
      const item = this.file.make(this.scrollView.content)
      this.items.push(item)
      this.showRow(item, this.items.length - 1)
    } while (performance.now() - begin <= budget)
  }

  /** Gives the nodes that scrolled out of sight the rows that are in sight now. */
  private follow() {
    const first = Math.max(
      0,
      Math.min(Math.floor(this.scrollView.offset / this.pitch), this.adapter.getCount() - this.items.length),
    )
    for (const [slot, item] of this.items.entries()) {
      const row = first + ((((slot - first) % this.items.length) + this.items.length) % this.items.length)
      if (row !== item.itemID) this.showRow(item, row)
    }
  }

  private showRow(item: Item<Row>, row: number) {
    const { spacing = 0, topSpacing = 0 } = this.rules
    const data = this.adapter.getItem(row)
    if (data === undefined) return
    const middle = this.pitch * (row + 0.5) + spacing / 2
    if (this.scrollView.vertical) item.node.at(0, -middle - topSpacing)
    else item.node.at(middle, -topSpacing)
    item.updateItem(row, data)
  }
}
