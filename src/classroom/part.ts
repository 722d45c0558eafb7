/** Pieces of the classroom's screens. Each has names of its own, since names repeat between them, and is built into a holder. */
import { PAPER } from '../art/palette.ts'
import { area, box, group } from '../art/scene.ts'
import { sheet } from '../art/ui/index.ts'
import { artOf, build, moveTo, type Node, type NodesOf, type Scene } from '../engine/index.ts'
import type { baseComponent } from '../shell/baseComponent.ts'

export interface Part {
  art: readonly string[]
  /** It hears events as long as the view exists. */
  open(holder: Node, v: baseComponent): void
}

export const part = <const N>(nodes: N, follow: (v: baseComponent, n: NodesOf<N>, holder: Node) => void): Part => ({
  art: [...artOf(nodes as Scene)],
  open: (holder, v) => follow(v, build(nodes, holder), holder),
})

const LOWEST_SCREEN = 1334
/** Moves a node by this share of what a screen has more height than the lowest; half of it leads down to the lower edge. */
export const spread = (share: number) => (node: Node) => {
  const home = node.y
  const stand = () => {
    if (node.stage) node.y = home + share * (node.stage.height - LOWEST_SCREEN)
  }
  node.attach({ onEnable: stand, update: stand })
}
export const withEdge = spread(-0.5)
/** On high screens the board goes up and the front row down. */
export const withBoard = spread(0.35)
export const withFrontRow = spread(-0.35)

/** A sheet that rises from the lower edge to this height; `rise(n.sheet, height)` whenever it is shown. */
export const risingSheet = <const K>(height: number, kids: K) =>
  group(0, height - 667, { imgBg: sheet(0, kids) }, { setUp: withEdge })

/** The frame of a question's picture; the picture goes into `imgPicture`. */
export const pictureFrame = (y: number) =>
  box(0, y, 604, 380, { fill: PAPER, line: '#f0dfba', lineWidth: 6, round: 24 }, { imgPicture: area(0, 0, 580, 356) })

export function rise(sheet: Node, height: number) {
  sheet.stop()
  sheet.y = -height
  sheet.run(moveTo(0, 0, 0.3))
}
