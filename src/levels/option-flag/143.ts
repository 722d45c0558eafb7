import {
  bubble,
  counterPanel,
  counting,
  level,
  moveTo,
  OptionFlag,
  par,
  person,
  pic,
  place,
  scaleTo,
  wordsOf,
} from '../kit/index.ts'

export default level(
  143,
  OptionFlag,
  {
    title: '桌上有10个苹果，\n拿走3个，你有几个？',
    nodes: {
      table: place('table-top'),
      boy: person('pangpang', { pose: 'peek', face: 'stars' }, -235, 150, 220, { frames: [{ face: 'laugh' }] }),
      apples: Array.from({ length: 10 }, (_, i) => pic('red-apple', (i % 5) * 92 - 80, 10 - Math.floor(i / 5) * 100, 84)),
      says: bubble('拿走就是我的？', 10, 130, { tail: -2, wrong: '我没偷吃！' }),
      panel: counterPanel(),
    },
    hint: '问的不是桌上，是“你”。',
    answer: '你拿走了3个，所以你有3个：按到3，再点“确定”。',
    caption: '桌子：我还剩7个，没人问我。',
    ...counting(3, 7),
  },
  (l, n) => {
    l.counter(n.resultLabel, 3)
    l.drag(n.apples, { top: true, bounds: { x: -290, y: -130, width: 600, height: 330 } })
    l.onRight = target => {
      for (const i of [0, 1, 2]) n.apples[i]!.run(par(moveTo(-300 + i * 65, -10, 0.3), scaleTo(0.72, 0.3)))
      l.after(0.4, () => {
        n.boy.frame(1)
        l.sound('yummy')
        wordsOf(n.says).text = '归我啦！'
        l.playRightAction(target, { x: 0, y: -100 })
      })
    }
  },
)
