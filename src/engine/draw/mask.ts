/** Masks: they clip the drawing of a node and of all nodes below it. */
import { type Container, Sprite, type Texture } from 'pixi.js'
import type { Mask, Shape } from '../look.ts'
import type { Node } from '../node.ts'
import { type Item, pictures } from '../resources.ts'
import { ShapesDrawing } from './shapes.ts'
import type { WaterFilter } from './water.ts'

export class MaskDrawing {
  mask: Mask | null = null
  private shapes: ShapesDrawing | null = null
  private picture: { sprite: Sprite; item: Item<unknown>; art: string } | null = null
  private mode: 'plain' | 'inverted' | 'off' | null = null
  private water: WaterFilter | null = null

  constructor(private container: Container) {}

  show(mask: Mask, node: Node) {
    this.mask = mask
    if (mask.art !== this.picture?.art) this.remove()
    if (mask.art) this.showPicture(mask.art, node)
    else this.showShapes(mask, node)
    if (mask.ripple || this.water) this.ripple().catch(error => console.warn('[mask]', error))
  }

  /** Loads the water filter on demand: few scenes need it. */
  private async ripple() {
    if (!this.water) {
      const { WaterFilter } = await import('./water.ts')
      // While it loaded, the mask may have been removed, or another call have made the filter.
      if (!this.shapes) return
      this.water ??= new WaterFilter(this.container)
    }
    if (this.shapes) this.water.cover(this.shapes.object, this.mask?.ripple)
  }

  private showShapes({ shapes }: Mask, node: Node) {
    const { x, y, width, height } = node.ownBox
    this.shapes ??= new ShapesDrawing()
    this.shapes.draw((shapes ?? [{ box: [x, y, width, height] }]).map(visible))
    this.apply(this.shapes.object)
  }

  private showPicture(art: string, node: Node) {
    const { x, y, width, height } = node.ownBox
    this.picture ??= { sprite: new Sprite(), item: pictures.use(art), art }
    const { sprite, item } = this.picture
    const texture = item.asset as Texture | undefined
    // Nothing shows before the mask's picture has loaded.
    this.container.renderable = !!texture || !!this.mask?.off
    if (!texture) return
    sprite.texture = texture
    sprite.position.set(x, -(y + height))
    sprite.setSize(width, height)
    this.apply(sprite)
  }

  /** The mask's picture has not loaded yet. */
  get isLoading() {
    return !!this.picture && !this.container.renderable
  }

  private apply(object: Container) {
    const mode = modeOf(this.mask)
    // Setting a mask makes PixiJS sort the whole scene again, even if it is the same mask.
    if (mode === this.mode) return
    this.mode = mode
    if (mode === 'off') {
      this.container.mask = null
      object.removeFromParent()
      return
    }
    if (object.parent !== this.container) this.container.addChildAt(object, 0)
    this.container.setMask({ mask: object, inverse: mode === 'inverted', channel: 'alpha' })
  }

  /** How many children of the node's container are the mask: 0 or 1. */
  get childCount() {
    return this.shapes?.object.parent || this.picture?.sprite.parent ? 1 : 0
  }

  remove() {
    this.mode = null
    this.water?.remove()
    this.water = null
    this.container.mask = null
    this.container.renderable = true
    this.shapes?.destroy()
    this.shapes = null
    if (!this.picture) return
    this.picture.sprite.destroy()
    pictures.release(this.picture.art)
    this.picture = null
  }
}

function modeOf(mask: Mask | null) {
  if (mask?.off) return 'off'
  return mask?.inverted ? 'inverted' : 'plain'
}

const visibles = new WeakMap<Shape, Shape>()

/** PixiJS cuts only along what is drawn: so a mask's shape without a colour gets one, which is never seen. */
function visible(shape: Shape): Shape {
  if (shape.fill || shape.stroke) return shape
  const known = visibles.get(shape)
  if (known) return known
  const made = 'line' in shape ? { ...shape, stroke: '#fff' } : { ...shape, fill: '#fff' }
  visibles.set(shape, made)
  return made
}
