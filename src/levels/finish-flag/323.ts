import {
  bounceOut,
  bubble,
  FinishFlag,
  level,
  moveBy,
  moveTo,
  person,
  pic,
  place,
  quipsAtTouch,
  v,
  wordsOf,
} from '../kit/index.ts'

export default level(
  323,
  FinishFlag,
  {
    title: '大力士永远举不起什么？',
    nodes: {
      hall: place('stage'),
      barbell: pic('barbell', 0, 40, 350),
      item1: person('bigman', { pose: 'lift', face: 'happy', clothes: 'boxer', wear: 'headband' }, 0, -95, 320, {
        area: [260, 320],
        button: ['onBtn', '2'],
        frames: [
          { pose: 'jump', face: 'pain' },
          { pose: 'sit', face: 'dizzy' },
        ],
      }),
      boast: bubble('我全举得起！', 205, 165, { tail: -1 }),
      item2: pic('elephant', -225, -335, 200, { button: ['onBtn', '1'] }),
      item3: pic('stone', 0, -365, 140, { button: ['onBtn', '1'] }),
      item4: pic('delivery-truck', 225, -340, 200, { button: ['onBtn', '1'] }),
    },
    hint: '大象、石头、卡车都难不倒他，那还剩什么？',
    answer: '点大力士。谁也举不起自己！',
    caption: '世上最重的，是我自己。',
    finale: true,
    solve: (f, n) => f.tap(n.item1),
    fail: (f, n) => f.tap(n.item2),
  },
  (l, n) => {
    l.needsFlag = false
    l.rightPause = 1.5
    const jokes = [
      [n.item2, '太瘦了！'],
      [n.item3, '小石子呀？'],
      [n.item4, '玩具车呀？'],
    ] as const
    for (const [thing, words] of jokes) {
      l.drag(thing, { top: true, drop: () => l.goHome(thing, 0.2) })
      quipsAtTouch(l, thing, n.item1, words, { point: n.boast.pos })
    }
    l.onRight = () => {
      l.playRightAction(n.item1, v(215, 20))
      n.barbell.run(moveTo(0, -225, 0.5, bounceOut))
      n.item1.frame(1)
      n.item1.run(l.hop(2, { seconds: 0.3, height: 40, silent: true }))
      wordsOf(n.boast).text = '嘿…哟…'
      l.after(0.2, () => l.sound('metal'))
      l.after(0.9, () => {
        l.sound('faint')
        n.item1.frame(2)
        wordsOf(n.boast).text = '举不起自己…'
        n.boast.run(moveBy(-135, -50, 0.2))
      })
    }
  },
)
