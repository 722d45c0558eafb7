/** The picture hint of cutting levels: arrows where the knife goes. */
import { group } from '../../art/scene.ts'
import type { Outline, Scene } from '../../engine/index.ts'
import { between, FIELD, field } from './field.ts'
import { arrow } from './marks.ts'

/** Cuts begin and end outside the picture: they are clipped to the field. */
const reach = (at: number, size: number) => between(at, 30 - size / 2, size / 2 - 30)

export const cutTip = (picture: Scene, [left, up]: readonly [x: number, y: number], cuts: readonly Outline[]): Scene =>
  field({
    '#picture': group(0, 0, picture),
    '#cuts': cuts.map(cut => arrow(cut.map(([x, y]) => [reach(x - left, FIELD.width), reach(y - up, FIELD.height)] as const))),
  })
