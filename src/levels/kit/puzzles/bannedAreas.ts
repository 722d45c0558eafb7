/** Areas in which nothing can be drawn. Points are those of the level. */
import { distance, type Node, type Vec } from '../../../engine/index.ts'

/** A finger at most so many px inside an area still draws along its edge. */
const LEAN = 35
/** How deep a line may cut through an area's corner. */
const CORNER = 14

export class BannedAreas {
  constructor(
    private root: Node,
    private areas: readonly Node[],
  ) {}

  /** The area in which a point lies. */
  at(point: Vec) {
    return this.areas.find(area => area.contains(this.root.toWorld(point)))
  }

  /** The point itself, or the nearest edge if it lies in an area; null if it lies too deep inside. */
  nearestFree(point: Vec): Vec | null {
    const { root } = this
    const area = this.at(point)
    if (!area) return point
    const inside = area.fromWorld(root.toWorld(point))
    const { x, y, width, height } = area.ownBox
    const edges = [
      { ...inside, x: x - 1 },
      { ...inside, x: x + width + 1 },
      { ...inside, y: y - 1 },
      { ...inside, y: y + height + 1 },
    ].sort((a, b) => distance(a, inside) - distance(b, inside))
    return distance(edges[0]!, inside) > LEAN ? null : root.fromWorld(area.toWorld(edges[0]!))
  }

  /** The area that a line between two points would cross; cutting off a corner is allowed. */
  between(from: Vec, to: Vec) {
    const middle = { x: (from.x + to.x) / 2, y: (from.y + to.y) / 2 }
    const free = this.nearestFree(middle)
    return free && distance(free, middle) < CORNER ? undefined : this.at(middle)
  }
}
