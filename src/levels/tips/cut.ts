/** The picture hint of cutting levels: arrows where the knife goes. */
import { group } from '../../art/scene.ts'
import type { Outline, Scene } from '../../engine/index.ts'
import { between, FIELD, field } from './field.ts'
import { arrow } from './marks.ts'

type Point = Outline[number]

/** Arrows end at least this far from the field's edge. */
const MARGIN = 30

/** `middle`: where the picture's middle lies in the level, from which the hint counts the cuts. */
export function cutTip(picture: Scene, middle: Point, cuts: readonly Outline[]): Scene {
  const toField = ([x, y]: Point): Point => [clamp(x - middle[0], FIELD.width), clamp(y - middle[1], FIELD.height)]
  return field({
    '#picture': group(0, 0, { children: picture }),
    '#cuts': cuts.map(cut => arrow(cut.map(toField))),
  })
}

/** Cuts begin and end outside the picture, often also outside the field. */
const clamp = (value: number, size: number) => between(value, MARGIN - size / 2, size / 2 - MARGIN)
