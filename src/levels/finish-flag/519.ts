import {
  area,
  bubble,
  denies,
  FinishFlag,
  level,
  liesOn,
  moveTo,
  par,
  person,
  pic,
  place,
  scaleTo,
  v,
  wordsOf,
} from '../kit/index.ts'

export default level(
  519,
  FinishFlag,
  {
    title: '哪一位断案如神？',
    nodes: {
      night: place('court'),
      sunNode: pic('crescent-moon', 240, 130, 110, { z: 3 }),
      item1: person('king', { pose: 'hips' }, -250, -100, 250, { button: ['onBtn', '1'] }),
      item2: person('official', { pose: 'hips', face: 'neutral' }, -75, -130, 290, {
        frames: [{ face: 'angry' }],
      }),
      item3: person('merchant', { pose: 'hips' }, 100, -110, 260, { button: ['onBtn', '1'] }),
      item4: person('general', { pose: 'hips' }, 260, -110, 250, { button: ['onBtn', '1'] }),
      mountainNode: area(-75, -15, 140, 110),
      thief: person('thief', { pose: 'shrug' }, 60, -343, 180, { frames: [{ pose: 'kneel' }] }),
      says: bubble('不是我偷的！', 226, -350, { tail: 'left', size: 28, wrong: '他又不审案！' }),
    },
    hint: '传说有一位大人，额头上有个弯弯的记号。',
    answer: '把右上角的月牙拖到穿官服的大人额头上。',
    caption: '升堂！月亮先借我用一晚。',
    solve: (f, n) => f.drag(n.sunNode, n.mountainNode),
    fail: (f, n) => f.tap(n.item1),
  },
  (l, n) => {
    const { sunNode: moon, mountainNode: brow } = n
    l.rightPause = 1.5
    l.staysCalm(n.item2)
    denies(l, n.item2, '我还没化妆呢！')
    l.bothWays(moon, n.item2, () => l.solve())
    l.drag(moon, {
      top: true,
      drop() {
        if (liesOn(moon, n.item2)) return l.solve()
        moon.pos = l.home(moon)
        l.clickMusic()
      },
    })
    l.onRight = () => {
      moon.run(par(moveTo(brow.x, brow.y - 11, 0.3), scaleTo(0.4, 0.2)))
      l.after(0.3, () => {
        n.item2.frame(1)
        n.thief.frame(1)
        l.sound('gong')
        wordsOf(n.says).text = '大人饶命！'
        l.playRightAction(l.root, v(-150, -340))
      })
    }
  },
)
