import { bubble, FinishFlag, level, type Node, onAnyGesture, onWord, person, pic, place, v, wordsOf } from '../kit/index.ts'

const apple = (x: number, y: number) => pic('red-apple', x, y, 110, { z: 1 })

export default level(
  521,
  FinishFlag,
  {
    title: '点掉所有的　　',
    nodes: {
      farm: place('meadow'),
      '#tree': pic('old-tree', 110, -30, 450),
      '#bush': pic('bush', -215, -205, 200),
      asked: onWord('　　', pic('red-apple', 0, 4, 74, { z: 6 })),
      apples: [apple(0, 95), apple(115, 140), apple(225, 90), apple(-210, -130), apple(-60, -220)],
      decoys: [pic('tomato', 90, -245, 105), pic('cherries', 115, 35, 100), pic('red-circle', 245, -300, 95)],
      boy: person('xiaoming', { pose: 'think' }, -235, -330, 210, { frames: [{ pose: 'cheer' }] }),
      says: bubble('咦，还有一个？', 0, -350, { tail: 'left', size: 30, wrong: '它是冒牌货！' }),
    },
    hint: '“所有的”，包括题目里的那个。',
    answer: '点掉五个苹果，再点题目后面的苹果。西红柿、樱桃和红点别碰。',
    caption: '一天一苹果，题目远离我。',
    solve(f, n) {
      for (const node of [...n.apples, n.asked]) if (node.active) f.tap(node)
    },
    fail: (f, n) => f.tap(n.decoys[0]),
  },
  (l, n) => {
    const all: Node[] = [...n.apples, n.asked]
    l.init = () => {
      for (const node of all) node.active = true
      for (const node of n.decoys) node.pos = l.home(node)
    }
    for (const node of all) {
      onAnyGesture(l, node, () => {
        node.active = false
        l.sound('pop')
        if (!all.some(other => other.active)) l.solve()
      })
    }
    for (const node of n.decoys) l.drag(node, { drop: ({ tapped }) => tapped && l.wrongOn(node) })
    l.onRight = () => {
      n.boy.frame(1)
      wordsOf(n.says).text = '一个不剩！'
      l.playRightAction(l.root, v(0, -110))
    }
  },
)
