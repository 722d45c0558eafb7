/** A rectangle with a texture, in a place and size of its own, so that neither needs a scale. y runs down. */
import { Sprite, Texture } from 'pixi.js'

export class Quad extends Sprite {
  private area = { minX: 0, minY: 0, maxX: 0, maxY: 0 }

  constructor(texture: Texture = Texture.EMPTY) {
    super({ texture })
  }

  /** Left and upper edge, then the size. */
  put(x: number, y: number, width: number, height: number) {
    const { area } = this
    if (area.minX === x && area.minY === y && area.maxX === x + width && area.maxY === y + height) return
    area.minX = x
    area.minY = y
    area.maxX = x + width
    area.maxY = y + height
    this.onViewUpdate()
  }

  override get visualBounds() {
    return this.area
  }

  override updateBounds() {
    Object.assign(this._bounds, this.area)
  }
}
