/** Shares the height of the stage among the parts of a screen, which stand one above the other. */
import type { Node } from '../node.ts'

export interface Part {
  /** The part's height on the shortest screen, with the space around the part. */
  height: number
  /** How much of a taller screen's extra height the part gets, as a weight; 0 if left out. */
  grow?: number
  /** The part grows no higher than this. */
  max?: number
}

/** Where a part stands, counted from the middle of the stage: `y` is its own middle. */
export interface Slot {
  y: number
  height: number
  top: number
  bottom: number
}

/** How high the stage is, and how much of its lower edge lies under an advertisement. */
export interface Heights {
  height: number
  bannerHeight: number
}

/** For `setUp`: calls `lay` with the heights of the stage whenever the node comes into sight, and when they change. */
export const followHeight = (lay: (node: Node, heights: Heights) => void) => (node: Node) => {
  const update = () => lay(node, node.stage!)
  node.attach({ onEnable: update, onResize: update })
}

/** For cards whose layout depends on their height: calls `lay` at first, and again whenever the height has changed. */
export function whenResized(node: Node, lay: (height: number) => void) {
  let height = -1
  const check = () => {
    if (node.height === height) return
    height = node.height
    lay(height)
  }
  node.attach({ onEnable: check, onResize: check, update: check })
}

/** Where a column begins and ends, counted from the middle of the stage; the stage's own edge if left out. */
export interface Ends {
  top?: number
  bottom?: number
  /** The column ends above an advertisement, as long as there is room for all parts. */
  aboveBanner?: boolean
}

/**
 * Parts from top to bottom: `column({ bar: { height: 134 }, cards: { height: 1100, grow: 1 }, buttons: { height: 100 } })`.
 * Height that no part can take is left between them: so the first keeps to the upper end and the last to the lower.
 */
export function column<Name extends string>(parts: { readonly [name in Name]: Part }, ends: Ends = {}) {
  const names = Object.keys(parts) as Name[]
  const list = names.map(name => parts[name]) as Part[]

  function at({ height: stageHeight, bannerHeight }: Heights) {
    let { top = stageHeight / 2 } = ends
    const room = top - (ends.bottom ?? -stageHeight / 2)
    const minHeight = sum(list.map(({ height }) => height))
    const whole = ends.aboveBanner ? Math.max(Math.min(minHeight, room), room - bannerHeight) : room
    const heights = share(list, whole)
    const gap = (whole - sum(heights)) / Math.max(1, names.length - 1)
    const slots = heights.map((height): Slot => {
      const slot = { y: top - height / 2, height, top, bottom: top - height }
      top -= height + gap
      return slot
    })
    return Object.fromEntries(names.map((name, i) => [name, slots[i]])) as Record<Name, Slot>
  }

  return {
    parts,
    at,
    /** `setUp: rows.place('title')` centres a node in its part, or calls `put`. Its parent must be in the stage's middle. */
    place: (name: Name, put: (node: Node, slot: Slot) => void = putInMiddle) =>
      followHeight((node, heights) => put(node, at(heights)[name])),
  }
}

const putInMiddle = (node: Node, { y }: Slot) => node.set({ y })
const sum = (numbers: readonly number[]) => numbers.reduce((all, one) => all + one, 0)

/** Each part grows by its share; what is too much for one goes to the others. */
function share(parts: readonly Part[], whole: number) {
  let heights = parts.map(({ height }) => height)
  for (;;) {
    const spare = whole - sum(heights)
    const takes = parts.map(({ grow = 0, max = Infinity }, i) => (heights[i]! < max ? grow : 0))
    const all = sum(takes)
    if (spare < 0.01 || all === 0) return heights
    heights = parts.map(({ max = Infinity }, i) => Math.min(max, heights[i]! + (spare * takes[i]!) / all))
  }
}
