/** One drag for all levels: what differs between them is settled by its rules. */
import type { Box, Node, Touch, Vec } from '../../engine/index.ts'
import { boxHolds, tween } from '../../engine/index.ts'
import type { Level } from './level.ts'

/** The middle of a dragged thing stays on the card. */
export const CARD: Box = { x: -351, y: -440, width: 702, height: 780 }

/** A tapping finger slips a little. */
const SLIP = 15

export interface Drop {
  /** How far the finger travelled, bends included. */
  way: number
  /** Travelled less than `tap`, or hardly at all. */
  tapped: boolean
  /** World points. */
  from: Vec
  to: Vec
  touch: Touch
}

export interface DragRules {
  /** Follows the finger after so many px. */
  slop?: number
  /** A shorter way counts as a tap; 0: none does. */
  tap?: number
  axis?: 'x' | 'y'
  /** Where its middle may be, in the level's space; a step that would leave is dropped whole. `null`: anywhere. */
  bounds?: Box | null
  /** False: takes taps, but never moves. */
  moves?: boolean | (() => boolean)
  /** Whether a touch may begin and go on; that the level is unsolved and nothing plays is asked anyway. */
  gate?: () => boolean
  /** Lies above its siblings while held. */
  top?: boolean
  /** Grows a little while held: itself, or the node given. */
  grow?: boolean | Node
  /** Moves in its place, as the carrier of a nested thing does. */
  carrier?: Node
  grab?: (touch: Touch) => void
  move?: (touch: Touch) => void
  /** Lifted or cancelled alike: a drag always ends with its own finger. */
  drop?: (drop: Drop) => void
}

export function drag(level: Level, node: Node, rules: DragRules) {
  const { slop = 0, tap = 5, bounds = CARD, grow, carrier = node } = rules
  const open = () => !level.closed && !level.isPlaying && (rules.gate?.() ?? true)
  const moves = () => (typeof rules.moves === 'function' ? rules.moves() : (rules.moves ?? true))
  const grows = grow === true ? node : grow || null
  let finger: number | null = null
  let way = 0
  let order = 0

  // In the drawing only: rules measure things at their real size.
  const swell = (size: number) => {
    if (grows) grows.run(tween(grows.swell, size, 0.1, value => (grows.swell = value)))
  }

  node.on('start', touch => {
    // A thing hidden while held hears no end: the finger itself tells whether it still holds.
    if (finger !== null && level.root.stage?.isDown(finger) && finger !== touch.id) return
    finger = null
    if (!open()) return
    level.halt(carrier)
    finger = touch.id
    way = 0
    order = carrier.order
    if (rules.top) carrier.order = 999
    swell(1.06)
    rules.grab?.(touch)
  })

  node.on('move', touch => {
    if (touch.id !== finger || !open()) return
    way += Math.hypot(touch.dx, touch.dy)
    if (way <= slop) return
    if (moves()) step(touch)
    rules.move?.(touch)
  })

  node.on('up', touch => {
    if (touch.id !== finger) return
    finger = null
    swell(1)
    if (rules.top && !carrier.gone) carrier.order = order
    // Lifted while something plays: not judged, but not left hanging either.
    if (level.isPlaying && !level.closed && way > slop && moves()) level.goHome(carrier)
    if (!open()) return
    rules.drop?.({
      way,
      tapped: tap > 0 && way < Math.max(tap, SLIP),
      from: { x: touch.startX, y: touch.startY },
      to: { x: touch.x, y: touch.y },
      touch,
    })
  })

  function step({ dx, dy }: Touch) {
    const parent = carrier.parent
    if (!parent) return
    const here = carrier.toWorld()
    const next = parent.fromWorld({ x: here.x + (rules.axis === 'y' ? 0 : dx), y: here.y + (rules.axis === 'x' ? 0 : dy) })
    const place = level.root.fromWorld(parent.toWorld(next))
    const now = level.root.fromWorld(here)
    // What already lies outside, on purpose or by an animation, can be pulled back in.
    if (bounds && !boxHolds(bounds, place) && boxHolds(bounds, now)) return
    carrier.at(next.x, next.y)
  }
}
