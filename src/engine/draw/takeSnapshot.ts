/** Takes snapshots: of the stage as it stands, or of nodes that stand on no stage. */
import { Matrix, RenderTexture, type WebGLRenderer } from 'pixi.js'
import type { Snapshot } from '../look.ts'
import type { Node } from '../node.ts'
import { DisplayTree } from './displayTree.ts'
import { screen } from './drawing.ts'
import type { GameView } from './gameView.ts'
import { canSmooth } from './renderer.ts'

/** In units of the stage. */
interface Size {
  width: number
  height: number
}

/** Takes the middle of the stage. */
export function takeSnapshot({ stage, renderer, display, repaint }: GameView, size: Size): Snapshot {
  const { pixelRatio: ratio } = screen
  const left = (stage.width - size.width) / 2
  const top = (stage.height + size.height) / 2
  const target = makeTarget(renderer, size)
  const transform = new Matrix(ratio, 0, 0, ratio, -left * ratio, top * ratio)
  display.update(stage.top, 0)
  renderer.render({ container: display.root, target, transform, clear: true })
  repaint()
  return { kind: 'snapshot', image: target }
}

/** Takes the area around the node's own point 0, 0, wherever the node stands. All its pictures must have loaded. */
export function takeSnapshotOf(node: Node, { renderer, repaint }: GameView, size: Size): Snapshot {
  const { pixelRatio: ratio } = screen
  const target = makeTarget(renderer, size)
  const transform = new Matrix(ratio, 0, 0, ratio, target.width / 2, target.height / 2)
  const display = new DisplayTree()
  node.at(0, 0)
  display.update(node, 0)
  renderer.render({ container: display.root, target, transform, clear: true, clearColor: [0, 0, 0, 0] })
  repaint()
  display.forget(node)
  display.root.destroy()
  return { kind: 'snapshot', image: target }
}

function makeTarget(renderer: WebGLRenderer, { width, height }: Size) {
  const { pixelRatio: ratio } = screen
  return RenderTexture.create({
    width: Math.round(width * ratio),
    height: Math.round(height * ratio),
    antialias: canSmooth(renderer),
  })
}
