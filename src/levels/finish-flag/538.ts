import {
  bubble,
  drawing,
  edgeAt,
  FinishFlag,
  leadsTo,
  level,
  person,
  pic,
  place,
  points,
  type Shape,
  v,
  wantsPull,
  wordsOf,
} from '../kit/index.ts'
import { LEVEL_CARD } from '../levelCard.ts'

/** The card, in the level's coordinates: half its width and height, and the height of its middle. */
const HALF_WIDTH = LEVEL_CARD.width / 2
const HALF_HEIGHT = LEVEL_CARD.height / 2
const MIDDLE = LEVEL_CARD.y + HALF_HEIGHT

/** Cutting marks along the card's edge. */
const dashes = Array.from(
  { length: 17 },
  (_, i): Shape => ({ line: points(`340,${180 - i * 37} 340,${160 - i * 37}`), stroke: '#b9743a', width: 5 }),
)

export default level(
  538,
  FinishFlag,
  {
    title: '变出一个扇形。',
    cropped: true,
    nodes: {
      paper: place('plain-yellow'),
      bagArray: [
        drawing([{ outline: points('-95,-80 95,-80 0,90'), fill: '#61b8f0' }], -190, 60, [190, 170]),
        drawing([{ circle: [0, 0, 105], fill: '#f2625a' }], 30, -110, [210, 210]),
        drawing([{ box: [-80, -80, 160, 160], round: 8, fill: '#6cc75f' }], 205, 80, [160, 160]),
      ],
      cut: drawing(dashes, 0, 0, [0, 0]),
      '#scissors': pic('scissors', 318, 225, 56, { angle: 180 }),
      teacher: person('lin', { pose: 'hips' }, -210, -265, 290, { frames: [{ pose: 'raise', face: 'laugh' }] }),
      says: bubble('画面外面看不见', 35, -330, { tail: 'left', size: 28, wrong: '扇不出风呀！' }),
    },
    hint: '画面的边就是剪刀：放到边上，外面的一半就没了。',
    answer: '把红色的圆拖到画面边上，只露出一半，就是扇形。',
    caption: '另一半扇形，在隔壁同学手机里。',
    solve: (f, n) => f.drag(n.bagArray[1], [349, -110], [356, -110]),
    fail: (f, n) => f.tap(n.bagArray[0]),
  },
  (l, n) => {
    leadsTo(l, l.root.part('#scissors'), n.bagArray[1])
    const [, circle, square] = n.bagArray
    // What is left of the circle lies over the square, not behind it.
    square.order = circle.order
    l.rightPause = 1.5
    /** How far the circle's middle lies beyond the nearest side, and beyond the upper or lower edge; negative inside the card. */
    const beyond = () => ({ side: Math.abs(circle.x) - HALF_WIDTH, edge: Math.abs(circle.y - MIDDLE) - HALF_HEIGHT })
    /** True once the circle's middle is at most `slack` inside the card's edge; at 0, half of it is outside. */
    const isCut = (slack: number) => Math.max(beyond().side, beyond().edge) > -slack
    const cut = () => {
      const { side, edge } = beyond()
      if (edge > side) circle.y = MIDDLE + HALF_HEIGHT * Math.sign(circle.y - MIDDLE)
      else circle.x = HALF_WIDTH * Math.sign(circle.x)
      l.solve()
    }
    wantsPull(l, circle)
    for (const shape of n.bagArray) {
      l.drag(shape, {
        top: true,
        bounds: null,
        move(touch) {
          if (shape !== circle || l.isEnd) return
          if (isCut(6) || edgeAt(touch)) cut()
        },
        drop({ tapped, to }) {
          if (shape === circle) return !tapped && isCut(75) && cut()
          if (tapped && shape.draws(to)) l.wrongOn(shape)
          l.goHome(shape, 0.2)
        },
      })
    }
    l.onRight = () => {
      l.sound('cut')
      n.teacher.frame(1)
      wordsOf(n.says).text = '机灵！'
      l.playRightAction(l.root, v(25, -180))
    }
  },
)
