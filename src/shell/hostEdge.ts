/** Some hosts lay buttons of their own over the game's left edge. What stands there moves aside, and is a little smaller. */
import type { Node } from '../engine/index.ts'
import { atEdges, type Margins } from '../engine/ui/edges.ts'
import { fw } from '../framework/index.ts'

export function besideHost(node: Node) {
  if (fw.can('coverLeftEdge')) node.set({ x: 52 + node.x * 0.86, scale: node.scaleX * 0.86 })
}

/** `atEdges` for what stands at the left edge, or in one line with that. */
export const atLeftEdge = (margins: Margins) => (node: Node) => {
  besideHost(node)
  atEdges(margins)(node)
}
