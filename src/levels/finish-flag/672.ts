import {
  bubble,
  distance,
  FinishFlag,
  leadsTo,
  level,
  liesOn,
  moveBy,
  type Node,
  person,
  pic,
  place,
  scaleTo,
  thingsUnder,
  v,
  wordsOf,
} from '../kit/index.ts'

export default level(
  672,
  FinishFlag,
  {
    title: '帮右边的小朋友\n打赢雪仗！',
    nodes: {
      snow: place('winter'),
      bagArray: [
        ...[-270, -190, -110, -30, 50].map(x => pic('snowball', x, -375, 74, { z: 1 })),
        person('tiedan', { pose: 'throw', clothes: 'downJacket', face: 'smirk' }, -215, -110, 250, {
          frames: [{ pose: 'hug', face: 'shock', clothes: 'downJacket' }],
        }),
        pic('snowman', 0, -80, 170),
        person('kid', { pose: 'raise', clothes: 'downJacket' }, 225, -180, 220, {
          frames: [{ pose: 'cheer', clothes: 'downJacket' }],
        }),
      ],
      big: pic('snowball', 225, -10, 110, { hidden: true }),
      says: bubble('就凭你？', -190, 90, { tail: 0, wrong: '老师赖皮' }),
      wish: bubble('给我个大的！', 225, -5, { size: 30 }),
    },
    hint: '小雪球打不过。五个滚成一个，交给他呢？',
    answer: '把五个雪球都拖给右边的小朋友，滚成一个巨大的雪球。',
    caption: '说好打雪仗，怎么改雪崩了？',
    solve(f, n) {
      f.wait(0.8)
      for (const ball of n.bagArray.slice(0, 5)) if (ball.active) f.drag(ball, n.bagArray[7]!)
    },
    fail: (f, n) => f.drag(n.bagArray[0], n.bagArray[5]!),
  },
  (l, n) => {
    const balls = n.bagArray.slice(0, 5)
    const [bully, snowman, child] = n.bagArray.slice(5) as [Node, Node, Node]
    const sizes = new Map(balls.map(ball => [ball, 1]))
    l.staysCalm(child)
    let count = 0
    for (const ball of balls) {
      l.drag(ball, {
        // A ball that rolls over others grows by them.
        move() {
          for (const node of balls) {
            const isFree = node !== ball && node.active && !l.isHeld(node)
            if (!isFree || distance(node, ball) > ball.width / 2) continue
            l.setHome(ball, l.home(node))
            swallow(ball, node)
          }
        },
        drop() {
          l.clickMusic()
          const [other] = thingsUnder(ball, balls)
          if (other) return swallow(other, ball)
          const hit = targetOf(ball)
          if (hit === child) return hand(ball)
          if (hit) l.wrongOn(ball)
          l.after(hit ? 0.5 : 0, () => l.goHome(ball, 0.2))
        },
      })
    }
    for (const ball of balls) l.bothWays(ball, child)
    // The snowman is not to be thrown: touching him makes a snowball wiggle.
    leadsTo(l, snowman, balls[4]!, [n.wish, '别拆雪人！'])
    l.onRight = () => {
      n.big.run(moveBy(0, 30, 0.2))
      child.frame(1)
      bully.frame(1)
      l.sound('uhOh')
      wordsOf(n.says).text = '我认输！'
      l.playRightAction(l.root, v(0, -290))
    }

    /** Rolls one ball into another. */
    function swallow(ball: Node, other: Node) {
      const size = sizes.get(ball)! + sizes.get(other)!
      sizes.set(ball, size)
      other.active = false
      ball.run(scaleTo(0.8 + size * 0.2, 0.2))
    }
    /** Who gets a ball that was let go; the large one in the child's hands belongs to the child. */
    function targetOf(ball: Node) {
      if (n.big.active && liesOn(ball, n.big)) return child
      return [child, snowman, bully].find(node => liesOn(ball, node)) ?? (ball.meets(child) ? child : undefined)
    }
    function hand(ball: Node) {
      ball.active = false
      n.big.active = true
      n.wish.active = false
      count += sizes.get(ball)!
      n.big.run(scaleTo(0.8 + count * 0.2, 0.2))
      if (count >= 5) l.solve()
    }
  },
)
