/** An arrow that turns the pages of a list: bright while there is a page on its side, pale at the end. */
import { buttons } from '../art/palette.ts'
import { roundButton } from '../art/ui/index.ts'
import type { Node, NodeOptions, Spec } from '../engine/index.ts'

export function pageArrow(side: 'left' | 'right', x: number, options: NodeOptions): Spec {
  const pale = roundButton(side, x, 0, { ...options, colour: '#cbbba4' })
  const bright = roundButton(side, x, 0, { colour: buttons.ribbon }).look!
  return { ...pale, options: { ...pale.options, frames: [bright] } }
}

export const showPageArrow = (arrow: Node, hasPage: boolean) => arrow.frame(hasPage ? 1 : 0)
