import { bubble, distanceFromHome, FinishFlag, leadsTo, level, moveTo, person, pic, place, v, wordsOf } from '../kit/index.ts'

export default level(
  340,
  FinishFlag,
  {
    title: '帮忙削铅笔。',
    nodes: {
      desk: place('desk-top'),
      boy: person('doudou', { pose: 'peek', face: 'worried' }, -190, 198, 220, { frames: [{ face: 'laugh' }] }),
      says: bubble('我的铅笔呢？', 40, 160, { tail: -2, size: 30, wrong: '越帮越忙！' }),
      duck: pic('duck-body', -30, -150, 330, { children: { duckMouth: pic('pencil-beak', 150, 62, 130) } }),
      otherNode: [pic('scissors', -215, -375, 120), pic('axe', 215, -375, 120)],
    },
    hint: '这只鸭子的嘴巴，怎么这么尖？',
    answer: '把玩具鸭子的尖嘴拔出来，它就是削好的铅笔。',
    caption: '鸭子：说好的，写完作业还我。',
    solve: (f, n) => f.drag(n.duckMouth, [300, 60]),
    fail: (f, n) => f.tap(n.otherNode[0]),
  },
  (l, n) => {
    const { duck, duckMouth: part } = n
    l.tapWrong(n.boy, l.root.part('title'))
    leadsTo(l, duck, part)
    l.drag(part, {
      bounds: null,
      move() {
        if (distanceFromHome(l, part) >= 60) l.solve()
      },
      drop() {
        l.clickMusic()
        l.goHome(part, 0.1)
      },
    })
    l.drag(n.otherNode, { top: true })
    for (const other of n.otherNode) {
      other.on('up', () => {
        if (l.isEnd) return
        l.wrongOn(other)
        l.after(0.5, () => l.goHome(other, 0.1))
      })
    }
    l.onRight = () => {
      l.sound('pop')
      // The boy gets it, wherever it was pulled to.
      part.run(moveTo(-160, 185, 0.3), l.pulse(1.2, { times: 2 }))
      n.boy.frame(1)
      wordsOf(n.says).text = '好尖的笔！'
      l.playRightAction(l.root, v(190, -200))
    }
  },
)
