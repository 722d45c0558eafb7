import {
  box,
  bubble,
  drawing,
  fadeIn,
  level,
  OptionFlag,
  person,
  pic,
  place,
  type Shape,
  scaleTo,
  text,
  v,
  wordsOf,
} from '../kit/index.ts'

const [WIDE, HIGH] = [130, 110]
const rim = { stroke: '#5a557f', width: 9 }
const tank = (x: number, y: number, code: string) =>
  drawing(
    [
      { box: [-WIDE / 2, -HIGH / 2, WIDE, HIGH], fill: '#ffffff', alpha: 0.55 },
      {
        line: [
          [-WIDE / 2, HIGH / 2],
          [-WIDE / 2, -HIGH / 2],
          [WIDE / 2, -HIGH / 2],
          [WIDE / 2, HIGH / 2],
        ],
        ...rim,
      },
    ],
    x,
    y,
    [WIDE, HIGH],
    { button: ['onBtn', code], children: { '#number': text(code, 0, 0, 54, { colour: '#3787b8', outlineWidth: 0 }) } },
  )
const pipe = (...line: [number, number][]): Shape[] => [
  { line, stroke: '#5a557f', width: 34 },
  { line, stroke: '#d9f0fb', width: 18 },
]

export default level(
  215,
  OptionFlag,
  {
    title: '猜猜哪个水池的水先满？',
    nodes: {
      wall: place('plain-blue'),
      '#pipes': drawing(
        [
          // The open pipe leads to tank 2, whose own outlet climbs above the tank's rim.
          ...pipe([-65, 85], [-180, 85], [-180, 45]),
          ...pipe([-245, -60], [-300, -60], [-300, 60], [-320, 60], [-320, -170], [-285, -170]),
          // The blocked pipes.
          ...pipe([65, 85], [190, 85], [190, 45]),
          ...pipe([190, -90], [190, -160]),
          ...pipe([-20, 40], [-20, -60]),
          { box: [95, 62, 22, 46], fill: '#f2625a' },
          { box: [-43, -15, 46, 20], fill: '#f2625a' },
        ],
        0,
        0,
        [0, 0],
      ),
      source: box(0, 32, 120, 52, { fill: '#4fb4ec', opacity: 0, anchor: [0.5, 0] }),
      water: box(-180, -88, 120, 96, { fill: '#4fb4ec', opacity: 0, anchor: [0.5, 0] }),
      stopcock: pic('faucet', 0, 185, 110, { button: ['onBtn', '7'] }),
      btn1: tank(0, 85, '1'),
      btn2: tank(-180, -35, '2'),
      btn3: tank(190, -35, '3'),
      btn4: tank(-225, -190, '4'),
      btn5: tank(-20, -115, '5'),
      btn6: tank(190, -215, '6'),
      redCircleNode: pic('red-ring', -180, -35, 232, { hidden: true }),
      plumber: person('worker', { pose: 'think' }, -70, -335, 176, { frames: [{ pose: 'cheer' }] }),
      says: bubble('红的是堵头', 95, -345, { tail: 'left', wrong: '明年才满！' }),
    },
    hint: '看看哪根水管被红色的东西堵住了。',
    answer: '往3号和5号的管子都堵了，水只能流进2号；2号往外的管子比它自己还高，所以2号先满：点2号。',
    caption: '水往低处流，也得管子肯让路。',
    solve: (f, n) => f.tap(n.btn2),
    fail: (f, n) => f.tap(n.btn3),
  },
  (l, n) => {
    l.rightCode = 2
    l.rightPause = 1.5
    l.onRight = () => {
      l.sound('pour')
      for (const water of [n.source, n.water]) {
        water.scaleY = 0.05
        water.run(fadeIn(0.1), scaleTo(1, 0.8))
      }
      l.after(0.9, () => {
        n.plumber.frame(1)
        wordsOf(n.says).text = '2号满啦！'
      })
      l.showRedCircle(n.redCircleNode, v(280, -350))
    }
  },
)
