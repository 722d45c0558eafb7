import {
  box,
  bubble,
  call,
  forever,
  guideHand,
  level,
  moveTo,
  type Node,
  OptionFlag,
  onAnyGesture,
  onWord,
  pic,
  picture,
  place,
  quipsAtTouch,
  v,
} from '../kit/index.ts'

const step = picture('tortoise-stepping', 150)
const walker = (x: number, y: number, code: string, scaleX = 1) =>
  pic('tortoise', x, y, 150, { button: ['onBtn', code], scaleX, frames: [step] })
const lane = (y: number) => box(0, y - 8, 730, 128, { fill: '#f6c9a8', line: '#ffffff', lineWidth: 6 })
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
  1234,
  OptionFlag,
  {
    title: '点击最慢的　　。',
    nodes: {
      grass: place('plain-green'),
      '#lanes': [lane(167), lane(-43), lane(-247)],
      '#asked': onWord('　　', pic('tortoise', 0, 4, 74, { z: 6 })),
      btn1: walker(-173, 167, '1'),
      btn2: walker(243, -43, '2'),
      btn3: walker(-28, -247, '3'),
      treadmill: pic('treadmill', 205, -352, 190, { button: ['onBtn', '5'] }),
      btn5: walker(180, -348, '5', -1),
      handNode: guideHand(230, -268, 110, { hidden: true }),
      asks: bubble('到终点了吗？', 175, -240, { tail: 0, size: 30, by: 'btn5', hidden: true }),
    },
    hint: '有一只走了半天，一步也没往前。',
    answer: '点最下面跑步机上的乌龟，它一直在原地走。',
    caption: '健身两小时，前进零厘米。',
    solve: (f, n) => f.tap(n.btn5),
    fail: (f, n) => f.tap(n.btn1),
  },
  (l, n) => {
    const btnNode = [n.btn1, n.btn2, n.btn3, n.btn5]
    l.rightCode = 5
    for (const node of [n.btn5, n.treadmill]) onAnyGesture(l, node)
    l.rightPause = 1
    l.onRight = () => {
      n.btn5.run(l.hop(3, { seconds: 0.24, height: 30, silent: true }))
      l.say(n.asks)
      l.sound('machine')
      l.playRightAction(l.root, v(20, -365))
    }

    for (const walking of [n.btn1, n.btn2, n.btn3]) quipsAtTouch(l, walking, walking, '谁说我慢？')
    walks.forEach(([left, right, back], i) => {
      const { x, y } = btnNode[i]!
      btnNode[i]!.run(forever(moveTo(-323, y, left), mirror, moveTo(323, y, right), mirror, moveTo(x, y, back)))
    })

    let animIndex = 0
    l.root.every(0.5, () => {
      animIndex++
      for (const node of btnNode) node.frame(animIndex % 2)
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
