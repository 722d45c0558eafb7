/** Containers of PixiJS that get their place and size in one call. y runs down. */
import { Container, Sprite, Texture } from 'pixi.js'

/** A container whose matrix only `place` writes: PixiJS does not compute it. */
export class PlacedContainer extends Container {
  override updateLocalTransform() {}
}

/** Tells PixiJS of a change once, not separately for position, turn and scale. */
export function place(container: Container, x: number, y: number, scaleX: number, scaleY: number, cos: number, sin: number) {
  const matrix = container.localTransform
  matrix.a = cos * scaleX
  matrix.b = sin * scaleX
  matrix.c = -sin * scaleY
  matrix.d = cos * scaleY
  matrix.tx = x
  matrix.ty = y
  container._onUpdate()
}

/** A sprite that is placed by its edges: `put` sets its bounds, so that PixiJS does not compute them. */
export class PlacedSprite extends Sprite {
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

  override updateLocalTransform() {}

  override get visualBounds() {
    return this.area
  }

  override updateBounds() {
    Object.assign(this._bounds, this.area)
  }
}
