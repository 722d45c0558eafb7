/** What one sees at a point, and whether it is the thing that gets the touch. */
import type { Box, Node, Vec } from '../../../engine/index.ts'
import { isBubble } from '../scene/speech.ts'

/** Fainter things are no obstacle to the eye. */
const FAINT = 150

export const isDrawn = (node: Node, p: Vec) => node.draws(p)

export const isPlace = ({ look }: Node) => look?.kind === 'picture' && look.art.startsWith('place/')

/** What lies over the target where the finger came down: whoever tapped there meant that. */
export function coverAt(root: Node, target: Node, point: Vec): Node | null {
  if (isPlace(target)) return null
  let cover: Node | null = null
  /** True: the search is over. */
  const visit = (node: Node, outer: Vec, opacity: number): boolean => {
    if (node === target) return true
    const seen = (opacity * node.opacity) / 255
    const p = node.fromParent(outer)
    if (!node.active || !node.visible || seen < FAINT || !p || !node.maskHolds(p)) return false
    for (const child of [...node.drawn].reverse()) if (visit(child, p, seen)) return true
    if (isAround(node, target) || !covers(node, target) || !isDrawn(node, p)) return false
    cover = node
    return true
  }
  visit(root, root.parent?.fromWorld(point) ?? point, 255)
  return cover
}

/**
 * Loose words cover nothing; what lies on the target with more than half of itself belongs to it, as a veil does. An unseen zone stands for
 * what is drawn there.
 */
function covers(node: Node, target: Node) {
  if (isBubble(node)) return true
  if (!target.look || !node.look || node.look.kind === 'text' || isPlace(node)) return false
  return !lies(node, target)
}

/** With at least half of itself. */
export const lies = ({ box }: Node, on: Node) => common(box, on.box) >= (box.width * box.height) / 2

function common(a: Box, b: Box) {
  const width = Math.min(a.x + a.width, b.x + b.width) - Math.max(a.x, b.x)
  const height = Math.min(a.y + a.height, b.y + b.height) - Math.max(a.y, b.y)
  return Math.max(0, width) * Math.max(0, height)
}

export function isAround(node: Node, target: Node) {
  for (let at: Node | null = target; at; at = at.parent) if (at === node) return true
  return false
}
