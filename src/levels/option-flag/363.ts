import { bubble, distance, level, moveTo, type Node, OptionFlag, person, pic, place, v, wiggle, wordsOf } from '../kit/index.ts'

/** How near to an ape the stone may be let go. */
const REACH = 200

export default level(
  363,
  OptionFlag,
  {
    title: '找出与众不同的猩猩！',
    nodes: {
      forest: place('forest'),
      orangutanGroup: [0, 1, 2, 3, 4, 5].map(i => pic('orangutan', (i % 3) * 215 - 215, i < 3 ? 80 : -110, 165)),
      stoneWithOrangutan: pic('orangutan', 0, 0, 165, { hidden: true, children: { '#held': pic('stone', 40, -60, 90) } }),
      stone: pic('stone', 130, -355, 130),
      visitor: person('kid', { pose: 'think' }, -250, -335, 210, { frames: [{ pose: 'raise', face: 'laugh' }] }),
      says: bubble('谁来变个样？', -72, -385, { tail: 'left', size: 30, wrong: '妈妈都分不清' }),
    },
    hint: '它们都一样？那就让其中一只变得不一样。',
    answer: '把下面的石头拖给任意一只猩猩，它就和别人不一样了。',
    caption: '有了石头，它就是猩猩里最硬气的。',
    solve: (f, n) => f.drag(n.stone, n.orangutanGroup[1]!),
    fail: (f, n) => f.tap(n.orangutanGroup[0]!),
  },
  (l, n) => {
    const { stone, stoneWithOrangutan: odd } = n
    l.rightPause = 1.5
    for (const node of n.orangutanGroup) l.tap(node, touch => l.playWrongAction(l.root, l.root.fromWorld(touch)))
    l.drag(stone, {
      top: true,
      drop({ tapped }) {
        if (tapped) return wiggle(stone)
        const far = (node: Node) => distance(stone, node)
        const [taker] = [...n.orangutanGroup].sort((a, b) => far(a) - far(b))
        if (taker && far(taker) < REACH) give(taker)
        else stone.pos = l.home(stone)
      },
    })
    for (const node of n.orangutanGroup) l.bothWays(stone, node, () => give(node))
    l.tapCounts(...n.orangutanGroup)

    function give(taker: Node) {
      l.isEnd = true
      stone.run(moveTo(taker.x, taker.y, 0.1))
      l.after(0.1, () => {
        for (const node of [taker, stone]) node.active = false
        odd.active = true
        odd.pos = taker.pos
        odd.run(l.hop(2, { seconds: 0.24, height: 24 }))
        l.sound('monkey')
        n.visitor.frame(1)
        wordsOf(n.says).text = '是它！'
      })
      l.after(0.6, () => l.playRightAction(odd, v(odd.x < 0 ? 107 : -107, 0)))
    }
  },
)
