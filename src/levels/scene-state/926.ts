import {
  bubble,
  level,
  liesOn,
  moveBy,
  moveTo,
  onKnock,
  person,
  pic,
  place,
  replies,
  rightMark,
  SceneState,
  trembles,
  wordsOf,
} from '../kit/index.ts'

export default level(
  926,
  SceneState,
  {
    title: '帮助小熊躲避猎人的追捕！',
    nodes: {
      wood: place('forest'),
      treeNode: pic('palm-tree', -150, -50, 440),
      nestNode: pic('bee-nest', -45, 0, 110),
      coconutNode: pic('coconut', -190, 90, 80, { hidden: true }),
      manNode2: person('hunter', { pose: 'run', face: 'shock', flip: true }, 210, -190, 310, { hidden: true }),
      bear: pic('bear-crying', -250, -320, 190, { button: ['onBear'] }),
      safe: pic('bear-standing', -250, -310, 210, { hidden: true }),
      manNode1: person('hunter', { pose: 'peek', face: 'smirk' }, 210, -75, 310, {
        button: ['onClick'],
        frames: [{ face: 'shock' }],
      }),
      '#bush': pic('bush', 210, -280, 270),
      '#scout': pic('honeybee', 45, -25, 52),
      beeNode: pic('honeybee', -45, -15, 110, { hidden: true, scale: 0, z: 2 }),
      gloveNode: pic('boxing-glove', 0, -385, 110),
      says: bubble('小熊，快出来玩呀', 165, 56, { size: 28 }),
      rightNode: rightMark(-115, -295),
    },
    checks: { alsoSolves: n => [n.gloveNode, n.nestNode] },
    hint: '蜜蜂就住在树上。把树多敲几下，它就出来了。',
    answer: '点三下大树，椰子砸中蜂窝，蜜蜂就会追着猎人跑。',
    caption: '蜜蜂：谁敲的门？是你吧！',
    solve(f, n) {
      for (let i = 0; i < 3 && !n.coconutNode.active; i++) f.tap(n.treeNode)
      f.wait(3)
    },
    fail: (f, n) => f.tap(n.bear),
  },
  (l, n) => {
    const { treeNode: palmTree, coconutNode: coconut, nestNode: nest, beeNode: bee, manNode1: hunter, manNode2: runner } = n
    let count = 0
    replies(l, n.bear, '嘘！别出卖我！')
    // The glove can also knock at the tree; it goes home afterwards.
    l.setTouch(n.gloveNode, [], { after: () => liesOn(n.gloveNode, palmTree) && knock() })
    trembles(l, palmTree)
    for (const node of [palmTree, nest]) onKnock(l, node, knock)
    function knock() {
      if (l.isEnd) return
      l.clickMusic()
      palmTree.run(l.shake(1, { distance: 8, seconds: 0.1 }))
      if (++count < 3) return
      l.isEnd = true
      coconut.active = true
      coconut.run(moveTo(nest.x, nest.y, 0.2))
      l.at({
        0.2() {
          l.clickMusic()
          coconut.active = false
          l.sound('bee')
          l.pop(bee)
        },
        0.5: () => bee.run(moveTo(hunter.x + 100, hunter.y + 60, 0.5)),
        // He takes his words along when he runs: they are read before.
        0.7() {
          hunter.frame(1)
          wordsOf(n.says).text = '救命啊！'
        },
        1() {
          l.sound('run')
          l.swap(hunter, runner)
          n.says.at(170, 90)
          for (const node of [runner, bee]) node.run(moveBy(-760, 0, 1))
        },
        2() {
          runner.active = false
          bee.active = false
          l.swap(n.bear, n.safe)
          l.playRightAction()
        },
      })
    }
    return { onClick: () => l.clickMusic(), onBear: () => l.playWrongAction(n.bear, { x: 0, y: -50 }) }
  },
)
