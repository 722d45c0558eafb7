/** Whether the parts of a character lie to each other as one may write them, wherever that is. */
import { type Vec, v } from '../../../engine/index.ts'

/** How many px too near to each other, and how many too far apart, two parts may lie. */
const [MAX_OVERLAP, MAX_GAP] = [45, 150]
/** Parts may also lie too near by this share of their right distance, as in narrow handwriting. */
const NARROW = 0.6
/** How many px out of line two parts may be: when they stand beside each other, and when one stands within the other. */
const [BESIDE, WITHIN] = [90, 60]
/** Parts beside each other may also be out of line by this share of their distance: far apart, it matters less. */
const ASLANT = 0.75

/** `printed`: where each part stands in print. `areAlike`: the parts can be exchanged. */
export function isWellWritten(parts: readonly Vec[], printed: readonly Vec[], areAlike: boolean) {
  const offset = (points: readonly Vec[], from: number, to: number) =>
    v(points[to]!.x - points[from]!.x, points[to]!.y - points[from]!.y)
  return parts.every((_, other) =>
    parts.slice(0, other).every((_, one) => isWellPlaced(offset(parts, one, other), offset(printed, one, other), areAlike)),
  )
}

const longerSide = ({ x, y }: Vec) => Math.max(Math.abs(x), Math.abs(y))

/** Judges how one part lies to another, and how it should. */
function isWellPlaced(is: Vec, should: Vec, areAlike: boolean) {
  const aside = longerSide(should) < MAX_OVERLAP ? WITHIN : Math.max(BESIDE, ASLANT * longerSide(is))
  // Two parts above each other may be shifted sideways, and two beside each other up or down; but of three equal parts the
  // upper one must stand between the others.
  const isUpright = !areAlike && Math.abs(should.y) > Math.abs(should.x)
  const isLevel = Math.abs(should.x) > Math.abs(should.y)
  return (
    (fits(is.x, should.x, aside) || (isUpright && Math.abs(is.x - should.x) <= aside)) &&
    (fits(is.y, should.y, aside) || (isLevel && Math.abs(is.y - should.y) <= aside))
  )
}

/** Whether the distance of two parts along one axis is about right. */
function fits(is: number, should: number, aside: number) {
  if (Math.abs(should) < MAX_OVERLAP) return Math.abs(is - should) <= aside
  const apart = (is - should) * Math.sign(should)
  return apart >= -Math.max(MAX_OVERLAP, NARROW * Math.abs(should)) && apart <= MAX_GAP
}
