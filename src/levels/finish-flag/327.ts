import { bubble, distanceFromHome, FinishFlag, level, noUse, pic, place, type Touch, v, wordsOf } from '../kit/index.ts'

export default level(
  327,
  FinishFlag,
  {
    title: '点击题目上面的鸭子。',
    nodes: {
      pond: place('sea'),
      item1: pic('duck', 0, -35, 170, { button: ['tapDuck'] }),
      item2: pic('duck', -225, -275, 150, { button: ['tapDuck'] }),
      item3: pic('duck', 10, -375, 150, { button: ['tapDuck'] }),
      item4: pic('duck', 225, -290, 150, { button: ['tapDuck'] }),
      says: bubble('题目上面？没位置了！', -172, -150, { tail: -1, size: 28, wrong: '我不在题目上面！' }),
    },
    hint: '上面没有鸭子？那就让题目下来一点。',
    answer: '把题目往下拖到鸭子的下面，再点上面那只鸭子。',
    caption: '题目低下了头，鸭子抬起了头。',
    solve(f, n) {
      f.drag(n.item1.parent!.part('title'), [0, -165])
      f.tap(n.item1)
    },
    fail: (f, n) => f.tap(n.item2),
  },
  (l, n) => {
    const title = l.root.part('title')
    noUse(
      l,
      n.says,
      [n.item1, n.item2, n.item3, n.item4].map(node => [node, '我只会游，不会飞！'] as const),
    )
    l.drag(title, {
      // While the title is dragged, the speech bubble would be in its way.
      grab() {
        n.says.active = false
      },
      drop() {
        n.says.active = distanceFromHome(l, title) < 60
      },
      axis: 'y',
      bounds: { x: -400, y: -400, width: 800, height: 700 },
    })
    l.onRight = duck => {
      l.sound('duck')
      duck.run(l.hop(2, { seconds: 0.24, height: 40, silent: true }))
      n.says.at(Math.max(-175, Math.min(175, duck.x)), duck.y + 155)
      n.says.active = true
      wordsOf(n.says).text = '嘎！是我！'
      l.playRightAction(l.root, v(duck.x + (duck.x > 100 ? -200 : 200), duck.y))
    }
    return {
      tapDuck({ target }: Touch) {
        if (target.y > title.y) l.solve(target)
        else l.wrongOn(target)
      },
    }
  },
)
