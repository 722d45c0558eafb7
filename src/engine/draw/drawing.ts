/** A drawing: the PixiJS objects that show the look of one node. */
import type { Container } from 'pixi.js'
import type { Look } from '../look.ts'
import type { Node } from '../node.ts'

export interface Drawing<L extends Look = Look> {
  readonly object: Container
  /** Called when the look or the node's box has changed. */
  show(look: L, node: Node): void
  /** Called every frame while not null: for what moves by itself or waits for a picture. Returns whether it has changed. */
  tick: ((seconds: number) => boolean) | null
  /** Called when the node comes back into sight, after it or a node around it was hidden. */
  appear?(): void
  /** The drawing's own opacity, from 0 to 1, while a late picture fades in. */
  alpha?: number
  destroy(): void
}

export const screen = {
  /** Device pixels in one unit of the stage. */
  pixelRatio: 1,
  /** How many fonts have loaded since the start. */
  loadedFonts: 0,
}

/** The game's own fonts, once loaded, in the order in which a character is looked for. The device's font is the fallback. */
export const fontFamilies: string[] = []
