/** Pages side by side: swiped one at a time, or turned by number. */
import type { Component } from '../components.ts'
import type { Node } from '../node.ts'
import { ScrollView } from './scroll.ts'

/** Seconds that a page takes to turn. */
const TURN = 0.3
/** A swipe that is this fast, or this far, as a fraction of a page, turns the page. */
const SWIPE = 250
const PULL = 0.3

/** Attached to the node through which the pages are seen; the pages are the children of its first child. */
export class PageView extends ScrollView implements Component {
  /** Called when another page is the current one. */
  turned?: (page: number) => void
  private current = 0
  private arranged = 0

  constructor(node: Node) {
    super(node, { direction: 'horizontal' })
    this.arrange()
  }

  /** The current page, counted from 0. It changes as soon as a page begins to turn. */
  get page() {
    return this.current
  }

  get pageCount() {
    return this.content.children.length
  }

  /** Puts the pages side by side. Added and removed ones are noticed with the next step. */
  arrange() {
    const { content, node } = this
    const width = node.width
    content.set({ width: width * this.pageCount, height: node.height, anchorX: 0 })
    for (const [i, page] of content.children.entries()) page.x = (i + 0.5) * width
    this.arranged = this.pageCount
    this.current = this.nearest(this.current)
    this.offset = this.current * width
  }

  /** A number beyond the ends means the first or the last page. */
  turnTo(page: number, seconds = TURN) {
    const turns = this.nearest(page) !== this.current
    this.current = this.nearest(page)
    if (seconds > 0) this.scrollTo(this.current * this.node.width, seconds)
    else this.offset = this.current * this.node.width
    if (turns) this.turned?.(this.current)
  }

  override update(seconds: number) {
    if (this.pageCount !== this.arranged) this.arrange()
    super.update(seconds)
  }

  protected override released(speed: number) {
    const pulled = this.offset / this.node.width - this.current
    if (Math.abs(speed) > SWIPE) this.turnTo(this.current + Math.sign(speed))
    else if (Math.abs(pulled) > PULL) this.turnTo(this.current + Math.sign(pulled))
    else this.turnTo(this.current)
  }

  override copy(node: Node) {
    return new PageView(node)
  }

  private nearest(page: number) {
    return Math.max(0, Math.min(this.pageCount - 1, page))
  }
}

export const pages = (node: Node) => node.attach(new PageView(node))
