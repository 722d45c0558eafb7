/** Scratching: a covered picture shows wherever the finger has rubbed, until enough of it is seen. */
import { type Box, distance, type Node, type Shape, type Vec } from '../../../engine/index.ts'
import type { Level } from '../level.ts'
import { wiped } from '../touch/wiped.ts'

/** Opens a picture's mask along a stroke, in circles on a grid, so that rubbing the same place again adds no more circles. */
export function openAlong(picture: Node, radius: number, inverted = false) {
  const grid = radius * 0.375
  const shapes: Shape[] = []
  const drawn = new Set<string>()
  picture.mask = { shapes: [], inverted }
  /** Returns the middles of the circles that are new. */
  return (from: Vec, to: Vec) => {
    const opened: Vec[] = []
    const steps = Math.max(1, Math.ceil(distance(from, to) / grid))
    for (let i = 1; i <= steps; i++) {
      const x = Math.round((from.x + ((to.x - from.x) * i) / steps) / grid) * grid
      const y = Math.round((from.y + ((to.y - from.y) * i) / steps) / grid) * grid
      if (drawn.has(`${x} ${y}`)) continue
      drawn.add(`${x} ${y}`)
      shapes.push({ circle: [x, y, radius] })
      opened.push({ x, y })
    }
    if (opened.length > 0) picture.mask = { shapes: [...shapes], inverted }
    return opened
  }
}

export interface Scratch {
  /** Radius of the rubbed circles, and spacing of the points that measure how much is uncovered. */
  radius?: number
  /** What the finger touches: the picture's own area if left out. */
  on?: Node
  /** Runs at each rub that shows something new, with the share of the picture that is uncovered. */
  rubbed?: (fraction: number) => void
  done: () => void
}

/** The share of the picture that must be uncovered. */
const FRACTION_NEEDED = 0.75

/** Points all over a box: those that are still covered tell how much is. */
function gridOver({ x, y, width, height }: Box, gap: number) {
  const points = new Set<Vec>()
  for (let row = 0; row <= Math.floor(height / gap); row++) {
    for (let column = 1; column <= Math.floor(width / gap); column++) {
      points.add({ x: x + column * gap, y: y + height - row * gap })
    }
  }
  return points
}

function removeNear(points: Set<Vec>, middles: readonly Vec[], radius: number) {
  for (const point of points) if (middles.some(middle => distance(point, middle) <= radius)) points.delete(point)
}

/** Hides the picture until it is rubbed free. `on` must lie above the picture and be touchable all over. */
export function scratch(l: Level, picture: Node, { radius = 32, on = picture, rubbed, done }: Scratch) {
  const hidden = gridOver(picture.ownBox, radius)
  const all = hidden.size
  const open = openAlong(picture, radius)

  const rub = (from: Vec, to: Vec) => {
    if (l.ignoresTouches || !picture.mask) return
    const opened = open(picture.fromWorld(from), picture.fromWorld(to))
    if (opened.length === 0) return
    removeNear(hidden, opened, radius)
    const fraction = 1 - hidden.size / all
    rubbed?.(fraction)
    if (fraction < FRACTION_NEEDED) return
    picture.mask = null
    done()
  }
  on.on('start', touch => rub(touch, touch))
  wiped(l, on, rub)
}
