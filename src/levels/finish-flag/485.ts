import {
  bubble,
  FinishFlag,
  level,
  liesOn,
  moveTo,
  type Node,
  par,
  person,
  pic,
  picture,
  place,
  sayAside,
  thingsUnder,
  turnBy,
  v,
  wordsOf,
} from '../kit/index.ts'

export default level(
  485,
  FinishFlag,
  {
    title: '帮“布”赢过“剪刀”！',
    nodes: {
      yard: place('plain-pink'),
      bagArray: [
        pic('raised-hand-medium-light', -200, 50, 170),
        pic('victory-hand-medium-light', 200, 50, 170),
        pic('raised-fist-medium-light', 0, -150, 150, { frames: [picture('hand-with-stone', 180)] }),
      ],
      boy: person('doudou', { pose: 'think' }, -230, -310, 230, { frames: [{ pose: 'cheer' }] }),
      girl: person('tiantian', { pose: 'hips', face: 'smirk' }, 230, -310, 230, { frames: [{ pose: 'cry' }] }),
      says: bubble('剪刀赢布！', 60, -330, { tail: 'right', wrong: '我又赢了！' }),
    },
    hint: '布怕剪刀，剪刀怕石头。那就让布抱着石头上！',
    answer: '先把“布”和“石头”拖到一起，再拖去碰“剪刀”。',
    caption: '布包着石头，这叫深藏不露。',
    solve(f, n) {
      f.wait(0.8)
      if (n.bagArray[2].active) f.drag(n.bagArray[0], n.bagArray[2])
      f.wait(0.4)
      f.drag(n.bagArray[0], n.bagArray[1])
    },
    fail: (f, n) => f.drag(n.bagArray[0], n.bagArray[1]),
  },
  (l, n) => {
    const items = n.bagArray
    const [paper, scissors, stone] = items as [Node, Node, Node]
    l.tapFree(paper, stone)
    /** The paper holds the stone. */
    let isPacked = false
    /** The stone was dragged across the paper. */
    let hasCrossed = false

    for (const node of items) {
      l.drag(node, {
        top: true,
        grab() {
          hasCrossed = false
        },
        // A single stroke can pack the stone and go on to the scissors.
        move() {
          if (node === stone) hasCrossed ||= liesOn(stone, paper)
          if (node !== paper || !stone.active || !liesOn(paper, stone)) return
          l.setHome(paper, l.home(stone))
          pack()
        },
        drop: ({ tapped }) => drop(node, tapped),
      })
    }
    l.onRight = () => {
      l.sound('smash')
      // Below or above the paper, wherever the two met, and clear of the words.
      const side = scissors.x > 0 ? 1 : -1
      scissors.run(par(moveTo(side * 230, paper.y > 0 ? -110 : 120, 0.4), turnBy(side * 100, 0.4)))
      n.boy.frame(1)
      n.girl.frame(1)
      wordsOf(n.says).text = '你耍赖！'
      l.playRightAction(l.root, v(-30, 10))
    }

    function pack() {
      stone.active = false
      paper.show(stone.frames[1]!)
      isPacked = true
      // Whoever taps the scissors now has the right idea.
      l.tapFree(scissors)
      l.sound('match')
    }

    function drop(node: Node, tapped: boolean) {
      const [other] = thingsUnder(node, items)
      const pair = other ? [node, other] : []
      if (pair.includes(scissors)) return fight(node, pair, tapped)
      if (pair.includes(paper) && pair.includes(stone)) {
        if (node === paper) l.setHome(paper, l.home(stone))
        l.goHome(paper)
        pack()
        if (node === stone) return
      }
      if (tapped) l.wrongOn(node)
      comeHome(node, 0)
    }

    function fight(node: Node, pair: readonly Node[], tapped: boolean) {
      // A stone that was dragged across the paper on its way is packed only now.
      if (node === stone && hasCrossed) {
        paper.at(stone.x, stone.y)
        pack()
      }
      if (isPacked) return l.solve()
      l.wrongOn(node)
      if (pair.includes(stone)) sayAside(l, n.says, '要布来赢！', 2)
      comeHome(node, tapped ? 0 : 0.5)
    }

    function comeHome(node: Node, pause: number) {
      l.after(pause, () => l.goHome(node, 0.2))
      l.clickMusic()
    }
  },
)
