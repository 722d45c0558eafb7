import {
  bubble,
  drawing,
  FinishFlag,
  forever,
  level,
  liesOn,
  minds,
  person,
  pic,
  place,
  points,
  type Shape,
  turnBy,
  v,
  wantsPull,
  wiped,
  wordsOf,
} from '../kit/index.ts'

/** Motion lines beside the freezing man's hands. */
const strokes = [-1, 1].flatMap((side): Shape[] =>
  [44, 60].map(x => ({ line: points(`${side * x},16 ${side * (x + 5)},0 ${side * x},-16`), stroke: '#7a9cc0', width: 5 })),
)

export default level(
  522,
  FinishFlag,
  {
    title: '太冷了，帮他暖和暖和！',
    nodes: {
      snow: place('winter'),
      light: pic('light-rays', 40, -100, 460, { opacity: 20 }),
      bagArray: [
        pic('ice-cream', -250, -370, 120),
        pic('fan', -90, -370, 120),
        pic('ice', 245, -370, 110),
        person('beggar', { pose: 'cold', clothes: 'tShirt' }, 40, -140, 310, {
          frames: [{ pose: 'cheer', clothes: 'downJacket' }],
        }),
      ],
      '#rubbing': drawing(strokes, 40, -166, [0, 0]),
      says: bubble('手都冻僵了……', -150, 70, { tail: 2, size: 30 }),
    },
    hint: '手冷的时候你会怎么做？搓一搓！',
    answer: '用手指在他身上来回搓，搓到全身发光。',
    caption: '摩擦生热，物理老师没骗人。',
    solve: (f, n) => f.rub(n.bagArray[3], 90, 60),
    fail: (f, n) => f.drag(n.bagArray[0], n.bagArray[3]),
  },
  (l, n) => {
    const man = n.bagArray[3]
    n.light.run(forever(turnBy(360, 10)))
    wantsPull(l, man)
    minds(l, man, '你是来冻我的？')
    wiped(l, man, () => {
      n.light.opacity = Math.min(255, n.light.opacity + 3)
      if (n.light.opacity >= 255) l.solve()
    })
    for (const prop of n.bagArray.slice(0, 3)) {
      l.drag(prop, {
        top: true,
        drop({ tapped, travelled }) {
          const isWrong = tapped || liesOn(prop, man)
          if (isWrong) l.wrongOn(prop)
          else l.clickMusic()
          l.after(isWrong && travelled > 1 ? 0.5 : 0, () => l.goHome(prop, 0.2))
        },
      })
    }
    l.onRight = () => {
      man.frame(1)
      l.root.part('#rubbing').active = false
      l.sound('fire')
      wordsOf(n.says).text = '暖和啦！'
      l.playRightAction(l.root, v(250, -200))
    }
  },
)
