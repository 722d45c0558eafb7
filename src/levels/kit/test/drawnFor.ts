/** Rules often aim at an unseen zone; a player aims at the drawn thing that it stands for. */
import { type Box, type Node, sharedArea } from '../../../engine/index.ts'
import { isBackdrop } from '../scene/looks.ts'
import { isBubble } from '../scene/speech.ts'

/** How much of the smaller one, zone or thing, must lie on the other, for the zone to stand for the thing. */
const SAME = 0.6

/** The drawn thing that a player aims at; none for a bare place, such as the floor, and for what is not to be seen yet. */
export function drawnFor(root: Node, goal: Node): Node | undefined {
  if (!goal.activeInTree || goal.opacity < 150) return undefined
  if (goal.look) return goal
  const zone = goal.box
  const fits = (node: Node) => sharedArea(node.box, zone) / Math.min(size(node.box), size(zone))
  const likeness = (node: Node) => sharedArea(node.box, zone) / Math.max(size(node.box), size(zone))
  return things(root)
    .filter(node => fits(node) > SAME)
    .sort((a, b) => likeness(b) - likeness(a))[0]
}

function things(node: Node): Node[] {
  if (!node.active || !node.visible || node.opacity < 150) return []
  const isThing = node.look?.kind === 'picture' && !isBackdrop(node) && !isBubble(node)
  return [...(isThing ? [node] : []), ...node.children.flatMap(things)]
}

const size = ({ width, height }: Box) => Math.max(1, width * height)
