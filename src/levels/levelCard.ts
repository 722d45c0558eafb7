/** The card on which a level is played: paper and frame, and between them the window through which the level is seen. */
import { INK, PAPER } from '../art/palette.ts'
import { area, drawing } from '../art/scene.ts'
import type { Box, Node, Shape } from '../engine/index.ts'

/** From the middle of the screen. */
export const CARD = { x: -351, y: -495, width: 702, height: 790, round: 38 } as const
/** So far below it levels have their own middle. */
export const LOWER = 45
/** The card, as levels count. */
export const ROOM: Box = { ...CARD, y: CARD.y + LOWER }

const outline = (grow = 0): Shape => ({
  box: [CARD.x - grow, CARD.y - grow, CARD.width + 2 * grow, CARD.height + 2 * grow],
  round: CARD.round + grow,
})

/** Lies beneath the level; `nodeContainer` takes it. */
export const levelPaper = () => ({
  '#shadow': drawing([{ ...outline(2), fill: INK, opacity: 0.22 }], 0, -7, [0, 0]),
  '#paper': drawing([{ ...outline(), fill: PAPER }], 0, 0, [0, 0], { setUp: restUnderPopups }),
  nodeContainer: area(0, 0, 0, 0, { mask: { shapes: [outline()] } }),
})

export const levelFrame = () => drawing([{ ...outline(2), stroke: INK, width: 5 }], 0, 0, [0, 0])

/** Time stands still in the level while something lies over the whole card, such as a popup; the screen around it goes on. */
function restUnderPopups(paper: Node) {
  const corners = [
    { x: CARD.x + 60, y: CARD.y + 60 },
    { x: -CARD.x - 60, y: CARD.y + CARD.height - 60 },
  ]
  paper.attach({
    update() {
      const window = paper.parent!.child('nodeContainer')!
      const isCovered = corners.every(corner => {
        const owner = paper.stage!.hit(window.toWorld(corner))
        return !!owner && liesOver(owner, window)
      })
      for (const one of window.children) if (one.script) one.held = isCovered
    },
  })
}

/** Whether one is drawn over the other, and not inside it. */
function liesOver(node: Node, other: Node) {
  const [line, others] = [node, other].map(lineOf) as [Node[], Node[]]
  const fork = line.findIndex((one, i) => one !== others[i])
  if (fork < 1 || !others[fork]) return false
  const { drawn } = line[fork - 1]!
  return drawn.indexOf(line[fork]!) > drawn.indexOf(others[fork])
}

/** From the top of the tree down to the node. */
function lineOf(node: Node) {
  const line: Node[] = []
  for (let at: Node | null = node; at; at = at.parent) line.unshift(at)
  return line
}
