/** Masks: they clip the drawing of a node and of all nodes below it. */
import { type Container, Sprite, type Texture } from 'pixi.js'
import type { Mask, Shape } from '../look.ts'
import type { Node } from '../node.ts'
import { type Item, pictures } from '../resources.ts'
import { Pen } from './pen.ts'
import type { Water } from './water.ts'

export class Cut {
  private drawn: Pen | null = null
  private picture: { sprite: Sprite; item: Item<unknown>; art: string } | null = null

  mask: Mask | null = null
  private way = ''
  private water: Water | null = null

  constructor(private shell: Container) {}

  show(mask: Mask, node: Node) {
    this.mask = mask
    if (mask.art !== this.picture?.art) this.free()
    if (mask.art) this.showPicture(mask.art, node)
    else this.showShapes(mask, node)
    if (mask.ripple || this.water) this.ripple().catch(error => console.warn('[mask]', error))
  }

  /** Loads the water filter on demand: few scenes need it. */
  private async ripple() {
    if (!this.water) {
      const { Water } = await import('./water.ts')
      // While it loaded, the mask may have been removed, or another call have made the filter.
      if (!this.drawn) return
      this.water ??= new Water(this.shell)
    }
    if (this.drawn) this.water.cover(this.drawn.object, this.mask?.ripple)
  }

  private showShapes({ shapes, off, inverted }: Mask, node: Node) {
    const { x, y, width, height } = node.ownBox
    this.drawn ??= new Pen()
    this.drawn.draw((shapes ?? [{ box: [x, y, width, height] }]).map(visible))
    this.apply(this.drawn.object, off, inverted)
  }

  private showPicture(art: string, node: Node) {
    const { x, y, width, height } = node.ownBox
    this.picture ??= { sprite: new Sprite(), item: pictures.use(art), art }
    const { sprite, item } = this.picture
    const texture = item.thing as Texture | undefined
    // Nothing shows before the mask's picture has loaded.
    this.shell.renderable = !!texture || !!this.mask?.off
    if (!texture) return
    sprite.texture = texture
    sprite.position.set(x, -(y + height))
    sprite.setSize(width, height)
    this.apply(sprite, this.mask?.off, this.mask?.inverted)
  }

  /** The mask's picture has not loaded yet. */
  get waits() {
    return !!this.picture && !this.shell.renderable
  }

  private apply(object: Container, off = false, inverse = false) {
    const way = off ? 'off' : inverse ? 'inverse' : 'plain'
    // Setting a mask makes PixiJS sort the whole scene anew, even if it is the same mask.
    if (way === this.way) return
    this.way = way
    if (off) {
      this.shell.mask = null
      object.removeFromParent()
      return
    }
    if (object.parent !== this.shell) this.shell.addChildAt(object, 0)
    this.shell.setMask({ mask: object, inverse, channel: 'alpha' })
  }

  /** How many children of the node's PixiJS container are the mask: 0 or 1. */
  get places() {
    return this.drawn?.object.parent || this.picture?.sprite.parent ? 1 : 0
  }

  free() {
    this.way = ''
    this.water?.free()
    this.water = null
    this.shell.mask = null
    this.shell.renderable = true
    this.drawn?.free()
    this.drawn = null
    if (!this.picture) return
    this.picture.sprite.destroy()
    pictures.release(this.picture.art)
    this.picture = null
  }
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
