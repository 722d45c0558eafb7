/** Draws snapshots: pictures that were taken of the scene at run time. */
import { CanvasSource, Texture } from 'pixi.js'
import type { Snapshot } from '../look.ts'
import type { Node } from '../node.ts'
import type { Drawing } from './drawing.ts'
import { PlacedSprite } from './placed.ts'

/** How many nodes show each snapshot: the last one destroys it. */
const users = new Map<Texture, number>()

export class SnapshotDrawing implements Drawing<Snapshot> {
  readonly object = new PlacedSprite()
  tick: (() => boolean) | null = null
  private texture: Texture | null = null
  private image: unknown = null

  show(look: Snapshot, node: Node) {
    const isNew = look.image !== this.image
    this.image = look.image
    const texture = isNew ? this.textureOf(look.image) : this.texture
    if (texture !== this.texture) this.replace(texture)
    const { x, y, width, height } = node.ownBox
    this.object.tint = node.tint
    this.object.put(x, -(y + height), width, height)
  }

  private replace(texture: Texture | null) {
    if (texture) users.set(texture, (users.get(texture) ?? 0) + 1)
    this.object.texture = texture ?? Texture.EMPTY
    this.release()
    this.texture = texture
  }

  /** A canvas does not report when something was drawn on it: so it is uploaded again every frame. */
  private textureOf(image: unknown) {
    this.tick = null
    if (!image || image instanceof Texture) return image as Texture | null
    const source = new CanvasSource({ resource: image as HTMLCanvasElement })
    this.tick = () => {
      source.update()
      return true
    }
    return new Texture({ source })
  }

  private release() {
    if (!this.texture) return
    const others = users.get(this.texture)! - 1
    users.set(this.texture, others)
    if (others > 0) return
    users.delete(this.texture)
    this.texture.destroy(true)
  }

  destroy() {
    this.object.destroy()
    this.release()
  }
}
