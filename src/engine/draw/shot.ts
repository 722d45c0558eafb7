/** Pictures of the scene itself. */
import { Matrix, RenderTexture, Texture } from 'pixi.js'
import type { Snapshot } from '../look.ts'
import type { Node } from '../node.ts'
import { type Drawing, screen } from './drawing.ts'
import type { GameView } from './gameView.ts'
import { Quad } from './quad.ts'

export function takeSnapshot({ stage, renderer, mirror }: GameView, width: number, height: number): Snapshot {
  const { ratio } = screen
  const target = RenderTexture.create({ width: Math.round(width * ratio), height: Math.round(height * ratio), antialias: true })
  const left = (stage.width - width) / 2
  const top = (stage.height + height) / 2
  mirror.draw(stage.top, 0)
  renderer.render({
    container: mirror.root,
    target,
    transform: new Matrix(ratio, 0, 0, ratio, -left * ratio, top * ratio),
    clear: true,
  })
  return { kind: 'snapshot', image: target }
}

const shown = new Map<Texture, number>()

export class Shot implements Drawing<Snapshot> {
  readonly object = new Quad()
  tick = null
  private texture: Texture | null = null

  show(look: Snapshot, node: Node) {
    const texture = look.image as Texture | null
    if (texture !== this.texture) {
      if (texture) shown.set(texture, (shown.get(texture) ?? 0) + 1)
      this.object.texture = texture ?? Texture.EMPTY
      this.leave()
      this.texture = texture
    }
    const { x, y, width, height } = node.ownBox
    this.object.tint = node.tint
    this.object.put(x, -(y + height), width, height)
  }

  private leave() {
    if (!this.texture) return
    const others = shown.get(this.texture)! - 1
    shown.set(this.texture, others)
    if (others > 0) return
    shown.delete(this.texture)
    this.texture.destroy(true)
  }

  free() {
    this.object.destroy()
    this.leave()
  }
}
