import {
  bubble,
  ClickEvent,
  drawing,
  forever,
  level,
  person,
  pic,
  place,
  quips,
  scaleTo,
  turnBy,
  v,
  wantsTap,
  wiggle,
} from '../kit/index.ts'

const rodTip = v(15, -20)

export default level(
  1293,
  ClickEvent,
  {
    title: '郊游-钓鱼！',
    nodes: {
      river: place('river'),
      line: drawing([], 0, 0, [0, 0]),
      human1: person('xiaoming', { pose: 'pull' }, -205, -230, 290),
      rod: drawing([{ path: 'M-79 138C-41 47 14-96 79-138', stroke: '#a96f45', width: 9 }], -64, -158, [170, 290]),
      human2: person('xiaoming', { pose: 'cheer' }, -190, -230, 290, { hidden: true }),
      dialog1: bubble('快拉不住了', -215, 5, { tail: 0, wrong: '鱼在钓我！' }),
      dialog2: bubble('真轻松', -215, 25, { tail: 0, hidden: true }),
      '#fire': pic('campfire', 165, -380, 130),
      fish2: pic('fish', 165, -290, 130, { angle: 60, hidden: true }),
      pot: pic('pot-open', 165, -345, 160),
      drink: pic('cup-with-straw', 288, -385, 110),
      fish1: pic('fish', 200, -175, 170),
    },
    hint: '鱼竿拉不动，就别拉竿了，直接找鱼。',
    answer: '按住河里的鱼，把它拖进锅里。',
    caption: '鱼竿：那你带我来干什么？',
    solve: (f, n) => f.drag(n.fish1, n.pot),
    fail: (f, n) => f.drag(n.drink, n.fish1),
  },
  (l, n) => {
    l.each(() => {
      const { x, y } = n.fish1
      n.line.show({
        kind: 'shapes',
        shapes: [
          {
            line: [
              [rodTip.x, rodTip.y],
              [x - 68, y - 22],
            ],
            stroke: '#ffffff',
            width: 4,
          },
        ],
      })
    })
    n.fish1.run(forever(turnBy(-8, 0.1), turnBy(16, 0.2), turnBy(-8, 0.1)))
    l.tapWrong(n.human1)
    // Pulling at the angler or at the rod makes the fish wiggle.
    wantsTap(l, n.human1, () => wiggle(n.fish1))
    n.rod.on('up', () => {
      if (!l.ignoresTouches) wiggle(n.fish1)
    })
    quips(l, n.fish1, n.human1, '哎呀，\n它亲了我一口！')
    l.prop(n.drink)
    quips(l, n.drink, n.human1, '它喝了一条河！', { onto: n.fish1 })
    l.prop(n.pot)
    l.prop(n.fish1, {
      onto: n.pot,
      oneWay: true,
      grabSound: true,
      done() {
        l.isEnd = true
        l.sound('water')
        l.swap(n.fish1, n.fish2)
        n.line.active = false
        l.at({
          0.5() {
            l.swap(n.human1, n.human2)
            n.rod.active = false
            n.human2.run(l.hop(2))
          },
          1() {
            n.dialog1.run(scaleTo(0, 0.2))
            l.pop(n.dialog2, 0.2, 0.2)
          },
          1.8: () => l.playRightAction(l.root, v(8, -300)),
        })
      },
    })
  },
)
