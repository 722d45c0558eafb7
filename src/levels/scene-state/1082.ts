import {
  bubble,
  level,
  moveTo,
  person,
  pic,
  place,
  replies,
  rightMark,
  SceneState,
  scaleTo,
  text,
  thingsUnder,
  wordsOf,
} from '../kit/index.ts'

const places = [
  [-220, -80],
  [0, -80],
  [220, -80],
  [-115, -300],
  [115, -300],
] as const
const fillings = ['花生', '核桃', '杏仁', '瓜子', '芝麻']

export default level(
  1082,
  SceneState,
  {
    title: '哪种月饼她最不爱吃？',
    nodes: {
      table: place('table-top'),
      girlNode1: person('xiaohong', { pose: 'peek', face: 'bored' }, 0, 140, 200, { button: ['onGirl'] }),
      girlNode2: person('xiaohong', { pose: 'peek', face: 'cry' }, 0, 140, 200, { hidden: true }),
      mooncakeNode: places.map(([x, y], i) =>
        pic('moon-cake', x, y, 180, {
          children: { '#name': text(`${fillings[i]}月饼`, 0, 0, 40, { wrap: 170, align: 'center' }) },
        }),
      ),
      no: bubble('又是五仁的！', 196, 144, { hidden: true, tail: 'left' }),
      rightNode: rightMark(0, -360),
    },
    hint: '一样一样都挺好吃，要是全包在一个里面呢？',
    answer: '把五个月饼一个个叠到一起，变成五仁月饼。',
    caption: '五种好吃的，加起来不一定好吃。',
    solve(f, n) {
      for (const cake of n.mooncakeNode) {
        const other = n.mooncakeNode.find(node => node !== cake && node.active)
        if (cake.active && other) f.drag(cake, other)
      }
    },
    fail: (f, n) => f.tap(n.girlNode1),
  },
  (l, n) => {
    const cakes = n.mooncakeNode
    const inside = fillings.slice()
    replies(l, n.girlNode1, '我脸上有月饼？')
    for (const [i, cake] of cakes.entries()) {
      l.drag(cake, {
        top: true,
        drop() {
          const [target] = thingsUnder(cake, cakes)
          if (!target) return l.goHome(cake)
          const to = cakes.indexOf(target)
          l.clickMusic()
          cake.active = false
          inside[to] = inside[i]! + inside[to]
          const isLast = cakes.filter(node => node.active).length === 1
          wordsOf(target).text = `${isLast ? '五仁' : inside[to]}月饼`
          target.run(l.pulse(1.15))
          if (isLast) refuse(target)
        },
      })
    }
    function refuse(cake: (typeof cakes)[number]) {
      l.isEnd = true
      cake.run(moveTo(0, -150, 0.2), scaleTo(1.45, 0.3))
      l.after(0.5, () => {
        l.sound('yuck')
        l.swap(n.girlNode1, n.girlNode2)
        n.girlNode2.run(l.shake(4, { distance: 12 }))
        l.say(n.no)
      })
      l.after(1.3, () => l.playRightAction())
    }
    // Beside her: below her face the mark would judge a mooncake.
    return { onGirl: () => l.playWrongAction(n.girlNode1, { x: -100, y: 0 }) }
  },
)
