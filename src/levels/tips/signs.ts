/** Characters on hints, with some of their parts in colour. */
import { group, text } from '../../art/scene.ts'
import type { Outline, Spec } from '../../engine/index.ts'

export const INK = '#4a3426'

export const sign = (character: string, x: number, y: number, size: number, colour: string = INK): Spec =>
  text(character, x, y, size, { colour, outlineWidth: 0 })

/** A part of a character: what shows of it within the outline, around the character's middle. */
export interface Part {
  outline: Outline
  colour: string
}

/** Each part as if it had been cut out and laid back. */
export const signInParts = (character: string, x: number, y: number, size: number, parts: readonly Part[]): Spec =>
  group(x, y, {
    '#parts': parts.map(({ outline, colour }) =>
      group(0, 0, { '#sign': sign(character, 0, 0, size, colour) }, { mask: { shapes: [{ outline }] } }),
    ),
  })
