/** Where a node can be touched: in its area, on what is drawn beyond that, and only where its mask leaves it in sight. */
import { boxContains, grown, type Vec } from './geometry.ts'
import type { Look, Mask } from './look.ts'
import { shapeContains } from './shapes.ts'
import { Transform } from './transform.ts'

/** Smallest width and height of a touch area: what a finger needs to hit. */
const FINGER = 96
/** Units. A touch this far beside a node still hits it, if nothing else is there. */
export const TOUCH_MARGIN = 12
/** The part of its frame that a picture usually fills; the rest is margin. */
const DRAWN = { width: 0.75, height: 0.8 }

export abstract class TouchArea extends Transform {
  look: Look | null = null
  mask: Mask | null = null
  /** A touch area other than the node's box, as width and height around the box's centre. */
  area: readonly [width: number, height: number] | null = null
  /** No enlarged touch area: finding it is the puzzle. */
  exactTouch = false

  /** Whether a touch at this point is on the node. */
  isUnder(point: Vec) {
    return this.areaContains(point) || this.reaches(point)
  }

  /** Hit test for pictures that are drawn beyond their box: hats, raised hands, falling people. */
  reaches(point: Vec) {
    const { look } = this
    const [x, y, width, height] = (look?.kind === 'picture' && look.extent) || [0, 0, 0, 0]
    const { x: left, y: low, width: boxWidth, height: boxHeight } = this.ownBox
    const p = this.fromWorld(point)
    const share = { x: ((p.x - left) / boxWidth - 0.5) / DRAWN.width + 0.5, y: (p.y - low) / boxHeight / DRAWN.height }
    return height > 1 && boxContains({ x, y, width, height }, share)
  }

  /** Hit test with some tolerance: a finger that takes a thing by its end often lands just beside it. */
  isBeside(point: Vec, distance = TOUCH_MARGIN) {
    return !!this.look && !this.area && !this.exactTouch && boxContains(grown(this.ownBox, distance), this.fromWorld(point))
  }

  /** Whether something is drawn at this point: pictures fill their box but for the corners. */
  draws(point: Vec) {
    const p = this.fromWorld(point)
    const { x, y, width, height } = this.ownBox
    const isRound = () => Math.hypot((p.x - x) / width - 0.5, (p.y - y) / height - 0.5) < 0.45
    if (this.look?.kind !== 'shapes') return isRound()
    return this.look.shapes.some(shape => ('path' in shape ? isRound() : shapeContains(shape, p)))
  }

  /** Small things can be touched a little beside them, unless finding them is the puzzle. */
  get touchSize(): readonly [width: number, height: number] {
    if (this.area || this.exactTouch) return this.area ?? [this.width, this.height]
    return [Math.max(FINGER, this.width), Math.max(FINGER, this.height)]
  }

  areaContains(point: Vec) {
    const box = this.ownBox
    const [width, height] = this.touchSize
    return boxContains(
      { x: box.x + (box.width - width) / 2, y: box.y + (box.height - height) / 2, width, height },
      this.fromWorld(point),
    )
  }

  maskContains(point: Vec) {
    if (!this.mask || this.mask.off) return true
    const p = this.fromWorld(point)
    const inside = this.mask.shapes ? this.mask.shapes.some(shape => shapeContains(shape, p)) : boxContains(this.ownBox, p)
    return inside !== !!this.mask.inverted
  }
}
