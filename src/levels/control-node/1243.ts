import { bubble, ControlNode, level, minds, moveBy, par, person, pic, place, scaleTo, turnBy, v } from '../kit/index.ts'

export default level(
  1243,
  ControlNode,
  {
    title: '小明要输了怎么办？',
    nodes: {
      room: place('classroom'),
      lectern: pic('lectern', 0, -121, 190),
      clock: pic('alarm-clock', 0, 20, 120, { children: { ringing: pic('sound-waves', 90, 20, 70, { hidden: true }) } }),
      boy: person('xiaoming', { pose: 'kneel', face: 'worried' }, -215, -240, 300, {
        frames: [{ pose: 'dance', face: 'laugh' }],
      }),
      rival: person('qiang', { pose: 'kneel', face: 'smirk' }, 215, -240, 300, { frames: [{ pose: 'shrug', face: 'shock' }] }),
      hands: [pic('card-fan', -215, -325, 90), pic('card-fan', 215, -325, 90)],
      cards: pic('cards-played', 0, -365, 210),
      losing: bubble('要输了', -215, -10, { tail: 0 }),
      played: bubble('三带一', 215, -10, { tail: 0 }),
      saved: bubble('上课了！不玩了', -200, 15, { tail: 0, size: 32, hidden: true }),
    },
    hint: '有什么声音，能让全班立刻收牌？',
    answer: '连点两下讲台上的闹钟，铃一响就上课，牌局作废！',
    caption: '打得赢就打，打不赢就上课。',
    solve: (f, n) => f.tap(n.clock, 2),
    fail: (f, n) => f.tap(n.rival),
  },
  (l, n) => {
    l.decoys([n.boy, n.rival])
    minds(l, n.rival, '输了请奶茶！')
    // The first press only rings briefly, which invites a second one.
    n.clock.on('start', () => {
      if (l.isEnd) return
      l.sound('bikeBell')
      n.ringing.active = true
      l.after(0.3, () => (n.ringing.active = l.isEnd))
    })
    l.knock(n.clock, 2, () => {
      l.isEnd = true
      l.sound('alarm')
      n.ringing.active = true
      n.clock.stop()
      const swings = Array.from({ length: 12 }, (_, i) => par(scaleTo([0.9, 0.7, 0.8][i % 3]!, 0.2), turnBy(i % 2 ? -8 : 8, 0.2)))
      n.clock.run(...swings)
      // The ringing clock is smaller, and still stands on the lectern.
      n.clock.run(moveBy(0, -11, 0.2))
      for (const gone of [...n.hands, n.cards, n.losing, n.played]) gone.active = false
      for (const node of [n.boy, n.rival]) node.frame(1)
      l.say(n.saved)
      l.after(1, () => l.playRightAction(l.root, v(0, -180)))
    })
  },
)
