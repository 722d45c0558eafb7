/** The play screen's scene: the four racers' cards, the dots for the chapter's levels, the level itself, and an offer of help. */
import { INK, PAPER } from '../../art/palette.ts'
import { area, box, group, pic, text } from '../../art/scene.ts'
import { button, heartbeat } from '../../art/ui/index.ts'
import { CARD, type FollowFloor, levelFrame, levelPaper, levelVeil } from '../../levels/levelCard.ts'
import { loadingPage } from './loadingPage.ts'
import { aboveLevel, belowLevel } from './playRows.ts'

const middle = CARD.y + CARD.height / 2
const floor: FollowFloor = tell => belowLevel.place('floor', (node, { height }) => tell(node, height))
const onFloorEdge = belowLevel.place('floor', (node, { bottom }) => node.set({ y: bottom + 4 }))

/** The background of the dots that show the progress in the chapter, on the upper edge of the level's card. */
export const dotsGround = (width: number) => box(0, CARD.y + CARD.height + 6, width, 54, { fill: PAPER, line: INK, round: 27 })

export const hostScene = {
  ...levelPaper(floor),
  ...loadingPage(floor),
  '#frame': levelFrame(floor),
  nodeTouchMask: group(0, middle, {
    hidden: true,
    children: {
      '#veil': { ...levelVeil(floor), y: -middle },
      nodeAround: area(0, 0, CARD.width, CARD.height, {
        setUp: floor((node, below) => {
          node.height = CARD.height + below
          node.anchorY = (CARD.height / 2 + below) / node.height
        }),
      }),
      '#heart': pic('broken-heart', 0, 80, 200, { setUp: node => void node.run(heartbeat) }),
      '#words': text('爱心不足', 0, -68, 52),
      nodeMore: button('补充爱心', 0, -186, { width: 316, height: 116, size: 48 }),
    },
  }),
  nodeScreen: area(0, 0, 0, 0, { setUp: aboveLevel.place('race') }),
  nodeLevelStatus: dotsGround(360),
  /** On the card's edge, so that it hides nothing of the level. */
  nodeGetAnswer: button('查看答案', 20, 0, {
    colour: 'video',
    width: 210,
    height: 64,
    size: 32,
    round: 32,
    hidden: true,
    setUp(node) {
      node.run(heartbeat)
      onFloorEdge(node)
    },
  }),
  nodeDebugShake: button('摇晃', -290, CARD.y + 50, { width: 100, height: 60, size: 28, hidden: true }),
  labelDebug: text('', -290, CARD.y + 110, 30, { hidden: true }),
}
