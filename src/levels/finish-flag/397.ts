import {
  area,
  bubble,
  drawing,
  FinishFlag,
  fadeIn,
  level,
  onAnyGesture,
  person,
  pic,
  place,
  points,
  type Shape,
  text,
  v,
  wordsOf,
} from '../kit/index.ts'
import { glimpse, without } from '../tips/field.ts'

const deep: Shape[] = [
  { box: [-351, -450, 702, 470], fill: '#4fa9d866' },
  { box: [-351, -450, 702, 300], fill: '#3787b855' },
  { path: 'M-351 450V365C-200 330 -60 390 90 360S280 390 351 350V450Z', fill: '#f3d9a4' },
  { box: [-351, -950, 702, 505], fill: '#f3d9a4' },
]

export default level(
  397,
  FinishFlag,
  {
    title: '找到图里的字母 j！',
    nodes: {
      pic: place('sea', { ground: 60 }),
      '#deep': drawing(deep, 0, 0, [0, 0]),
      fisher: person('fisherman', { pose: 'point', hold: 'fishing-pole' }, -175, 105, 160, {
        frames: [{ pose: 'point', hold: 'fishing-pole', face: 'laugh' }],
      }),
      '#boat': pic('rowing-boat', -180, 50, 210),
      '#life': [
        pic('octopus', -155, -85, 130),
        pic('crab', 230, -370, 120),
        pic('squid', 240, -20, 110),
        pic('coral', -240, -350, 130),
        pic('spiral-shell', 0, -390, 80),
        pic('tropical-fish', 110, -230, 110),
        pic('turtle', -60, -250, 130),
        pic('jellyfish', 130, -90, 100),
      ],
      '#thread': drawing([{ line: points('-126,153 -22,40 -22,-32'), stroke: '#ffffff', width: 4 }], 0, 0, [0, 0]),
      hook: text('j', -22, -60, 104, { colour: '#4a5f86', outlineWidth: 0 }),
      redCircle: pic('red-ring', -22, -66, 160, { opacity: 0 }),
      spot: area(-22, -20, 120, 220, { button: ['onBtn', '2'] }),
      says: bubble('怎么不上钩？', 65, 165, { tail: 'left', size: 30, wrong: '嘘，小声点！' }),
    },
    tip: nodes => glimpse(without(nodes, 'says'), [-80, 0, 400, 300], [{ ring: [-22, -60, 70] }]),
    hint: '钓鱼用的东西，弯弯的，上面还有个气泡。',
    answer: '鱼线下面的鱼钩就是一个“j”，点它。',
    caption: '鱼：我认识字母，我才不咬。',
    solve: (f, n) => f.tap(n.spot),
    fail: (f, n) => f.draw(n.pic, [[-230, -100]]),
  },
  (l, n) => {
    l.needsFlag = false
    l.rightPause = 1.5
    l.tapWrong(n.pic)
    onAnyGesture(l, n.spot)
    l.onRight = () => {
      l.clickMusic()
      n.redCircle.run(fadeIn(0.3))
      n.fisher.frame(1)
      l.sound('fish')
      wordsOf(n.says).text = '上钩啦！'
      l.after(0.5, () => l.playRightAction(l.root, v(100, 30)))
    }
  },
)
