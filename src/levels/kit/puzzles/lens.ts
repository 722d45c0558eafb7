/** What lies under the lens of a see-through glass. */
import { type Box, distance, type Node, type Vec } from '../../../engine/index.ts'

/** How wide the glass's rim is. */
export const RIM = 16
/** How much of a thing's box must lie under the lens or its rim: about half of the thing is seen then. */
export const SEEN = 0.7
/** The same for a hurt place: less, as the right part of the body is enough. */
export const HURT = 0.5
/** How much of a thing's outline several lenses must show together. */
const COVERED = 0.85

/** Whether a thing fits under the lens, and so much of it lies there. */
export function isUnderLens({ box }: Node, lens: Node, enough: number) {
  const glass = boxOf(lens)
  if (box.width > glass.width || box.height > glass.height) return false
  return shared(box, glass, 'x', 'width') * shared(box, glass, 'y', 'height') >= enough
}

/** The lens with its rim, but without the handle: a thing whose edge lies under the rim is found, too. */
function boxOf(lens: Node): Box {
  const size = lens.width + 2 * RIM
  const { x, y } = lens.toWorld()
  return { x: x - size / 2, y: y - size / 2, width: size, height: size }
}

/** The share of a thing's width or height that lies under the glass. */
function shared(thing: Box, glass: Box, axis: 'x' | 'y', size: 'width' | 'height') {
  const end = Math.min(thing[axis] + thing[size], glass[axis] + glass[size])
  return Math.max(0, end - Math.max(thing[axis], glass[axis])) / thing[size]
}

/** Whether several lenses together show enough of a thing's outline, each of them a part. */
export function isCovered(thing: Node, lenses: readonly Node[]) {
  const outline = outlineOf(thing)
  const shows = (lens: Node, point: Vec) => distance(point, lens) <= lens.width / 2 + RIM
  const seen = outline.filter(point => lenses.some(lens => shows(lens, point)))
  return seen.length / outline.length >= COVERED && lenses.every(lens => outline.some(point => shows(lens, point)))
}

/** Points on the oval that fills the thing's box. */
const outlineOf = ({ x, y, width, height }: Node): Vec[] =>
  Array.from({ length: 20 }, (_, i) => {
    const turn = (i / 20) * 2 * Math.PI
    return { x: x + (Math.cos(turn) * width) / 2, y: y + (Math.sin(turn) * height) / 2 }
  })
