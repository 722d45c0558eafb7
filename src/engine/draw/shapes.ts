/** Draws looks made of shapes. Lists that grow are drawn in portions, so that a long scribble stays cheap. */
import { Container, Graphics, GraphicsPath } from 'pixi.js'
import type { Outline } from '../geometry.ts'
import type { Shape, Shapes } from '../look.ts'
import type { Node } from '../node.ts'
import type { Drawing } from './drawing.ts'
import { PlacedContainer } from './placed.ts'

/** Points that one portion may have: a growing drawing redraws no more than these. */
const PORTION = 300

interface Portion {
  graphics: Graphics
  shapes: readonly Shape[]
}

export class ShapesDrawing implements Drawing<Shapes> {
  /** All drawings that go on in the letterbox beside the stage. */
  static readonly inLetterbox = new Set<ShapesDrawing>()
  readonly object = new PlacedContainer()
  tick = null
  private portions: Portion[] = []
  /** Distance between two copies in the letterbox; 0: there is only one. */
  private interval = 0
  private copies: Container | null = null

  show(look: Shapes, node: Node) {
    this.draw(look.shapes)
    this.object.tint = node.tint
    this.interval = look.letterbox ?? 0
    if (look.letterbox === undefined) ShapesDrawing.inLetterbox.delete(this)
    else ShapesDrawing.inLetterbox.add(this)
  }

  /** For the letterbox: the drawing with `count` copies on each side of it. */
  repeated(count: number) {
    const offsets = this.interval === 0 ? [0] : Array.from({ length: 2 * count + 1 }, (_, i) => (i - count) * this.interval)
    if (this.copies?.children.length === offsets.length * this.portions.length) return this.copies
    this.copies?.destroy({ children: true })
    this.copies = new Container()
    for (const x of offsets)
      for (const { graphics } of this.portions) this.copies.addChild(new Graphics({ context: graphics.context, x }))
    return this.copies
  }

  draw(shapes: readonly Shape[]) {
    const lists = divide(shapes)
    for (const [i, list] of lists.entries()) {
      const portion = this.portions[i]
      if (portion && sameShapes(portion.shapes, list)) continue
      const graphics = portion?.graphics ?? this.object.addChild(new Graphics())
      graphics.clear()
      for (const shape of list) drawShape(graphics, shape)
      this.portions[i] = { graphics, shapes: list }
    }
    for (const { graphics } of this.portions.splice(lists.length)) graphics.destroy()
  }

  destroy() {
    ShapesDrawing.inLetterbox.delete(this)
    this.copies?.destroy({ children: true })
    // Without `context`, PixiJS keeps the geometry that it has computed for each drawing.
    this.object.destroy({ children: true, context: true })
  }
}

/** Divides the shapes from the start of the list: while that grows, the first portions stay the same. */
function divide(shapes: readonly Shape[]): Shape[][] {
  const lists: Shape[][] = []
  let room = 0
  for (const shape of shapes) {
    if (room <= 0) {
      lists.push([])
      room = PORTION
    }
    lists.at(-1)!.push(shape)
    room -= pointCount(shape)
  }
  return lists
}

function pointCount(shape: Shape) {
  if ('line' in shape) return shape.line.length
  return 'outline' in shape ? shape.outline.length : 10
}

const sameShapes = (a: readonly Shape[], b: readonly Shape[]) => a.length === b.length && a.every((shape, i) => shape === b[i])

function drawShape(graphics: Graphics, shape: Shape) {
  trace(graphics, shape)
  const { fill, stroke, width = 1, alpha = 1 } = shape
  if (fill) graphics.fill({ color: fill, alpha })
  if (stroke) graphics.stroke({ color: stroke, width, alpha, cap: 'round', join: 'round' })
}

const flat = (outline: Outline) => outline.flatMap(([x, y]) => [x, -y])

function trace(graphics: Graphics, shape: Shape) {
  if ('circle' in shape) return graphics.circle(shape.circle[0], -shape.circle[1], shape.circle[2])
  if ('oval' in shape) return graphics.ellipse(shape.oval[0], -shape.oval[1], shape.oval[2], shape.oval[3])
  if ('outline' in shape) return graphics.poly(flat(shape.outline), true)
  if ('line' in shape) return graphics.poly(flat(shape.line), false)
  if ('path' in shape) return graphics.path(new GraphicsPath(shape.path))
  const [x, y, width, height] = shape.box
  if (shape.round) return graphics.roundRect(x, -y - height, width, height, shape.round)
  return graphics.rect(x, -y - height, width, height)
}
