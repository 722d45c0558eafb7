import {
  bubble,
  counterPanel,
  counting,
  forever,
  group,
  level,
  OptionFlag,
  person,
  pic,
  place,
  turnTo,
  v,
  wordsOf,
} from '../kit/index.ts'

export default level(
  101,
  OptionFlag,
  {
    title: '后轮转10圈，\n前轮会转多少圈？',
    nodes: {
      park: place('park', { ground: -130 }),
      img: group(20, -40, {
        angle: 32,
        children: {
          rider: person('tiedan', { pose: 'push', face: 'shout', flip: true, floats: true }, 26, 98, 220, {
            frames: [{ pose: 'kneel', face: 'shy' }],
          }),
          '#bicycle': pic('bicycle', 0, 0, 300),
        },
      }),
      wind: pic('wind-lines', 285, -20, 110, { scaleX: -1 }),
      says: bubble('看我翘车头！', -150, 130, { by: 'rider', size: 30, wrong: '你转晕了吧？' }),
      panel: counterPanel(),
    },
    hint: '前轮碰到地了吗？',
    answer: '车头翘起来了，前轮在空中不转：直接点“确定”。',
    caption: '前轮：今天我休息。',
    ...counting(0, 10),
  },
  (l, n) => {
    l.counter(n.resultLabel, 0)
    l.staysCalm(n.rider)
    n.img.run(forever(turnTo(36, 0.4), turnTo(30, 0.4)))
    l.onRight = () => {
      n.wind.active = false
      n.img.stop()
      n.img.run(turnTo(0, 0.3))
      n.rider.frame(1)
      l.sound('bikeBell')
      wordsOf(n.says).text = '手酸了……'
      l.playRightAction(l.root, v(265, 70))
    }
  },
)
