import {
  bubble,
  FinishFlag,
  fadeOut,
  forever,
  leadsTo,
  level,
  moveBy,
  moveTo,
  pic,
  place,
  v,
  wait,
  wordsOf,
} from '../kit/index.ts'

export default level(
  631,
  FinishFlag,
  {
    title: '母狮要睡觉，\n帮它赶走小狮子！',
    nodes: {
      wild: place('desert'),
      mother: pic('lioness-tired', -90, 10, 330),
      lion1: pic('lion-cub', -250, -150, 130),
      lion2: pic('lion-cub', 120, -90, 130, { scaleX: -1 }),
      bang: pic('collision', 120, -300, 170, { hidden: true }),
      says: bubble('我们啥都不怕！', 165, 95, { by: '', tail: -1, size: 30, wrong: '这有啥好怕的！' }),
      bagArray: [
        pic('balloon', -240, -360, 130, { z: 1 }),
        pic('yarn', -80, -370, 110),
        pic('cactus', 110, -340, 150),
        pic('stone', 265, -370, 110),
      ],
    },
    hint: '小狮子什么都不怕，就怕突然“砰”的一声。',
    answer: '把气球拖到仙人掌上，“砰”的一声，小狮子就跑了。',
    caption: '母狮：终于清静了。仙人掌，赏你一杯水！',
    solve: (f, n) => f.drag(n.bagArray[0], n.bagArray[2]),
    fail: (f, n) => f.tap(n.bagArray[1]),
  },
  (l, n) => {
    const [balloon, yarn, cactus, stone] = n.bagArray
    for (const cub of [n.lion1, n.lion2]) cub.run(forever(moveBy(0, 12, 0.15), moveBy(0, -12, 0.15)))
    leadsTo(l, [n.lion1, n.lion2], balloon, [n.says, '不走不走！'])
    l.items({ moves: [balloon], fixed: [yarn, cactus, stone], onto: [cactus], top: false, right: balloon, goal: cactus })
    l.tapCounts(cactus)
    l.onRight = () => {
      balloon.run(moveTo(cactus.x + 10, cactus.y + 30, 0.1))
      l.after(0.2, () => {
        l.sound('balloonBurst')
        balloon.active = false
        n.bang.active = true
        l.after(0.3, () => n.bang.run(fadeOut(0.2)))
        n.lion1.run(wait(0.6), moveBy(-300, -120, 0.5))
        n.lion2.run(wait(0.6), moveBy(420, -60, 0.5))
        wordsOf(n.says).text = '妈呀！'
      })
      l.after(1.45, () => {
        wordsOf(n.says).text = 'Zzz……'
        n.says.at(-110, 150)
        l.playRightAction(l.root, v(200, -90))
      })
    }
  },
)
