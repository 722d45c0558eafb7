/** What the level host shows: the four in the race, the chapter's dots, the card with the level, and help that is offered. */
import { DIM, INK, PAPER } from '../../art/palette.ts'
import { area, box, drawing, pic, text } from '../../art/scene.ts'
import { button, heartbeat, spinner } from '../../art/ui/index.ts'
import type { Node, Shape } from '../../engine/index.ts'

/** The level's card, from the middle of the screen. */
export const CARD = { x: -351, y: -495, width: 702, height: 790, round: 38 } as const
const outline = (grow = 0): Shape => ({
  box: [CARD.x - grow, CARD.y - grow, CARD.width + 2 * grow, CARD.height + 2 * grow],
  round: CARD.round + grow,
})
const middle = CARD.y + CARD.height / 2
/** Of the race above the card; long screens leave more room around it. */
const RACE_Y = 432

const share = (node: Node) =>
  node.attach({
    update() {
      node.y = RACE_Y + (node.stage!.height - 1334) / 4
    },
  })

export const hostScene = {
  '#shadow': drawing([{ ...outline(2), fill: INK, opacity: 0.22 }], 0, -7, [0, 0]),
  '#paper': drawing([{ ...outline(), fill: PAPER }], 0, 0, [0, 0]),
  nodeContainer: area(0, 0, 0, 0, { mask: { shapes: [outline()] } }),
  labelLoading: text('加载中...', 0, middle - 60, 40, { hidden: true }, { '#spinner': spinner(0, 110) }),
  '#frame': drawing([{ ...outline(2), stroke: INK, width: 5 }], 0, 0, [0, 0]),
  nodeTouchMask: box(
    0,
    middle,
    CARD.width,
    CARD.height,
    { fill: `${DIM}a8`, round: CARD.round, hidden: true },
    {
      '#heart': pic('broken-heart', 0, 40, 200, { setUp: node => void node.run(heartbeat) }),
      '#words': text('爱心不足', 0, -110, 52),
    },
  ),
  nodeScreen: area(0, RACE_Y, 0, 0, { setUp: share }),
  nodeLevelStatus: box(0, CARD.y + CARD.height + 2, 300, 52, { fill: PAPER, line: INK, round: 26 }),
  /** On the card's edge, so that it hides nothing of the level. */
  nodeGetAnswer: button('查看答案', 20, CARD.y + 4, ['getAnswerHandle'], {
    ...{ colour: 'video', width: 210, height: 64, size: 32, round: 32, hidden: true },
    setUp: node => void node.run(heartbeat),
  }),
  nodeDebugShake: button('摇晃', -290, CARD.y + 50, ['shake'], { width: 100, height: 60, size: 28, hidden: true }),
  labelDebug: text('', -290, CARD.y + 110, 30, { hidden: true }),
}
