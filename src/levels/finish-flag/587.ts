import {
  bubble,
  FinishFlag,
  fadeOut,
  level,
  liesOn,
  moveBy,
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
  587,
  FinishFlag,
  {
    title: '哪个太阳是真的？',
    nodes: {
      beach: place('beach'),
      puddle: pic('puddle', 200, -375, 220, { hidden: true }),
      bagArray: [pic('sun', -165, 60, 190), pic('sun', 165, 60, 190)],
      boy: person('doudou', { pose: 'hips' }, -215, -245, 280, { frames: [{ pose: 'cheer' }] }),
      girl: person('xiaohong', { pose: 'shrug' }, 215, -245, 280, {
        frames: [
          { pose: 'fall', face: 'shock' },
          { pose: 'sit', face: 'shock' },
        ],
      }),
      says: bubble('有一个是冰棍做的', 0, -80, { size: 28, wrong: '眼镜也看不出！' }),
    },
    hint: '冰棍做的太阳，最怕什么？',
    answer: '把两个太阳拖到一起，假的那个会被晒化。',
    caption: '假太阳：我是橙子味的。',
    solve: (f, n) => f.drag(n.bagArray[0], n.bagArray[1]),
    fail: (f, n) => f.tap(n.bagArray[1]),
  },
  (l, n) => {
    const [real, fake] = n.bagArray
    for (const sun of [real, fake]) {
      l.drag(sun, {
        gate: () => !l.isFinsh,
        drop({ tapped }) {
          if (liesOn(real, fake)) {
            l.isFinsh = true
            l.sound('sizzle')
            for (const i of [0, 1, 2])
              l.after(i * 0.3, () => fake.run(par(moveBy(0, -45, 0.3), scaleTo({ x: 1 + i * 0.1, y: 0.75 - i * 0.25 }, 0.3))))
            l.after(0.9, () => {
              fake.run(par(moveTo(n.puddle.x, -255, 0.3), fadeOut(0.3), scaleTo({ x: 1.3, y: 0 }, 0.3)))
              n.puddle.active = true
              l.solve()
            })
          } else if (tapped) l.wrongOn(sun)
        },
      })
    }
    l.onRight = () => {
      n.boy.frame(1)
      n.girl.frame(1)
      l.after(0.4, () => n.girl.frame(2))
      wordsOf(n.says).text = '冰棍太阳化掉啦！'
      l.playRightAction(l.root, v(-25, -365))
    }
  },
)
