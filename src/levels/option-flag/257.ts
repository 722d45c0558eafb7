import {
  bubble,
  level,
  minds,
  moveBy,
  OptionFlag,
  person,
  pic,
  place,
  quipsAtTouch,
  repeat,
  turnTo,
  v,
  weighingScale,
  wiggle,
  wordsOf,
} from '../kit/index.ts'

export default level(
  257,
  OptionFlag,
  {
    title: '不下来，怎么让秤归零？',
    nodes: {
      gym: place('gym'),
      scale: weighingScale(30, -300, 230, 40),
      girl: person('lady', { pose: 'stand', face: 'think' }, 30, -95, 300, {
        frames: [{ pose: 'throw', face: 'laugh', floats: true }],
      }),
      balloon2: pic('balloon', 112, 130, 130, { hidden: true }),
      says: bubble('怎么变0？', -140, 125, { tail: 2 }),
      dumbbell: pic('dumbbell', 245, -360, 140),
      balloon1: pic('balloon', -240, -300, 140),
    },
    hint: '不用下来，只要有东西往上拉她。',
    answer: '把气球拖到小姐姐手里，她就飘起来了。',
    caption: '体重秤：人呢？我还没量完。',
    solve: (f, n) => f.drag(n.balloon1, n.girl),
    fail: (f, n) => f.tap(n.dumbbell),
  },
  (l, n) => {
    const { girl, balloon1, balloon2 } = n
    l.tapWrong(n.scale, n.dumbbell, girl)
    minds(l, girl, '不许偷改体重！')
    quipsAtTouch(l, n.dumbbell, girl, '还嫌我不够重？')
    l.drag(balloon1, {
      drop({ tapped }) {
        if (tapped) return wiggle(balloon1)
        if (balloon1.meets(girl) || balloon1.meets(balloon2)) rise()
      },
    })
    l.bothWays(balloon1, girl, rise)
    l.tapCounts(girl)
    function rise() {
      l.isEnd = true
      l.swap(balloon1, balloon2)
      balloon2.at(160, 66)
      girl.frame(1)
      n.point.run(turnTo(-60, 0.6))
      wordsOf(n.says).text = '飞起来啦！'
      l.sound('wings')
      for (const node of [girl, balloon2]) node.run(moveBy(0, 30, 0.6), repeat(3, moveBy(0, 10, 0.8), moveBy(0, -10, 0.8)))
      l.after(1.5, () => l.playRightAction(l.root, v(-210, -150)))
    }
  },
)
