import {
  bubble,
  FinishFlag,
  level,
  minds,
  noUse,
  person,
  pic,
  place,
  v,
  wantsPull,
  wearOff,
  wiped,
  wordsOf,
} from '../kit/index.ts'

export default level(
  405,
  FinishFlag,
  {
    title: '帮他去掉口气。',
    nodes: {
      room: place('classroom'),
      man: person('xiaoming', { pose: 'hold', hold: 'garlic', face: 'laugh' }, -120, -170, 350, { frames: [{ pose: 'cheer' }] }),
      girl: person('xueer', { pose: 'sit', face: 'dizzy' }, 215, -260, 240, { frames: [{ pose: 'stand', face: 'happy' }] }),
      says: bubble('你好呀！', -150, 120, { tail: 0, width: 220 }),
      pointNode: pic('smelly-cloud', 80, -60, 230),
      item1: pic('perfume', -265, -375, 100, { button: ['onBtn', '1'] }),
    },
    hint: '那团绿色的气，用手扇一扇。',
    answer: '用手指在绿色的气上来回擦，擦到它全部散掉。',
    caption: '大蒜能赶走细菌，也能赶走朋友。',
    solve: (f, n) => f.rub(n.pointNode, 120, 70),
    fail: (f, n) => f.tap(n.item1),
  },
  (l, n) => {
    const smell = n.pointNode
    minds(l, n.man, '香水配大蒜？')
    noUse(l, n.says, [[n.item1, '更难闻啦！']])
    wantsPull(l, smell)
    wiped(l, smell, () => wearOff(smell, 6) && l.solve())
    l.onRight = () => {
      smell.active = false
      n.girl.frame(1)
      n.man.frame(1)
      wordsOf(n.says).text = '下次少吃蒜'
      l.sound('sparkle')
      l.playRightAction(l.root, v(70, -270))
    }
  },
)
