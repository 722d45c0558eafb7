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

/** Keeps a node so far above the screen's lower edge, however high the screen is. */
export const aboveEdge = (height: number) => (node: Node) => {
  const stand = () => {
    if (node.stage) node.y = height - node.stage.height / 2
  }
  node.attach({ onEnable: stand, update: stand })
}

/** A sheet that rises from the lower edge to this height; `rise(n.sheet, height)` whenever it is shown. */
export const risingSheet = <const K>(height: number, kids: K) =>
  group(0, height - 667, { imgBg: sheet(0, kids) }, { setUp: aboveEdge(height) })

/** The frame of a question's picture; the picture goes into `imgPicture`. */
export const pictureFrame = (y: number) =>
  box(0, y, 604, 380, { fill: PAPER, line: '#f0dfba', lineWidth: 6, round: 24 }, { imgPicture: area(0, 0, 580, 356) })

export function rise(sheet: Node, height: number) {
  sheet.stop()
  sheet.y = -height
  sheet.run(moveTo(0, 0, 0.3))
}
