import {
  area,
  box,
  bubble,
  drawing,
  FinishFlag,
  fadeTo,
  faintHands,
  forever,
  inTurn,
  isGivenTo,
  level,
  liesOn,
  minds,
  overCard,
  person,
  pic,
  place,
  points,
  quips,
  SHOW_AFTER,
  scaleTo,
  seq,
  turnBy,
  v,
  wantsTwo,
  withTwoFingers,
  wordsOf,
} from '../kit/index.ts'

export default level(
  695,
  FinishFlag,
  {
    title: '救命，吸血鬼来了！',
    nodes: {
      room: place('palace'),
      blackBg: overCard('#1f1b3a', { opacity: 130 }),
      '#window': box(0, 40, 380, 330, { fill: '#bfeaff', line: '#8f5a2c', lineWidth: 14, round: 12 }),
      sun: pic('sun', 0, 60, 190),
      ray: drawing([{ outline: points('0,100 -70,-330 70,-330'), fill: '#ffe58a70' }], 0, 0, [0, 0]),
      bagArray: [
        pic('garlic', -240, -370, 110, { z: 1 }),
        pic('carrot', -90, -370, 110, { z: 1 }),
        area(0, 40, 400, 350, {
          children: {
            halves: [-1, 1].map(side => pic('curtain-half', side * 200, 0, 350, { anchor: [0, 0.5], scaleX: -0.9 * side })),
          },
        }),
        person('vampire', { pose: 'raise', face: 'evil' }, 190, -200, 290, { frames: [{ pose: 'hide', face: 'pain' }] }),
      ],
      '#hands': faintHands(0, 95, 170),
      girl: person('sister', { pose: 'hug', face: 'shock' }, -200, -200, 230, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
      says: bubble('我来吃晚饭～', 205, -10, { size: 30 }),
    },
    hint: '大蒜吓不跑他。窗帘缝里漏进来的，他敢碰吗？',
    answer: '用两根手指按住窗帘，往两边拉开，让太阳照进来。',
    caption: '吸血鬼：出门忘涂防晒霜了！',
    solve: (f, n) => f.pinch(n.bagArray[2], 60, 170),
    fail: (f, n) => f.drag(n.bagArray[0], n.bagArray[3]),
  },
  (l, n) => {
    const [garlic, carrot, curtain, vampire] = n.bagArray
    const open = () => {
      l.isFinsh = true
      n.blackBg.run(fadeTo(0, 0.2))
    }
    withTwoFingers(l, curtain, () => l.isFinsh || open(), { aside: true })
    wantsTwo(l, curtain)
    inTurn(l, curtain, (side, isLast) => {
      const half = curtain.children[side < 0 ? 0 : 1]!
      if (isLast) open()
      else half.run(scaleTo({ x: half.scaleX * 0.6, y: 1 }, 0.2))
    })
    curtain.on('up', () => l.isFinsh && l.solve())
    for (const node of [garlic, carrot]) {
      l.drag(node, {
        drop({ tapped, travelled }) {
          const isHit = liesOn(node, vampire) || isGivenTo(l, node, n.girl)
          if (tapped || isHit) l.wrongOn(node)
          l.clickMusic()
          l.after(isHit && travelled > 1 ? 0.5 : 0, () => l.goHome(node, 0.2))
        },
      })
    }
    quips(l, garlic, vampire, '正好配饺子！')
    quips(l, carrot, vampire, '我又不是兔子！')
    minds(l, vampire, '饭前别玩菜！')
    l.onRight = () => {
      l.sound('curtain')
      n.ray.run(fadeTo(0, 0.3))
      for (const half of curtain.children) half.run(scaleTo({ x: Math.sign(half.scaleX) * 0.27, y: 1 }, 0.4))
      n.sun.run(forever(scaleTo(1.15, 0.3), scaleTo(1, 0.3)))
      vampire.frame(1)
      vampire.run(...[1, 2, 3, 4].map(() => seq(turnBy(3, 0.1), turnBy(-6, 0.2), turnBy(3, 0.1))))
      n.girl.frame(1)
      wordsOf(n.says).text = '太亮了！'
      l.after(0.5, () => l.playRightAction(l.root, v(30, -250)))
    }
    l.createResult(
      () => {
        open()
        l.solve()
      },
      'spread',
      SHOW_AFTER,
    )
  },
)
