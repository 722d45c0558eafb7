/** Shows a level's hint as a picture. */
import { build, type Node, type Scene } from '../engine/index.ts'
import { FIELD } from './tips/field.ts'

/** Builds the picture hint and scales it to `width`: as wide as the hint panel allows. */
export function showTip(parent: Node, tip: () => Scene, width = 540) {
  build(tip(), parent)
  parent.scale = width / FIELD.width
}
