/** Places the visible children of a node in a row, a column or a grid. */
import type { Component } from '../life.ts'
import type { Node } from '../node.ts'

export interface LayoutRules {
  direction: 'horizontal' | 'vertical' | 'grid'
  /** Between neighbours; in a grid also between its lines, unless `lineSpacing` says otherwise. */
  spacing?: number
  lineSpacing?: number
  /** Kept free along the edges. */
  padding?: number
  /** Of a grid; without it a line is as long as the node is wide. */
  columns?: number
  align?: 'start' | 'center' | 'end'
  /** The node's own size follows what it holds. */
  fits?: boolean
}

const width = (node: Node) => node.width * Math.abs(node.scaleX)
const height = (node: Node) => node.height * Math.abs(node.scaleY)
const sum = (sizes: number[], spacing: number) => sizes.reduce((all, size) => all + size, 0) + spacing * (sizes.length - 1)

/** Follows its children by itself; `arrange` does so at once, as after a new spacing. */
export class Layout implements Component {
  private seen = ''

  constructor(
    readonly node: Node,
    public rules: LayoutRules,
  ) {
    this.arrange()
  }

  get spacing() {
    return this.rules.spacing ?? 0
  }
  set spacing(spacing: number) {
    this.rules = { ...this.rules, spacing }
    this.arrange()
  }

  arrange() {
    const { direction, fits, padding = 0 } = this.rules
    const items = this.items
    this.seen = this.signature(items)
    if (items.length === 0) {
      if (fits) this.resize(0, 0)
      return
    }
    const lines = direction === 'grid' ? this.lines(items) : direction === 'horizontal' ? [items] : items.map(item => [item])
    const lineSpacing = direction === 'vertical' ? this.spacing : (this.rules.lineSpacing ?? this.spacing)
    const heights = lines.map(line => Math.max(...line.map(height)))
    const widths = lines.map(line => sum(line.map(width), this.spacing))
    if (fits) this.resize(Math.max(...widths), sum(heights, lineSpacing))
    let top = this.firstTop(sum(heights, lineSpacing), direction === 'vertical')
    for (const [i, line] of lines.entries()) {
      const middle = top - heights[i]! / 2
      if (direction !== 'horizontal') for (const item of line) item.y = middle + (item.anchorY - 0.5) * item.height * item.scaleY
      if (direction !== 'vertical') this.placeLine(line, widths[i]!, padding)
      top -= heights[i]! + lineSpacing
    }
  }

  update() {
    if (this.signature(this.items) !== this.seen) this.arrange()
  }

  copy(node: Node) {
    return new Layout(node, this.rules)
  }

  private get items() {
    return this.node.children.filter(child => child.active)
  }

  /** What a new arrangement depends on; the places themselves do not count, so that a child may move by itself. */
  private signature(items: Node[]) {
    const { node } = this
    return `${node.width} ${node.height} ${items.map(item => `${item.name} ${width(item)} ${height(item)}`)}`
  }

  private lines(items: Node[]) {
    const { columns = Infinity, padding = 0, fits } = this.rules
    const room = columns === Infinity && !fits ? this.node.width - 2 * padding : Infinity
    const lines: Node[][] = [[]]
    for (const item of items) {
      const line = lines.at(-1)!
      const isFull = line.length >= columns || sum([...line, item].map(width), this.spacing) > room + 0.01
      if (isFull && line.length > 0) lines.push([item])
      else line.push(item)
    }
    return lines
  }

  private resize(contentWidth: number, contentHeight: number) {
    const { direction, padding = 0 } = this.rules
    if (direction !== 'vertical') this.node.width = contentWidth + 2 * padding
    if (direction !== 'horizontal') this.node.height = contentHeight + 2 * padding
  }

  /** The upper edge of the first line. */
  private firstTop(used: number, aligns: boolean) {
    const { align = 'start', padding = 0 } = this.rules
    const { y, height } = this.node.ownBox
    if (!aligns || align === 'start') return y + height - padding
    return align === 'end' ? y + padding + used : y + (height + used) / 2
  }

  private placeLine(line: Node[], used: number, padding: number) {
    const { align = 'start' } = this.rules
    const box = this.node.ownBox
    let left = box.x + (align === 'start' ? padding : align === 'end' ? box.width - padding - used : (box.width - used) / 2)
    for (const item of line) {
      item.x = left + width(item) / 2 + (item.anchorX - 0.5) * item.width * item.scaleX
      left += width(item) + this.spacing
    }
  }
}

export const layout = (node: Node, rules: LayoutRules) => node.attach(new Layout(node, rules))
