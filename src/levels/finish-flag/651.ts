import {
  box,
  bubble,
  FinishFlag,
  fadeOut,
  group,
  level,
  moveBy,
  type Node,
  person,
  pic,
  place,
  removeSelf,
  text,
  v,
  wiped,
  wordsOf,
} from '../kit/index.ts'

export default level(
  651,
  FinishFlag,
  {
    title: '点一点，接住五个苹果！',
    nodes: {
      farm: place('farm'),
      maskNode: group(0, 0),
      '#grass': box(0, -650, 702, 600, { fill: '#a5d77c' }),
      item0: pic('red-apple', 0, 0, 110, { hidden: true }),
      item1: pic('worm', 0, 0, 100, { hidden: true }),
      appleNum: text('已接：0个', 0, 190, 48),
      harvest: group(60, -285, {
        hidden: true,
        children: { '#caught': [0, 1, 2, 3, 4].map(i => pic('red-apple', (i % 3) * 80 + (i > 2 ? 40 : 0), i > 2 ? 62 : 0, 90)) },
      }),
      boy: person('lele', { pose: 'raise' }, -240, -310, 220, { frames: [{ pose: 'cheer' }] }),
      says: bubble('虫子会吃掉一个！', 40, -370, { tail: 'left', size: 30 }),
    },
    hint: '从上面掉的要点，从下面爬的别碰。',
    answer: '点掉下来的苹果，接满五个。别点从地里钻出来的虫子。',
    caption: '苹果园丰收，虫子也丰收。',
    solve(f, n) {
      const falling = () => n.maskNode.children.find(node => node.name === 'apple' && node.y < 170 && node.y > -230)
      for (let i = 0; i < 3000 && !n.appleNum.text.includes('：5'); i++) {
        const apple = falling()
        if (apple) f.tap(apple)
        else f.wait(0.05)
      }
    },
    fail: 'none',
  },
  (l, n) => {
    let count = 0
    let fallen = 0
    const things: Node[] = []
    wiped(l, things, (_, to) => {
      const met = things.find(node => node.activeInTree && node.contains(to))
      if (met) take(met)
    })
    l.after(1, () => l.root.every(0.6, drop))
    l.onRight = () => {
      n.maskNode.run(fadeOut(0.2))
      n.boy.frame(1)
      l.pop(n.harvest)
      wordsOf(n.says).text = '大丰收！'
      l.playRightAction(l.root, v(25, -100))
    }

    function take(node: Node) {
      const isApple = node.name === 'apple'
      l.sound(isApple ? 'pop' : 'eat')
      node.remove()
      count += isApple ? 1 : -1
      n.appleNum.text = `已接：${count}个`
      if (count >= 5) l.solve()
    }

    function drop() {
      if (l.isEnd) return
      const isApple = ++fallen % 4 !== 0
      const node: Node = (isApple ? n.item0 : n.item1).copy()
      node.name = isApple ? 'apple' : 'worm'
      node.active = true
      node.at(((fallen * 37) % 11) * 52 - 260, isApple ? 330 : -430)
      n.maskNode.add(node)
      node.run(moveBy(0, isApple ? -760 : 620, 2.6), removeSelf)
      // A finger catches whatever it meets, worms as well.
      node.on('start', () => {
        if (!l.ignoresTouches) take(node)
      })
      things.push(node)
    }
  },
)
