import {
  bubble,
  distance,
  forever,
  leadsTo,
  level,
  moveBy,
  OptionFlag,
  par,
  person,
  pic,
  place,
  turnTo,
  v,
  wiggle,
  wiped,
  wordsOf,
} from '../kit/index.ts'

export default level(
  41,
  OptionFlag,
  {
    title: '禁止吸烟。',
    nodes: {
      room: place('restaurant'),
      flag: pic('no-smoking', 262, 85, 150),
      man: person('baldman', { pose: 'sit', face: 'smirk' }, 120, -230, 330, { frames: [{ pose: 'shrug', face: 'shy' }] }),
      girl: person('sister', { pose: 'hug', face: 'pain' }, -220, -250, 230, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
      says: bubble('烟散不开！', -190, -75, { tail: 0 }),
      smokeBody: pic('cigarette', 84, -224, 66),
      smokeNode: pic('smoke-wisps', -30, -45, 300),
    },
    hint: '烟雾太大了，用手扇一扇。',
    answer: '用手指在烟雾上来回擦，擦到它全部散掉。',
    caption: '吸烟有害健康，还熏得包子不香。',
    solve: (f, n) => f.rub(n.smokeNode, 30, 120),
    fail: 'none',
  },
  (l, n) => {
    const smoke = n.smokeNode
    smoke.run(forever(par(moveBy(0, 12, 0.8), turnTo(5, 0.8)), par(moveBy(0, -12, 0.8), turnTo(-5, 0.8))))
    leadsTo(l, [n.flag, n.man, n.smokeBody], smoke, [n.says, '先管管烟！'])
    l.tap(smoke, () => wiggle(smoke))
    wiped(l, smoke, (from, to) => {
      smoke.opacity -= distance(from, to) / 4
      if (smoke.opacity > 15) return
      smoke.active = false
      n.smokeBody.active = false
      n.man.frame(1)
      n.girl.frame(1)
      wordsOf(n.says).text = '空气真好！'
      l.sound('yeah')
      l.playRightAction(l.root, v(-210, 45))
    })
  },
)
