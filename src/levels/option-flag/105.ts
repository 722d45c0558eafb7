import { bubble, level, moveTo, OptionFlag, person, pic, place, wordsOf } from '../kit/index.ts'

export default level(
  105,
  OptionFlag,
  {
    title: '什么门永远关不上？',
    nodes: {
      field: place('meadow'),
      options: [
        pic('door', -240, 40, 170, { button: ['onBtn', '1'] }),
        pic('fridge', -70, 40, 180, { button: ['onBtn', '2'] }),
        pic('goal-net', 190, 20, 260, { button: ['onBtn', '3'] }),
        pic('classroom-door', -10, -290, 190, { button: ['onBtn', '4'] }),
      ],
      keeper: person('qiang', { pose: 'hips' }, 210, -260, 270, { frames: [{ pose: 'fall', face: 'shock' }] }),
      ball: pic('soccer-ball', -240, -350, 90),
      says: bubble('有我在，进不去！', -190, -200, { tail: 'right', size: 28 }),
    },
    hint: '守门员守的是什么门？',
    answer: '点右边的球门，它连门板都没有。',
    caption: '守门员：能关上，我就下班了。',
    solve: (f, n) => f.tap(n.options[2]),
    fail: (f, n) => f.tap(n.options[0]),
  },
  (l, n) => {
    l.rightCode = 3
    l.onRight = () => {
      l.sound('kick')
      n.ball.order = 20
      n.ball.run(moveTo(190, 0, 0.4))
      l.after(0.4, () => {
        n.keeper.frame(1)
        wordsOf(n.says).text = '进了……'
        l.playRightAction(l.root, { x: -150, y: -330 })
      })
    }
  },
)
