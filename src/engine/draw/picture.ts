/** Draws looks that are pictures, which are loaded by their names. */
import { Texture } from 'pixi.js'
import type { Picture } from '../look.ts'
import type { Node } from '../node.ts'
import { type Item, pictures, RETRY_PAUSE } from '../resources.ts'
import type { Drawing } from './drawing.ts'
import { PlacedSprite } from './placed.ts'

/** Seconds in which a late picture fades in. */
const FADE = 0.15

export class PictureDrawing implements Drawing<Picture> {
  readonly object = new PlacedSprite()
  tick: ((seconds: number) => boolean) | null = null
  alpha = 1
  private look: Picture | null = null
  private item: Item<unknown> | null = null
  /** Where the whole picture would stand; y runs down. */
  private area = { x: 0, y: 0, width: 0, height: 0 }
  /** The texture of a picture that is shown in part. */
  private cropped: Texture | null = null
  private sinceFailure = 0

  show(look: Picture, node: Node) {
    if (look.art !== this.look?.art) this.load(look.art)
    this.look = look
    this.object.tint = node.tint
    const box = node.ownBox
    const [x, y, width, height] = look.extent ?? [0, 0, 1, 1]
    this.area = {
      x: box.x + x * box.width,
      y: -(box.y + (y + height) * box.height),
      width: width * box.width,
      height: height * box.height,
    }
    this.draw()
  }

  private load(art: string) {
    const old = this.look?.art
    this.item = pictures.use(art)
    if (old !== undefined) pictures.release(old)
    const isThere = this.item.asset !== undefined
    this.object.renderable = isThere
    this.tick = isThere ? null : this.wait
    // Ends the fade-in of the picture that was shown before.
    this.alpha = 1
  }

  /** A picture that loads late fades in; one that was loaded before shows at once. */
  private wait = (seconds: number) => {
    if (this.item?.asset === undefined) {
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
    pictures.tryAgain(this.look.art)
  }

  private fadeIn = (seconds: number) => {
    this.alpha = Math.min(1, this.alpha + seconds / FADE)
    if (this.alpha === 1) this.tick = null
    return true
  }

  private draw() {
    const texture = this.item?.asset as Texture | undefined
    if (!texture || !this.look) return
    const { fill = 1 } = this.look
    if (fill < 1) {
      this.drawPart(texture, Math.max(0, fill), this.look.fillFrom)
      return
    }
    const { x, y, width, height } = this.area
    this.object.texture = texture
    this.object.renderable = true
    this.object.put(x, y, width, height)
  }

  /** Crops the picture to its visible share. */
  private drawPart({ source, frame }: Texture, fill: number, fillFrom: Picture['fillFrom'] = 'left') {
    const isAcross = fillFrom === 'left' || fillFrom === 'right'
    const [width, height] = isAcross ? [fill, 1] : [1, fill]
    const [x, y] = [fillFrom === 'right' ? 1 - width : 0, fillFrom === 'bottom' ? 1 - height : 0]
    this.cropped ??= new Texture({ source, dynamic: true })
    this.cropped.source = source
    Object.assign(this.cropped.frame, {
      x: frame.x + x * frame.width,
      y: frame.y + y * frame.height,
      width: frame.width * width,
      height: frame.height * height,
    })
    this.cropped.updateUvs()
    this.object.texture = this.cropped
    const { area } = this
    this.object.put(area.x + x * area.width, area.y + y * area.height, width * area.width, height * area.height)
    this.object.renderable = fill > 0
  }

  destroy() {
    this.object.destroy()
    this.cropped?.destroy()
    if (this.look) pictures.release(this.look.art)
  }
}
