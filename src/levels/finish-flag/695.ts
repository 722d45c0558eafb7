import {
  box,
  bubble,
  FinishFlag,
  fadeTo,
  faintHands,
  forever,
  LATE,
  level,
  liesOn,
  moveBy,
  par,
  person,
  pic,
  place,
  scaleTo,
  seq,
  turnBy,
  v,
  wantsTwo,
  wordsOf,
} from '../kit/index.ts'

export default level(
  695,
  FinishFlag,
  {
    title: '救命，吸血鬼来了！',
    nodes: {
      room: place('castle'),
      '#window': box(0, 40, 380, 330, { fill: '#bfeaff', line: '#8f5a2c', lineWidth: 14, round: 12 }),
      sun: pic('sun-with-face', 0, 60, 170),
      blackBg: box(0, -55, 702, 790, { fill: '#1f1b3a', opacity: 130 }),
      bagArray: [
        pic('garlic', -240, -370, 110, { z: 1 }),
        pic('carrot', -90, -370, 110, { z: 1 }),
        pic('curtain-wide', 0, 40, 400),
        person('vampire', { pose: 'raise', face: 'evil' }, 190, -200, 290, { frames: [{ pose: 'hide', face: 'pain' }] }),
      ],
      halves: [pic('curtain-wide', -100, 40, 210, { hidden: true }), pic('curtain-wide', 100, 40, 210, { hidden: true })],
      '#hands': faintHands(0, 30, 190),
      girl: person('sister', { pose: 'hug', face: 'shock' }, -200, -220, 230, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
      says: bubble('我来吃晚饭～', 165, -10, { size: 30 }),
    },
    hint: '大蒜吓不跑他。他为什么只在晚上出来？',
    answer: '用两根手指按住窗帘，往两边拉开，让太阳照进来。',
    caption: '吸血鬼：出门忘涂防晒霜了！',
    solve: (f, n) => f.pinch(n.bagArray[2], 60, 170),
    fail: (f, n) => f.drag(n.bagArray[0], n.bagArray[3]),
  },
  (l, n) => {
    const [garlic, carrot, curtain, vampire] = n.bagArray
    l.rightCode = 0
    const open = () => {
      l.isFinsh = true
      n.blackBg.run(fadeTo(0, 0.2))
    }
    curtain.on('move', ({ all: [a, b] }) => {
      if (!l.closed && !l.isFinsh && a && b && Math.abs(a.x - b.x) > Math.abs(a.y - b.y)) open()
    })
    wantsTwo(l, curtain)
    curtain.on('up', () => l.isFinsh && l.onBtn({ target: curtain }, 0))
    for (const one of [garlic, carrot]) {
      l.drag(one, {
        grow: true,
        drop({ tapped, way }) {
          const isHit = liesOn(one, vampire)
          if (tapped || isHit) l.onBtn({ target: one }, 0)
          l.clickMusic()
          l.after(isHit && way > 1 ? 0.5 : 0, () => l.goHome(one, 0.2))
        },
      })
    }
    l.onRight = () => {
      l.sound('curtain')
      curtain.active = false
      n.halves.forEach((half, i) => {
        half.active = true
        half.run(par(moveBy(i ? 200 : -200, 0, 0.4), fadeTo(0, 0.4)))
      })
      n.sun.run(forever(seq(scaleTo(1.15, 0.3), scaleTo(1, 0.3))))
      vampire.frame(1)
      vampire.run(...[1, 2, 3, 4].map(() => seq(turnBy(3, 0.1), turnBy(-6, 0.2), turnBy(3, 0.1))))
      n.girl.frame(1)
      wordsOf(n.says).text = '太亮了！'
      l.after(0.5, () => l.playRightAction(l.root, v(30, -250)))
    }
    l.createResult(
      () => {
        open()
        l.onBtn({ target: curtain }, 0)
      },
      'spread',
      LATE,
    )
  },
)
