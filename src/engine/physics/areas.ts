/** Areas on nodes, in the node's own space and counted from its anchor. */
import type { Outline, Vec } from '../geometry.ts'
import type { Node } from '../node.ts'

/** Boxes, circles and outlines as in `Shape`, so that shapes of drawings can be passed, too. */
export type Area =
  | { box: readonly [x: number, y: number, width: number, height: number] }
  | { circle: readonly [x: number, y: number, radius: number] }
  | { outline: Outline }

export const ownArea = (node: Node): Area => {
  const { x, y, width, height } = node.ownBox
  return { box: [x, y, width, height] }
}

export function corners(area: Exclude<Area, { circle: unknown }>): Vec[] {
  if ('outline' in area) return area.outline.map(([x, y]) => ({ x, y }))
  const [x, y, width, height] = area.box
  return [
    { x, y },
    { x: x + width, y },
    { x: x + width, y: y + height },
    { x, y: y + height },
  ]
}
