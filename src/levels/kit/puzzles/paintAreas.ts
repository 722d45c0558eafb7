/** Tells which area of a painting a touch means. Points count from the middle of its sheet. */
import { distance, type Shape, shapeContains, type Vec, v } from '../../../engine/index.ts'

export const SHEET = { x: 0, y: -25, width: 600, height: 380 }
/** The part of the sheet inside its frame. */
export const canvas: Shape = { box: [10 - SHEET.width / 2, 10 - SHEET.height / 2, SHEET.width - 20, SHEET.height - 20] }

/** Areas less deep than `NARROW` also take taps beside them: the narrower the area, the farther, up to `MAX_TOUCH_MARGIN` px. */
const NARROW = 45
const MAX_TOUCH_MARGIN = 26

interface Spot extends Vec {
  /** Distance from this point to the nearest other area. */
  depth: number
}

export class PaintAreas {
  /** Found when they are first needed: that takes a while. */
  private spots?: readonly Spot[]

  /** `layers`: the numbers of the areas from back to front. */
  constructor(
    private areas: readonly (readonly Shape[])[],
    private layers: readonly number[],
  ) {}

  /** The number of the area that a touch at this point means, or -1. */
  at(point: Vec) {
    const shown = this.shownAt(point)
    if (this.margin(shown) > 0) return shown
    return [...this.areas.keys()].find(area => this.isBeside(point, area)) ?? shown
  }

  /** The visible point that lies deepest inside an area. */
  spotOf(area: number): Spot {
    this.spots ??= this.findSpots()
    return this.spots[area]!
  }

  private shownAt(point: Vec) {
    if (!shapeContains(canvas, point)) return -1
    return this.layers.findLast(area => this.areas[area]!.some(shape => shapeContains(shape, point))) ?? -1
  }

  /** How far beside an area a tap still means it: 0 unless the area is narrow. */
  private margin(area: number) {
    return area < 0 ? 0 : Math.max(0, Math.min(MAX_TOUCH_MARGIN, (NARROW - this.spotOf(area).depth) / 2))
  }

  private isBeside(point: Vec, area: number) {
    const margin = this.margin(area)
    return margin > 0 && around(point, margin).some(near => this.shownAt(near) === area)
  }

  private findSpots(): Spot[] {
    const samples = grid.map(point => ({ point, area: this.shownAt(point) }))
    return this.areas.map((_, area) => {
      const others = samples.filter(sample => sample.area !== area)
      const depth = (point: Vec) => Math.min(...others.map(other => distance(other.point, point)))
      const own = samples.filter(sample => sample.area === area).map(({ point }) => ({ ...point, depth: depth(point) }))
      return own.sort((a, b) => b.depth - a.depth)[0]!
    })
  }
}

/** Points all over the sheet and a little beyond. */
const grid = Array.from({ length: 32 }, (_, column) =>
  Array.from({ length: 22 }, (_, row) => v(-310 + 20 * column, -210 + 20 * row)),
).flat()

const around = ({ x, y }: Vec, far: number): Vec[] =>
  Array.from({ length: 8 }, (_, i) => v(x + far * Math.cos((i * Math.PI) / 4), y + far * Math.sin((i * Math.PI) / 4)))
