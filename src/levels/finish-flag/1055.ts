import {
  box,
  bubble,
  call,
  curveBy,
  FinishFlag,
  fadeIn,
  fadeOut,
  forever,
  level,
  minds,
  par,
  person,
  pic,
  place,
  randomInt,
  scaleTo,
  seq,
  shower,
  v,
  wantsPull,
  wiped,
} from '../kit/index.ts'

export default level(
  1055,
  FinishFlag,
  {
    title: '找出爸爸藏的私房钱！',
    nodes: {
      room: place('living-room'),
      // Covers the plant, whose leaves would grow out of his hair.
      '#wall': box(-253, -122, 116, 124, { fill: '#fdf0dd' }),
      woman: [
        person('mother', { pose: 'peek', face: 'surprised' }, 180, 66, 270, { hidden: true, z: 1 }),
        person('mother', { pose: 'hips', face: 'smirk' }, 205, -165, 310, { hidden: true }),
      ],
      man: person('father', { pose: 'listen', face: 'closed' }, -215, -195, 320, {
        frames: [
          { pose: 'pray', face: 'stars' },
          { pose: 'kneel', face: 'teary' },
        ],
      }),
      '#corner': pic('bank-note', 76, -262, 56, { angle: -40 }),
      shoes: pic('sneakers', 15, -300, 200),
      stink: pic('smelly-cloud', 15, -175, 130),
      piggy: pic('piggy-bank', 280, -395, 100),
      money: pic('bank-note', 30, -270, 110, { hidden: true }),
      whistle: bubble('我哪有私房钱～', -150, 30, { tail: -1 }),
      speak: bubble('谢谢老公！', 170, 55, { tail: 1, hidden: true }),
    },
    hint: '什么地方臭得没人敢翻？',
    answer: '按住地上的臭球鞋，用力划一下。',
    caption: '钱是香的，鞋是臭的。',
    solve: (f, n) => f.swipe(n.shoes, 80, 0),
    fail: (f, n) => f.tap(n.piggy),
  },
  (l, n) => {
    const { man, shoes } = n
    const [peeking, caught] = n.woman as [typeof man, typeof man]
    wantsPull(l, shoes)
    minds(l, man, '钱都归老婆管～')
    l.items({
      moves: [n.piggy],
      fixed: [shoes, n.stink, man],
      right: shoes,
      finish: (node, _, { travelled }) => node === shoes && travelled > 30,
    })
    // A stroke across the shoes finds the money, too, even if it began beside them.
    let swept = 0
    wiped(l, shoes, (from, to) => {
      swept += Math.hypot(to.x - from.x, to.y - from.y)
      if (swept >= 60) l.solve()
    })
    const fly = () => {
      const flight = curveBy([v(0, 0), v(randomInt(-160, 160), 380), v(randomInt(-260, 260), randomInt(120, 330))], 0.5)
      return seq(par(flight, scaleTo(1, 0.2), fadeIn(0.2)), fadeOut(0.1))
    }
    l.onRight = () => {
      l.sound('moneyOut')
      n.stink.active = false
      n.whistle.active = false
      man.frame(1)
      peeking.active = true
      shoes.run(l.shake(8, { distance: 6 }))
      shower(l, n.money, { count: 20, gap: 0.1, flight: fly })
      l.after(2.5, () => {
        l.sound('caught')
        man.frame(2)
        l.swap(peeking, caught)
        n.speak.active = true
        n.speak.run(forever(l.pulse(1.1)))
        caught.run(
          l.hop(4, { seconds: 0.25, silent: true }),
          call(() => l.playRightAction(l.root, v(15, -60))),
        )
      })
    }
  },
)
