import {
  area,
  bubble,
  ClickEvent,
  level,
  onAnyGesture,
  person,
  pic,
  place,
  replies,
  TAP_SLOP,
  teacher,
  v,
  wait,
  wiggle,
} from '../kit/index.ts'

export default level(
  1240,
  ClickEvent,
  {
    title: '老师最喜欢用什么教育人？',
    nodes: {
      room: place('classroom'),
      human1: teacher('lin', { pose: 'hips', face: 'shout' }, -165, -165, 370),
      human2: teacher('lin', { pose: 'hips', face: 'furious' }, -165, -165, 370, { hidden: true }),
      boy: person('xiaoming', { pose: 'cold' }, 140, -225, 260, {
        frames: [
          { pose: 'fall', face: 'shock', flip: true },
          { pose: 'sit', face: 'shock' },
        ],
      }),
      triggerNode: area(-165, -142, 110, 96),
      dialog: bubble('整个走廊就\n咱班声音最大！', 45, 92, { tail: -2, wrong: '这招对你们\n早没用了！' }),
      redCirle: pic('red-ring', -165, -141, 92, { hidden: true }),
      chalk: pic('chalk', -45, -405, 110),
      pointer: pic('pointer-stick', 170, -410, 180),
    },
    hint: '粉笔会断，教鞭会丢，这件法宝老师天天带在脸上。',
    answer: '点老师的嘴巴。',
    caption: '你们是我带过的最差的一届！',
    solve: (f, n) => f.tap(n.triggerNode),
    checks: { alsoSolves: n => [n.dialog] },
    fail: (f, n) => f.drag(n.pointer, n.triggerNode),
  },
  (l, n) => {
    replies(l, n.human1, '看哪儿呢？')
    l.tapWrong(n.human1)
    l.prop(n.chalk)
    l.prop(n.pointer)
    // Dragging the teacher's speech bubble only makes it wiggle: a tap on it is right.
    n.dialog.on('up', ({ maxDistance }) => {
      if (maxDistance > TAP_SLOP && !l.ignoresTouches) wiggle(n.dialog)
    })
    l.tap(n.dialog, scold)
    onAnyGesture(l, n.triggerNode, scold)

    function scold() {
      l.isEnd = true
      l.swap(n.human1, n.human2)
      n.human2.run(wait(0.3), l.hop(3))
      l.at({
        0.3() {
          l.sound('angry')
          n.boy.frame(1)
        },
        0.7: () => n.boy.frame(2),
        0.9: () => l.pop(n.redCirle, 0.2),
        1.2: () => l.playRightAction(l.root, v(54, -90)),
      })
    }
  },
)
