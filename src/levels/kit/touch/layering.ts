/** Puts things that are let go on top of what is there: beneath it nobody would find them. */
import { boxMiddle, type Node } from '../../../engine/index.ts'
import { coverAt, thingUnder } from '../judge/sight.ts'
import type { Level } from '../level.ts'
import { isBubble } from '../scene/speech.ts'

/** What lies under the thing's middle; `carrier` is what moves in its place. */
export const thingBelow = ({ root }: Level, thing: Node, carrier: Node) => thingUnder(root, boxMiddle(thing.box), carrier)

export function raiseOverBubble({ root }: Level, thing: Node, carrier: Node) {
  const cover = coverAt(root, thing, boxMiddle(thing.box))
  if (cover && isBubble(cover) && cover.parent === carrier.parent) carrier.order = cover.order
}

/** Raises a thing that stays where it was put over what lies there, but for buttons and what it lay on before. */
export function raiseOverThing(l: Level, thing: Node, carrier: Node, before?: Node) {
  if (!carrier.activeInTree || l.isOnWayHome(carrier)) return
  const below = thingBelow(l, thing, carrier)
  if (!below || below === before || below.canClick || below.parent !== carrier.parent) return
  if (below.order > carrier.order) carrier.order = below.order
}
