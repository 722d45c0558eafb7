import {
  area,
  bubble,
  ClickPlaces,
  call,
  chalk,
  drawing,
  fadeOut,
  level,
  minds,
  onAnswerGesture,
  person,
  pic,
  place,
  points,
  replies,
  type Shape,
  v,
} from '../kit/index.ts'

const ink = { stroke: '#3d3a8c', width: 3 }
const skin: Shape[] = [
  { box: [-17, -11, 34, 22], fill: '#ffd2b8' },
  { line: points('-11,4 -3,4'), ...ink },
  { line: points('2,4 11,4'), ...ink },
  { line: points('-11,-4 6,-4'), ...ink },
]
const zoom: Shape[] = [
  { outline: points('-347,-50 -50,95 -50,-95'), fill: '#ffffff', alpha: 0.5 },
  { circle: [0, 0, 114], fill: '#ffffff', stroke: '#f4454f', width: 12 },
]

export default level(
  1139,
  ClickPlaces,
  {
    title: '找到他考试作弊的证据！',
    nodes: {
      room: place('classroom'),
      '#board': chalk('期末考试', -20, 120),
      teacher: person('lin', { pose: 'hips', face: 'think' }, 225, -150, 300, { frames: [{ face: 'shout' }] }),
      human1: person('xiaoming', { pose: 'hold', hold: 'pencil', face: 'read' }, -190, -180, 350, {
        frames: [{ face: 'shock' }],
      }),
      says: bubble('抄到腿上了？', 218, 102, { by: 'teacher', hidden: true, size: 30 }),
      leg: area(-205, -335, 170, 110, { offstage: true, children: { '#skin': drawing(skin, 35, 7, [34, 22]) } }),
      desk: pic('exam-desk', -190, -305, 275),
      redCirle: drawing(zoom, 175, -290, [240, 240], { hidden: true, children: { '#written': pic('leg-notes', 0, 0, 222) } }),
    },
    hint: '他老是低头看，桌子后面有什么？',
    answer: '把课桌拖到一边，再点他的小腿。',
    caption: '知识学到腿上，难怪考完就跑！',
    solve: (f, n) => {
      if (n.desk.active) f.drag(n.desk, [130, -305])
      f.wait(0.6)
      f.tap(n.leg)
    },
    fail: (f, n) => f.tap(n.human1),
  },
  (l, n) => {
    let isFading = false
    l.tapWrong(n.human1)
    minds(l, n.human1, '我全靠脑子！')
    replies(l, n.teacher, '我盯着你们呢！')
    l.drag(n.desk, {
      move() {
        const home = l.home(n.desk)
        if (isFading || Math.hypot(n.desk.x - home.x, n.desk.y - home.y) <= 70) return
        isFading = true
        n.desk.run(
          fadeOut(0.5),
          call(() => (n.desk.active = false)),
        )
      },
      drop() {
        l.clickMusic()
        l.comeDown(n.desk)
      },
    })
    onAnswerGesture(l, n.leg, win)

    function win() {
      l.isEnd = true
      l.pop(n.redCirle, 0.2)
      l.sound('caught')
      n.human1.frame(1)
      n.teacher.frame(1)
      l.say(n.says)
      l.clickMusic()
      l.after(0.5, () => l.playRightAction(l.root, v(-22, -244)))
    }
  },
)
