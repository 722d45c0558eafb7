/** What the level host shows: the four in the race, the chapter's dots, the card with the level, and help that is offered. */
import { DIM, INK, PAPER } from '../../art/palette.ts'
import { area, box, pic, text } from '../../art/scene.ts'
import { button, heartbeat, spinner } from '../../art/ui/index.ts'
import type { Node } from '../../engine/index.ts'
import { CARD, levelFrame, levelPaper } from '../../levels/levelCard.ts'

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
  ...levelPaper(),
  labelLoading: text('加载中...', 0, middle - 60, 40, { hidden: true }, { '#spinner': spinner(0, 110) }),
  '#frame': levelFrame(),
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
  nodeGetAnswer: button('查看答案', 20, CARD.y + 4, {
    ...{ colour: 'video', width: 210, height: 64, size: 32, round: 32, hidden: true },
    setUp: node => void node.run(heartbeat),
  }),
  nodeDebugShake: button('摇晃', -290, CARD.y + 50, { width: 100, height: 60, size: 28, hidden: true }),
  labelDebug: text('', -290, CARD.y + 110, 30, { hidden: true }),
}
