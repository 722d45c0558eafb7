/** Small pictures of scenes that stand on no stage, drawn once instead of in every frame. */
import { Matrix, RenderTexture } from 'pixi.js'
import type { Snapshot } from '../look.ts'
import type { Node } from '../node.ts'
import { DisplayTree } from './displayTree.ts'
import { screen } from './drawing.ts'
import type { GameView } from './gameView.ts'
import { canSmooth } from './renderer.ts'

/** Draws the area around the node's own point 0, 0, wherever the node stands. All its pictures must have loaded. */
export function takePhoto({ renderer, repaint }: GameView, of: Node, width: number, height: number): Snapshot {
  const { ratio } = screen
  const [wide, high] = [Math.round(width * ratio), Math.round(height * ratio)]
  const target = RenderTexture.create({ width: wide, height: high, antialias: canSmooth(renderer) })
  const mirror = new DisplayTree()
  of.at(0, 0)
  mirror.update(of, 0)
  const transform = new Matrix(ratio, 0, 0, ratio, wide / 2, high / 2)
  renderer.render({ container: mirror.root, target, transform, clear: true, clearColor: [0, 0, 0, 0] })
  repaint()
  mirror.forget(of)
  mirror.root.destroy()
  return { kind: 'snapshot', image: target }
}
