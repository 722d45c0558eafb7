/** What lies beside the stage on a canvas that fills a wide screen. A browser's canvas is as wide as the stage. */
import { Container, Sprite, Texture, type WebGLRenderer } from 'pixi.js'

export class Borders {
  /** Pixels on each side. */
  width = 0
  private object = new Container()

  lay(width: number, { width: all, height }: { width: number; height: number }, colour: string) {
    this.width = width
    this.object.removeChildren()
    if (width === 0) return
    for (const x of [0, all - width]) {
      const side = new Sprite({ texture: Texture.WHITE, tint: colour, x })
      side.setSize(width, height)
      this.object.addChild(side)
    }
  }

  /** Over the scene, which may reach beyond the stage. */
  draw(renderer: WebGLRenderer) {
    if (this.width > 0) renderer.render({ container: this.object, clear: false })
  }
}
