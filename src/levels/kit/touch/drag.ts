/** One drag for all levels: what differs between them is settled by its rules. */
import type { Box, Node, Touch, Vec } from '../../../engine/index.ts'
import { boxMiddle, distance, farFrom, nearestIn, tween } from '../../../engine/index.ts'
import { LEVEL_CARD } from '../../levelCard.ts'
import { isForgiven } from '../judge/aim.ts'
import { coverAt, isBackdrop, thingUnder } from '../judge/sight.ts'
import type { Level } from '../level.ts'
import { isBubble } from '../scene/speech.ts'
import { type Drop, type Hold, NUDGE, oneFinger, TAP_SLOP } from './finger.ts'
import { joinedBy, partners, type Taken } from './pairs.ts'

export interface DragRules {
  /** Px that the finger must move before the thing follows. */
  slop?: number
  axis?: 'x' | 'y'
  /**
   * Where the thing's middle may be, in the level's space; it slides along the edge. `null`: anywhere. Without bounds it is the card,
   * and a quick pull may end a little before the card's edge.
   */
  bounds?: Box | null
  /** False: the thing takes taps, but never moves. */
  moves?: boolean | (() => boolean)
  /** Whether the thing can be taken now; never during an animation or once solved. If false at the release, it goes home. */
  gate?: () => boolean
  /** The thing lies above its siblings while held. */
  top?: boolean
  /** The thing, or the node given here, grows a little while held. */
  grow?: boolean | Node
  /** The `drop` handler deals with near misses itself, as those of the presets do. */
  judgesNearMisses?: boolean
  /** The node that moves in place of the touched one, such as its container. */
  carrier?: Node
  grab?: (touch: Touch) => void
  move?: (touch: Touch) => void
  /** Runs when the finger that drags is lifted, or its touch is cancelled. */
  drop?: (drop: Drop) => void
}

/** A thing that can be dragged. */
export interface Draggable extends Hold {
  /** Whether the thing can be moved; others only take taps. */
  readonly moves: boolean
  /** Whether a finger could take the thing and move it now. */
  readonly canMove: boolean
  move?(touch: Touch): void
  drop?(drop: Drop): void
}

export function drag(level: Level, node: Node, rules: DragRules) {
  const { slop = 1, bounds = LEVEL_CARD, grow, carrier = node } = rules
  if (level.draggables.has(node)) throw new Error(`"${node.name}" can be dragged already: twice it would go twice as far`)
  const open = () => !level.ignoresTouches && (rules.gate?.() ?? true)
  const moves = () => (typeof rules.moves === 'function' ? rules.moves() : (rules.moves ?? true))
  const grows = grow === true ? node : grow || null
  let way = 0
  let order = 0
  /** The node was grabbed on its way home. */
  let isCaught = false
  /** What lay under the node's middle when it was taken; it may move along, as the ring of a lens does. */
  let worn: Node | undefined
  let taken: Taken = { from: carrier.pos, beside: [] }

  // Grows in the drawing only: rules measure things at their real size.
  const swell = (size: number) => {
    if (grows) grows.run(tween(grows.visualScale, size, 0.1, value => (grows.visualScale = value)))
  }
  /** A drag starts only where the node is seen under the finger, unless it was moved before: then it may lie behind a bubble. */
  const isSeen = (touch: Touch) =>
    isBackdrop(node)
      ? level.startedOnGround(touch)
      : level.isMeantFor(touch, node) || distance(carrier, level.home(carrier)) > TAP_SLOP

  const hold = oneFinger(node, {
    yields: true,
    start(touch) {
      if (!open() || !isSeen(touch)) return false
      isCaught = moves() && level.halt(carrier)
      way = 0
      order = carrier.order
      taken = { from: carrier.pos, beside: partners(level, node) }
      worn = neighbour()
      if (rules.top) carrier.order = 999
      swell(1.06)
      rules.grab?.(touch)
    },
    move(touch) {
      if (level.ignoresTouches) return
      way += Math.hypot(touch.dx, touch.dy)
      if (way <= slop) return
      if (moves()) step(touch)
      rules.move?.(touch)
    },
    released() {
      swell(1)
      if (rules.top && !carrier.gone) carrier.order = order
      surface()
    },
    up(touch) {
      if (open()) {
        const { startX, startY, x, y } = touch
        const [tapped, nudged] = [touch.far <= TAP_SLOP, touch.far <= NUDGE]
        const drop = { travelled: way, tapped, nudged, from: { x: startX, y: startY }, to: { x, y }, touch }
        if (isCaught && tapped) level.goHome(carrier, 0)
        if (!nudged && moves() && joinedBy(level, carrier, node, taken, drop)) return
        if (moves() && !rules.judgesNearMisses) level.forgive(isForgiven(level, node, drop))
        rules.drop?.(drop)
        if (!nudged) settle()
      } else if (!level.isEnd && (isCaught || way > slop) && moves()) level.goHome(carrier)
    },
  })
  level.draggables.set(node, {
    get isHeld() {
      return hold.isHeld
    },
    get rests() {
      return hold.rests
    },
    get moves() {
      return moves()
    },
    get canMove() {
      return open() && moves()
    },
    move: rules.move,
    drop: rules.drop,
    release: hold.release,
  })

  /** A thing that is put down on a bubble lies on top of it: nobody would find it beneath. */
  function surface() {
    const cover = coverAt(level.root, node, boxMiddle(node.box))
    if (cover && isBubble(cover) && cover.parent === carrier.parent) carrier.order = cover.order
  }

  /** A thing that stays where it was put moves to the top, so as not to be lost beneath others; only buttons stay above it. */
  function settle() {
    if (!open() || !carrier.activeInTree || level.isOnWayHome(carrier)) return
    const below = neighbour()
    if (below && below !== worn && below.parent === carrier.parent && !below.clicks && below.order > carrier.order)
      carrier.order = below.order
  }
  function neighbour() {
    return thingUnder(level.root, boxMiddle(node.box), carrier)
  }

  function step({ dx, dy }: Touch) {
    const parent = carrier.parent
    if (!parent) return
    const here = carrier.toWorld()
    const [x, y] = [here.x + (rules.axis === 'y' ? 0 : dx), here.y + (rules.axis === 'x' ? 0 : dy)]
    const beyond = (place: Vec) => (bounds ? farFrom(bounds, level.root.fromWorld(place)) : 0)
    // A thing that already lies outside its bounds, on purpose or by an animation, can only be pulled back in.
    const most = beyond(here) + 1e-6
    const way = [
      { x, y },
      // A quick pull leads beyond the bounds in one step: the thing then stops at their edge. At the card's own edge it stays where it
      // was: pulled a little too far, it still lies on a target near the edge.
      ...(rules.bounds && most < 1e-3 ? [level.root.toWorld(nearestIn(rules.bounds, level.root.fromWorld({ x, y })))] : []),
      { x, y: here.y },
      { x: here.x, y },
    ].find(place => beyond(place) <= most)
    if (way) carrier.pos = parent.fromWorld(way)
  }
}
