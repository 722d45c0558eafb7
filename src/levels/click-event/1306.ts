import { area, box, bubble, ClickEvent, level, type Node, pic, place, swipe, teacher, text, v } from '../kit/index.ts'

const lesson = (name: string, x: number, y: number, fill: string) =>
  box(x, y, 136, 54, { fill, round: 14, children: { '#name': text(name, 0, 0, 36, { colour: '#ffffff' }) } })

export default level(
  1306,
  ClickEvent,
  {
    title: '我们想上体育课！',
    nodes: {
      room: place('classroom-back'),
      '#board': pic('lesson-board', -125, 90, 410),
      door1: pic('classroom-door', 205, -18, 382),
      door2: pic('classroom-door-open', 205, -18, 382, { hidden: true }),
      human1: teacher('lin', { pose: 'hold', face: 'smirk', hold: 'textbook-maths' }, -225, -222, 316),
      caught: teacher('lin', { pose: 'hold', face: 'shock', hold: 'textbook-maths' }, -225, -222, 316, { hidden: true }),
      human2: teacher('coach', { pose: 'wave', face: 'laugh', flip: true }, 195, -85, 300, { hidden: true }),
      ball: pic('soccer-ball', 195, -345, 110),
      web: pic('spider-web', 238, -312, 84),
      dialog1: bubble('老师生病了！', -25, -85, { tail: -1, size: 30, wrong: '他真的病了！' }),
      dialog2: bubble('同学们快下楼\n上体育课了！', 205, 135, { hidden: true }),
      now: area(-125, 130, 390, 118),
      next: area(-125, 0, 390, 114),
      Math: lesson('数学', -30, 104, '#2f8be6'),
      PE: lesson('体育', -30, 24, '#ff8a3d'),
    },
    hint: '体育老师病没病，课程表说了算。',
    answer: '把课程表上的“体育”拖到“数学”上，两节课就换过来了。',
    caption: '体育老师的病，换张课表就好了。',
    solve: (f, n) => f.drag(n.PE, n.Math),
    fail: (f, n) => f.drag(n.PE, n.human1),
  },
  (l, n) => {
    l.tapWrong(n.human1, n.door1)
    l.prop(n.PE, { onto: [n.Math, n.now], isNear: true, grabSound: true, done: () => change(n.PE, n.Math) })
    swipe(l, n.next, 50, direction => direction === 'up' && change(n.PE, n.Math))
    swipe(l, n.now, 50, direction => direction === 'down' && change(n.PE, n.Math))
    l.prop(n.Math, { onto: [n.PE, n.next], isNear: true, grabSound: true, done: () => change(n.Math, n.PE) })

    function change(moved: Node, other: Node) {
      l.isEnd = true
      l.clickMusic()
      moved.pos = other.pos
      other.pos = l.home(moved)
      n.dialog1.run(l.pulse(1.15, { times: 2, seconds: 0.3 }))
      l.at({
        0.5() {
          n.dialog1.active = false
          l.sound('doorOpen')
          l.swap(n.door1, n.door2)
          l.swap(n.human1, n.caught)
          n.human2.active = true
          n.human2.run(l.hop(2))
        },
        1() {
          l.sound('whistle')
          l.pop(n.dialog2)
        },
        1.5() {
          n.web.active = false
          n.ball.run(l.hop(2, { silent: true }))
        },
        2: () => l.playRightAction(l.root, v(0, -182)),
      })
    }
  },
)
