import {
  bubble,
  type Drop,
  FinishFlag,
  fadeOut,
  level,
  minds,
  moveBy,
  moveTo,
  type Node,
  par,
  person,
  pic,
  place,
  quips,
  turnTo,
  v,
  wordsOf,
} from '../kit/index.ts'

export default level(
  905,
  FinishFlag,
  {
    title: '怎么让媳妇和妈妈\n停止争吵？',
    nodes: {
      room: place('living-room'),
      granny: person('granny', { pose: 'point', face: 'angry' }, -235, -165, 300, {
        frames: [{ pose: 'pray', face: 'worried' }],
      }),
      wife: person('mother', { pose: 'point', face: 'angry', flip: true }, 235, -165, 300, {
        frames: [{ pose: 'pray', face: 'worried' }],
      }),
      man: person('father', { pose: 'shrug', face: 'pain' }, 0, -185, 300, {
        frames: [
          { pose: 'fall', face: 'wink' },
          { pose: 'sit', face: 'wink' },
        ],
      }),
      peel: pic('banana-peel', -120, -390, 110),
      flowers: pic('bouquet', 60, -390, 105),
      trumpet: pic('loudspeaker', 240, -390, 115),
      says: [bubble('豆花\n要吃咸的！', -215, 80, { size: 30 }), bubble('豆花\n要吃甜的！', 215, 80, { size: 30 })],
    },
    hint: '她们俩最心疼的人，要是突然摔一跤呢？',
    answer: '把香蕉皮拖到中间的爸爸脚下，让他滑一跤。',
    caption: '摔得很假，但很管用。',
    solve: (f, n) => f.drag(n.peel, n.man),
    fail: (f, n) => f.drag(n.flowers, n.wife),
  },
  (l, n) => {
    const { peel, man, wife, granny } = n
    const finish = (node: Node, on: readonly Node[], { nudged }: Drop) => {
      const isAtHisFeet = peel.y < -330 && Math.abs(peel.x - man.x) < 90
      return node === peel && (on.includes(man) || (!nudged && isAtHisFeet))
    }
    l.items({ moves: [peel, n.flowers, n.trumpet], fixed: [granny, wife, man], right: peel, goal: man, finish })
    l.tapCounts(man)
    quips(l, n.trumpet, man, '喊不过她俩！')
    quips(l, n.flowers, granny, '花能当饭吃？', { onto: wife })
    quips(l, n.flowers, wife, '豆花里不放花！', { onto: granny })
    minds(l, man, '我两碗都吃！')
    l.onRight = () => {
      peel.run(moveTo(man.x, man.y - 150, 0.2), turnTo(-30, 0.2), turnTo(30, 0.2), par(moveBy(-160, 0, 0.1), fadeOut(0.1)))
      l.after(0.6, () => {
        l.sound('fall')
        for (const node of [man, wife, granny]) node.frame(1)
        for (const words of n.says) wordsOf(words).text = '没摔疼吧？'
        man.run(moveBy(55, 0, 0.1), l.pulse(1.05, { times: 3 }))
        l.after(0.4, () => man.frame(2))
      })
      l.after(1.1, () => l.playRightAction(l.root, v(-42, 75)))
    }
  },
)
