import {
  area,
  bubble,
  distance,
  leadsTo,
  level,
  liesOn,
  minds,
  moveTo,
  OptionFlag,
  person,
  pic,
  place,
  v,
  wantsTap,
  wordsOf,
} from '../kit/index.ts'

export default level(
  906,
  OptionFlag,
  {
    title: '帮老王增加求婚成功几率！',
    nodes: {
      park: place('park'),
      girl: person('lady', { pose: 'hips', face: 'bored' }, 130, -40, 380, {
        frames: [{ pose: 'hug', face: 'love' }],
      }),
      '#worn': pic('earring', 30, 20, 44),
      earring1: area(228, 25, 60, 70),
      says: bubble('少了一只耳环……', 105, 185, { tail: 0, size: 30 }),
      wang: person('wang', { pose: 'kneel', hold: 'bouquet' }, -150, -95, 345, {
        button: ['onBtn', '1'],
        frames: [{ pose: 'hold', face: 'laugh' }],
      }),
      ring: pic('ring', -260, -365, 110, { button: ['onBtn', '1'] }),
      btn1: pic('money-bag', -90, -365, 120, { button: ['onBtn', '1'] }),
      earring2: pic('earring', 168, -352, 70, { angle: 20 }),
      greenBag: pic('lucky-bag', 235, -365, 130),
    },
    hint: '她在找什么？听听她说的话。',
    answer: '福袋后面露出一只耳环，拖到她右边的耳朵上。',
    caption: '求婚成功率，取决于会不会找东西。',
    solve: (f, n) => f.drag(n.earring2, n.earring1),
    fail: (f, n) => f.tap(n.ring),
  },
  (l, n) => {
    const { earring1, earring2 } = n
    l.rightCode = -1
    l.rightPause = 1.5
    minds(l, n.girl, '只戴一只，不嫁！')
    // An earring is thin: dropped beside the woman's ear, it is near enough.
    const isWorn = () => liesOn(earring2, n.girl) || distance(earring2, earring1) < 70
    l.drag(earring2, { top: true, drop: () => (isWorn() ? wear() : l.goHome(earring2, 0.2)) })
    l.bothWays(earring2, n.girl, wear)
    leadsTo(l, n.greenBag, earring2)
    for (const gift of [n.ring, n.btn1]) wantsTap(l, gift, () => (wordsOf(n.says).text = '先找我的耳环！'))
    function wear() {
      l.isEnd = true
      earring2.run(moveTo(earring1.x, earring1.y - 5, 0.2))
      l.after(0.4, () => {
        n.girl.frame(1)
        n.wang.frame(1)
        wordsOf(n.says).text = '我愿意！'
        l.sound('heartGet')
      })
      l.after(0.8, () => l.playRightAction(l.root, v(-20, -265)))
    }
  },
)
