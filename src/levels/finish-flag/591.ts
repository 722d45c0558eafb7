import {
  box,
  bubble,
  drawing,
  FinishFlag,
  level,
  moveBy,
  par,
  person,
  pic,
  place,
  pushButton,
  TAP_SLOP,
  table,
  text,
  turnBy,
  v,
  wiped,
  wordsOf,
} from '../kit/index.ts'

const cracks = [
  [
    [-30, 90],
    [-8, 50],
    [-34, 20],
    [-12, -10],
  ],
  [
    [50, 80],
    [20, 40],
    [46, 10],
    [14, -20],
  ],
  [
    [-60, 30],
    [-10, 10],
    [20, 24],
    [62, 0],
  ],
] as const

export default level(
  591,
  FinishFlag,
  {
    title: '打破世界纪录！',
    nodes: {
      gym: place('gym'),
      '#table': table(140, -165, 260, 110),
      trophy: pic('trophy', 140, -20, 300, {
        button: ['hitBtn'],
        children: {
          '#plate': box(0, -112, 170, 50, {
            fill: '#fff6dc',
            line: '#b9743a',
            round: 10,
            children: { '#words': text('世界纪录', 0, 0, 34) },
          }),
          cracks: cracks.map(line => drawing([{ line, stroke: '#7a4a12', width: 7 }], 0, 20, [140, 140], { hidden: true })),
        },
      }),
      boy: person('qiang', { pose: 'hips', face: 'pain' }, -215, -200, 300, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
      says: bubble('跳绳：还差九百下', -185, 35, { size: 26 }),
      '#plate': box(-40, -385, 110, 88, { fill: '#fffdf4', line: '#e6c48a', round: 18 }),
      count: text('0', -40, -385, 56),
      countButton: pushButton('点击', 160, -385, 230, { button: ['clickBtn'] }),
    },
    hint: '“打破”，先打，后破。',
    answer: '别跳了，直接点三下“世界纪录”奖杯，把它打破。',
    caption: '裁判：这……也算打破。',
    solve: (f, n) => f.tap(n.trophy, 3),
    fail: 'none',
  },
  (l, n) => {
    let hits = 0
    let count = 0
    // A stroke across the trophy counts as a blow, even if it began beside it.
    let isStruck = false
    wiped(l, n.trophy, () => (isStruck = true))
    l.root.on(
      'up',
      touch => {
        if (isStruck && touch.maxDistance > TAP_SLOP) hitBtn()
        isStruck = false
      },
      'capture',
    )
    l.onRight = () => {
      l.sound('smash')
      n.trophy.run(par(turnBy(80, 0.4), moveBy(0, -60, 0.4)))
      n.boy.frame(1)
      n.boy.run(moveBy(22, 0, 0.1))
      wordsOf(n.says).text = '世界纪录，破了！'
      l.after(0.5, () => l.playRightAction(l.root, v(230, 110)))
    }
    function hitBtn() {
      if (l.isEnd) return
      l.sound('knock')
      n.cracks[hits]!.active = true
      n.trophy.run(l.shake(1, { distance: 8, seconds: 0.1 }))
      if (++hits >= 3) l.solve()
    }
    return {
      hitBtn,
      clickBtn() {
        l.clickMusic()
        n.count.text = String(++count)
        n.boy.run(l.hop(1, { height: 50, seconds: 0.24, silent: true }))
      },
    }
  },
)
