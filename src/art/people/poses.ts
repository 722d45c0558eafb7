/** Poses: where hands and feet go, measured outward and down from the shoulders and from the ground under the feet. */

import type { Point } from '../svg.ts'
import type { Palm } from './body.ts'

/**
 * Points are [outward, down] from the shoulder, written as for the right arm; armShape mirrors
 * them for the left. A negative first number crosses toward the other side of the body, a negative
 * second one goes up. Hands raised far above the shoulder therefore have large negative heights,
 * such as -84.
 */
export interface ArmPose {
  /**
   * Reached separately from the elbow: in long-armed builds each of the two is stretched only if
   * it is itself more than 8 below the shoulder.
   */
  hand: Point
  elbow: Point
  /**
   * A fist unless given.
   */
  palm?: Palm
  /** Drawn behind the torso, in front of it, or in front of the face. */
  layer?: 'back' | 'front' | 'top'
  /**
   * Mirrored with the arm, so 20 becomes -20 on the left; left out, it stays undefined.
   */
  turn?: number
}

/**
 * Unlike arms, legs are not mirrored: points count from the middle between the feet, with negative
 * to the left and up. Both legs of a pair are therefore written out, as in -27 and 27. Heights
 * grow with the length of the leg, widths do not.
 */
export interface LegPose {
  foot: Point
  /**
   * Left out, it falls halfway between hip and foot, also when the body is lowered.
   */
  knee?: Point
  /**
   * Used as written on either side, so a symmetrical stance needs opposite signs, as in 20 and
   * -20.
   */
  turn?: number
  /** Kneeling: only the knees show. */
  tucked?: true
}

/**
 * Only the arms are required. What is left out falls back to a person standing upright and facing
 * us, with an ordinary shadow and nothing moved. `sunk` takes precedence over `flat`, and `flat`
 * over `lift`, so these three are not combined.
 */
export interface PoseShape {
  /** The arm on the picture's left comes first; if only one is given, the other arm mirrors it. */
  arms: readonly [ArmPose, ArmPose?]
  /**
   * The left leg comes first. Without this the legs stand apart according to the person's girth,
   * whereas given feet keep their distance for everybody.
   */
  legs?: readonly [LegPose, LegPose]
  /** Moves the upper body; the feet stay. */
  body?: { x?: number; y?: number; turn?: number }
  /** Turns the whole figure around its hip, which lies at `hip`. */
  flat?: { hip: Point; turn: number }
  /** Lifts the whole figure off the ground. */
  lift?: number
  /** Height of the head's middle above an edge, such as water, that hides the rest of the figure. */
  sunk?: number
  /**
   * Added to the place that the build gives the head. The head is drawn inside the leaning body,
   * so this comes on top of the body's own shift and turn.
   */
  head?: { x?: number; y?: number; turn?: number }
  /** Where a held thing goes: in one hand or between both. */
  grip?: 'right' | 'left' | 'both'
  /** Where the held thing is put down when both hands are needed. */
  lies?: Point
  /**
   * By default [0, 37]. The width is multiplied by the girth, and a width of 0 draws no shadow.
   */
  shadow?: readonly [x: number, width: number]
  /**
   * The desk is drawn over the torso but under arms of the layers 'front' and 'top'. Arms left in
   * 'back' disappear behind it and the body.
   */
  desk?: true
  /**
   * Shows the back of the head and draws the cape over the torso instead of under it.
   */
  fromBehind?: true
}

/**
 * Has no layer, so the torso covers the arm where they meet.
 */
const hanging: ArmPose = { hand: [13, 32], elbow: [7, 12] }
/**
 * The elbow is 37 out while the hand returns to 6, which makes the bend.
 */
const onHip: ArmPose = { hand: [6, 31], elbow: [37, 10] }
/**
 * The hand is above the shoulder, so a long-armed build does not raise it higher; a short-armed
 * one lowers it.
 */
const raised: ArmPose = { hand: [43, -84], elbow: [46, -18], palm: 'open', turn: 8 }
/**
 * Other poses spread this and replace only the hand, so a change of the elbow or palm reaches them
 * too.
 */
const cheering: ArmPose = { hand: [42, -56], elbow: [40, 2], palm: 'open', turn: 18 }
/**
 * The hand passes inward of the shoulder, in front of the torso. Mirrored, the two hands nearly
 * meet, and a thing held by both goes halfway between them.
 */
const atChest: ArmPose = { hand: [-6, 22], elbow: [20, 26], layer: 'front' }
/**
 * The layer matters at a desk: further back, the hands would be hidden by it.
 */
const forward: ArmPose = { hand: [-1, 27], elbow: [20, 22], layer: 'front' }
/**
 * Needs the top layer, because the head is drawn after the front arms and would cover the hand.
 */
const atMouth: ArmPose = { hand: [-6, -6], elbow: [20, 26], layer: 'top' }

/**
 * The names of poses are taken from these keys. `satisfies` checks every entry yet keeps the exact
 * keys, which a plain type annotation would widen to any string. Code that reads optional fields
 * first widens an entry to PoseShape. A new pose works without entries in the tables of faces and
 * held things, but if it reaches beyond the usual frame it needs its own reach in names.ts, or its
 * edges are cut off. For example, `jump` lifts the figure by 22 and has a higher top there, 1.5
 * instead of 1.38.
 */
export const poses = {
  stand: { arms: [hanging] },
  desk: { arms: [forward], desk: true, grip: 'both' },
  raise: { arms: [hanging, raised], grip: 'right' },
  run: {
    arms: [
      { hand: [20, 26], elbow: [26, 2] },
      { hand: [36, -2], elbow: [20, 26] },
    ],
    legs: [
      { foot: [-44, -30], knee: [-10, -12], turn: 84 },
      { foot: [30, -9], knee: [30, -34], turn: 22 },
    ],
    body: { turn: 10, y: -6 },
    shadow: [2, 34],
    grip: 'right',
  },
  /** The second step of a run, after `run`. */
  stride: {
    arms: [
      { hand: [-30, 16], elbow: [6, 26], layer: 'front' },
      { hand: [6, 30], elbow: [26, 10] },
    ],
    legs: [
      { foot: [26, -4], knee: [16, -26], turn: 10 },
      { foot: [-34, -16], knee: [4, -12], turn: 60 },
    ],
    body: { turn: 8, y: -2 },
    shadow: [2, 34],
    grip: 'right',
  },
  cry: { arms: [{ hand: [15, -11], elbow: [24, 32], layer: 'top' }] },
  cheer: {
    arms: [cheering],
    legs: [
      { foot: [-27, -3], knee: [-14, -14], turn: 20 },
      { foot: [27, -3], knee: [14, -14], turn: -20 },
    ],
    grip: 'right',
  },
  sleep: { arms: [{ hand: [3, 27], elbow: [22, 22], layer: 'front' }], head: { x: 2, y: 25, turn: 13 }, desk: true },
  /** Cheers at the desk. */
  rejoice: {
    arms: [{ ...cheering, hand: [42, -62] }],
    head: { y: -3 },
    desk: true,
    grip: 'both',
    lies: [0, -46],
  },
  point: { arms: [onHip, { hand: [48, -9], elbow: [26, 6], palm: 'point' }], grip: 'right' },
  hold: { arms: [atChest], grip: 'both' },
  think: {
    arms: [
      { hand: [-26, 22], elbow: [12, 38], layer: 'front' },
      { hand: [-4, -2], elbow: [24, 30], layer: 'top' },
    ],
  },
  fall: {
    arms: [
      { hand: [34, -30], elbow: [30, -4], palm: 'open' },
      { hand: [36, -28], elbow: [26, 4], palm: 'open' },
    ],
    legs: [
      { foot: [-12, 0], knee: [-12, -14] },
      { foot: [30, -8], knee: [20, -18], turn: -34 },
    ],
    flat: { hip: [6, -58], turn: -52 },
    shadow: [10, 40],
  },
  wave: { arms: [hanging, { hand: [50, -34], elbow: [42, 14], palm: 'open', turn: 12 }], grip: 'left' },
  sing: { arms: [{ hand: [40, -6], elbow: [24, 18], palm: 'open', turn: -40 }, atMouth], grip: 'right' },
  dance: {
    arms: [onHip, { ...cheering, hand: [40, -64] }],
    legs: [
      { foot: [-14, 0], knee: [-10, -18] },
      { foot: [34, -12], knee: [26, -26], turn: -28 },
    ],
    body: { turn: -7 },
    grip: 'right',
  },
  fight: {
    arms: [
      { hand: [10, 2], elbow: [22, 26], layer: 'front' },
      { hand: [40, -4], elbow: [22, 10], layer: 'front' },
    ],
    legs: [
      { foot: [-25, 0], knee: [-20, -18] },
      { foot: [25, 0], knee: [22, -20] },
    ],
    body: { turn: 4, y: 3 },
    grip: 'right',
    shadow: [0, 42],
  },
  sit: {
    arms: [{ hand: [6, 30], elbow: [18, 14], layer: 'front' }],
    legs: [
      { foot: [-26, 0], knee: [-24, -16], turn: -14 },
      { foot: [26, 0], knee: [24, -16], turn: 14 },
    ],
    body: { y: 20 },
    shadow: [0, 44],
    grip: 'right',
  },
  back: { arms: [hanging], fromBehind: true },
  lie: { arms: [hanging, { hand: [16, 28], elbow: [18, 8] }], flat: { hip: [56, -53], turn: -90 }, shadow: [0, 88] },
  walk: {
    arms: [
      { hand: [18, 26], elbow: [18, 6] },
      { hand: [12, 28], elbow: [22, 14], layer: 'front' },
    ],
    legs: [
      { foot: [-21, -3], knee: [-10, -18], turn: 18 },
      { foot: [21, -2], knee: [14, -20], turn: -10 },
    ],
    body: { turn: 3 },
    grip: 'right',
  },
  shrug: { arms: [{ hand: [32, 2], elbow: [20, 28], palm: 'open', turn: 62 }], head: { turn: 6 } },
  kneel: {
    arms: [{ hand: [4, 28], elbow: [16, 14], layer: 'front' }],
    legs: [
      { foot: [-15, 0], tucked: true },
      { foot: [15, 0], tucked: true },
    ],
    body: { y: 22 },
    shadow: [0, 38],
    grip: 'both',
  },
  push: {
    arms: [
      { hand: [-40, 6], elbow: [-14, 20], layer: 'front', palm: 'open', turn: 20 },
      { hand: [44, -4], elbow: [22, 6], layer: 'front', palm: 'open', turn: 20 },
    ],
    legs: [
      { foot: [-34, -1], knee: [-20, -16], turn: 16 },
      { foot: [10, 0], knee: [18, -20] },
    ],
    body: { turn: 14, y: 2 },
    shadow: [-6, 42],
  },
  /** Leans back from a rope. */
  pull: {
    arms: [
      { hand: [-52, 13], elbow: [-18, 26], layer: 'front' },
      { hand: [38, 22], elbow: [16, 30], layer: 'front' },
    ],
    legs: [
      { foot: [-4, 0], knee: [-4, -20], turn: -12 },
      { foot: [34, -1], knee: [22, -14], turn: -16 },
    ],
    body: { turn: -16, x: -4, y: 3 },
    shadow: [6, 44],
    grip: 'right',
  },
  hips: { arms: [onHip] },
  read: { arms: [{ hand: [-5, 21], elbow: [22, 26], layer: 'front' }], head: { y: 2 }, grip: 'both' },
  phone: { arms: [hanging, { hand: [-2, 27], elbow: [26, 20], layer: 'front' }], head: { turn: 5 }, grip: 'right' },
  call: { arms: [onHip, { hand: [26, -30], elbow: [36, 20], layer: 'top' }], head: { turn: 5 }, grip: 'right' },
  peek: { arms: [hanging], sunk: 39, shadow: [0, 0] },
  swim: {
    arms: [
      { hand: [40, 4], elbow: [26, -8] },
      { hand: [48, -28], elbow: [44, 6], palm: 'open', turn: 40 },
    ],
    sunk: 58,
    shadow: [0, 0],
  },
  fly: {
    arms: [
      { hand: [10, 30], elbow: [20, 10] },
      { hand: [34, -84], elbow: [36, -20], layer: 'top' },
    ],
    legs: [
      { foot: [-12, 2], knee: [-12, -12], turn: 10 },
      { foot: [14, -8], knee: [16, -20], turn: 24 },
    ],
    flat: { hip: [-34, -62], turn: 58 },
    shadow: [0, 0],
  },
  bow: { arms: [{ hand: [-2, 34], elbow: [16, 18], layer: 'front' }], head: { y: 24 } },
  hug: { arms: [{ hand: [34, 0], elbow: [24, 22], palm: 'open', turn: 40 }], grip: 'both' },
  cold: { arms: [{ hand: [-22, 14], elbow: [16, 34], layer: 'front' }], head: { y: 3 } },
  jump: {
    arms: [{ hand: [40, -26], elbow: [28, 8], palm: 'open' }],
    legs: [
      { foot: [-20, -14], knee: [-26, -24], turn: 30 },
      { foot: [20, -14], knee: [26, -24], turn: -30 },
    ],
    lift: 22,
    shadow: [0, 28],
  },
  kick: {
    arms: [
      { hand: [34, 4], elbow: [22, 16] },
      { hand: [30, 12], elbow: [24, -2] },
    ],
    legs: [
      { foot: [-12, 0], knee: [-12, -18] },
      { foot: [48, -30], knee: [26, -22], turn: -62 },
    ],
    body: { turn: -10 },
  },
  throw: {
    arms: [
      { hand: [30, -10], elbow: [22, 14], palm: 'open' },
      { hand: [44, -76], elbow: [46, -10] },
    ],
    legs: [
      { foot: [-22, 0], knee: [-18, -18] },
      { foot: [22, 0], knee: [18, -20] },
    ],
    body: { turn: -5 },
    grip: 'right',
  },
  lift: { arms: [{ hand: [32, -92], elbow: [52, -14] }], grip: 'both' },
  eat: { arms: [{ hand: [0, 24], elbow: [22, 22], layer: 'front' }, atMouth], grip: 'right' },
  listen: { arms: [hanging, { hand: [36, -32], elbow: [38, 20], palm: 'open', layer: 'top', turn: -24 }], head: { turn: 8 } },
  salute: { arms: [hanging, { hand: [26, -68], elbow: [64, -14], palm: 'open', layer: 'top', turn: -70 }] },
  hide: { arms: [{ hand: [0, -37], elbow: [36, 16], layer: 'top', palm: 'open', turn: 0 }] },
  pray: { arms: [{ hand: [-17, 10], elbow: [20, 34], layer: 'front' }] },
  write: {
    arms: [forward, { hand: [2, 24], elbow: [24, 22], layer: 'front' }],
    head: { y: 8, turn: 4 },
    desk: true,
    grip: 'right',
  },
  climb: {
    arms: [
      { hand: [30, -66], elbow: [42, -10] },
      { hand: [34, -34], elbow: [40, 8] },
    ],
    legs: [
      { foot: [-16, 0], knee: [-16, -18] },
      { foot: [24, -24], knee: [30, -28] },
    ],
    fromBehind: true,
    lift: 8,
    shadow: [0, 0],
  },
} satisfies Record<string, PoseShape>
