/** What shows one look of one node. */
import type { Container } from 'pixi.js'
import type { Look } from '../look.ts'
import type { Node } from '../node.ts'

export interface Drawing<L extends Look = Look> {
  readonly object: Container
  /** The look or the node's box is new. */
  show(look: L, node: Node): void
  /** Every frame, while it is not null: for what moves by itself or waits for a picture. Tells whether it looks different now. */
  tick: ((seconds: number) => boolean) | null
  /** Its node was hidden and is back. */
  appear?(): void
  /** Its own share of opacity, while it fades in. */
  alpha?: number
  free(): void
}

/** `ratio`: pixels that a unit of the stage takes on the screen. `fonts`: how often a font has come since the start. */
export const screen = { ratio: 1, fonts: 0 }

/** The game's own, once they are there. Asked for a character in this order, and after them the device's font. */
export const fontFamilies: string[] = []
