import { level, liesOn, moveTo, type Node, OptionFlag, onWord, person, pic, place, text, v, wait } from '../kit/index.ts'

export default level(
  12,
  OptionFlag,
  {
    title: '请让每个盘子都\n盛上　　　　。',
    nodes: {
      table: place('table-top'),
      cook: person('chef', { pose: 'peek', face: 'worried' }, -170, 150, 220, { frames: [{ face: 'laugh' }] }),
      plateNode: [pic('plate', -160, -190, 230), pic('plate', 160, -190, 230)],
      pig1: onWord('　　　　', text('小猪包', 0, 0, 46, { z: 6, colour: '#e0568a', outline: '#ffffff' })),
      pig2: pic('pig-bun', 0, -350, 130, { z: 6 }),
    },
    hint: '只有一个小猪包？题目里还写着一个呢。',
    answer: '把下面的小猪包拖到一个盘子上，再把题目里的“小猪包”三个字拖到另一个盘子上。',
    caption: '字也是包，就是没有馅。',
    solve(f, n) {
      const [a, b] = n.plateNode
      const isServed = liesOn(n.pig1, a)
      f.drag(n.pig2, isServed ? b : a)
      if (!isServed) f.drag(n.pig1, b)
    },
    fail: 'none',
  },
  (l, n) => {
    const pigs = [n.pig1, n.pig2]
    l.drag(pigs, { top: true, drop: serve })
    for (const pig of pigs) for (const plate of n.plateNode) l.bothWays(pig, plate, serve)

    function on(pig: Node, plate: Node) {
      const height = pig.y - plate.y
      const isAbove = Math.abs(pig.x - plate.x) <= 180 && height >= -50 && height <= 150
      return isAbove || liesOn(pig, plate)
    }

    function serve() {
      l.clickMusic()
      const [a, b] = n.plateNode
      const isServed = (first: Node, second: Node) => on(first, a) && on(second, b)
      const isSwapped = isServed(n.pig2, n.pig1)
      if (!isServed(n.pig1, n.pig2) && !isSwapped) return
      const [words, bun] = isSwapped ? [b, a] : [a, b]
      n.cook.frame(1)
      n.pig1.run(moveTo(words.x, words.y + 8, 0.1))
      n.pig2.run(moveTo(bun.x, bun.y + 34, 0.1))
      for (const pig of pigs) pig.run(wait(0.1), l.hop(2, { seconds: 0.24, height: 24, silent: true }))
      l.sound('yummy')
      l.playRightAction(l.root, v(0, -340))
    }
  },
)
