/** What an eye tells apart in a scene: things that a finger could take hold of, and bare ground. */
import type { Node, Vec } from '../../../engine/index.ts'
import { isDrawn, isPlace } from '../judge/cover.ts'

/** Fainter things are not to be taken. */
const FAINT = 150
/** What is wider is scenery. */
const WIDEST = 300

/** The things at a world point, the topmost first; none on bare ground. */
export function thingsAt(root: Node, point: Vec): Node[] {
  const things: Node[] = []
  const visit = (node: Node, outer: Vec, opacity: number) => {
    const seen = (opacity * node.opacity) / 255
    const p = node.fromParent(outer)
    if (!node.active || !node.visible || seen < FAINT || !p || !node.maskHolds(p)) return
    for (const child of [...node.drawn].reverse()) visit(child, p, seen)
    if (isThing(node) && isDrawn(node, p)) things.push(node)
  }
  visit(root, root.parent?.fromWorld(point) ?? point, 255)
  return things
}

/** All of them, hidden behind each other or not. */
export function thingsIn(node: Node): Node[] {
  if (!node.active || !node.visible || node.opacity < FAINT) return []
  return [...(isThing(node) ? [node] : []), ...node.children.flatMap(thingsIn)]
}

const isThing = (node: Node) => !!node.look && !isSign(node) && !isPlace(node) && node.box.width > 0 && node.box.width <= WIDEST

/** Words, marks and the hand that shows a gesture are no things. */
const isSign = ({ look }: Node) =>
  look?.kind === 'text' ||
  (look?.kind === 'picture' && ['right-mark', 'wrong-mark', 'guide-hand'].includes(look.art.replace(/^.*\//, '')))
