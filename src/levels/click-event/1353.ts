import { bubble, ClickEvent, fadeOut, level, moveBy, par, person, pic, place, turnBy, v, wordsOf } from '../kit/index.ts'

/** Beyond it things lie outside the room. */
const SIDE = 270

export default level(
  1353,
  ClickEvent,
  {
    title: '新年打扫房间！',
    nodes: {
      bg: place('new-year'),
      human: person('mother', { pose: 'hips' }, -160, -110, 300, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
      chair: pic('school-chair', 170, -170, 180),
      bananerPeel: pic('banana-peel', -20, -360, 110, { z: 1 }),
      spitBall: pic('paper-ball', 130, -370, 90, { z: 1 }),
      beak: pic('smelly-cloud', 175, -50, 120, { z: 1 }),
      dialog: bubble('不好的，都扫出去', -60, 120, { size: 28 }),
    },
    hint: '三样不好的东西：滑的、脏的、臭的。',
    answer: '把香蕉皮、纸团和臭气一样一样拖到房间两边外面去。',
    caption: '臭气：我是从袜子里来的，不算新年的。',
    solve(f, n) {
      for (const one of [n.bananerPeel, n.spitBall, n.beak]) if (one.active) f.drag(one, [330, one.y])
    },
    fail: (f, n) => f.tap(n.chair),
  },
  (l, n) => {
    const bad = [n.bananerPeel, n.spitBall, n.beak]
    let completedCount = 0
    l.tapWrong(n.human, n.chair)
    for (const one of bad) {
      let gone = false
      l.drag(one, {
        grow: true,
        gate: () => !gone,
        grab: () => l.clickMusic(),
        drop({ tapped }) {
          if (Math.abs(one.x) < SIDE) return l.miss(one, !tapped)
          gone = true
          l.sound('swish')
          one.run(par(moveBy(Math.sign(one.x) * 200, 0, 0.2), turnBy(360, 0.2), fadeOut(0.2)))
          l.after(0.25, () => {
            one.active = false
          })
          if (++completedCount < bad.length) return
          l.isEnd = true
          l.after(0.4, () => {
            l.sound('firecrackers')
            n.human.frame(1)
            wordsOf(n.dialog).text = '新年好呀~'
          })
          l.after(1.1, () => l.playRightAction(l.root, v(30, -350)))
        },
      })
    }
  },
)
