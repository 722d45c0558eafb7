/** The card on which a level is played: paper and frame, and between them the window through which the level is seen. */
import { INK, PAPER } from '../art/palette.ts'
import { area, drawing } from '../art/scene.ts'
import type { Shape } from '../engine/index.ts'

/** From the middle of the screen. */
export const CARD = { x: -351, y: -495, width: 702, height: 790, round: 38 } as const

const outline = (grow = 0): Shape => ({
  box: [CARD.x - grow, CARD.y - grow, CARD.width + 2 * grow, CARD.height + 2 * grow],
  round: CARD.round + grow,
})

/** Lies beneath the level; `nodeContainer` takes it. */
export const levelPaper = () => ({
  '#shadow': drawing([{ ...outline(2), fill: INK, opacity: 0.22 }], 0, -7, [0, 0]),
  '#paper': drawing([{ ...outline(), fill: PAPER }], 0, 0, [0, 0]),
  nodeContainer: area(0, 0, 0, 0, { mask: { shapes: [outline()] } }),
})

export const levelFrame = () => drawing([{ ...outline(2), stroke: INK, width: 5 }], 0, 0, [0, 0])
