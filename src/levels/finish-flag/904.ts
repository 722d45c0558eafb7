import {
  bubble,
  FinishFlag,
  fadeIn,
  fadeOut,
  level,
  moveBy,
  type Node,
  par,
  person,
  pic,
  place,
  quipsAtTouch,
  randomInt,
  scaleTo,
  seq,
  shower,
  together,
  v,
  wordsOf,
} from '../kit/index.ts'

export default level(
  904,
  FinishFlag,
  {
    title: '哪个小姐姐更好看？',
    nodes: {
      park: place('park'),
      ladies: [
        person('singer', { pose: 'hips', face: 'smirk' }, -165, -165, 370, { frames: [{ pose: 'pray', face: 'laugh' }] }),
        person('yunshu', { pose: 'hips', face: 'smirk' }, 165, -165, 370, { frames: [{ pose: 'pray', face: 'laugh' }] }),
      ],
      mirror: pic('mirror', 0, -375, 105),
      words: [bubble('不许只选她！', -175, 110, { size: 30, z: 1 }), bubble('也不许只选她！', 175, 110, { size: 30, z: 1 })],
      heart: pic('red-heart', 0, -120, 80, { hidden: true }),
    },
    hint: '只夸一个，另一个会生气。',
    answer: '两根手指同时按住两位小姐姐。',
    caption: '端水大师，一滴不洒。',
    solve(f, n) {
      f.press(n.ladies[0])
      f.other().press(n.ladies[1])
    },
    fail: (f, n) => f.tap(n.ladies[0]),
  },
  (l, n) => {
    const { ladies, mirror } = n
    const [one, other] = ladies as [Node, Node]
    l.drag([...ladies, mirror], { moves: false })
    together(l, ladies, { done: () => l.solve(), alone: lady => l.wrongOn(lady) })
    mirror.on('up', () => l.wrongOn(mirror))
    quipsAtTouch(l, one, other, '哼，绝交！')
    quipsAtTouch(l, other, one, '哼，绝交！')
    quipsAtTouch(l, mirror, one, '我们不用照！')
    l.createResult(() => l.solve(), 'together')
    l.onRight = () => {
      l.sound('laughGirls')
      mirror.active = false
      ladies.forEach((lady, i) => {
        lady.frame(1)
        wordsOf(n.words[i]!).text = '嘴真甜！'
      })
      const flight = () =>
        seq(par(moveBy(randomInt(-35, 35), randomInt(60, 260), 0.8), scaleTo(1, 0.3), fadeIn(0.2)), fadeOut(0.2))
      shower(l, n.heart, { count: 12, gap: 0.1, flight })
      l.playRightAction(l.root, v(0, -340))
    }
  },
)
