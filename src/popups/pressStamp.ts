/** Stamps a mark that says "done": it comes down from above, `from` times as large, and thumps when it lands. */
import { stampIn } from '../art/ui/index.ts'
import { call, type Node } from '../engine/index.ts'
import { AudioManager } from '../framework/index.ts'

export const pressStamp = (node: Node, from?: number) =>
  stampIn(
    node,
    from,
    call(() => AudioManager.PlayEffect('a_box')),
  )
