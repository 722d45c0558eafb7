import {
  bubble,
  distance,
  level,
  liesOn,
  minds,
  moveBy,
  moveTo,
  OptionFlag,
  person,
  pic,
  place,
  v,
  wordsOf,
} from '../kit/index.ts'

export default level(
  288,
  OptionFlag,
  {
    title: '师傅先别走，天黑了！\n帮我把灯开起来。',
    nodes: {
      room: place('bedroom-night'),
      light: pic('lamp-light', 0, -120, 400, { hidden: true }),
      lampshade: pic('hanging-lamp', 0, 130, 200),
      granny: person('granny', { pose: 'point', face: 'worried' }, -225, -180, 270, {
        frames: [{ pose: 'cheer', face: 'laugh' }],
      }),
      boy: person('worker', { pose: 'think' }, 215, -165, 300, { frames: [{ pose: 'hips', face: 'laugh' }] }),
      says: bubble('灯泡呢？', -130, 15, { tail: -2 }),
      outlet: pic('plug', -250, -385, 110),
      pear: pic('pear', -85, -385, 115),
      shit: pic('soft-ice-cream', 85, -385, 115),
      candel: pic('candle', 250, -385, 110),
    },
    hint: '找一个样子最像灯泡的。',
    answer: '把梨拖到灯罩里，它就是灯泡。',
    caption: '维修师傅：下次请准备真灯泡。',
    solve: (f, n) => f.drag(n.pear, n.lampshade),
    fail: (f, n) => f.drag(n.pear, n.boy),
  },
  (l, n) => {
    const { pear, lampshade } = n
    l.rightPause = 1.5
    minds(l, n.granny, '黑得踩到猫了！')
    /** Where a bulb hangs, below the shade. */
    const socket = () => v(lampshade.x, lampshade.y - 62)
    for (const prop of [n.outlet, pear, n.shit, n.candel]) {
      l.drag(prop, {
        top: true,
        drop({ tapped }) {
          if (prop === pear && (liesOn(pear, lampshade) || distance(pear, socket()) < 100)) return shine()
          l.goHome(prop, 0.3)
          if (prop !== pear || !tapped) l.after(0.2, () => l.playWrongAction(l.root, l.home(prop)))
        },
      })
    }
    l.bothWays(pear, lampshade, shine)
    function shine() {
      l.isEnd = true
      pear.run(moveTo(socket().x - 12, socket().y, 0.5))
      l.after(0.5, () => {
        l.sound('lampOn')
        n.light.active = true
        n.granny.frame(1)
        n.granny.run(moveBy(15, 0, 0.1))
        n.boy.frame(1)
        wordsOf(n.says).text = '亮啦！'
      })
      l.after(1, () => l.playRightAction(l.root, v(0, -200)))
    }
  },
)
