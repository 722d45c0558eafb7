/**
 * The letterbox at the sides of the stage on a wide page: backgrounds and overlays of the screens go on there, and nothing else
 * is seen.
 */
import { Container, Graphics, Matrix, type WebGLRenderer } from 'pixi.js'
import { ShapesDrawing } from './shapes.ts'

export class Letterbox {
  /** Pixels on each side of the stage. */
  private width = 0
  private container = new Container()
  private background = new Graphics()
  private mask = new Graphics()
  /** How often a repeated drawing fits beside the stage. */
  private copies = 0

  resize(width: number, canvas: { width: number; height: number }, colour: string) {
    this.width = width
    this.copies = Math.ceil((width / (canvas.width - 2 * width)) * 1.2)
    for (const graphics of [this.background, this.mask])
      graphics
        .clear()
        .rect(0, 0, width, canvas.height)
        .rect(canvas.width - width, 0, width, canvas.height)
        .fill(colour)
    this.container.addChildAt(this.mask, 0)
    this.container.mask = this.mask
  }

  /** Draws over the scene, which may reach beyond the stage. `root` holds the scene as it was just drawn. */
  draw(renderer: WebGLRenderer, root: Container) {
    if (this.width === 0) return
    this.container.removeChildren()
    this.container.addChild(this.mask, this.background)
    const visible = [...ShapesDrawing.inLetterbox].flatMap(drawing => locate(drawing, root) ?? [])
    for (const { drawing, alpha, matrix } of visible.sort((a, b) => compareOrder(a.path, b.path))) {
      const copy = drawing.repeated(this.copies)
      copy.setFromMatrix(matrix)
      Object.assign(copy, { alpha, tint: drawing.object.tint })
      this.container.addChild(copy)
    }
    renderer.render({ container: this.container, clear: false })
  }
}

/** Where a drawing stands in the scene, if it is visible. `path`: the child indices that lead to it from the root. */
function locate(drawing: ShapesDrawing, root: Container) {
  const matrix = new Matrix()
  const path: number[] = []
  let alpha = 1
  for (let container: Container = drawing.object; ; container = container.parent) {
    matrix.prepend(container.localTransform)
    alpha *= container.alpha
    if (!container.visible || alpha === 0) return undefined
    if (container === root) return { drawing, matrix, alpha, path }
    if (!container.parent) return undefined
    path.unshift(container.parent.children.indexOf(container))
  }
}

function compareOrder(a: readonly number[], b: readonly number[]) {
  const fork = a.findIndex((index, depth) => index !== b[depth])
  return fork < 0 ? 0 : a[fork]! - (b[fork] ?? -1)
}
