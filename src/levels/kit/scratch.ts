/** Scratching: a covered picture shows wherever the finger has rubbed, until enough of it is seen. */
import type { Node, Shape, Touch, Vec } from '../../engine/index.ts'
import { distance } from '../../engine/index.ts'
import type { Level } from './level.ts'

/** Circles stand on a grid this wide. */
const GRID = 12

export interface Scratch {
  /** Of the rubbed circles; also how far apart the places lie that are watched. */
  radius?: number
  /** Share of those places that must be seen. */
  enough?: number
  /** What the finger touches: the picture's own area if left out. */
  on?: Node
  /** Each rub that shows something new. */
  rubbed?: (share: number) => void
  done: () => void
}

/** Hides the picture at once. `on` must lie above it and be touchable all over. */
export function scratch(l: Level, picture: Node, { radius = 32, enough = 0.9, on = picture, rubbed, done }: Scratch) {
  const { x, y, width, height } = picture.ownBox
  const hidden = new Set<Vec>()
  for (let row = 0; row <= Math.floor(height / radius); row++) {
    for (let column = 1; column <= Math.floor(width / radius); column++) {
      hidden.add({ x: x + column * radius, y: y + height - row * radius })
    }
  }
  const all = hidden.size
  const shapes: Shape[] = []
  const drawn = new Set<string>()
  let last: Vec | null = null
  picture.mask = { shapes: [] }

  const rub = (touch: Touch) => {
    if (l.closed || l.isPlaying || !picture.mask) return
    const p = picture.fromWorld(touch)
    const from = last ?? p
    last = p
    const steps = Math.max(1, Math.ceil(distance(from, p) / GRID))
    const before = shapes.length
    for (let i = 1; i <= steps; i++) open(from.x + ((p.x - from.x) * i) / steps, from.y + ((p.y - from.y) * i) / steps)
    if (shapes.length === before) return
    picture.mask = { shapes: [...shapes] }
    const share = 1 - hidden.size / all
    rubbed?.(share)
    if (share < enough) return
    picture.mask = null
    done()
  }
  /** On a grid, so that rubbing to and fro does not make the mask grow for ever. */
  const open = (x: number, y: number) => {
    const place = { x: Math.round(x / GRID) * GRID, y: Math.round(y / GRID) * GRID }
    const name = `${place.x} ${place.y}`
    if (drawn.has(name)) return
    drawn.add(name)
    shapes.push({ circle: [place.x, place.y, radius] })
    for (const one of hidden) if (distance(one, place) <= radius) hidden.delete(one)
  }
  on.on('start', touch => {
    last = null
    rub(touch)
  })
  on.on('move', rub)
}
