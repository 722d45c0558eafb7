import {
  ClickPlaces,
  denies,
  drawing,
  group,
  leadsTo,
  level,
  minds,
  onAnyGesture,
  overCard,
  person,
  pic,
  picture,
  place,
  v,
} from '../kit/index.ts'

const lamp = 170
const glow = [200, 150, 100].map(radius => ({ circle: [0, -30, radius] as const, fill: '#bfe6ff', alpha: 0.2 }))

export default level(
  1140,
  ClickPlaces,
  {
    title: '为什么小明上晚自习\n就低头乐？',
    nodes: {
      room: place('evening-class'),
      light: pic('hanging-lamp-on', -135, 118, lamp, {
        frames: [picture('hanging-lamp', lamp)],
        children: { beam: pic('lamp-light', 0, -250, 400) },
      }),
      stool: pic('stool', -135, -322, 104),
      human2: person('xiaoming', { pose: 'bow', face: 'laugh', floats: true }, -135, -160, 320),
      desk: pic('school-desk', -135, -305, 280),
      books: pic('exercise-book-pile', -30, -206, 66),
      btnOff: pic('light-switch-off', 275, -25, 130),
      btnOn: pic('light-switch-on', 275, -25, 130),
      drakNode: overCard('#1b2150', { opacity: 205, hidden: true }),
      glow: drawing(glow, -135, -140, [400, 400], { hidden: true }),
      human1: group(-135, -140, {
        hidden: true,
        mask: { shapes: [{ box: [-220, -91, 440, 400] }] },
        children: {
          '#boy': person('xiaoming', { pose: 'hold', hold: 'nothing', face: 'laugh' }, 0, 0, 320),
          '#phone': pic('phone-game', 0, -62, 84),
        },
      }),
    },
    hint: '他手里有样东西，越黑看得越清楚。',
    answer: '点墙上的开关把灯关掉，小明手里的手机就亮出来了。',
    caption: '灯一关，手机比星星还亮。',
    solve: (f, n) => f.tap(n.btnOff),
    fail: (f, n) => f.tap(n.desk),
  },
  (l, n) => {
    // Touching the lamp is nearly right: it has to go out, but with the switch on the wall.
    l.prop(n.light, { tapNow: true, dropSound: true })
    leadsTo(l, n.light, n.btnOn)
    denies(l, n.human2, '我在看书呀！')
    minds(l, n.human2, '作业真好笑！')
    onAnyGesture(l, n.desk, () => {
      l.clickMusic()
      l.wrongOn(n.desk)
    })
    onAnyGesture(l, n.btnOff, () => {
      l.isEnd = true
      l.sound('switch')
      n.light.frame(1)
      n.beam.active = false
      n.btnOn.active = false
      l.swap(n.human2, n.human1)
      n.drakNode.active = n.glow.active = true
      l.after(0.5, () => l.playRightAction(l.root, v(72, -212)))
    })
  },
)
