/** Characters on picture hints, with some of their parts in colour. */
import { group, text } from '../../art/scene.ts'
import type { Outline, Spec } from '../../engine/index.ts'

export const INK = '#4a3426'

export const sign = (character: string, x: number, y: number, size: number, colour: string = INK): Spec =>
  text(character, x, y, size, { colour, outlineWidth: 0 })

/** A part of a character: whatever lies within the outline, whose points count from the character's middle. */
export interface Part {
  outline: Outline
  colour: string
}

/** A character made of its parts, each in its own colour. */
export const signInParts = (character: string, x: number, y: number, size: number, parts: readonly Part[]): Spec =>
  group(x, y, {
    children: {
      '#parts': parts.map(({ outline, colour }) =>
        group(0, 0, { mask: { shapes: [{ outline }] }, children: { '#sign': sign(character, 0, 0, size, colour) } }),
      ),
    },
  })
