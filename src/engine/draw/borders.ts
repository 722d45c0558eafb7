/**
 * Letterbox fill at the sides of the stage on a wide page: backgrounds and overlays of the screens go on there, and nothing else
 * is seen.
 */
import { Container, Graphics, Matrix, type WebGLRenderer } from 'pixi.js'
import { Pen } from './pen.ts'

export class Borders {
  /** Pixels of letterbox on each side of the stage. */
  private width = 0
  private object = new Container()
  private plain = new Graphics()
  private window = new Graphics()
  private times = 0

  lay(width: number, { width: all, height }: { width: number; height: number }, colour: string) {
    this.width = width
    this.times = Math.ceil((width / (all - 2 * width)) * 1.2)
    for (const graphics of [this.plain, this.window])
      graphics
        .clear()
        .rect(0, 0, width, height)
        .rect(all - width, 0, width, height)
        .fill(colour)
    this.object.addChildAt(this.window, 0)
    this.object.mask = this.window
  }

  /** Draws over the scene, which may reach beyond the stage. `root` holds the scene as it was just drawn. */
  draw(renderer: WebGLRenderer, root: Container) {
    if (this.width === 0) return
    this.object.removeChildren()
    this.object.addChild(this.window, this.plain)
    const shown = [...Pen.wide].flatMap(pen => placed(pen, root) ?? []).sort((a, b) => inOrder(a.line, b.line))
    for (const { pen, alpha, matrix } of shown) {
      const copy = pen.repeated(this.times)
      copy.setFromMatrix(matrix)
      Object.assign(copy, { alpha, tint: pen.object.tint })
      this.object.addChild(copy)
    }
    renderer.render({ container: this.object, clear: false })
  }
}

/** Where a drawing stands in the scene, if it is visible. `line`: the child indices that lead to it from the root. */
function placed(pen: Pen, root: Container) {
  const matrix = new Matrix()
  const line: number[] = []
  let alpha = 1
  for (let at: Container = pen.object; ; at = at.parent) {
    matrix.prepend(at.localTransform)
    alpha *= at.alpha
    if (!at.visible || alpha === 0) return undefined
    if (at === root) return { pen, matrix, alpha, line }
    if (!at.parent) return undefined
    line.unshift(at.parent.children.indexOf(at))
  }
}

function inOrder(a: readonly number[], b: readonly number[]) {
  const fork = a.findIndex((place, i) => place !== b[i])
  return fork < 0 ? 0 : a[fork]! - (b[fork] ?? -1)
}
