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
      asked: onWord('　　', pic('red-apple', 0, 4, 74, { z: 6 })),
      apples: [apple(0, 95), apple(115, 140), apple(225, 90), apple(-210, -130), apple(-60, -220)],
      decoys: [pic('tomato', 90, -245, 105), pic('cherries', 115, 35, 100), pic('red-circle', 245, -300, 95)],
      boy: person('xiaoming', { pose: 'think' }, -235, -330, 210, { frames: [{ pose: 'cheer' }] }),
      says: bubble('咦，还有一个？', 0, -350, { tail: 'left', size: 30 }),
    },
    hint: '“所有的”，包括题目里的那个。',
    answer: '点掉五个苹果，再点题目后面的苹果。西红柿、樱桃和红点别碰。',
    caption: '一天一苹果，题目远离我。',
    solve(f, n) {
      for (const one of [...n.apples, n.asked]) if (one.active) f.tap(one)
    },
    fail: (f, n) => f.tap(n.decoys[0]),
  },
  (l, n) => {
    const all: Node[] = [...n.apples, n.asked]
    l.init = () => {
      for (const one of all) one.active = true
      for (const one of n.decoys) one.pos = l.home(one)
    }
    for (const one of all) {
      onAnyGesture(l, one, () => {
        one.active = false
        l.sound('pop')
        if (!all.some(other => other.active)) l.solve()
      })
    }
    for (const one of n.decoys) l.drag(one, { drop: ({ tapped }) => tapped && l.wrongOn(one) })
    l.onRight = () => {
      n.boy.frame(1)
      wordsOf(n.says).text = '一个不剩！'
      l.playRightAction(l.root, v(0, -110))
    }
  },
)
