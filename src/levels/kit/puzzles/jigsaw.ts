/** Jigsaws: pieces of a picture snap to their neighbours and move on together, until one whole is left. */
import { group } from '../../../art/scene.ts'
import type { Ease, Node, Scene, Vec } from '../../../engine/index.ts'
import { boxContains, fadeOut, forever, moveTo, seq, sineInOut, smooth, spec, turnTo } from '../../../engine/index.ts'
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
    spec(
      null,
      scattered[i]![0],
      scattered[i]![1],
      [width, height],
      { mask: { shapes: [{ outline }] } },
      {
        '#picture': group(-home.x, -home.y, picture),
        '#rim': spec({ kind: 'shapes', shapes: [{ outline, stroke: '#ffffff', width: 5, opacity: 0.8 }] }, 0, 0, [0, 0]),
      },
    ),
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
  const { point: at, near, comes = 'dropped', snap = 0, glide, sways = false, done } = how
  /** For each piece the numbers of all pieces joined with it, itself included; joined pieces share one list. */
  const sets = parts.map((_, i) => [i])
  const places = parts.map(part => part.pos)

  const swaying = sways ? parts.map((part, i) => part.run(sway(i))) : []

  for (const [i, part] of parts.entries()) {
    l.drag(part, {
      top: true,
      gate: () => !parts.some(other => other !== part && l.isHeld(other)),
      grab: () => l.clickMusic(),
      move() {
        const [dx, dy] = [part.x - places[i]!.x, part.y - places[i]!.y]
        const leaves = sets[i]!.some(i => !boxContains(LEVEL_CARD, { x: places[i]!.x + dx, y: places[i]!.y + dy }))
        if (!leaves) shift(sets[i]!, dx, dy)
        settle(0)
      },
      drop() {
        join(i)
      },
    })
  }

  function shift(set: readonly number[], dx: number, dy: number) {
    for (const i of set) places[i] = { x: places[i]!.x + dx, y: places[i]!.y + dy }
  }

  /** Moves a joined set back onto the card: pieces that join at the card's edge may lie beyond it. */
  function bringIn(set: readonly number[]) {
    const inward = (axis: 'x' | 'y', size: number) => {
      const at = set.map(i => places[i]![axis])
      return Math.max(0, LEVEL_CARD[axis] - Math.min(...at)) + Math.min(0, LEVEL_CARD[axis] + size - Math.max(...at))
    }
    shift(set, inward('x', LEVEL_CARD.width), inward('y', LEVEL_CARD.height))
  }

  /** Moves the nodes to the places that are kept in `places`. */
  function settle(seconds: number, ease?: Ease) {
    parts.forEach((part, i) => {
      const { x, y } = places[i]!
      if (seconds > 0) part.run(moveTo(x, y, seconds, ease))
      else part.at(x, y)
    })
  }

  /** How far a piece lies from its right place beside a neighbour. */
  function off(i: number, neighbour: number) {
    const from = (one: number) => ({ x: places[one]!.x - pieces[one]!.home.x, y: places[one]!.y - pieces[one]!.home.y })
    return { x: from(neighbour).x - from(i).x, y: from(neighbour).y - from(i).y }
  }

  function join(dropped: number) {
    const before = sets[dropped]!.length
    for (const i of sets[dropped]!) {
      for (const neighbour of pieces[i]!.links) {
        const [own, others] = [sets[i]!, sets[neighbour]!]
        const { x, y } = off(i, neighbour)
        if (own === others || !near(Math.abs(x)) || !near(Math.abs(y))) continue
        if (comes === 'dropped' || (own.length === 1 && others.length > 1)) shift(own, x, y)
        else shift(others, -x, -y)
        for (const one of [i, neighbour]) {
          swaying[one]?.stop()
          parts[one]!.angle = 0
        }
        own.push(...others)
        for (const one of others) sets[one] = own
      }
    }
    if (sets[dropped]!.length === before) return
    if (before < parts.length && sets[dropped]!.length === parts.length) return finish()
    bringIn(sets[dropped]!)
    // Joined pieces go to the bottom, so that no loose piece is lost beneath them.
    const lowest = Math.min(...parts.map(part => part.order))
    for (const i of sets[dropped]!) parts[i]!.order = lowest
    l.clickMusic()
    settle(snap)
    if (snap === 0) return
    l.isPlaying = true
    l.after(snap, () => {
      l.isPlaying = false
    })
  }

  function finish() {
    l.isEnd = true
    pieces.forEach(({ home }, i) => {
      places[i] = { x: at.x + home.x, y: at.y + home.y }
    })
    settle(glide, smooth)
    for (const part of parts) part.child('#rim')?.run(fadeOut(glide))
    l.after(glide, done)
  }
}
