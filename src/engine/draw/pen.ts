/** Draws looks made of shapes. Lists that grow are drawn in portions, so that a long scribble stays cheap. */
import { Container, Graphics, GraphicsPath } from 'pixi.js'
import type { Outline } from '../geometry.ts'
import type { Shape, Shapes } from '../look.ts'
import type { Node } from '../node.ts'
import type { Drawing } from './drawing.ts'
import { Shell } from './quad.ts'

/** Points that one portion may have: a growing drawing redraws no more than these. */
const PORTION = 300

interface Portion {
  graphics: Graphics
  shapes: readonly Shape[]
}

export class Pen implements Drawing<Shapes> {
  /** All drawings that also fill the letterbox beside the stage: see borders.ts. */
  static readonly wide = new Set<Pen>()
  readonly object = new Shell()
  tick = null
  private portions: Portion[] = []
  private step = 0
  private copies: Container | null = null

  show(look: Shapes, node: Node) {
    this.draw(look.shapes)
    this.object.tint = node.tint
    this.step = look.beside ?? 0
    if (look.beside === undefined) Pen.wide.delete(this)
    else Pen.wide.add(this)
  }

  /** For the letterbox: the drawing with `times` copies on each side of it. */
  repeated(times: number) {
    const steps = this.step === 0 ? [0] : Array.from({ length: 2 * times + 1 }, (_, i) => (i - times) * this.step)
    if (this.copies?.children.length === steps.length * this.portions.length) return this.copies
    this.copies?.destroy({ children: true })
    this.copies = new Container()
    for (const x of steps)
      for (const { graphics } of this.portions) this.copies.addChild(new Graphics({ context: graphics.context, x }))
    return this.copies
  }

  draw(shapes: readonly Shape[]) {
    const parts = divide(shapes)
    parts.forEach((part, i) => {
      const there = this.portions[i]
      if (there && sameShapes(there.shapes, part)) return
      const graphics = there?.graphics ?? this.object.addChild(new Graphics())
      graphics.clear()
      for (const shape of part) drawShape(graphics, shape)
      this.portions[i] = { graphics, shapes: part }
    })
    for (const { graphics } of this.portions.splice(parts.length)) graphics.destroy()
  }

  free() {
    Pen.wide.delete(this)
    this.copies?.destroy({ children: true })
    // Without `context`, PixiJS keeps the geometry that it has computed for each drawing.
    this.object.destroy({ children: true, context: true })
  }
}

/** Divides the shapes from the start of the list: while that grows, the first portions stay the same. */
function divide(shapes: readonly Shape[]): Shape[][] {
  const parts: Shape[][] = []
  let room = 0
  for (const shape of shapes) {
    if (room <= 0) {
      parts.push([])
      room = PORTION
    }
    parts.at(-1)!.push(shape)
    room -= 'line' in shape ? shape.line.length : 'outline' in shape ? shape.outline.length : 10
  }
  return parts
}

const sameShapes = (a: readonly Shape[], b: readonly Shape[]) => a.length === b.length && a.every((shape, i) => shape === b[i])

const flat = (outline: Outline) => outline.flatMap(([x, y]) => [x, -y])

function drawShape(graphics: Graphics, shape: Shape) {
  if ('box' in shape) {
    const [x, y, width, height] = shape.box
    if (shape.round) graphics.roundRect(x, -y - height, width, height, shape.round)
    else graphics.rect(x, -y - height, width, height)
  } else if ('circle' in shape) graphics.circle(shape.circle[0], -shape.circle[1], shape.circle[2])
  else if ('oval' in shape) graphics.ellipse(shape.oval[0], -shape.oval[1], shape.oval[2], shape.oval[3])
  else if ('outline' in shape) graphics.poly(flat(shape.outline), true)
  else if ('line' in shape) graphics.poly(flat(shape.line), false)
  else graphics.path(new GraphicsPath(shape.path))
  const { fill, stroke, width = 1, opacity: alpha = 1 } = shape
  if (fill) graphics.fill({ color: fill, alpha })
  if (stroke) graphics.stroke({ color: stroke, width, alpha, cap: 'round', join: 'round' })
}
