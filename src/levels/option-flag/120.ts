import {
  area,
  box,
  bubble,
  level,
  moveTo,
  type Node,
  OptionFlag,
  par,
  pic,
  place,
  pushButton,
  scaleTo,
  v,
  wiggle,
} from '../kit/index.ts'

type Wall = readonly [x: number, y: number, width: number, height: number]
/** A ladybird that touches one of the hedges has to start over. The boards only stop it. */
const hedges: readonly Wall[] = [
  [-90, 178, 26, 44],
  [90, 106, 26, 44],
  [110, 42, 26, 38],
  [-80, -30, 26, 40],
  [-60, -166, 26, 44],
  [110, -96, 26, 44],
]
const boards: readonly Wall[] = [
  [-55, 72, 560, 26],
  [55, -62, 560, 26],
  [-350, 5, 26, 420],
  [350, 5, 26, 420],
  [0, 212, 700, 26],
  [0, -202, 700, 26],
]
const arrows = ['left', 'right', 'up', 'down'] as const
const TAP = 3
const steps = [v(-5, 0), v(5, 0), v(0, 5), v(0, -5)]

export default level(
  120,
  OptionFlag,
  {
    title: '走到出口处。',
    nodes: {
      garden: place('meadow'),
      '#lawn': box(0, 5, 690, 410, { fill: '#c9eaa9', round: 12 }),
      '#stripes': [-280, -140, 0, 140, 280].map(x => box(x, 5, 70, 410, { fill: '#bde39b' })),
      boxNode: [...hedges, ...boards].map(([x, y, width, height], i) =>
        i < hedges.length
          ? box(x, y, width, height, {
              fill: '#3f9e55',
              round: 12,
              children: { '#top': box(0, 3, width - 8, height - 12, { fill: '#62bd6c', round: 8 }) },
            })
          : box(x, y, width, height, { fill: '#b98a56', round: 12 }),
      ),
      startPos: area(-285, 140, 0, 0),
      endPos: area(285, -132, 0, 0),
      '#exit': pic('door-open', 285, -132, 110),
      '#flowers': [
        pic('sunflower', -285, -130, 80),
        pic('tulip', -150, 30, 54),
        pic('red-apple', 210, 28, 40),
        pic('mushroom', 10, -160, 46),
        pic('tulip', 40, 172, 44),
      ],
      ballNode: pic('lady-beetle', -285, 140, 44),
      says: bubble('哎哟，扎！', -175, 62, { by: 'ballNode', size: 28, hidden: true }),
      btn: [
        pushButton('左', -250, -330, 130),
        pushButton('右', -90, -330, 130),
        pushButton('上', 90, -330, 130),
        pushButton('下', 250, -330, 130),
      ],
    },
    hint: '按住按钮不放，它就一直走。别碰绿篱笆，会扎。',
    answer: '先往右，再往左，最后往右到门口。碰到挡路的小篱笆，就从它上面或下面绕过去。',
    caption: '瓢虫会飞，可是飞不算走。',
    solve(f, n) {
      const walk = (arrow: (typeof arrows)[number], there: (at: Node) => boolean) => {
        const lift = f.press(n.btn[arrows.indexOf(arrow)]!)
        for (let i = 0; i < 400 && !there(n.ballNode); i++) f.wait(0.05)
        lift()
        f.wait(0.1)
      }
      const go = (x: number, y: number) => {
        const { ballNode: ball } = n
        if (ball.y < y - 4) walk('up', at => at.y >= y - 4)
        else if (ball.y > y + 4) walk('down', at => at.y <= y + 4)
        if (ball.x < x - 4) walk('right', at => at.x >= x - 4)
        else if (ball.x > x + 4) walk('left', at => at.x <= x + 4)
      }
      const path = [
        [-10, 114],
        [281, 169],
        [15, -17],
        [-281, 30],
        [20, -103],
        [285, -157],
      ] as const
      for (const [x, y] of path) go(x, y)
      f.wait(1.2)
    },
    fail(f, n) {
      f.hold(n.btn[1], 2.5)
    },
  },
  (l, n) => {
    const { ballNode: ball, startPos, endPos } = n
    // Once the cross beside the hedge has gone, where the words show.
    l.onWrong(() =>
      l.after(0.8, () => {
        // It has gone along with the ladybird.
        n.says.pos = l.home(n.says)
        l.say(n.says, 1.5)
      }),
    )
    const held = [false, false, false, false]
    /** Steps that are still due after a short tap, so that even a tap visibly moves the ladybird. */
    const owed = [0, 0, 0, 0]
    for (const button of n.btn) {
      let under = n.btn.indexOf(button)
      button.on('start', () => {
        under = n.btn.indexOf(button)
        held[under] = true
        owed[under] = TAP
      })
      // A finger that slides on to another button presses that one.
      button.on('move', touch => {
        const next = n.btn.findIndex(node => node.isUnder(touch))
        if (next < 0 || next === under) return
        held[under] = false
        held[next] = true
        under = next
      })
      button.on('up', () => {
        held[under] = false
      })
    }
    // The ladybird cannot be dragged: touching it makes the buttons wiggle.
    ball.on('up', () => {
      if (!l.ignoresTouches) for (const button of n.btn) wiggle(button)
    })
    /** Steps that the ladybird rests after it has run into something. */
    let pause = 0

    l.root.every(0.05, () => {
      if (l.isEnd || pause-- > 0) return
      for (const i of steps.keys()) if (held[i] || owed[i]) go(i)
    })
    l.root.every(1, () => {
      if (l.isEnd || Math.abs(ball.x - endPos.x) > 50 || Math.abs(ball.y - endPos.y) > 50) return
      ball.run(l.hop(2, { seconds: 0.24, height: 20, silent: true }), par(moveTo(endPos.x, endPos.y, 0.3), scaleTo(0, 0.3)))
      l.sound('doorOpen')
      l.playRightAction(l.root, v(185, -138))
    })

    function go(i: number) {
      const { x, y } = steps[i]!
      const from = ball.pos
      owed[i] = Math.max(0, owed[i]! - 1)
      ball.at(from.x + x, from.y + y)
      ball.angle = [-90, 90, 0, 180][i]!
      const wall = n.boxNode.findIndex(node => ball.meets(node))
      if (wall < 0) return
      if (wall >= hedges.length) {
        ball.pos = from
        pause = 4
        return
      }
      l.wrongOn(ball)
      ball.pos = startPos.pos
      pause = 12
    }
  },
)
