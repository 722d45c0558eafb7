/** Keeps a node at the screen's edges, whatever the screen's height. */
import type { Component } from '../components.ts'
import type { Node } from '../node.ts'

export interface Margins {
  top?: number
  bottom?: number
  left?: number
  right?: number
  /** The lower margin counts from the upper edge of the advertisement at the bottom, if there is one. */
  aboveBanner?: boolean
}

/** Keeps the node at the given margins. Two opposite ones, such as left and right, stretch it between them. */
export class EdgeAlign implements Component {
  constructor(
    readonly node: Node,
    public margins: Margins,
  ) {
    this.align()
  }

  onEnable() {
    this.align()
  }

  onResize() {
    this.align()
  }

  /** The height on the screen from which the lower margin counts. */
  private get floor() {
    return this.margins.aboveBanner ? (this.node.stage?.bannerHeight ?? 0) : 0
  }

  copy(node: Node) {
    return new EdgeAlign(node, { ...this.margins })
  }

  align() {
    const { node, margins } = this
    const { stage, parent } = node
    if (!stage || !parent) return
    const { floor } = this
    const { x, y, scaleX, scaleY } = standing(parent)
    const left = (side: number) => (side - x) / scaleX
    const up = (side: number) => (side - y) / scaleY
    const across = alignAxis(
      margins.left === undefined ? undefined : left(margins.left),
      margins.right === undefined ? undefined : left(stage.width - margins.right),
      { size: node.width, scale: Math.abs(node.scaleX), anchor: node.anchorX },
    )
    const along = alignAxis(
      margins.bottom === undefined ? undefined : up(floor + margins.bottom),
      margins.top === undefined ? undefined : up(stage.height - margins.top),
      { size: node.height, scale: Math.abs(node.scaleY), anchor: node.anchorY },
    )
    if (across) node.set({ x: across.position, width: across.size })
    if (along) node.set({ y: along.position, height: along.size })
  }
}

/** Position and size along one axis, between the edges that are given. */
function alignAxis(
  low: number | undefined,
  high: number | undefined,
  { size, scale, anchor }: Record<'size' | 'scale' | 'anchor', number>,
) {
  if (low !== undefined && high !== undefined) size = (high - low) / scale
  if (low !== undefined) return { position: low + size * scale * anchor, size }
  if (high !== undefined) return { position: high - size * scale * (1 - anchor), size }
  return undefined
}

/** Where a node stands on the screen; a view that is just popping up, scaled to nothing, counts at full size. */
function standing(node: Node) {
  let [x, y, scaleX, scaleY] = [0, 0, 1, 1]
  for (let ancestor: Node | null = node; ancestor; ancestor = ancestor.parent) {
    const [sx, sy] = [ancestor.scaleX || 1, ancestor.scaleY || 1]
    x = ancestor.x + x * sx
    y = ancestor.y + y * sy
    scaleX *= sx
    scaleY *= sy
  }
  return { x, y, scaleX, scaleY }
}

export const keepToEdges = (node: Node, margins: Margins) => node.attach(new EdgeAlign(node, margins))

/** `keepToEdges` as a scene writes it: `setUp: atEdges({ top: 56 })`. */
export const atEdges = (margins: Margins) => (node: Node) => void keepToEdges(node, margins)
