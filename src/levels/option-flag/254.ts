import {
  area,
  box,
  bubble,
  drawing,
  fadeTo,
  forever,
  level,
  liesOn,
  moveBy,
  OptionFlag,
  onAnswerGesture,
  person,
  pic,
  picture,
  place,
  v,
  wait,
  wordsOf,
} from '../kit/index.ts'

export default level(
  254,
  OptionFlag,
  {
    title: '电视漏电，关闭电视！',
    nodes: {
      room: place('toy-room'),
      '#table': pic('school-desk', -150, -265, 330),
      actionNodeTv: pic('television-on', -150, -85, 270),
      closeTV: pic('television-off', -150, -85, 270, { hidden: true }),
      sparks: [pic('lightning', -275, 40, 84, { angle: -30 }), pic('lightning', -30, 62, 74, { angle: 25 })],
      '#plate': box(225, 45, 140, 280, { fill: '#fffdf5', line: '#d9cfc0', round: 26 }),
      actionNodeHold: pic('socket', 225, 112, 104, { children: { '#plug': box(0, 0, 58, 50, { fill: '#3d3a5c', round: 12 }) } }),
      actionNodeLine: drawing(
        [{ path: 'M-112 98C-40 150 14 96 22 10S40-88 106-94', stroke: '#3d3a5c', width: 11 }],
        92,
        16,
        [110, 200],
      ),
      actionNodeBtn: pic('light-switch-on', 225, -28, 112, { frames: [picture('light-switch-off', 112)] }),
      greenBtn: drawing([{ circle: [0, 0, 9], fill: '#2fc46a' }], 275, 48, [18, 18]),
      boy: person('xiaoming', { pose: 'push', face: 'shock' }, 215, -290, 240, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
      scream: bubble('漏电啦！', 42, -178, { tail: 2, wrong: '要冒烟啦' }),
      scissors: pic('scissors', -20, -375, 130, { children: { actionNodeScissors: area(0, -35, 90, 60) } }),
    },
    hint: '漏电的东西千万别碰，先把电断掉。',
    answer: '点墙上插座下面的开关，断了电就安全了。',
    caption: '先断电，再救大结局。',
    solve: (f, n) => f.tap(n.actionNodeBtn),
    fail: (f, n) => f.drag(n.scissors, n.actionNodeLine),
  },
  (l, n) => {
    const { scissors, actionNodeScissors: blade } = n
    const live = [n.actionNodeHold, n.actionNodeLine, n.actionNodeTv]
    l.tapWrong(...live)
    n.sparks.forEach((spark, i) => {
      spark.run(wait(i * 0.3), forever(fadeTo(0, 0.1), wait(0.3), fadeTo(255, 0.1), wait(0.2)))
    })

    l.drag(scissors, {
      drop({ tapped }) {
        const cut = tapped ? scissors : live.find(node => liesOn(blade, node))
        scissors.pos = l.home(scissors)
        if (cut) l.wrongOn(cut)
      },
    })
    onAnswerGesture(l, n.actionNodeBtn, () => {
      l.sound('switch')
      n.actionNodeBtn.frame(1)
      n.greenBtn.active = false
      l.swap(n.actionNodeTv, n.closeTV)
      for (const spark of n.sparks) spark.active = false
      n.boy.frame(1)
      wordsOf(n.scream).text = '安全啦！'
      // Clear of his raised hand.
      n.scream.run(moveBy(15, 28, 0.1))
      l.playRightAction(l.root, v(-160, -90))
    })
  },
)
