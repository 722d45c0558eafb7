/** The rules of spelling: characters go from their tiles into the blanks and back, and a full row is judged. */
import { fadeIn, moveBy, moveTo, type Node, scaleTo, shuffled, type Touch, tween, type Vec, wait } from '../../../engine/index.ts'
import type { Level } from '../level.ts'
import { wordsOf } from '../scene/tiles.ts'
import { TAP_SLOP } from '../touch/finger.ts'
import { disagree, type Onlookers, rejoice } from './onlookers.ts'

export interface TypingNodes extends Onlookers {
  picture: Node
  reveal?: Node
  row: Node
  blanks: Node[]
  deleteBtn: Node
  items: Node[]
  shine: Node
}

interface Rules {
  /** The characters of the right word. */
  letters: readonly string[]
  /** The characters of all tiles, anew for each deal. */
  deal: () => readonly string[]
  riddle: boolean
}

interface Tile {
  node: Node
  /** The character, which leaves its tile for a blank. */
  letter: Node
}

const NEXT = '#9fe8ae'
const USED = '#b9b4ac'
const WHITE = '#ffffff'
/** Where a character stands on its tile or blank. */
const SEAT: Vec = { x: 0, y: 4 }
/** Distance between the characters of the finished word. */
const CLOSED_GAP = 56
/** Where the picture stands over the finished word, beside whoever cheers. */
const MIDDLE = 50
/** Seconds between two characters that go back after a wrong word. */
const ONE_BY_ONE = 0.03

export class Typing {
  private tiles: readonly Tile[]
  private positions: readonly Vec[]
  /** For each blank the tile whose character lies there. */
  private typed: (Tile | undefined)[]
  /** Tiles touched since the last deal. A finger that was already down at the deal types nothing: it meant an old letter. */
  private touched = new Set<Tile>()

  constructor(
    private l: Level,
    private n: TypingNodes,
    private rules: Rules,
  ) {
    this.tiles = n.items.map(node => ({ node, letter: wordsOf(node) }))
    this.positions = n.items.map(item => item.pos)
    this.typed = n.blanks.map(() => undefined)
  }

  start() {
    const { l, n, typed } = this
    this.deal()
    for (const tile of this.tiles) this.listenToTile(tile)
    for (const [i, blank] of n.blanks.entries()) this.listenToBlank(blank, i)
    l.tap(n.deleteBtn, () => this.takeBack(typed.findLastIndex(tile => tile !== undefined)))
    disagree(l, n)
  }

  private deal() {
    const characters = this.rules.deal()
    this.touched.clear()
    shuffled(this.positions).forEach((position, i) => {
      const { node, letter } = this.tiles[i]!
      node.pos = position
      letter.text = characters[i]!
    })
    this.showNext()
  }

  // Touches

  private listenToTile(tile: Tile) {
    const { l, touched } = this
    const { node, letter } = tile
    node.on('start', () => touched.add(tile))
    // A character may be carried into the row as well.
    node.on('move', touch => {
      if (l.ignoresTouches || !touched.has(tile) || this.isTyped(tile) || touch.maxDistance <= TAP_SLOP) return
      node.z = 1
      letter.pos = node.fromWorld(touch)
    })
    node.on('up', touch => {
      node.z = 0
      if (this.isTyped(tile)) return
      const isPutBack = touch.maxDistance > node.width && node.isUnder(touch)
      if (l.ignoresTouches || !touched.has(tile) || isPutBack) this.giveBack(tile)
      else this.type(tile, touch)
    })
  }

  private listenToBlank(blank: Node, index: number) {
    blank.on('up', touch => {
      if (this.l.ignoresTouches) return
      const other = this.n.blanks.findIndex(node => node.isUnder(touch))
      if (touch.maxDistance > TAP_SLOP && other >= 0 && other !== index) this.swap(index, other)
      else this.takeBack(index)
    })
  }

  // Characters in the row

  private isTyped(tile: Tile) {
    return this.typed.includes(tile)
  }

  private type(tile: Tile, touch: Touch) {
    this.l.clickMusic()
    tile.node.tint = USED
    this.put(tile, this.blankFor(touch))
    this.showNext()
    if (this.typed.includes(undefined)) return
    if (this.isRight) this.praise()
    else this.clear()
  }

  /** A character that was carried onto a blank stays there, even if earlier blanks are still free. */
  private blankFor(touch: Touch) {
    const { typed, n } = this
    const aimed = n.blanks.findIndex((blank, i) => typed[i] === undefined && blank.isUnder(touch))
    return aimed < 0 ? typed.indexOf(undefined) : aimed
  }

  private put(tile: Tile | undefined, blank: number) {
    this.typed[blank] = tile
    if (tile) move(tile.letter, this.n.blanks[blank]!)
  }

  private swap(blank: number, other: number) {
    const [tile, otherTile] = [this.typed[blank], this.typed[other]]
    this.l.clickMusic()
    this.put(otherTile, blank)
    this.put(tile, other)
    this.showNext()
  }

  private takeBack(blank: number) {
    const tile = this.typed[blank]
    if (!tile) return
    this.l.clickMusic()
    this.typed[blank] = undefined
    this.giveBack(tile)
    this.showNext()
  }

  private giveBack({ node, letter }: Tile) {
    node.tint = WHITE
    move(letter, node)
  }

  private showNext() {
    const next = this.typed.indexOf(undefined)
    this.n.blanks.forEach((blank, i) => {
      blank.tint = i === next ? NEXT : WHITE
    })
  }

  // The full row

  private get isRight() {
    return this.typed.every((tile, i) => tile?.letter.text === this.rules.letters[i])
  }

  private clear() {
    const { l, n, typed, rules } = this
    const [first, last] = [n.blanks[0]!.toWorld(), n.blanks.at(-1)!.toWorld()]
    l.isPlaying = true
    // On the word, since the character that was touched last may be a right one.
    l.playWrongAction(l.root, l.root.fromWorld({ x: (first.x + last.x) / 2, y: (first.y + last.y) / 2 }))
    typed.forEach((tile, i) => {
      l.after(ONE_BY_ONE * i, () => {
        this.giveBack(tile!)
        tile!.letter.scale = 0
        tile!.letter.run(scaleTo(1, 0.3))
      })
    })
    l.after(ONE_BY_ONE * typed.length + (rules.riddle ? 0.3 : 0.5), () => {
      typed.fill(undefined)
      l.isPlaying = false
      if (rules.riddle) this.showNext()
      else this.deal()
    })
  }

  private praise() {
    this.l.isEnd = true
    this.l.sound('movra_dasp_star')
    this.wave()
    if (this.rules.riddle) this.markRiddle()
    else this.presentWord()
  }

  private markRiddle() {
    const { l, n } = this
    n.friend?.frame(1)
    n.deleteBtn.active = false
    l.after(0.5, () => l.playRightAction(l.root, n.deleteBtn.pos))
  }

  /** The tiles make room for the word and its picture. */
  private presentWord() {
    const { l, n } = this
    const picture = n.reveal ?? n.picture
    // A picture that is not replaced stays in sight.
    const appearing = n.reveal ? [n.reveal, n.row] : [n.row]
    l.at({
      0.6: () => {
        for (const node of [...n.items, n.deleteBtn, ...appearing]) node.active = false
        if (n.reveal) n.picture.active = false
        else n.picture.run(moveBy(MIDDLE - n.picture.x - n.picture.children[0]!.x, -60, 0.2))
        if (n.says) n.says.active = false
        for (const node of appearing) {
          node.opacity = 0
          node.y -= 60
        }
        this.joinCharacters()
      },
      0.7: () => {
        for (const node of appearing) {
          node.active = true
          node.run(fadeIn(0.3))
        }
        l.sound('pop')
        picture.run(tween({ from: n.reveal ? 0.7 : 1.15, to: 1 }, 0.3, size => (picture.visualScale = size)))
      },
      1.2: () => {
        n.shine.active = true
        l.sound('flyin')
        rejoice(l, n)
        this.wave()
      },
      3.2: () => l.playRightAction(l.root, { x: 190, y: n.row.y - 112 }),
    })
  }

  /** Turns the row of blanks into one large word. */
  private joinCharacters() {
    const { row, blanks } = this.n
    row.scale = 1.6
    blanks.forEach((blank, i) => {
      blank.show(null)
      blank.x = (i - (blanks.length - 1) / 2) * CLOSED_GAP
      const { letter } = this.typed[i]!
      letter.restyle({ outlineWidth: 8 })
    })
  }

  /** The characters hop in turn. */
  private wave() {
    for (const [i, blank] of this.n.blanks.entries())
      blank.run(wait(0.15 * i), this.l.hop(1, { seconds: 0.3, height: 20, silent: true }))
  }
}

function move(letter: Node, to: Node) {
  letter.stop()
  letter.scale = 1
  to.adopt(letter)
  letter.run(moveTo(SEAT.x, SEAT.y, 0.1))
}
