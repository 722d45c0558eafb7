/** Jigsaws: pieces of a picture snap to their neighbours and move on together, until one whole is left. */
import { group } from '../../../art/scene.ts'
import {
  boxContains,
  type Ease,
  fadeOut,
  forever,
  moveTo,
  type Node,
  type RunningAction,
  type Scene,
  seq,
  sineInOut,
  smooth,
  spec,
  turnTo,
  type Vec,
} from '../../../engine/index.ts'
import { LEVEL_CARD } from '../../levelCard.ts'
import type { Level } from '../level.ts'
import type { Finger } from '../test/finger.ts'
import type { Piece } from './jigsawCut.ts'

export interface Joining {
  /** Where the middle of the whole picture belongs. */
  point: Vec
  /** Whether a dropped piece joins its neighbour: gets how far it lies from its right position, first in x, then in y. */
  near: (off: number) => boolean
  /** Which of two joining pieces moves to the other. Even with `other`, a loose piece moves to a joined set. */
  comes?: 'dropped' | 'other'
  /** Seconds that a joining piece takes to snap into place; no piece can be taken meanwhile. */
  snap?: number
  /** Seconds in which the finished picture moves to its position. */
  glide: number
  /** Loose pieces sway a little. */
  sways?: boolean
  done: () => void
}

/** The pieces as nodes, each with its cut of the picture, lying where they are scattered. */
export const pieceNodes = (picture: Scene, pieces: readonly Piece[], scattered: readonly (readonly [x: number, y: number])[]) =>
  pieces.map(({ home, outline, width, height }, i) =>
    spec(null, scattered[i]![0], scattered[i]![1], [width, height], {
      mask: { shapes: [{ outline }] },
      children: {
        '#picture': group(-home.x, -home.y, { children: picture }),
        '#rim': spec({ kind: 'shapes', shapes: [{ outline, stroke: '#ffffff', width: 5, alpha: 0.8 }] }, 0, 0, [0, 0]),
      },
    }),
  )

/** Brings every piece to its position, the topmost first. */
export function layPieces(f: Finger, parts: readonly Node[], pieces: readonly Piece[], point: Vec) {
  for (const part of [...parts].sort((a, b) => b.order - a.order)) {
    const { home } = pieces[parts.indexOf(part)]!
    if (part.active) f.drag(part, [point.x + home.x, point.y + home.y])
    f.wait(0.3)
  }
}

const sway = (i: number) => {
  const seconds = 1.4 + (i % 3) * 0.2
  return seq(turnTo(2, seconds, sineInOut), forever(turnTo(-2, seconds * 2, sineInOut), turnTo(2, seconds * 2, sineInOut)))
}

export function joinPieces(l: Level, parts: readonly Node[], pieces: readonly Piece[], how: Joining) {
  new Jigsaw(l, parts, pieces, how).start()
}

class Jigsaw {
  /** For each piece the numbers of all pieces joined with it, itself included; joined pieces share one list. */
  private sets: number[][]
  private positions: Vec[]
  private swaying: RunningAction[] = []

  constructor(
    private l: Level,
    private parts: readonly Node[],
    private pieces: readonly Piece[],
    private how: Joining,
  ) {
    this.sets = parts.map((_, i) => [i])
    this.positions = parts.map(part => part.pos)
  }

  start() {
    const { l, parts } = this
    if (this.how.sways) this.swaying = parts.map((part, i) => part.run(sway(i)))
    for (const [i, part] of parts.entries()) {
      l.drag(part, {
        top: true,
        gate: () => !parts.some(other => other !== part && l.isHeld(other)),
        grab: () => l.clickMusic(),
        move: () => this.follow(i),
        drop: () => this.drop(i),
      })
    }
  }

  // Moving pieces

  /** The pieces joined with the dragged one go along, as long as all stay on the card. */
  private follow(dragged: number) {
    const set = this.sets[dragged]!
    const [from, to] = [this.positions[dragged]!, this.parts[dragged]!]
    const [dx, dy] = [to.x - from.x, to.y - from.y]
    const staysOnCard = set.every(i => boxContains(LEVEL_CARD, { x: this.positions[i]!.x + dx, y: this.positions[i]!.y + dy }))
    if (staysOnCard) this.shift(set, dx, dy)
    this.settle(0)
  }

  private shift(set: readonly number[], dx: number, dy: number) {
    for (const i of set) this.positions[i] = { x: this.positions[i]!.x + dx, y: this.positions[i]!.y + dy }
  }

  /** Moves a joined set back onto the card: pieces that join at the card's edge may lie beyond it. */
  private bringIn(set: readonly number[]) {
    const inward = (axis: 'x' | 'y', size: 'width' | 'height') => {
      const at = set.map(i => this.positions[i]![axis])
      const [low, high] = [LEVEL_CARD[axis], LEVEL_CARD[axis] + LEVEL_CARD[size]]
      return Math.max(0, low - Math.min(...at)) + Math.min(0, high - Math.max(...at))
    }
    this.shift(set, inward('x', 'width'), inward('y', 'height'))
  }

  /** Moves the nodes to the positions that are kept in `positions`. */
  private settle(seconds: number, ease?: Ease) {
    this.parts.forEach((part, i) => {
      const { x, y } = this.positions[i]!
      if (seconds > 0) part.run(moveTo(x, y, seconds, ease))
      else part.at(x, y)
    })
  }

  // Joining them

  private drop(dropped: number) {
    const set = this.sets[dropped]!
    const before = set.length
    // The set grows meanwhile: what has joined it may have further neighbours.
    for (const i of set) for (const neighbour of this.pieces[i]!.links) this.tryToJoin(i, neighbour)
    if (set.length === before) return
    if (set.length === this.parts.length) return this.finish()
    this.bringIn(set)
    this.lower(set)
    this.l.clickMusic()
    this.snap()
  }

  private tryToJoin(piece: number, neighbour: number) {
    const { near, comes = 'dropped' } = this.how
    const [own, others] = [this.sets[piece]!, this.sets[neighbour]!]
    const { x, y } = this.offset(piece, neighbour)
    if (own === others || !near(Math.abs(x)) || !near(Math.abs(y))) return
    if (comes === 'dropped' || (own.length === 1 && others.length > 1)) this.shift(own, x, y)
    else this.shift(others, -x, -y)
    for (const one of [piece, neighbour]) {
      this.swaying[one]?.stop()
      this.parts[one]!.angle = 0
    }
    own.push(...others)
    for (const one of others) this.sets[one] = own
  }

  /** From a piece to its right position beside a neighbour. */
  private offset(piece: number, neighbour: number) {
    const [from, to] = [this.pictureBy(piece), this.pictureBy(neighbour)]
    return { x: to.x - from.x, y: to.y - from.y }
  }

  /** Where the middle of the whole picture would be, as this piece lies. */
  private pictureBy(piece: number) {
    const [position, { home }] = [this.positions[piece]!, this.pieces[piece]!]
    return { x: position.x - home.x, y: position.y - home.y }
  }

  /** Joined pieces go to the bottom, so that no loose piece is lost beneath them. */
  private lower(set: readonly number[]) {
    const lowest = Math.min(...this.parts.map(part => part.order))
    for (const i of set) this.parts[i]!.order = lowest
  }

  private snap() {
    const { l } = this
    const { snap = 0 } = this.how
    this.settle(snap)
    if (snap === 0) return
    l.isPlaying = true
    l.after(snap, () => {
      l.isPlaying = false
    })
  }

  private finish() {
    const { l, how, parts } = this
    l.isEnd = true
    this.positions = this.pieces.map(({ home }) => ({ x: how.point.x + home.x, y: how.point.y + home.y }))
    this.settle(how.glide, smooth)
    for (const part of parts) part.child('#rim')?.run(fadeOut(how.glide))
    l.after(how.glide, how.done)
  }
}
