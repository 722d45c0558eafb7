/** A level's hint as a picture. */
import { build, type Node, type Scene } from '../engine/index.ts'

/** A scene of any size, as large as the panel allows. */
export function showTip(parent: Node, scene: Scene, width = 540, height = 400) {
  build(scene, parent)
  const { box } = parent
  parent.scale = Math.min(1, width / box.width, height / box.height)
}
