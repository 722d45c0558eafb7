import { bubble, easeIn, level, minds, moveTo, OptionFlag, person, pic, place, thingsUnder, wordsOf } from '../kit/index.ts'

export default level(
  105,
  OptionFlag,
  {
    title: '什么门永远关不上？',
    nodes: {
      field: place('meadow', { ground: 40 }),
      options: [
        pic('door', -255, 20, 180, { button: ['onBtn', '1'] }),
        pic('fridge', -85, 20, 180, { button: ['onBtn', '2'] }),
        pic('goal-net', 165, 15, 310, { button: ['onBtn', '3'] }),
        pic('classroom-door', -255, -280, 190, { button: ['onBtn', '4'] }),
      ],
      keeper: person('qiang', { pose: 'hips' }, 240, -270, 230, { frames: [{ pose: 'cry', face: 'shock' }] }),
      ball: pic('soccer-ball', -60, -350, 90),
      says: bubble('有我在，进不去！', 0, -200, { tail: 'right', size: 28 }),
    },
    hint: '守门员守的是什么门？',
    answer: '点右边的球门，它连门板都没有。',
    caption: '守门员：能关上，我就下班了。',
    checks: { alsoSolves: n => [n.ball] },
    solve: (f, n) => f.tap(n.options[2]),
    fail: (f, n) => f.tap(n.options[0]),
  },
  (l, n) => {
    l.rightCode = 3
    minds(l, n.keeper, '那门关得上！')
    // Shooting the ball at a door chooses that door.
    l.drag(n.ball, {
      drop() {
        const [door] = thingsUnder(n.ball, n.options)
        if (door === n.options[2]) l.solve()
        else if (door) l.wrongOn(door)
        if (!l.isEnd) l.goHome(n.ball)
      },
    })
    l.onRight = () => {
      l.sound('kick')
      n.ball.order = 20
      n.ball.run(moveTo(165, 10, 0.4), moveTo(165, -75, 0.3, easeIn(2)))
      l.after(0.4, () => {
        n.keeper.frame(1)
        wordsOf(n.says).text = '进了……'
        l.playRightAction(l.root, { x: 40, y: -340 })
      })
    }
  },
)
