/** The picture hint of composing levels: how the parts of a character lie in the frame, each in its colour. */
import { drawing, group } from '../../art/scene.ts'
import type { Outline, Scene, Shape, Vec } from '../../engine/index.ts'
import { tile } from '../kit/scene/tiles.ts'
import { field } from './field.ts'
import { arrow, BLUE, GREEN, ORANGE } from './marks.ts'
import { signInParts } from './signs.ts'

export interface Composition {
  character: string
  size: number
  frame: readonly Shape[]
  /** The ink of each part: its middle, relative to the character's, and its outline, relative to the part's own middle. */
  parts: readonly (Vec & { outline: Outline })[]
}

const colours = [BLUE, ORANGE, GREEN]
const FRAME_X = -92
const SCALE = 0.42
const TILE = 112

export function composeTip({ character, size, frame, parts }: Composition): Scene {
  const whole = parts.map(({ x, y, outline }, i) => ({
    outline: outline.map(([px, py]) => [px + x, py + y] as const),
    colour: colours[i % colours.length]!,
  }))
  const height = (i: number) => ((parts.length - 1) / 2 - i) * 130
  return field({
    '#frame': drawing(frame, FRAME_X, 0, [0, 0], { scale: 1.05 }),
    '#whole': signInParts(
      character,
      FRAME_X,
      0,
      size * 1.05,
      whole.map(part => ({ ...part, outline: part.outline.map(([x, y]) => [x * 1.05, y * 1.05] as const) })),
    ),
    '#tiles': parts.map((_, i) => tile('', 206, height(i), [TILE, TILE])),
    '#parts': parts.map(({ x, y }, i) =>
      group(206, height(i) + 4, { scale: SCALE, children: { '#part': signInParts(character, -x, -y, size, [whole[i]!]) } }),
    ),
    '#arrows': parts.map((_, i) =>
      arrow(
        [
          [142, height(i)],
          [98, height(i) * 0.75],
        ],
        colours[i % colours.length]!,
      ),
    ),
  })
}
