import {
  area,
  bubble,
  drawing,
  jumpTo,
  level,
  moveTo,
  OptionFlag,
  type Outline,
  par,
  pic,
  place,
  points,
  type Shape,
  scaleTo,
  starBurst,
  v,
} from '../kit/index.ts'
import { regular, shapeFace } from '../kit/puzzles/shapeFriends.ts'
import { glimpse } from '../tips/field.ts'

const [WIDE, HIGH] = [200, 76]

const body: Shape = { box: [-WIDE / 2, -40, WIDE, 80], fill: '#ffc93c' }
const roof: Outline = [
  [-WIDE / 2, -HIGH / 2],
  [0, HIGH / 2],
  [WIDE / 2, -HIGH / 2],
]

export default level(
  228,
  OptionFlag,
  {
    title: '拼出一个五边形！',
    nodes: {
      ground: place('meadow', { ground: -40 }),
      btn3: drawing([{ circle: [0, 0, 66], fill: '#4fa9d8' }, ...shapeFace()], -235, 40, [132, 132]),
      btn4: drawing(
        [{ outline: regular(10, 76, 38), fill: '#ff8a3d', stroke: '#ff8a3d', width: 12 }, ...shapeFace(2)],
        235,
        30,
        [152, 152],
      ),
      btn5: drawing(
        [
          { path: 'M0 58C-90 0-74-62-34-62-12-62 0-44 0-36 0-44 12-62 34-62 74-62 90 0 0 58Z', fill: '#f58fa6' },
          ...shapeFace(12),
        ],
        -20,
        -345,
        [140, 120],
      ),
      btn2: drawing([{ outline: roof, fill: '#f2625a' }, ...shapeFace(-12)], 0, 90, [WIDE, HIGH], {
        children: { actionNode: area(0, -HIGH / 2, 120, 70) },
      }),
      btn1: drawing([body, ...shapeFace(2)], 210, -310, [WIDE, 80], {
        frames: [{ kind: 'shapes', shapes: [body, { path: 'M-34 40V-2a34 34 0 0 1 68 0V40Z', fill: '#8f5a2c' }] }],
        children: { '#edge': area(0, 40, 120, 70) },
      }),
      cat: pic('cat', -230, -300, 130),
      wish: bubble('想要个新家……', -210, -185, { size: 30, wrong: '这怎么住呀？' }),
      shine: starBurst(0, 50),
    },
    tip: nodes => glimpse(nodes, [0, -125, 690, 570], [{ arrow: points('200,-260 30,-20') }]),
    hint: '三角形加四边形，小猫都知道像什么。',
    answer: '把黄色的长方形拖到红色三角形下面，拼成一座小房子。',
    caption: '五条边，刚好住下一只猫。',
    checks: { alsoSolves: n => [n.btn2] },
    solve(f, n) {
      if (Math.hypot(n.btn2.x, n.btn2.y - 90) > 40) f.drag(n.btn2, [0, 90])
      f.drag(n.btn1, [0, 12])
    },
    fail: (f, n) => f.tap(n.btn3),
  },
  (l, n) => {
    const { btn1, btn2, btn3, btn4, btn5, cat } = n
    const [edge] = btn1.children
    l.tapFree(btn1)
    l.drag([btn1, btn2, btn3, btn4, btn5], {
      drop({ tapped, touch }) {
        if (tapped) l.playWrongAction(l.root, l.root.fromWorld(touch))
        // Once the roof was moved, a tap on it is a grip that slipped.
        else if (touch.target.isIn(btn2)) l.tapFree(btn2)
      },
    })
    l.belongsTo(btn1, btn2)
    l.each(() => {
      if (l.isEnd || !edge!.meets(n.actionNode)) return
      l.isEnd = true
      l.clickMusic()
      const { x, y } = btn2
      btn1.run(moveTo(x, y - 78, 0.3))
      l.at({
        0.3() {
          btn1.frame(1)
          n.wish.active = false
          n.shine.at(x, y - 40)
          n.shine.active = true
          l.sound('cat')
          cat.run(par(jumpTo(x, y - 88, 0.4, { height: 60 }), scaleTo(0.5, 0.4)))
        },
        0.9: () => l.playRightAction(l.root, v(x, y - 190)),
      })
    })
  },
)
