import {
  box,
  call,
  drawing,
  forever,
  guideHand,
  level,
  moveTo,
  type Node,
  OptionFlag,
  onWord,
  pic,
  place,
  points,
  quipsAtTouch,
  type Shape,
  text,
  v,
} from '../kit/index.ts'

const lane = (y: number) => box(0, y - 55, 702, 26, { fill: '#c9b48a', round: 13 })
const walker = (x: number, y: number, code: string) => pic('snail', x, y, 130, { button: ['onBtn', code] })
/** The sleeper's closed eyes. */
const lids = [-51.5, -36].flatMap((x): Shape[] => [
  { circle: [x, 54, 8], fill: '#d8853f' },
  { line: points(`${x - 6},52 ${x + 6},52`), stroke: '#4a2c17', width: 3 },
])
const mirror = call(node => {
  node.scaleX *= -1
})

/** Seconds that each animal takes to the left edge, to the right edge and back to its start. */
const walks = [
  [5, 20, 15],
  [25, 30, 5],
  [8, 16, 8],
] as const

export default level(
  5,
  OptionFlag,
  {
    title: '点击最慢的　　。',
    nodes: {
      grass: place('meadow'),
      '#asked': onWord('　　', pic('snail', 0, 4, 70, { z: 6 })),
      '#lanes': [lane(155), lane(-10), lane(-175)],
      btn1: walker(-173, 155, '1'),
      btn2: walker(243, -10, '2'),
      btn3: walker(-28, -175, '3'),
      btn4: pic('spiral-shell', -230, -350, 110, { button: ['onBtn', '4'] }),
      btn5: pic('snail', 120, -350, 140, { button: ['onBtn', '5'], children: { '#lids': drawing(lids, 0, 0, [0, 0]) } }),
      dream: text('z z', 195, -280, 44, { colour: '#7f8fd6', outline: '#ffffff', button: ['onBtn', '5'] }),
      handNode: guideHand(170, -270, 110, { hidden: true }),
    },
    hint: '有一只睡着了，连一步都没走。',
    answer: '点最下面睡觉的蜗牛，它一动也不动。',
    caption: '梦里它已经跑完了马拉松。',
    solve: (f, n) => f.tap(n.btn5),
    fail: (f, n) => f.tap(n.btn1),
  },
  (l, n) => {
    const btnNode = [n.btn1, n.btn2, n.btn3]
    l.rightCode = 5
    l.onRight = () => {
      n.dream.text = '！'
      n.btn5.part('#lids').active = false
      l.sound('surprise')
      n.btn5.run(l.hop(2, { seconds: 0.24, height: 40, silent: true }))
      l.playRightAction(l.root, v(-40, -350))
    }

    for (const btn of btnNode) quipsAtTouch(l, btn, btn, '我在赶路呢！')
    quipsAtTouch(l, n.btn4, n.btn4, '我只是个空壳……')

    walks.forEach(([left, right, back], i) => {
      const { x, y } = btnNode[i]!
      btnNode[i]!.run(forever(moveTo(-323, y, left), mirror, moveTo(323, y, right), mirror, moveTo(x, y, back)))
    })
    l.after(5, () => {
      if (!l.isEnd) point(n.btn5, n.handNode)
    })

    function point({ x, y }: Node, hand: Node) {
      n.btn5.run(forever(l.pulse(1.2, { seconds: 1 })))
      hand.active = true
      hand.run(forever(moveTo(x, y, 0.5), moveTo(x + 50, y + 80, 0.3)))
    }
  },
)
