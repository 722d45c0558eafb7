import {
  bubble,
  busyFingers,
  FinishFlag,
  faintHands,
  isTap,
  level,
  minds,
  moveBy,
  person,
  pic,
  place,
  v,
  wantsTwo,
  withTwoFingers,
  wordsOf,
} from '../kit/index.ts'

export default level(
  329,
  FinishFlag,
  {
    title: '把支票撕开。',
    nodes: {
      office: place('office'),
      boss: person('boss', { pose: 'hips', face: 'smirk' }, 0, -150, 440, { frames: [{ pose: 'hug', face: 'shock' }] }),
      bookSItem1: pic('cheque', 0, -305, 460),
      bookSItem2: [pic('cheque-left', -115, -305, 230, { hidden: true }), pic('cheque-right', 115, -305, 230, { hidden: true })],
      '#hands': faintHands(0, -320, 190),
      says: bubble('给你一百万！', 175, 150),
    },
    hint: '一根手指只能戳个洞，撕东西要两只手。',
    answer: '用两根手指按在支票上，往两边拉开再松手。',
    caption: '一百万撕成两半，等于零。',
    solve: (f, n) => f.pinch(n.bookSItem1, 60, 160),
    fail: (f, n) => f.tap(n.bookSItem1),
  },
  (l, n) => {
    const cheque = n.bookSItem1
    l.rightPause = 1.2
    minds(l, n.boss, '舍不得吧？')
    const tear = () => {
      l.isFinsh = true
    }
    withTwoFingers(l, cheque, tear, { aside: true })
    wantsTwo(l, cheque)
    // Two fingers that rest on the cheque without pulling are nearly right: that costs nothing.
    let fingers = 0
    cheque.on('start', touch => {
      fingers = busyFingers(touch).length
    })
    cheque.on('up', touch => {
      if (l.isFinsh) l.solve()
      else if (isTap(touch) && fingers < 2) l.wrongOn(cheque)
    })
    l.onRight = () => {
      l.sound('tear')
      cheque.active = false
      n.bookSItem2.forEach((half, i) => {
        half.active = true
        half.run(moveBy(i ? 70 : -70, -20, 0.5))
      })
      n.boss.frame(1)
      wordsOf(n.says).text = '我的钱！'
      l.after(0.5, () => l.playRightAction(l.root, v(230, -60)))
    }
    l.createResult(() => l.solve(), 'spread')
  },
)
