import { bubble, FinishFlag, level, liesOn, moveTo, person, pic, picture, place, table, v, wordsOf } from '../kit/index.ts'

export default level(
  630,
  FinishFlag,
  {
    title: '我的巧克力蛋哪去了？',
    nodes: {
      kitchen: place('kitchen', { ground: -235 }),
      '#table': table(110, -158, 330, 110),
      bagArray: [
        pic('white-egg', -210, -330, 120, { frames: [picture('chocolate-egg', 130)] }),
        pic('carrot', -60, -350, 110),
        pic('garlic', 90, -350, 110),
        pic('chocolate-pot', 110, -80, 260),
      ],
      girl: person('guoguo', { pose: 'cry' }, -200, -100, 280, { frames: [{ pose: 'cheer' }] }),
      says: bubble('只剩白蛋了！', -130, 115, { tail: -1, size: 30, wrong: '它不会下蛋！' }),
    },
    hint: '白蛋加上巧克力，等于什么？',
    answer: '把白白的鸡蛋拖进热巧克力锅里。',
    caption: '外面是巧克力，里面……还是鸡蛋。',
    solve: (f, n) => f.drag(n.bagArray[0], n.bagArray[3]),
    fail: (f, n) => f.tap(n.bagArray[1]),
  },
  (l, n) => {
    const pot = n.bagArray[3]
    const [egg] = n.bagArray
    // If the egg is let go above the pot, it falls in.
    const isAbove = () => Math.abs(egg.x - pot.x) < pot.width / 2 && egg.y > pot.y && egg.y < pot.y + 260
    l.bothWays(egg, pot, () => l.solve())
    l.tapCounts(pot)
    l.tapFree(egg)
    n.bagArray.forEach((node, i) => {
      l.drag(node, {
        top: true,
        moves: i < 3,
        drop({ tapped, nudged }) {
          if (node === egg && !nudged && (liesOn(egg, pot) || isAbove())) return l.solve()
          if (tapped) l.wrongOn(node)
          l.clickMusic()
        },
      })
    })
    l.onRight = () => {
      l.sound('bubble')
      egg.order = 999
      egg.frame(1)
      egg.run(moveTo(pot.x, pot.y + 85, 0.15))
      egg.run(l.hop(2, { seconds: 0.3, silent: true }))
      n.girl.frame(1)
      wordsOf(n.says).text = '找到啦！'
      l.playRightAction(l.root, v(245, -330))
    }
  },
)
