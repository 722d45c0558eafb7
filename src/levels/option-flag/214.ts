import {
  bubble,
  distanceFromHome,
  drawing,
  fadeOut,
  level,
  moveBy,
  OptionFlag,
  par,
  person,
  pic,
  place,
  points,
  type Shape,
  text,
  turnBy,
  v,
  wiggle,
  wordsOf,
} from '../kit/index.ts'

const page = (day: string, plan: string, colour: string) => {
  const sheet: Shape[] = [
    { box: [-95, -105, 190, 210], round: 14, fill: '#e6d9c2' },
    { box: [-95, -98, 190, 203], round: 14, fill: '#fffdf5' },
    { box: [-95, 52, 190, 53], round: 14, fill: colour },
    { outline: points('56,-98 95,-98 95,-59'), fill: '#e6d9c2' },
    { outline: points('56,-98 56,-59 95,-59'), fill: '#ffffff', stroke: '#e6d9c2', width: 3 },
  ]
  return drawing(sheet, -140, 62, [190, 210], {
    children: {
      '#day': text(day, 0, 78, 36, { colour: '#ffffff' }),
      '#plan': text(plan, 0, -18, 72, { colour, outlineWidth: 0 }),
    },
  })
}

export default level(
  214,
  OptionFlag,
  {
    title: '今天不想考试，怎么办？',
    nodes: {
      room: place('classroom-back'),
      saturday: page('星期六', '放假', '#39a35f'),
      friday: page('星期五', '考试', '#f2625a'),
      boy: person('xiaoming', { pose: 'desk', face: 'cry', hold: 'test-sheet' }, -165, -255, 290, {
        button: ['onBtn', '1'],
        frames: [
          { pose: 'rejoice', hold: 'nothing' },
          { pose: 'desk', face: 'shock' },
        ],
      }),
      teacher: person('lin', { pose: 'point', flip: true }, 205, -220, 330, {
        button: ['onBtn', '2'],
        frames: [{ face: 'surprised' }],
      }),
      order: bubble('准备考试！', 190, 20, { wrong: '哭也没用！' }),
      clock: pic('alarm-clock', 30, -385, 100, { button: ['onBtn', '3'] }),
    },
    hint: '今天是星期五，那明天呢？',
    answer: '把墙上日历的“星期五”那一页撕下来，拖到一边。',
    caption: '撕得掉星期五，躲不过星期一。',
    finale: true,
    solve: (f, n) => f.drag(n.friday, [80, 130]),
    fail: (f, n) => f.tap(n.clock),
  },
  (l, n) => {
    const { friday, boy, order } = n
    l.drag(friday, {
      drop({ tapped }) {
        if (tapped) return wiggle(friday)
        if (distanceFromHome(l, friday) < 60) return l.goHome(friday)
        l.isEnd = true
        l.sound('tear')
        friday.run(par(moveBy(150, -420, 0.7), turnBy(200, 0.7), fadeOut(0.7)))
        l.at({
          0.4() {
            l.sound('yeah')
            boy.frame(1)
            n.teacher.frame(1)
            wordsOf(order).text = '咦？！'
          },
          1.6() {
            l.sound('uhOh')
            boy.frame(2)
            n.teacher.frame(0)
            wordsOf(order).text = '周一再考！'
            l.playRightAction(l.root, v(0, -105))
          },
        })
      },
    })
  },
)
