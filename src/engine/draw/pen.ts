/** Drawn shapes. Lists that grow are drawn in portions, so that a long scribble stays cheap. */
import { Graphics, GraphicsPath } from 'pixi.js'
import type { Outline } from '../geometry.ts'
import type { Shape, Shapes } from '../look.ts'
import type { Node } from '../node.ts'
import type { Drawing } from './drawing.ts'
import { Shell } from './quad.ts'

const PORTION = 24

export class Pen implements Drawing<Shapes> {
  readonly object = new Shell()
  tick = null
  private portions: { graphics: Graphics; shapes: readonly Shape[] }[] = []

  show(look: Shapes, node: Node) {
    this.draw(look.shapes)
    this.object.tint = node.tint
  }

  draw(shapes: readonly Shape[]) {
    const count = Math.ceil(shapes.length / PORTION)
    for (let i = 0; i < count; i++) {
      const portion = shapes.slice(i * PORTION, (i + 1) * PORTION)
      const there = this.portions[i]
      if (there?.shapes.length === portion.length && there.shapes.every((shape, n) => shape === portion[n])) continue
      const graphics = there?.graphics ?? this.object.addChild(new Graphics())
      graphics.clear()
      for (const shape of portion) drawShape(graphics, shape)
      this.portions[i] = { graphics, shapes: portion }
    }
    for (const { graphics } of this.portions.splice(count)) graphics.destroy()
  }

  free() {
    this.object.destroy({ children: true })
  }
}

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
