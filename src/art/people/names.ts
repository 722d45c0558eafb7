/** Who is in the cast and how they can look, as names of pictures. The code that draws them runs only in the build. */
import type { Icon, Thing } from '../names.generated.ts'
import type { cast } from './cast.ts'
import type { clothes } from './clothes/index.ts'
import type { faces } from './faces.ts'
import type { ownHeld } from './held.ts'
import type { poses } from './poses.ts'
import type { wears } from './wears.ts'

export type Who = keyof typeof cast
export type Pose = keyof typeof poses
export type Face = keyof typeof faces
export type Wear = keyof typeof wears
export type Clothes = keyof typeof clothes
/** Any picture of a thing can be held. */
export type Hold = Icon | Thing | keyof typeof ownHeld

export interface PersonLook {
  pose?: Pose
  /** By default the pose's own. */
  face?: Face
  /** By default the pose's own. */
  hold?: Hold | 'nothing'
  /** Worn besides the person's own things; 'nothing' takes those off. */
  wear?: Wear | 'nothing' | readonly (Wear | 'nothing')[]
  /** Instead of the person's own. */
  clothes?: Clothes
  /** Another colour of hair, as #rrggbb. */
  hair?: string
  /** In deep water or in the air: casts no shadow on the ground. */
  floats?: boolean
  /** Mirrored. */
  flip?: boolean
}

export type PersonArt = `person/${string}` | `head/${string}` | `part/${string}`

const poseFaces: { readonly [pose in Pose]?: Face } = {
  raise: 'happy',
  run: 'happy',
  stride: 'happy',
  cry: 'cry',
  cheer: 'laugh',
  sleep: 'asleep',
  rejoice: 'laugh',
  point: 'happy',
  think: 'think',
  fall: 'shock',
  wave: 'happy',
  sing: 'sing',
  dance: 'laugh',
  fight: 'angry',
  lie: 'asleep',
  shrug: 'neutral',
  push: 'pain',
  pull: 'pain',
  read: 'read',
  phone: 'read',
  call: 'happy',
  peek: 'surprised',
  swim: 'happy',
  fly: 'happy',
  bow: 'closed',
  hug: 'happy',
  cold: 'worried',
  jump: 'laugh',
  kick: 'shout',
  throw: 'happy',
  lift: 'pain',
  eat: 'full',
  listen: 'closed',
  salute: 'neutral',
  pray: 'closed',
  write: 'read',
}

const poseHolds: { readonly [pose in Pose]?: Hold } = {
  desk: 'open-book',
  hold: 'orange-book',
  read: 'green-book',
  phone: 'phone-back',
  call: 'phone-back',
  sing: 'microphone',
  write: 'pencil',
  eat: 'hamburger',
}

/** Poses in which the hand lets go of what it held. */
const freeHands: readonly Pose[] = [
  'hug',
  'hide',
  'pray',
  'cry',
  'salute',
  'listen',
  'lift',
  'push',
  'pull',
  'swim',
  'sleep',
  'lie',
]

/** Somebody's next look: a new pose brings its own face, while what was held stays in the hand. */
export function nextLook(now: PersonLook, next: PersonLook): PersonLook {
  if (!next.pose) return { ...now, ...next }
  // A thing that lies on a desk stays there when its owner gets up.
  const leavesIt = now.pose === 'desk' && next.pose !== 'rejoice'
  const held = now.pose && !leavesIt && !freeHands.includes(next.pose) ? poseHolds[now.pose] : undefined
  return { ...now, face: undefined, hold: now.hold ?? poseHolds[next.pose] ?? held, ...next }
}

export function personArt(who: Who, look: PersonLook = {}): PersonArt {
  const {
    pose = 'stand',
    face = poseFaces[pose] ?? 'smile',
    hold = poseHolds[pose] ?? 'nothing',
    wear = [],
    clothes,
    hair,
    floats,
    flip,
  } = look
  const worn = [wear].flat().join('+')
  const more = [
    hold !== 'nothing' && `hold=${hold}`,
    worn && `wear=${worn}`,
    clothes && `clothes=${clothes}`,
    hair && `hair=${hair.slice(1)}`,
    floats && 'floats',
    flip && 'flip',
  ]
  return `person/${[who, pose, face, ...more.filter(Boolean)].join('/')}`
}

/** The head alone, for small cards. */
export const headArt = (who: Who, face: Face = 'smile'): PersonArt => `head/${who}/${face}`

export type Side = 'left' | 'right'
/** A part of a jointed figure, drawn around its joint. There is an arm for each pose. */
export type PartName = `head/${Face}` | 'hair' | 'body' | `arm/${Pose}/${Side}` | `leg/${Side}` | 'shadow'
export const partArt = (who: Who, part: PartName): PersonArt => `part/${who}/${part}`

/** How far the drawing reaches from the middle of the feet, in heights of the person. */
type Reach = readonly [left: number, right: number, top: number, below?: number]
const USUAL: Reach = [0.56, 0.56, 1.38]
const reaches: { readonly [pose in Pose]?: Reach } = {
  run: [0.75, 0.62, 1.38],
  stride: [0.75, 0.68, 1.38],
  fall: [0.95, 0.75, 1.25],
  lie: [0.95, 0.72, 0.85, 0.24],
  fly: [0.75, 0.95, 1.15],
  raise: [0.56, 0.68, 1.38],
  wave: [0.56, 0.72, 1.38],
  point: [0.56, 0.66, 1.38],
  push: [0.56, 0.68, 1.38],
  pull: [0.75, 0.72, 1.38],
  think: [0.56, 0.64, 1.38],
  sleep: [0.56, 0.66, 1.3],
  swim: [0.56, 0.66, 1.05, 0.1],
  peek: [0.56, 0.56, 0.9],
  cheer: [0.66, 0.66, 1.45],
  kick: [0.62, 0.62, 1.38],
  dance: [0.66, 0.62, 1.38],
  lift: [0.56, 0.56, 1.48],
  jump: [0.58, 0.58, 1.5],
}
const BELOW = 0.07
/** How far the parts of jointed figures reach from their joints. */
const partReaches: { readonly [part: string]: Required<Reach> } = {
  head: [0.52, 0.52, 0.85, 0.3],
  hair: [0.52, 0.52, 0.74, 0.4],
  body: [0.3, 0.3, 0.34, 0.26],
  arm: [0.42, 0.42, 0.62, 0.34],
  leg: [0.16, 0.16, 0.1, 0.28],
  shadow: [0.3, 0.3, 0.04, 0.06],
}

/** All poses have the same box, with the feet in the middle of its lower edge. A part's joint is in the middle of its box. */
const WIDTH = 0.6
const HEAD_FRAME = 0.42

export interface PersonBox {
  width: number
  height: number
  /** What the drawing covers, as fractions of the box, from its lower left corner. */
  extent: readonly [x: number, y: number, width: number, height: number]
}

export function personBox(art: PersonArt): PersonBox {
  const [kind, , pose] = art.split('/')
  if (kind === 'head') return { width: 1, height: 1, extent: [-HEAD_FRAME, -HEAD_FRAME, 1 + 2 * HEAD_FRAME, 1 + 2 * HEAD_FRAME] }
  if (kind === 'part') {
    const [left, right, top, below] = partReaches[pose!]!
    return { width: 1, height: 1, extent: [0.5 - left, 0.5 - below, left + right, top + below] }
  }
  const [back, front, top, below = BELOW] = reaches[pose as Pose] ?? USUAL
  const [left, right] = art.endsWith('/flip') ? [front, back] : [back, front]
  return { width: WIDTH, height: 1, extent: [0.5 - left / WIDTH, -below, (left + right) / WIDTH, top + below] }
}
