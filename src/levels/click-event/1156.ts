import {
  area,
  bubble,
  ClickEvent,
  chalk,
  denies,
  group,
  level,
  minds,
  moveTo,
  onAnswerGesture,
  par,
  person,
  pic,
  place,
  replies,
  scaleTo,
  turnBy,
  v,
} from '../kit/index.ts'

export default level(
  1156,
  ClickEvent,
  {
    title: '抓到违纪的学生！',
    nodes: {
      room: place('classroom'),
      '#board': chalk('早读课', -118, 121, 54),
      '#stools': [-228, 0, 228].map(x => pic('stool', x, -262, 90)),
      human1: person('xiaohong', { pose: 'read', face: 'happy' }, -228, -132, 255),
      human2: person('doudou', { pose: 'read', face: 'surprised' }, 0, -132, 255),
      human3: person('tiedan', { pose: 'read', face: 'closed' }, 228, -132, 255, { frames: [{ face: 'shock' }] }),
      headset1: pic('earbud', 150, -112, 44, { scaleX: -1 }),
      ear: area(143, -112, 60, 84, { exactTouch: true }),
      '#desks': [-228, 0, 228].map(x => pic('school-desk', x, -235, 215)),
      '#teacher': person('lin', { pose: 'back' }, 0, -484, 330),
      verdict: bubble('耳机没收！', -205, -365, { by: '', tail: 'right', hidden: true }),
      '#found': group(80, 78, {
        children: {
          headset2: pic('earbud', 70, -190, 92, { hidden: true, scale: 0.2 }),
          redCirle: pic('red-ring', 0, 0, 240, { hidden: true }),
        },
      }),
    },
    hint: '大家都在读书，谁在听别的？看看耳朵。',
    answer: '点右边同学的耳朵，里面塞着一只耳机。',
    caption: '早读课，他读的是歌词。',
    solve: (f, n) => f.tap(n.ear),
    fail: (f, n) => f.tap(n.human1),
  },
  (l, n) => {
    l.tapWrong(n.human1, n.human2)
    minds(l, n.human1, '我读得最响！')
    replies(l, n.human2, '别吵，我在读书！')
    denies(l, n.human3, '我在背书呢！')
    onAnswerGesture(l, n.ear, () => {
      l.isEnd = true
      l.sound('scale')
      l.swap(n.headset1, n.headset2)
      n.human3.frame(1)
      n.headset2.run(par(scaleTo(1.3, 1.5), turnBy(720, 1.5), moveTo(0, 0, 1.5)))
      l.at({
        2: () => {
          l.sound('caught')
          l.pop(n.redCirle, 0.2)
          l.say(n.verdict)
        },
        2.5: () => l.playRightAction(l.root, v(195, -345)),
      })
    })
  },
)
