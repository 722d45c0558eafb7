/** The basic gestures of a finger: it taps and slips, takes hold of a thing, and lets go of it. */
import type { Node, Touch, Vec } from '../../../engine/index.ts'

/** Tap slop: a tapping finger slips a little. Whatever goes farther is a stroke, and no tap even when it comes back. */
export const TAP_SLOP = 20
/** On a button with words or a sign a thumb may roll farther: nothing else can be meant there. */
export function slipOn({ children: [label] }: Node) {
  return label?.look?.kind === 'text' || label?.name === '#sign' ? 2 * TAP_SLOP : TAP_SLOP
}
/** Whether a touch that has ended was a tap: lifted on the node, or slipped off its edge. */
export const isTap = (touch: Touch, slip = TAP_SLOP) =>
  touch.maxDistance <= slip && (touch.phase === 'end' || !touch.target.isUnder(touch))
/** Whether the phone cancelled the touch, for a call or a system gesture, and not the finger by leaving its node. */
export const isCancelledByPhone = (touch: Touch) =>
  touch.phase === 'cancel' && (touch.target.isUnder(touch) || touch.target.isBeside(touch))

/** A drag no longer than this is a nudge: it brings a thing nowhere. */
export const NUDGE = 60

export interface Drop {
  /** How far the finger travelled, bends included. */
  travelled: number
  /** A tap and no stroke. */
  tapped: boolean
  /** The thing was hardly moved: it may lie on a target beside it now, but was not brought there. */
  nudged: boolean
  /** Where the finger came down and where it was lifted, as world points. */
  from: Vec
  to: Vec
  touch: Touch
}

export function dropOf(touch: Touch, travelled = touch.maxDistance): Drop {
  const { startX, startY, x, y, maxDistance } = touch
  return {
    travelled,
    tapped: maxDistance <= TAP_SLOP,
    nudged: maxDistance <= NUDGE,
    from: { x: startX, y: startY },
    to: { x, y },
    touch,
  }
}

export interface Hold {
  readonly isHeld: boolean
  /** The finger only rests on the node, as the thumb of the hand that holds the phone does. */
  readonly rests: boolean
  /** Cancels the hold: whatever the finger still does is ignored. */
  release(): void
}

interface FingerRules {
  /** Returns false to refuse the finger. */
  start(touch: Touch): unknown
  move?(touch: Touch): void
  /** Runs when the finger is lifted or its touch is cancelled. */
  up?(touch: Touch): void
  /** Runs however the hold ends: the finger is lifted, the level lets go, or the node is hidden. */
  released?(): void
  /** A finger that only rests on the node gives way to the next one. */
  yields?: boolean
}

/** Seconds without a stroke after which a finger counts as a resting thumb. */
const RESTING_AFTER = 0.15

/** The finger that comes down first leads until it is lifted; what others do on the node meanwhile is ignored. */
export function oneFinger(node: Node, { start, move, up, released, yields = false }: FingerRules): Hold {
  let finger: number | null = null
  let restsFrom = Infinity
  const now = () => node.stage?.now ?? 0
  const release = () => {
    if (finger === null) return
    finger = null
    released?.()
  }
  // A hidden node does not hear the end of a touch, so the hold ends here.
  node.attach({ onDisable: release })
  node.on('start', touch => {
    if (finger !== null && now() < restsFrom) return
    release()
    finger = start(touch) === false ? null : touch.id
    restsFrom = yields ? now() + RESTING_AFTER : Infinity
  })
  node.on('move', touch => {
    if (touch.id !== finger) return
    if (touch.maxDistance > TAP_SLOP) restsFrom = Infinity
    move?.(touch)
  })
  node.on('up', touch => {
    if (touch.id !== finger) return
    release()
    up?.(touch)
  })
  return {
    get isHeld() {
      return finger !== null
    },
    get rests() {
      return finger !== null && now() >= restsFrom
    },
    release,
  }
}
