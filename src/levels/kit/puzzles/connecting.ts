/** The rules of matching: lines join the tiles of two columns, and once all are joined, the whole is judged. */
import { fadeIn, fadeOut, forever, moveBy, type Node, shuffled, type Vec, wait } from '../../../engine/index.ts'
import type { Level } from '../level.ts'
import { outlineOf } from '../scene/points.ts'
import { wordsOf } from '../scene/tiles.ts'
import { isTap } from '../touch/finger.ts'
import { disagree, type Onlookers, rejoice } from './onlookers.ts'

export interface ConnectingNodes extends Onlookers {
  left: Node[]
  right: Node[]
  lines: Node[]
  pen: Node
  answers: Node[]
  guidHand?: Node
}

/** How far the columns stand from the middle. */
export const SIDE = 200
const PICKED = '#9fe8ae'
const COLOURS = ['#f2697c', '#4b9fe8', '#35b27a', '#f39a2d']

export class Connecting {
  /** The tiles that are joined, by the one on the left. */
  private joined = new Map<Node, Node>()
  /** The tile that was tapped and waits for its match. */
  private picked?: Node

  constructor(
    private l: Level,
    private n: ConnectingNodes,
    private markAt: Vec,
  ) {}

  start() {
    const { left, right, guidHand } = this.n
    this.mix()
    for (const tile of left) this.listen(tile, right)
    for (const tile of right) this.listen(tile, left)
    disagree(this.l, this.n)
    if (guidHand) this.guide(guidHand)
  }

  private mix() {
    const { left } = this.n
    const heights = left.map(tile => tile.y)
    const order = mixed([...left.keys()])
    left.forEach((tile, i) => {
      tile.y = heights[order[i]!]!
    })
  }

  // Touches

  private listen(tile: Node, others: readonly Node[]) {
    const { l, n } = this
    const colour = this.colourOf(tile)
    tile.on('start', () => {
      if (l.ignoresTouches) return
      l.clickMusic()
      this.part(tile)
    })
    tile.on('move', touch => {
      if (!l.ignoresTouches) n.pen.show(line(tile.pos, l.root.fromWorld(touch), colour))
    })
    tile.on('up', touch => {
      n.pen.show(null)
      if (l.ignoresTouches) return
      if (isTap(touch)) return this.tap(tile, others)
      this.pick(undefined)
      const other = others.find(node => node.isUnder(touch))
      if (other) this.join(tile, other)
    })
  }

  /** Tapping a tile and then one on the other side draws a line, too. */
  private tap(tile: Node, others: readonly Node[]) {
    const first = this.picked
    this.pick(tile === first ? undefined : tile)
    if (first && others.includes(first)) this.join(first, tile)
  }

  private pick(tile: Node | undefined) {
    if (this.picked) this.picked.tint = '#ffffff'
    this.picked = tile
    if (tile) tile.tint = PICKED
  }

  // Lines

  private join(node: Node, other: Node) {
    const { left } = this.n
    this.pick(undefined)
    this.part(node)
    this.part(other)
    if (left.includes(node)) this.joined.set(node, other)
    else this.joined.set(other, node)
    this.l.sound('lineUp')
    this.drawLines()
    if (this.joined.size === left.length) this.judge()
  }

  /** Takes away the line that ends on the tile. */
  private part(tile: Node) {
    for (const [left, right] of this.joined) if (left === tile || right === tile) this.joined.delete(left)
    this.drawLines()
  }

  private drawLines() {
    const { left, lines } = this.n
    left.forEach((tile, i) => {
      const match = this.joined.get(tile)
      lines[i]!.show(match ? line(tile.pos, match.pos, this.colourOf(tile)) : null)
    })
  }

  /** Lines that are drawn from the right all begin in the first colour. */
  private colourOf(tile: Node) {
    return COLOURS[Math.max(0, this.n.left.indexOf(tile)) % COLOURS.length]!
  }

  // The whole

  private judge() {
    const { l, n, joined } = this
    // Of two equal tiles on the right either will do.
    const isRight = n.left.every((tile, i) => wordsOf(joined.get(tile)!).text === wordsOf(n.right[i]!).text)
    if (isRight) return this.win()
    l.isPlaying = true
    l.playWrongAction()
    l.after(0.3, () => {
      joined.clear()
      this.drawLines()
      l.isPlaying = false
    })
  }

  private win() {
    const { l, n } = this
    const tiles = [...n.left, ...n.right]
    l.isEnd = true
    l.sound('movra_dasp_star')
    n.guidHand?.remove()
    rejoice(l, n)
    for (const node of n.lines) node.remove()
    for (const tile of tiles) tile.run(fadeOut(0.3))
    n.answers.forEach((row, i) => {
      row.y = n.left[i]!.y
      row.run(wait(0.3), fadeIn(0.3))
    })
    l.after(0.3, () => {
      for (const tile of tiles) tile.active = false
    })
    l.after(2, () => l.playRightAction(l.root, this.markAt))
  }

  private guide(hand: Node) {
    const { l } = this
    l.after(3, () => {
      if (l.isEnd) return
      hand.active = true
      hand.run(forever(moveBy(2 * SIDE, 0, 0.6), wait(0.8), moveBy(-2 * SIDE, 0, 0)))
    })
  }
}

/** An order in which not everything already stands opposite its match. */
function mixed(indices: number[]): number[] {
  const order = shuffled(indices)
  return indices.length > 1 && order.every((index, i) => index === i) ? mixed(indices) : order
}

const line = (from: Vec, to: Vec, stroke: string) => ({
  kind: 'shapes' as const,
  shapes: [{ line: outlineOf([from, to]), stroke, width: 12 }],
})
