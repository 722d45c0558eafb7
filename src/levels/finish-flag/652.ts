import {
  bubble,
  FinishFlag,
  level,
  moveBy,
  type Node,
  par,
  person,
  pic,
  place,
  pushButton,
  scaleTo,
  text,
  turnBy,
  v,
} from '../kit/index.ts'

export default level(
  652,
  FinishFlag,
  {
    title: '让左边的拳击手赢！',
    nodes: {
      arena: place('arena'),
      left: person('sister', { pose: 'fight', wear: 'redBand' }, -170, -130, 230, {
        frames: [{ pose: 'cheer' }, { pose: 'cry' }],
      }),
      right: person('boxer', { pose: 'fight', face: 'smirk' }, 180, -70, 340, {
        button: ['clickMusic'],
        frames: [{ pose: 'hug', face: 'shock' }],
      }),
      says: bubble('小不点，回家吧', 130, 160, { tail: 1, size: 30, wrong: '就这点力气？' }),
      hit: pic('hit-flash', 40, -70, 160, { hidden: true }),
      harm: text('-9999', 0, 150, 70, { colour: '#f4454f', outline: '#ffffff', hidden: true }),
      bagArray: [
        pic('spring', -240, -375, 100),
        pic('boxing-glove', -100, -375, 110),
        pic('big-spring-glove', -85, -120, 170, { opacity: 0 }),
      ],
      jumpBtn: pushButton('开始', 180, -370, 210, { button: ['jumpBtn'] }),
    },
    hint: '力气不够，装备来凑。把地上的东西交给她。',
    answer: '把拳套拖到左边小选手的手上，再点“开始”。',
    caption: '裁判：弹簧也算身体的一部分吗？',
    solve(f, n) {
      f.wait(2.5)
      if (n.bagArray[2].opacity < 200) f.drag(n.bagArray[1], n.bagArray[2])
      f.tap(n.jumpBtn)
    },
    fail: (f, n) => f.tap(n.jumpBtn),
  },
  (l, n) => {
    const { left, right } = n
    const glove = n.bagArray[2]
    let isFighting = false
    l.init = () => {
      isFighting = false
      l.isFinsh = false
      glove.opacity = 0
      n.says.active = true
      for (const node of [left, right, ...n.bagArray]) {
        node.stop()
        node.active = true
        node.pos = l.home(node)
        node.scale = 1
        node.angle = 0
      }
      left.frame(0)
      right.frame(0)
    }
    for (const node of n.bagArray.slice(0, 2)) {
      l.drag(node, {
        top: true,
        drop: () => (node.meets(left) || node.meets(glove)) && arm(node),
      })
      l.bothWays(node, left, () => arm(node))
    }
    // Who taps the left boxer while she loses has lost all the same.
    l.tapCounts(left)
    function arm(thing: Node) {
      if (l.isFinsh) return
      l.isFinsh = true
      thing.active = false
      glove.opacity = 255
      glove.at(-45, -138)
      glove.angle = -22
      // The spring comes out from behind her hand.
      left.z = 1
      l.sound('match')
    }
    l.onRight = () => {
      left.frame(1)
      // The glove flies along with him.
      for (const flying of [right, glove]) flying.run(par(moveBy(400, 800, 0.45), scaleTo(0, 0.45), turnBy(720, 0.45)))
      // Put down on him, it would stay in the air.
      for (const thing of n.bagArray.slice(0, 2)) l.goHome(thing, 0.2)
      l.sound('cheer')
      l.after(0.5, () => l.playRightAction(l.root, v(170, -100)))
    }
    return {
      jumpBtn() {
        if (isFighting || l.isEnd) return
        isFighting = true
        l.clickMusic()
        const wins = l.isFinsh
        left.run(moveBy(130, 0, 0.3))
        if (wins) glove.run(moveBy(130, 0, 0.3))
        l.after(0.3, () => {
          l.sound('knockOut')
          n.says.active = !wins
          n.hit.active = true
          n.hit.at(wins ? 150 : -10, wins ? -105 : -70)
          n.harm.active = true
          n.harm.x = wins ? right.x : left.x - 90
          n.harm.run(moveBy(0, 40, 0.5))
          if (wins) right.frame(1)
          else left.frame(2)
        })
        l.after(0.6, () => {
          n.hit.active = false
        })
        l.after(1, () => {
          n.harm.active = false
          n.harm.pos = l.home(n.harm)
          if (wins) return l.solve()
          l.wrongOn(left)
          left.run(par(moveBy(-400, 800, 0.45), scaleTo(0, 0.45), turnBy(-720, 0.45)))
        })
      },
    }
  },
)
