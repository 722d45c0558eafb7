/** Masks: what a node and all below it show. */
import type { Container } from 'pixi.js'
import type { Mask } from '../look.ts'
import type { Node } from '../node.ts'
import { Image } from './image.ts'
import { Pen } from './pen.ts'

export class Cut {
  readonly object: Container
  private pen: Pen | null = null
  private image: Image | null = null

  constructor(
    public mask: Mask,
    private shell: Container,
  ) {
    const drawing = mask.art ? (this.image = new Image()) : (this.pen = new Pen())
    this.object = drawing.object
    shell.addChildAt(this.object, 0)
  }

  /** False where the new mask is of another kind. */
  fits(mask: Mask) {
    return !!mask.art === !!this.image
  }

  show(mask: Mask, node: Node) {
    this.mask = mask
    const { x, y, width, height } = node.ownBox
    if (this.image) this.image.show({ kind: 'picture', art: mask.art! }, node)
    else this.pen!.draw((mask.shapes ?? [{ box: [x, y, width, height] }]).map(solid))
    this.object.visible = !mask.off
    if (mask.off) this.shell.mask = null
    else this.shell.setMask({ mask: this.object, inverse: !!mask.inverted, channel: 'alpha' })
  }

  free() {
    this.shell.mask = null
    this.image?.free()
    this.pen?.free()
  }
}

const filled = new WeakMap<object, object>()

/** A mask's shapes count whether or not they name a colour. */
function solid<S extends { fill?: string; stroke?: string }>(shape: S): S {
  if (shape.fill || shape.stroke) return shape
  let made = filled.get(shape) as S | undefined
  if (!made) filled.set(shape, (made = 'line' in shape ? { ...shape, stroke: '#fff' } : { ...shape, fill: '#fff' }))
  return made
}
