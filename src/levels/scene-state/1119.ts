import {
  area,
  bubble,
  call,
  drawing,
  goesOn,
  level,
  minds,
  moveBy,
  moveTo,
  person,
  pic,
  place,
  points,
  rightMark,
  SceneState,
  type Shape,
  swipe,
  turns,
  wait,
} from '../kit/index.ts'

/** A pocket from which the end of a scarf peeps out: it wants to be pulled. */
const tip: Shape[] = [
  { outline: points('-17,0 -27,40 -8,29 3,52 14,28 29,35 17,0'), fill: '#ff8a3d', stroke: '#fffdf5', width: 4 },
  { box: [-27, -34, 54, 42], round: 12, fill: '#6c48a3', stroke: '#ffd75e', width: 4 },
]

export default level(
  1119,
  SceneState,
  {
    title: '魔术师把兔子\n变到哪里了？',
    nodes: {
      hall: place('stage'),
      magician: person('magician', { pose: 'point', face: 'smirk', wear: 'nothing' }, -225, -165, 310, {
        button: ['onBtn', '1'],
        frames: [{ face: 'surprised' }],
      }),
      table: pic('dining-table', -20, -330, 210),
      rabbit1: pic('rabbit', -20, -218, 130),
      hat1: pic('top-hat', -230, 24, 150),
      hat2: pic('top-hat', -20, -212, 150, { hidden: true, button: ['onBtn', '1'] }),
      assistant: person('heroine', { pose: 'hips', face: 'wink' }, 215, -170, 320, { frames: [{ face: 'laugh' }] }),
      tip: drawing(tip, 232, -238, [0, 0]),
      breastNode: [
        pic('scarf', 240, -250, 100, { hidden: true }),
        pic('ribbon', 240, -260, 110, { hidden: true }),
        pic('scarf', 105, -385, 100, { hidden: true }),
        pic('ribbon', 285, -392, 100, { hidden: true }),
      ],
      rabbit2: pic('rabbit', 215, -235, 150, { hidden: true }),
      touchNode: area(215, -190, 220, 330),
      says: bubble('怎么在你那儿？', -190, 45, { by: 'magician', size: 30, hidden: true }),
      rightNode: rightMark(20, 40),
    },
    hint: '帽子是空的。魔术师身边还有谁？',
    answer: '在女助手的口袋上往下划三次，丝巾抽完，兔子就出来了。',
    caption: '口袋深处，兔子正在补觉。',
    solve(f, n) {
      for (let i = 0; i < 3; i++) {
        f.swipe(n.touchNode, 0, -80)
        f.wait(0.4)
      }
    },
    fail: (f, n) => f.tap(n.magician),
  },
  (l, n) => {
    const [first, second, third, last] = n.breastNode
    let count = 0
    let isLocked = false
    minds(l, n.magician, '我也想知道！')
    n.hat1.run(
      wait(0.5),
      moveTo(n.rabbit1.x, n.rabbit1.y + 150, 0.5),
      moveBy(0, -150, 0.2),
      call(() => {
        l.clickMusic()
        n.rabbit1.active = false
        l.swap(n.hat1, n.hat2)
      }),
    )
    swipe(l, n.touchNode, 2, pull)
    l.tap(n.touchNode, pull)
    // Pulling up and down without lifting the finger counts each time, and a long pull down brings out one scarf after the other.
    turns(n.touchNode, pull)
    goesOn(n.touchNode, 90, ({ dx, dy }) => dy < -Math.abs(dx) && pull())

    function pull() {
      if (isLocked || l.ignoresTouches) return
      isLocked = true
      l.after(0.15, () => {
        isLocked = false
      })
      l.clickMusic()
      count++
      if (count === 1) l.swap(n.tip, first)
      else if (count === 2) l.swap(first, second)
      else {
        l.isEnd = true
        l.swap(second, third)
        last.active = true
        n.rabbit2.active = true
        l.sound('jump')
        l.say(n.says)
        for (const node of [n.magician, n.assistant]) node.frame(1)
        n.rabbit2.run(l.hop(2, { height: 20, silent: true }))
        l.after(0.4, () => l.playRightAction())
      }
    }
  },
)
