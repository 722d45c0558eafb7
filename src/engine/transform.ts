/** Where a node is and how large; converts between its own space, its parent's and the world's. */
import { type Box, boxAround, boxContains, boxesMeet, boxOfBoth, type Vec } from './geometry.ts'

export abstract class Transform {
  abstract readonly parent: Transform | null
  abstract readonly children: readonly Transform[]
  abstract active: boolean
  x = 0
  y = 0
  scaleX = 1
  scaleY = 1
  /** Degrees, clockwise; may go beyond 360. */
  angle = 0
  width = 0
  height = 0
  anchorX = 0.5
  anchorY = 0.5
  /** Counts how often code set the position or began a `moveTo`: only the latest of these may go on moving the node. */
  placings = 0

  get pos(): Vec {
    return { x: this.x, y: this.y }
  }
  set pos(p: Vec) {
    this.at(p.x, p.y)
  }

  at(x: number, y: number) {
    this.placings++
    this.x = x
    this.y = y
    return this
  }

  /** Sets several properties at once. Unlike `Object.assign`, it takes no misspelt ones. */
  set(properties: Partial<this>) {
    return Object.assign(this, properties)
  }

  get scale() {
    return this.scaleX
  }
  set scale(scale: number) {
    this.scaleX = scale
    this.scaleY = scale
  }

  /** Converts a point of this node's space (its anchor is 0, 0) to its parent's. */
  toParent(p: Vec): Vec {
    const x = p.x * this.scaleX
    const y = p.y * this.scaleY
    if (this.angle === 0) return { x: this.x + x, y: this.y + y }
    const turn = (-this.angle * Math.PI) / 180
    const cos = Math.cos(turn)
    const sin = Math.sin(turn)
    return { x: this.x + x * cos - y * sin, y: this.y + x * sin + y * cos }
  }

  /** Null where the node is scaled to nothing. */
  fromParent(p: Vec): Vec | null {
    if (this.scaleX === 0 || this.scaleY === 0) return null
    const x = p.x - this.x
    const y = p.y - this.y
    if (this.angle === 0) return { x: x / this.scaleX, y: y / this.scaleY }
    const turn = (this.angle * Math.PI) / 180
    const cos = Math.cos(turn)
    const sin = Math.sin(turn)
    return { x: (x * cos - y * sin) / this.scaleX, y: (x * sin + y * cos) / this.scaleY }
  }

  /** World points count from the screen's lower left corner. */
  toWorld(p: Vec = { x: 0, y: 0 }): Vec {
    for (let node: Transform | null = this; node; node = node.parent) p = node.toParent(p)
    return p
  }

  fromWorld(p: Vec): Vec {
    const outer = this.parent ? this.parent.fromWorld(p) : p
    return this.fromParent(outer) ?? { x: Infinity, y: Infinity }
  }

  /** The node's own box in its own space. */
  get ownBox(): Box {
    const { width, height } = this
    return { x: -width * this.anchorX, y: -height * this.anchorY, width, height }
  }

  /** World box of the node and everything active below it. */
  get box(): Box {
    const below = this.children.filter(child => child.active).map(child => child.box)
    const own = this.worldBox(this.ownBox)
    if (below.length > 0 && this.width === 0 && this.height === 0) return below.reduce(boxOfBoth)
    return below.reduce(boxOfBoth, own)
  }

  private worldBox({ x, y, width, height }: Box) {
    const corners = [
      { x, y },
      { x: x + width, y },
      { x, y: y + height },
      { x: x + width, y: y + height },
    ]
    return boxAround(corners.map(corner => this.toWorld(corner)))
  }

  /** Whether the world boxes of both overlap or touch. */
  meets(other: Transform) {
    return boxesMeet(this.box, other.box)
  }

  contains(world: Vec) {
    return boxContains(this.ownBox, this.fromWorld(world))
  }
}
