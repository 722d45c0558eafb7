/** Draws looks that are pictures, which are loaded by their names. */
import { Texture } from 'pixi.js'
import type { Picture } from '../look.ts'
import type { Node } from '../node.ts'
import { type Item, pictures } from '../resources.ts'
import type { Drawing } from './drawing.ts'
import { PlacedSprite } from './placed.ts'

const FADE = 0.15
/** Seconds until a retry for a picture that did not load, as long as it is in sight. */
const RETRY_PAUSE = 5

export class PictureDrawing implements Drawing<Picture> {
  readonly object = new PlacedSprite()
  tick: ((seconds: number) => boolean) | null = null
  alpha = 1
  private look: Picture | null = null
  private item: Item<unknown> | null = null
  private cropped: Texture | null = null
  private sinceFailure = 0

  show(look: Picture, node: Node) {
    if (look.art !== this.look?.art) this.load(look.art)
    this.look = look
    this.object.tint = node.tint
    const box = node.ownBox
    const [x, y, width, height] = look.frame ?? [0, 0, 1, 1]
    const left = box.x + x * box.width
    const top = -(box.y + (y + height) * box.height)
    this.draw(left, top, width * box.width, height * box.height)
  }

  private load(art: string) {
    const old = this.look?.art
    this.item = pictures.use(art)
    if (old !== undefined) pictures.release(old)
    const isThere = this.item.thing !== undefined
    this.object.renderable = isThere
    this.tick = isThere ? null : this.wait
    // Ends the fade-in of the picture that was shown before.
    this.alpha = 1
  }

  /** A picture that loads late fades in; one that was loaded before shows at once. */
  private wait = (seconds: number) => {
    if (this.item?.thing === undefined) {
      this.retry(seconds)
      return false
    }
    this.tick = this.fadeIn
    this.object.renderable = true
    this.alpha = 0
    this.draw()
    return true
  }

  private retry(seconds: number) {
    if (!this.item?.failed || !this.look) return
    this.sinceFailure += seconds
    if (this.sinceFailure < RETRY_PAUSE) return
    this.sinceFailure = 0
    pictures.use(this.look.art)
    pictures.release(this.look.art)
  }

  private fadeIn = (seconds: number) => {
    this.alpha = Math.min(1, this.alpha + seconds / FADE)
    if (this.alpha === 1) this.tick = null
    return true
  }

  private area = { x: 0, y: 0, width: 0, height: 0 }

  /** Shows as much of the picture as `fill` says, and crops the rest. */
  private draw(x = this.area.x, y = this.area.y, width = this.area.width, height = this.area.height) {
    this.area = { x, y, width, height }
    const texture = this.item?.thing as Texture | undefined
    if (!texture || !this.look) return
    const { fill = 1, fillFrom = 'left' } = this.look
    if (fill >= 1) {
      this.object.texture = texture
      this.object.put(x, y, width, height)
      return
    }
    const isAcross = fillFrom === 'left' || fillFrom === 'right'
    const share = Math.max(0, fill)
    const w = isAcross ? share : 1
    const h = isAcross ? 1 : share
    const from = { x: fillFrom === 'right' ? 1 - w : 0, y: fillFrom === 'bottom' ? 1 - h : 0 }
    const { frame } = texture
    this.cropped ??= new Texture({ source: texture.source, dynamic: true })
    this.cropped.source = texture.source
    Object.assign(this.cropped.frame, { x: frame.x + from.x * frame.width, y: frame.y + from.y * frame.height })
    Object.assign(this.cropped.frame, { width: frame.width * w, height: frame.height * h })
    this.cropped.updateUvs()
    this.object.texture = this.cropped
    this.object.put(x + from.x * width, y + from.y * height, width * w, height * h)
    this.object.renderable = share > 0
  }

  destroy() {
    this.object.destroy()
    this.cropped?.destroy()
    if (this.look) pictures.release(this.look.art)
  }
}
