import {
  area,
  bubble,
  chalk,
  distanceFromHome,
  easeIn,
  group,
  guideHand,
  level,
  liesOn,
  minds,
  moveTo,
  NUDGE,
  PropArray,
  person,
  pic,
  place,
  replies,
  v,
  wiggle,
} from '../kit/index.ts'

const FLOOR = -350

export default level(
  1147,
  PropArray,
  {
    title: '小明真的忘带作业了吗？',
    nodes: {
      room: place('classroom'),
      '#board': chalk('收作业', 0, 115),
      teacher: person('lin', { pose: 'hips', face: 'angry' }, -215, -180, 330, { frames: [{ face: 'surprised' }] }),
      people1: person('xiaoming', { pose: 'pray', face: 'shy' }, 225, -205, 300, {
        button: ['touchBtn', '1'],
        frames: [{ pose: 'point', face: 'happy', flip: true }],
      }),
      bubble1: bubble('我忘带了……', 212, 10, { tail: 0 }),
      desk: pic('school-desk', 5, -290, 210),
      homework: pic('homework-sheet', 5, -176, 120),
      areatNode: area(5, -176, 100, 60),
      pile: group(5, -131, { children: { book: pic('book-pile', 0, 0, 200) } }),
      ghost: pic('book-pile', 5, -131, 200, { opacity: 0 }),
      handNode: guideHand(5, -125),
    },
    hint: '书堆底下好像压着什么……',
    answer: '把桌上的书堆拖开，作业就露出来了。',
    caption: '作业没丢，只是躲起来了。',
    solve: (f, n) => f.drag(n.book, [-200, -380]),
    fail: (f, n) => f.tap(n.people1),
  },
  (l, n) => {
    l.onRight = () => l.playRightAction(l.root, v(50, -270))
    l.hintHand(n.handNode, v(45, -150), v(45, -370), n.ghost)
    replies(l, n.teacher, '我才不信！')
    minds(l, n.teacher, '上次说狗吃了！')
    l.drag(n.book, {
      carrier: n.pile,
      grab: () => l.clickMusic(),
      drop({ tapped }) {
        if (liesOn(n.book, n.areatNode) && distanceFromHome(l, n.pile) <= NUDGE) {
          if (tapped) wiggle(n.pile)
          return l.comeDown(n.pile)
        }
        fall()
        found()
      },
    })
    // The homework sticks out below the books and can be pulled out.
    l.drag(n.homework, {
      grab: () => l.clickMusic(),
      drop({ nudged }) {
        const { x, y } = n.homework
        if (nudged || liesOn(n.homework, n.book)) return l.goHome(n.homework)
        n.homework.run(moveTo(x, Math.min(y, FLOOR), 0.25, easeIn(2)))
        found()
      },
    })

    function found() {
      l.isPlaying = true
      l.endHand()
      l.sound('surprise')
      n.people1.frame(1)
      n.teacher.frame(1)
      l.say(n.bubble1, undefined, '在这儿呢！')
      l.after(0.3, () => l.solve())
    }

    /** The books, let go in the air, fall to the floor beside the desk; let go lower down, they come up to it. */
    function fall() {
      const { x, y } = n.pile
      const side = x < n.desk.x ? Math.min(x, -205) : Math.max(x, 215)
      n.pile.run(moveTo(y > FLOOR ? side : x, FLOOR, 0.25, easeIn(2)))
    }
  },
)
