/** Points, boxes and outlines. y runs up. */
export interface Vec {
  x: number
  y: number
}

export interface Box {
  x: number
  y: number
  width: number
  height: number
}

export type Outline = readonly (readonly [number, number])[]

export const v = (x: number, y: number): Vec => ({ x, y })
export const distance = (a: Vec, b: Vec) => Math.hypot(a.x - b.x, a.y - b.y)

/** Boxes that only touch count as meeting. */
export const boxesMeet = (a: Box, b: Box) =>
  a.x <= b.x + b.width && b.x <= a.x + a.width && a.y <= b.y + b.height && b.y <= a.y + a.height

export const boxContains = (b: Box, p: Vec) => p.x >= b.x && p.x <= b.x + b.width && p.y >= b.y && p.y <= b.y + b.height

export const boxMiddle = ({ x, y, width, height }: Box): Vec => ({ x: x + width / 2, y: y + height / 2 })

/** How far a point lies outside of a box. */
export const distanceFromBox = (b: Box, p: Vec) =>
  Math.hypot(Math.max(b.x - p.x, 0, p.x - b.x - b.width), Math.max(b.y - p.y, 0, p.y - b.y - b.height))

/** The point of the box that is nearest to `p`. */
export const nearestIn = (b: Box, p: Vec): Vec => ({
  x: Math.min(Math.max(b.x, p.x), b.x + b.width),
  y: Math.min(Math.max(b.y, p.y), b.y + b.height),
})

export function sharedArea(a: Box, b: Box) {
  const width = Math.min(a.x + a.width, b.x + b.width) - Math.max(a.x, b.x)
  const height = Math.min(a.y + a.height, b.y + b.height) - Math.max(a.y, b.y)
  return Math.max(0, width) * Math.max(0, height)
}

export const grown = ({ x, y, width, height }: Box, by: number): Box => ({
  x: x - by,
  y: y - by,
  width: width + 2 * by,
  height: height + 2 * by,
})

export function boxAround(points: readonly Vec[]): Box {
  let left = Infinity
  let right = -Infinity
  let low = Infinity
  let high = -Infinity
  for (const p of points) {
    left = Math.min(left, p.x)
    right = Math.max(right, p.x)
    low = Math.min(low, p.y)
    high = Math.max(high, p.y)
  }
  return { x: left, y: low, width: right - left, height: high - low }
}

export function boxOfBoth(a: Box, b: Box): Box {
  const x = Math.min(a.x, b.x)
  const y = Math.min(a.y, b.y)
  return { x, y, width: Math.max(a.x + a.width, b.x + b.width) - x, height: Math.max(a.y + a.height, b.y + b.height) - y }
}

/** Whether the point lies inside the outline, by the even-odd rule. */
export function outlineContains(outline: Outline, p: Vec) {
  let inside = false
  for (let i = 0, j = outline.length - 1; i < outline.length; j = i++) {
    const [ax, ay] = outline[i]!
    const [bx, by] = outline[j]!
    if (ay > p.y !== by > p.y && p.x < ((bx - ax) * (p.y - ay)) / (by - ay) + ax) inside = !inside
  }
  return inside
}
